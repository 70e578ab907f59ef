using System.Runtime.InteropServices;
namespace Cubegrove.Desktop;

/// <summary>The player's language and country. .NET does not tell them: it runs without cultures, so that numbers and dates are the same everywhere.</summary>
static class SystemLocale
{
    const int LongestName = 85;

    /// <summary>Like "de-DE"; English if the system has none.</summary>
    public static string Name => OperatingSystem.IsWindows() ? WindowsName() : UnixName();

    /// <summary>Two letters, or none.</summary>
    public static string? Country => Name.Split('-').Skip(1).FirstOrDefault(part => part.Length == 2);

    /// <summary>From "de_DE.UTF-8" and the like.</summary>
    static string UnixName()
    {
        string[] places = ["LC_ALL", "LC_MESSAGES", "LANG"];
        var set = places.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? "";
        var name = set.Split('.', '@')[0].Replace('_', '-');
        return name is "" or "C" or "POSIX" ? "en" : name;
    }

    static string WindowsName()
    {
        var name = new char[LongestName];
        var length = GetUserDefaultLocaleName(name, name.Length);
        return length > 1 ? new(name, 0, length - 1) : "en"; // it counts the zero at the end
    }

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    static extern int GetUserDefaultLocaleName([Out] char[] name, int size);
}
