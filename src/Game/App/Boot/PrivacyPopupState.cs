namespace Cubegrove.Game.App;

/// <summary>Saves whether the player has accepted the privacy policy.</summary>
public sealed class PrivacyPopupState
{
    readonly Saved<bool> accepted = new("keyHasAccept_PrivacyManager");

    public static PrivacyPopupState Instance => RunningGame.Get<PrivacyPopupState>();

    public void SetAccepted() => accepted.Value = true;
    public bool HasAccepted() => accepted;
}
