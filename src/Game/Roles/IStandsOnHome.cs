namespace Cubegrove.Game.Roles;

/// <summary>Has a place on the home screen, under the others on its side. <see cref="Managers.Orders"/> says in which order.</summary>
public interface IStandsOnHome
{
    /// <summary>How the place looks just now; none hides it. Asked once a second.</summary>
    HomeSign? Sign { get; }
    void OnTapped();
    /// <summary>Called once, when the place is made: it may be given a movement of its own.</summary>
    void Enliven(Node entry) { }

    /// <summary>The picture of the tokens that fly there after a won level.</summary>
    string TokenPicture => "";
    /// <summary>What the place says when they arrive: a text, and the number in it.</summary>
    (string Text, int Count)? Hint => null;
    /// <summary>Offers stand on the right, events on the left.</summary>
    bool IsOffer => false;
}
