namespace Cubegrove.Game.App.Look;

/// <summary>Overview of all parts of the user interface, for developers and artists. Players never see it.</summary>
sealed class PartsSheet : WindowBase
{
    static readonly Paint[] Paints = [Green, Blue, Orange, Red, Violet, Gold, Grey, Cream];

    public PartsSheet()
    {
        mTextTitle.Show("Parts");
        var (bar, slot, locked) = (Bar(), Slot(), Slot());
        bar.Show(3, 8);
        slot.Show("zvq_shopItem_Rocket", owned: 3);
        locked.Lock(untilLevel: 31);
        var (icon, steps) = (new TeamIcon(Large), new Stepper("RequiredLevel"));
        icon.Show(21);
        steps.Value.Show(50);
        var prizes = new PrizeDetailLayout(
        [
            new("ui/coin", "250"), new("ui/heart", "∞1h"), new("zvq_shopItem_Rocket", "×3"),
            new("zvq_shopItem_Bomb", "×3"), new("ui/star", "5"),
        ]);
        var pack = Items(
        [
            new("ui/coins-1", "1000"), new("ui/coins-2", "2500"), new("ui/coins-3", "6000"),
            new("ui/coins-4", "13000"), new("ui/ticket", "1"),
        ]);
        var list = List<Row>();
        (list.Height, list.onInitializeItem) = (250, static (row, place) => row.Show(place + 1));
        list.RefreshList(1000);
        Fill(Scroll(
            Grid(4, [.. Paints.Select(paint => Named(Button(paint), paint.Name))]),
            Row([.. Paints.Select(paint => RoundButton(paint, "ui/pencil"))]).Gap(Small),
            Row([.. Paints.Select(paint => Badge(paint, icon: "ui/clock"))]),
            Tabs("Sound", "Music", "Language"),
            Plate(Cream, Portrait(Large), Heading("Setting").Left(), Link("ButtonTerms")),
            Plate(Violet, Label(Violet, "Continue").Wide(), Golden().Show(12840)),
            Showcase(Blue, "shop/pack-5"),
            Speech(Text("guide_1", Large)),
            Banner(Gold, "ui/chest-gold", Label(Gold, "Free").Wide(), PriceButton("4,99 €")),
            Rule("luck/entry", "LuckDrawDetail_2"),
            Grid(3, Switch("Sound", "ui/sound"), Switch("Music", "ui/music"), Switch("Shake", "ui/vibration")),
            Input("PleaseEnterYourName", limit: 11),
            Row(
                icon,
                new SeatedCharacter("friend/cup", width: 90, head: .86f),
                new SeatedCharacter("sky-race/plane-0", width: 150, head: .4f),
                steps),
            Well(Row(slot, locked, Item("ui/coin", "250", Large), Item("ui/heart", "1h"), Item("ui/star", "5", Small)).Gap(Large)),
            Row(Pill("ui/coin", plus: true), Countdown.New(static () => 90000)).Gap(Huge),
            bar,
            prizes,
            Well(Grid(5, pack)),
            Well(list),
            Paragraph("PrivacyDesc"),
            Choice(Button(Green, "Yes", size: Large), Button(Red, "No", size: Large)),
            Toast(Label(Violet, "ComingSoon"))));
    }

    static TextButton Named(TextButton button, string name)
    {
        button.Caption.Show(name);
        return button;
    }

    /// <summary>Sample row of a list.</summary>
    sealed class Row : Element
    {
        readonly Medal medal = new();
        readonly Text name = Text().Left();

        public Row() => Fill(Plate(Cream, medal, Portrait(), name, PictureButton("ui/chest-silver")));

        public void Show(int number)
        {
            medal.Show(number - 1);
            name.Show($"Player {number}");
        }
    }
}
