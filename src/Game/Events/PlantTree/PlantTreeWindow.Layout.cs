namespace Cubegrove.Game.Events;

partial class PlantTreeWindow
{
    readonly Text mText_1 = Label(Violet, size: Large), mTextGold = Golden(Huge);
    readonly Pill mTextCountDown = Pill("ui/clock");
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly PlantTreeGarden mTreeContent = new();
    readonly Picture[] mProgressElementList = [.. Enumerable.Range(1, PlantTreeManager.LevelsForWater).Select(static number =>
        new Picture("plant/drop-missing") { Height = 84 }.With(
            new Node { Pad = new(0, 20, 0, 0) }.With(Label(Violet, size: Large).Show(number))))];

    public PlantTreeWindow() : base("LetUsPlantTrees", Tree)
    {
        mTextCountDown.Width = 200;
        FillScene("plant/garden", EffectLayer("plant-air"),
            new Node { Wide = true }.With(mTextCountDown, mButtonDetail.In(Right)),
            Toast(mText_1),
            mTreeContent,
            Plate(Cream,
                Row(mProgressElementList).Gap(Small),
                Column(Text("Value2", Large), Row(Picture("ui/coin"), mTextGold).Gap(Small)).Gap(Small).Wide()),
            ButtonRow);
    }
}
