using Cubegrove.Game.Services;
using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Tests;

partial class TestGame
{
    public SimulatedDevice Device { get; private set; } = null!;

    partial void AddDevice(DataFolder files) => game.Provide<IHostDevice>(Device = new(game, files));
}
