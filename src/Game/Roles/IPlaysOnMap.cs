namespace Cubegrove.Game.Roles;

/// <summary>Plays something on the home screen that was left over.</summary>
public interface IPlaysOnMap
{
    /// <summary>No, if there is nothing: then nobody is called.</summary>
    bool Play(Action done);
}
