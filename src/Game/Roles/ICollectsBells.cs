namespace Cubegrove.Game.Roles;

/// <summary>Collects the bells that some cubes carry.</summary>
public interface ICollectsBells
{
    /// <summary>What a cube wears while nothing more special is collected.</summary>
    const string Bell = "board/mark-bell";

    bool IsCollecting { get; }
    /// <summary>The picture on the cubes.</summary>
    string Mark => Bell;
    void OnBell(int x, int y);

    static bool Any => Managers.All<ICollectsBells>().Any(static manager => manager.IsCollecting);

    static string CurrentMark => Managers.All<ICollectsBells>().LastOrDefault(static manager => manager.IsCollecting && manager.Mark != Bell)?.Mark ?? Bell;
}
