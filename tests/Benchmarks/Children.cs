using System.Diagnostics;
using System.Runtime.CompilerServices;
using Cubegrove.Desktop;
namespace Cubegrove.Benchmarks;

/// <summary>What has to be measured from outside runs as a process of its own, with a home of its own.</summary>
static class Children
{
    public const string Ours = "ours", Bare = "bare", Frame = "frame";

    public static int Run(string name)
    {
        if (name == Frame) return Benchmarks.Frame.Run();
        using var game = name == Ours ? MakeOurs() : MakeBare();
        game.RunOneFrame();
        Console.WriteLine("drawn");
        Console.ReadLine();
        return 0;
    }

    // apart, so that the bare one loads nothing that only ours needs
    [MethodImpl(MethodImplOptions.NoInlining)]
    static Microsoft.Xna.Framework.Game MakeOurs() => new DesktopGame(null);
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
