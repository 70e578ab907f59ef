using System.Diagnostics;
using System.Runtime.CompilerServices;
using Cubegrove.Desktop;
namespace Cubegrove.Benchmarks;

/// <summary>Second processes for figures that can only be measured from outside. Each has its own data folder.</summary>
static class Children
{
    public const string Ours = "ours", Level = "level", Bare = "bare", Frame = "frame";

    /// <summary>Frames until the level is shown with its windows and music.</summary>
    const int FramesOfLevel = 70;

    public static int Run(string name)
    {
        if (name == Frame) return Benchmarks.Frame.Run();
        using var game = name switch { Ours => MakeOurs(null), Level => MakeOurs("level_GamePlay"), _ => MakeBare() };
        for (var frame = 0; frame < (name == Level ? FramesOfLevel : 1); frame++) game.RunOneFrame();
        Console.WriteLine("drawn");
        Console.ReadLine();
        return 0;
    }

    // separate methods, so that the bare program loads nothing that only the game needs
    [MethodImpl(MethodImplOptions.NoInlining)]
    static Microsoft.Xna.Framework.Game MakeOurs(string? look) => new DesktopGame(look);
    [MethodImpl(MethodImplOptions.NoInlining)]
    static Microsoft.Xna.Framework.Game MakeBare() => new BareGame();

    public static Process Start(string name, params ReadOnlySpan<(string Name, string Value)> environment)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["child", name])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null)
            start.Environment["SDL_VIDEODRIVER"] = "offscreen";
        start.Environment["ALSOFT_DRIVERS"] = "null";
        start.Environment["XDG_DATA_HOME"] = Directory.CreateTempSubdirectory("cubegrove-").FullName;
        foreach (var (variable, value) in environment) start.Environment[variable] = value;
        return Process.Start(start)!;
    }

    public static int End(Process child)
    {
        child.StandardInput.Close();
        child.WaitForExit();
        Directory.Delete(child.StartInfo.Environment["XDG_DATA_HOME"]!, recursive: true);
        return child.ExitCode;
    }
}
