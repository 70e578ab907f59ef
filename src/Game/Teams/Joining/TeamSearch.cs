using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

public enum TeamSearchMode { none, recommend, search }

/// <summary>Page that finds teams by their names. Can also show suggestions.</summary>
public sealed class TeamSearch : Element
{
    readonly InputField mInputField_Entry = Input("PleaseEnterTeamName", UserNameManager.LongestName).ForNames();
    readonly Button mButtonNameClear = new("ui/close") { Width = 52 };
    readonly TextButton mButtonSearch = Button(Blue, "Search"), mButton_ShowSuggest = Button(Blue, "Show", size: Large);
    readonly Node mGroup_None;
    readonly Text mTextRecommend = Label(Violet, "TeamRecommend", Large);
    readonly TeamOffers mWarpContent = new();

    public TeamSearchMode mode { get; private set; }

    public TeamSearch()
    {
        Tall = true;
        Fill(Column(
            Plate(Violet, new Node { Wide = true }.With(mInputField_Entry, mButtonNameClear.At(Right, over: -12)), mButtonSearch),
            mTextRecommend,
            new Node { Wide = true, Tall = true }.With(
                mWarpContent,
                mGroup_None = new Picture("ui/panel") { Width = 560 }.With(Column(
                    Picture("ui/tab-team", Huge),
                    Heading("TeamSuggested"),
                    mButton_ShowSuggest).Wide()))).Wide().Tall());
    }

    public IDraggable Scrolled => mWarpContent.Scrolled;

    static VantrelHelper Servers => VantrelHelper.Instance;

    protected override void OnCreated()
    {
        mInputField_Entry.StaysOpen = true;
        mButtonSearch.OnTap(() => Search());
        mInputField_Entry.Edited += _ => Search();
        mButton_ShowSuggest.OnTap(() => Ask(TeamSearchMode.recommend, answer => Servers.QueryTeam(answer)));
        mButtonNameClear.OnTap(OnClear);
        mInputField_Entry.Changed += _ => RefreshView();
    }

    protected override void OnShown() => RefreshView();

    void RefreshView()
    {
        mButtonNameClear.Active = mInputField_Entry.Value != "" || mode != TeamSearchMode.none;
        (mGroup_None.Active, mWarpContent.Active) = (mode == TeamSearchMode.none, mode != TeamSearchMode.none);
        mTextRecommend.Active = mode == TeamSearchMode.recommend;
    }

    void Search()
    {
        var name = mInputField_Entry.Value.Trim();
        if (UserNameManager.FindNameError(name, ifEmpty: "NameCanNotBeEmpty") is { } fault) SimpleInfoTipWindow.Tell(fault);
        else Ask(TeamSearchMode.search, answer => Servers.SearchTeam(name, answer));
    }

    void OnClear()
    {
        mInputField_Entry.Value = "";
        mode = TeamSearchMode.none;
        mWarpContent.Take([]);
        RefreshView();
    }

    void Ask(TeamSearchMode mode, Action<Action<bool>> request)
    {
        this.mode = mode;
        RefreshView();
        mWarpContent.Await();
        request(OnTeamListLoaded);
    }

    /// <summary>Called when the server has answered. Ignored if the player has cleared the field in the meantime.</summary>
    void OnTeamListLoaded(bool isKnown)
    {
        if (!Shown || mode == TeamSearchMode.none) return;
        mWarpContent.Take(isKnown ? Servers.TeamList : null);
        if (mode != TeamSearchMode.search || !isKnown || Servers.TeamList.Count > 0) return;
        mode = TeamSearchMode.none;
        SimpleInfoTipWindow.Tell("ThereAreNoResule");
        RefreshView();
    }
}
