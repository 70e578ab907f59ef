namespace Cubegrove.BackendSdk;

/// <summary>Analytics events. They are sent in batches of three, which are not repeated after a failure.</summary>
partial class VantrelSdk
{
    const int Batch = 3;

    readonly Lock queue = new();
    readonly List<object> waiting = [];

    /// <param name="isFlush">True to send this event and all waiting ones at once.</param>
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
