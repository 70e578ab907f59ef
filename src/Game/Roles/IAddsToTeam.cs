namespace Cubegrove.Game.Roles;

/// <summary>Has won something for the team that its server doesn't know yet.</summary>
public interface IAddsToTeam
{
    string Field { get; }
    int Pending { get; }
    /// <summary>So many of them are counted there now. More may have come since.</summary>
    void OnSent(int count);
}
