namespace Cubegrove.Game.Board;

// How events take part in a level. A manager that implements one of these is found by Managers.Tell and Managers.All; the board knows none of them.

/// <summary>A manager that follows what happens on the board: an event that collects something, a task of the day.</summary>
public interface IHearsBoard
{
    /// <summary>A cube or a special piece has gone.</summary>
    void OnCleared(EItemType type, EColorType colour, int x, int y) { }

    /// <summary>A group has left a special piece.</summary>
    void OnMade(EItemType special, int x, int y) { }

    /// <summary>Special pieces were fired together; the kind names the combination.</summary>
    void OnCombined(EItemType combination, int x, int y) { }

    /// <summary>A level begins: what is counted for one level starts anew.</summary>
    void OnLevelLoaded() { }

    /// <summary>The goals are met; what the level brings is given later.</summary>
    void OnGoalsMet() { }

    /// <summary>At a win, before they become rockets.</summary>
    void OnMovesLeft(int count) { }
}

/// <summary>Collects the bells that some cubes carry.</summary>
public interface ICollectsBells
{
    /// <summary>What a cube wears while nothing more special is collected.</summary>
    const string Bell = "board/mark-bell";

    bool IsCollecting { get; }
    /// <summary>The picture on the cubes.</summary>
    string Mark => Bell;
    void OnBell(int x, int y);

    static bool Any => Managers.All<ICollectsBells>().Any(static manager => manager.IsCollecting);

    static string CurrentMark => Managers.All<ICollectsBells>().LastOrDefault(static manager => manager.IsCollecting && manager.Mark != Bell)?.Mark ?? Bell;
}

/// <summary>Offers a pack now and then.</summary>
public interface IOffersPack
{
    string WindowName { get; }
    bool ShouldPop();
    void MarkPopped();

    /// <summary>The first of them that has an offer now opens it. Then the way goes on.</summary>
    static void Offer<T>(Action next) where T : class, IOffersPack
    {
        if (Managers.All<T>().FirstOrDefault(static manager => manager.ShouldPop()) is not { } offer)
        {
            next();
            return;
        }
        offer.MarkPopped();
        PanelHelper.ShowPanel(offer.WindowName, window => window.SetOnClosed(next), next);
    }
}

/// <summary>To players who stand before a hard level.</summary>
public interface IOffersBeforeLevel : IOffersPack;

/// <summary>To players who are about to lose one.</summary>
public interface IOffersBeforeLoss : IOffersPack;
