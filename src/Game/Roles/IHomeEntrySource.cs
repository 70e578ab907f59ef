namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by events and offers that have a button on the home screen. <see cref="Managers.Orders"/> defines the order of the buttons.
/// </summary>
public interface IHomeEntrySource
{
    /// <summary>Current look of the button, or null to hide it. Read once a second.</summary>
    HomeSign? Sign { get; }
    void OnTapped();
    /// <summary>Called once, when the button is built, so that an event can attach its own animation.</summary>
    void DecorateEntry(Node entry) { }

    /// <summary>Picture of the tokens that fly to the button after a won level.</summary>
    string TokenPicture => "";
    /// <summary>Text shown at the button when the tokens arrive, and the number in it.</summary>
    (string Text, int Count)? Hint => null;
    /// <summary>True to place the button on the right side, with the offers; events are on the left.</summary>
    bool IsOffer => false;
}
