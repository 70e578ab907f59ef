namespace Cubegrove.BackendSdk;

/// <summary>Free reports on what players do. They wait until there are three, and travel together. Nobody hears how that went.</summary>
partial class VantrelSdk
{
    const int Batch = 3;

    readonly Lock queue = new();
    readonly List<object> waiting = [];

    /// <param name="isFlush">Sends it, and what waits, at once.</param>
    public Task AddDataEvent(string userId, string eventData, bool isFlush)
    {
        object[] batch;
        lock (queue)
        {
            waiting.Add(new object[] { config.ProjectId, userId, config.BaseLabel, eventData });
            if (!isFlush && waiting.Count < Batch) return Task.CompletedTask;
            batch = [.. waiting];
            waiting.Clear();
        }
        return Send("DataEvent", "v1/dataEvent", [batch], Answers.CodeAlone);
    }
}
