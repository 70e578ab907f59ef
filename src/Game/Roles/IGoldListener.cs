namespace Cubegrove.Game.Roles;

/// <summary>Implemented by managers that count coins gained and spent.</summary>
public interface IGoldListener
{
    void OnGoldChanged(int difference);
}
