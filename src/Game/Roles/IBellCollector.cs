namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events in which players collect bells, which are shown on some cubes.</summary>
public interface IBellCollector
{
    /// <summary>Picture of a bell.</summary>
    const string Bell = "board/mark-bell";

    bool IsCollecting { get; }
    /// <summary>Picture that this event shows on the cubes instead of a bell.</summary>
    string Mark => Bell;
    /// <summary>Called when a cube with a bell was removed from this cell.</summary>
    void OnBell(int x, int y);

    static bool Any => Managers.All<IBellCollector>().Any(static manager => manager.IsCollecting);

    /// <summary>Picture to show on the cubes now. If several events collect, one with a picture of its own decides.</summary>
    static string CurrentMark =>
        Managers.All<IBellCollector>().LastOrDefault(static manager => manager.IsCollecting && manager.Mark != Bell)?.Mark ?? Bell;
}
