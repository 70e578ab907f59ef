namespace Cubegrove.Game.Board;

/// <summary>A bomb that shows the moves left before it explodes.</summary>
public sealed class TimeBombElement : BoardElementBase
{
    readonly Sprite bomb = new();
    readonly Text mTextNum = new(Styles.Heading(Large));

    public TimeBombElement()
    {
        var dial = new Sheet { Position = new(0, -.04f), Scale = new(.0082f) };
        mSpriteGroup.Add(bomb, dial.Add(mTextNum));
    }

    protected override void OnRefresh()
    {
        bomb.Image = mData.color.IsCubeColour ? $"board/time-bomb-{mData.color}" : "";
        var colour = GameUtils.GetColor(mData.color);
        mTextNum.Style = mTextNum.Style with { Top = colour, Bottom = colour };
        mTextNum.Show(mData.counter);
    }
}
