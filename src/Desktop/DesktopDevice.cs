using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using Cubegrove.Engine;
using Cubegrove.Engine.Saving;
using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Desktop;

/// <summary>
/// The simulated phone, but with the real language, country, network state and browser of this machine.
/// </summary>
sealed class DesktopDevice : SimulatedDevice
{
    public DesktopDevice(RunningGame game, DataFolder files) : base(game, files)
    {
        SystemLanguage = SystemLocale.Name;
        if (SystemLocale.Country is { } country) Answers["getCountry"] = country;
    }

    /// <summary>Whether the game's server can be reached. One on this machine, like that in this program, needs no network.</summary>
    public override bool IsNetworkReachable =>
        RunningGame.ProvidedOrNone<ServerEntry>() is { Address.IsLoopback: true } || NetworkInterface.GetIsNetworkAvailable();

    public override void OpenPage(string address)
    {
        base.OpenPage(address);
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("https" or "http" or "mailto" or "file")) return;
        // in the address of a file, Windows misreads letters such as é
        var target = page.IsFile && OperatingSystem.IsWindows() ? page.LocalPath : page.AbsoluteUri;
        try { using (Process.Start(new ProcessStartInfo(target) { UseShellExecute = true })) { } }
        catch (Win32Exception) { SimpleInfoTipWindow.Tell("NoBrowser"); }
    }
}
