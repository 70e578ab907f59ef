namespace Cubegrove.Game.Shop;

/// <summary>Shows the stages of the piggy bank side by side. Only the player's current group of six is visible.</summary>
public sealed class PiggyBankLvUpWidget : Element
{
    const float Seconds = .5f, Apart = 8;

    readonly PiggyBankLvUpElement[] mElementList = Many<PiggyBankLvUpElement>(PiggyBankLevel.All.Count);
    readonly Scroll mContent = new(sideways: true) { Wide = true, CanScroll = false };

    public PiggyBankLvUpWidget()
    {
        var row = Row(mElementList);
        row.Gap = Apart;
        Fill(Column(Paragraph("PiggyBankLvUpDesc"), mContent.With(row)).Gap(Small).Wide());
    }

    /// <summary>Sizes the stages so that one group fills the width.</summary>
    protected override void ArrangeContent(Rect room)
    {
        foreach (var element in mElementList) element.Width = (room.Width + Apart) / PiggyBankLevel.GroupSize - Apart;
        base.ArrangeContent(room);
    }

    public void Refresh(bool animated)
    {
        var current = Math.Min(PiggyBankManager.Instance.BuyCount, mElementList.Length - 1);
        for (var i = 0; i < mElementList.Length; i++) mElementList[i].Show(PiggyBankLevel.All[i], isCurrent: i == current);
        var place = current / PiggyBankLevel.GroupSize * (Box.Width + Apart);
        if (!animated)
        {
            mContent.Offset = place;
            return;
        }
        Tween.To(this, Seconds, float.Lerp, () => mContent.Offset, value => mContent.Offset = value, place).Ease(Ease.OutSine);
    }
}

/// <summary>A stage of the piggy bank. A gift marks a stage that costs nothing.</summary>
public sealed class PiggyBankLvUpElement : Element
{
    readonly Picture card = new("ui/plate-cream") { Wide = true, Height = 64 };
    readonly Picture mFree = new Picture("daily/gift-3") { Width = 58, Floats = true };
    readonly Text mTextName = Label(Violet);

    public PiggyBankLvUpElement() => Fill(card.With(mTextName, mFree));

    public void Show(PiggyBankLevel level, bool isCurrent)
    {
        card.Image = isCurrent ? "ui/plate-gold" : "ui/plate-cream";
        (mTextName.Active, mFree.Active) = (!level.IsFree, level.IsFree);
        if (level.IsLevelUp) mTextName.Localise("LvUp"); else mTextName.Show(level.Name);
    }
}
