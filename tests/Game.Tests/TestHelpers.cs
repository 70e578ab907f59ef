namespace Cubegrove.Game.Tests;

static class TestHelpers
{
    /// <summary>All active nodes of this type below a node, and the node itself if it has this type.</summary>
    public static IEnumerable<T> Visible<T>(this Node node) where T : Node =>
        node.Children.ToArray().Where(child => child.Active).SelectMany(Visible<T>).Concat(node is T found ? [found] : []);

    /// <summary>
    /// Plays several games at once, each on its own thread, because threads of the pool are needed by tasks that wait for answers.
    /// </summary>
    public static Task<TResult[]> RunInParallel<T, TResult>(IEnumerable<T> games, Func<T, TResult> play) =>
        Task.WhenAll(games.Select(game => Task.Factory.StartNew(
            () => play(game), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default)));

    /// <summary>Fails with the full list of problems, one per line, if there are any.</summary>
    public static void AssertNone(IEnumerable<string> problems)
    {
        var found = problems.ToArray();
        if (found.Length > 0) Assert.Fail(string.Join('\n', found));
    }

    /// <summary>Taps the last button whose caption is the text with this key, in the window or on the whole screen.</summary>
    public static void Tap(this TestGame game, string key, WindowBase? window = null)
    {
        var caption = game.Localise(key);
        game.Tap((window ?? (Node)game.Screen).Visible<Text>().Last(text => text.Value == caption).Nearest<Button>()!);
    }
}
