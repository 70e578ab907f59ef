using System.Diagnostics;
using System.Runtime.CompilerServices;
using Cubegrove.Desktop;
namespace Cubegrove.Benchmarks;

/// <summary>What has to be measured from outside runs as a process of its own, with a home of its own.</summary>
static class Children
{
    public const string Ours = "ours", Level = "level", Bare = "bare", Frame = "frame";

    /// <summary>Until the level is there, with its windows and its music.</summary>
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

    // apart, so that the bare one loads nothing that only ours needs
    [MethodImpl(MethodImplOptions.NoInlining)]
    static Microsoft.Xna.Framework.Game MakeOurs(string? look) => new DesktopGame(look);
    [MethodImpl(MethodImplOptions.NoInlining)]
    static Microsoft.Xna.Framework.Game MakeBare() => new BareGame();

    public static Process Start(string name, params ReadOnlySpan<(string Name, string Value)> environment)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["child", name]) { RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true };
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") == null) start.Environment["SDL_VIDEODRIVER"] = "offscreen";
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
