using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Part of a form for the description of a team and the conditions for new members.</summary>
public sealed class TeamTerms : Element
{
    public const int Closed = 0, Open = 1;

    const int LongestDescription = 30, Level_Step = 50;

    readonly InputField mInputField_Desc = Input("Description", LongestDescription).ForTexts();
    readonly Stepper mTextType = new("TeamType"), mTextLevel = new("RequiredLevel");

    public TeamTerms() => Fill(Column(mInputField_Desc, Grid(2, mTextType, mTextLevel)).Wide());

    public string Description => mInputField_Desc.Value.Trim();
    public int Status { get; private set; } = Open;
    public int MinLevel { get; private set; }

    protected override void OnCreated()
    {
        mTextType.Less.Clicked += ToggleType;
        mTextType.More.Clicked += ToggleType;
        mTextLevel.Less.Clicked += () => SetLevel(Math.Max(0, MinLevel - Level_Step));
        mTextLevel.More.Clicked += RaiseLevel;
        mTextLevel.Less.CountsEveryClick = mTextLevel.More.CountsEveryClick = true;
        Refresh();
    }

    public void Show(string description, int status, int minLevel)
    {
        mInputField_Desc.Value = description;
        (Status, MinLevel) = (status, minLevel);
        Refresh();
    }

    void Refresh()
    {
        mTextType.Value.Localise(Status == Open ? "TeamOpen" : "TeamClose");
        mTextLevel.Value.Show(MinLevel);
    }

    void ToggleType()
    {
        PlayClick();
        Status = Status == Open ? Closed : Open;
        Refresh();
    }

    void SetLevel(int level)
    {
        PlayClick();
        MinLevel = level;
        Refresh();
    }

    /// <summary>Raises the level that new members need. Players can't require more than they have reached themselves.</summary>
    void RaiseLevel()
    {
        var next = MinLevel + Level_Step;
        if (ProgressManager.Instance.currentLevelIndex >= next)
        {
            SetLevel(next);
            return;
        }
        PlayClick();
        SimpleInfoTipWindow.Tell("ReachLevel55", next);
    }

    /// <summary>Returns false and shows a message if the description contains forbidden words.</summary>
    public bool Check()
    {
        if (!NameBlackList.Instance.FilterText(Description)) return true;
        SimpleInfoTipWindow.Tell("SensitiveWordsTip");
        return false;
    }
}
