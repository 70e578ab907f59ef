namespace Cubegrove.Game.Teams;

/// <summary>List of the advantages of being in a team.</summary>
public sealed class TeamBenefits : Flow
{
    public TeamBenefits() : base(down: true)
    {
        (Gap, Wide) = (10, true);
        Add(Benefit("ui/hearts", "TeamOpenBenifit1"), Benefit("ui/coins-2", "TeamOpenBenifit2"), Benefit("ui/mail", "TeamOpenBenifit3"));
    }

    static Picture Benefit(string picture, string say)
    {
        var text = Text(say).Left();
        text.Lines = 2;
        return Plate(Cream, Picture(picture, Normal), text);
    }
}
