namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that collect the bells shown on some cubes.</summary>
public interface IBellCollector
{
    /// <summary>Default picture on the cubes.</summary>
    const string Bell = "board/mark-bell";

    bool IsCollecting { get; }
    /// <summary>Picture that this event shows on the cubes instead of a bell.</summary>
    string Mark => Bell;
    void OnBell(int x, int y);

    static bool Any => Managers.All<IBellCollector>().Any(static manager => manager.IsCollecting);
/// <summary>Picture to show on the cubes now. An event with a picture of its own takes precedence over the bell.</summary>

    static string CurrentMark =>
        Managers.All<IBellCollector>().LastOrDefault(static manager => manager.IsCollecting && manager.Mark != Bell)?.Mark ?? Bell;
}
