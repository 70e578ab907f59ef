using Cubegrove.Game.Services;
using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Tests;

partial class TestGame
{
    public SimulatedDevice Device { get; private set; } = null!;

    partial void AddDevice(DataFolder files) => game.Provide<IHostDevice>(Device = new(game, files));

    /// <summary>Calls of the device that begin with this text, each without it.</summary>
    public string[] DeviceCalls(string start) =>
        [.. Device.Calls.Where(call => call.StartsWith(start)).Select(call => call[start.Length..])];
}
