namespace Cubegrove.Game.Roles;

/// <summary>Is brought up to date at every visit to the map: <see cref="Map.MapUpkeep"/> says who, when and with what.</summary>
public interface IKeptUp
{
    bool CheckExpire() => false;
    void TryStart() { }
    void ResetDaily() { }
    void OnMapEntered() { }
}
