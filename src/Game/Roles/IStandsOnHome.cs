namespace Cubegrove.Game.Roles;

/// <summary>Has a place on the home screen, under the others on its side.</summary>
public interface IStandsOnHome
{
    /// <summary>How it looks just now; without a sign nothing stands there. Asked once a second.</summary>
    HomeSign? Sign { get; }
    void OnTapped();
    /// <summary>Once: it may get a movement of its own.</summary>
    void Enliven(Node entry) { }

    /// <summary>What flies there after a won level.</summary>
    string TokenPicture => "";
    /// <summary>What it says to that: a text, and the number in it.</summary>
    (string Text, int Count)? Hint => null;
    /// <summary>Offers stand on the right, events on the left.</summary>
    bool IsOffer => false;
}
