using System.Diagnostics;
using System.Runtime.CompilerServices;
using Cubegrove.Desktop;
namespace Cubegrove.Benchmarks;

/// <summary>Starts this program again as a second process, for values that can only be measured from outside.</summary>
static class ChildProcess
{
    public const string Ours = "ours", Level = "level", Bare = "bare", Frame = "frame";

    /// <summary>Number of frames until a level is visible with its windows and its music plays.</summary>
    const int FramesOfLevel = 70;

    /// <summary>
    /// Runs in the second process. Measures frame times, or opens a window, prints "drawn" after the first frames, and waits until the
    /// first process ends it.
    /// </summary>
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
    static Microsoft.Xna.Framework.Game MakeOurs(string? scene) => new DesktopGame(scene);
    [MethodImpl(MethodImplOptions.NoInlining)]
    static Microsoft.Xna.Framework.Game MakeBare() => new BareGame();

    /// <summary>Starts a second process with an empty folder for saved data.</summary>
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

    /// <summary>Waits until a process has drawn its first frames. Throws if it has ended before.</summary>
    public static void WaitUntilDrawn(Process child)
    {
        while (child.StandardOutput.ReadLine() is var line and not "drawn")
            if (line == null) throw new InvalidOperationException(child.StandardError.ReadToEnd());
    }

    public static int End(Process child)
    {
        child.StandardInput.Close();
        child.WaitForExit();
        Directory.Delete(child.StartInfo.Environment["XDG_DATA_HOME"]!, recursive: true);
        return child.ExitCode;
    }
}
