namespace Cubegrove.Game.App;

/// <summary>Object that is called once in each step while it is registered with the <see cref="UpdateManager"/>.</summary>
public interface IUpdatable
{
    void OnUpdate();
}
