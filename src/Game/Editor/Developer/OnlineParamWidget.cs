using Cubegrove.Game.Services;
namespace Cubegrove.Game.Editor;

/// <summary>Debugging window that lists the remote configuration tables, each with a field to override it.</summary>
public sealed class OnlineParamWidget : ToolWindow
{
    readonly OnlineParamElement[] mElementList = [.. OnlineConfigStore.Tables.Select(static _ => new OnlineParamElement())];

    public OnlineParamWidget() : base("在线参数")
    {
        var info = new ToolButton("ui/info", "说明", static () => PanelHelper.ShowPanel<OnlineParamDebugInfoWidget>());
        Fill(Scroll(mElementList), Buttons(info));
        BuildAs(Form.Page);
    }

    protected override void OnShown()
    {
        foreach (var (element, entry) in mElementList.Zip(OnlineParamDebugManager.Instance.ListEntries())) element.Show(entry);
    }
}

/// <summary>One configuration table: its remote or packaged text, and the developer's override.</summary>
public sealed class OnlineParamElement : Node
{
    const int MaxLength = 100_000;

    readonly Text mTextKey = Heading(size: Normal);
    readonly InputField mInputField_ShowOnly = Input("", MaxLength), mInputField_Local = Input("", MaxLength);
    OnlineParamDebugEntry? entry;

    public OnlineParamElement()
    {
        Wide = true;
        mInputField_ShowOnly.ReadOnly = true;
        Add(Plate(Cream, Column(mTextKey, mInputField_ShowOnly, mInputField_Local).Wide()));
        mInputField_Local.Edited += text => OnlineParamDebugManager.Instance.SaveOverride(entry!.Id, text);
    }

    public void Show(OnlineParamDebugEntry entry)
    {
        this.entry = entry;
        mTextKey.Show($"{entry.Id}");
        mInputField_Local.Value = entry.OverrideText;
        ShowSource();
    }

    /// <summary>Updates regularly, because a remote value can arrive at any time.</summary>
    protected override void OnShown() => Every(1, ShowSource);

    void ShowSource()
    {
        if (entry == null) return;
        var remote = NativeSdkBridge.GetOnlineParam($"{entry.Id}");
        mInputField_ShowOnly.Value = remote != "" ? remote : entry.PackagedText;
    }
}

/// <summary>Debugging window that shows the settings that result from the tables.</summary>
public sealed class OnlineParamDebugInfoWidget : ToolWindow
{
    readonly Text mTextDesc = Paragraph(size: Small).Left();

    public OnlineParamDebugInfoWidget() : base("说明")
    {
        Fill(Scroll(mTextDesc));
        BuildAs(Form.Page);
    }

    protected override void OnShown() =>
        mTextDesc.Show(string.Concat(
            AdsPlayManager.GetDebugText(),
            CampaignConfigManager.Instance.GetDebugText(),
            InsertScreenPlayManager.GetDebugText(),
            MiscConfigManager.DescribeConfig()));
}
