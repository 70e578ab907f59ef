namespace Cubegrove.Game.Backend;

/// <summary>Sends requests one after the other: each waits until the one before has been answered or has failed.</summary>
sealed class RequestQueue
{
    /// <summary>Completed when the latest request has ended.</summary>
    Task last = Task.CompletedTask;

    public async Task<T> Send<T>(Func<Task<T>> request)
    {
        var (previous, completion) = (last, new TaskCompletionSource());
        last = completion.Task;
        try
        {
            await previous;
            return await request();
        }
        finally { completion.SetResult(); }
    }
}
