using System.Runtime.InteropServices;
namespace Cubegrove.Desktop;

/// <summary>
/// The player's language and country, read from the operating system. .NET itself runs without cultures, so that numbers
/// and dates look the same everywhere.
/// </summary>
static class SystemLocale
{
    const int MaxLength = 85;

    /// <summary>Name such as "de-DE"; "en" if the system has none.</summary>
    public static string Name => OperatingSystem.IsWindows() ? WindowsName() : UnixName();

    /// <summary>Country code of two letters, or null.</summary>
    public static string? Country => Name.Split('-').Skip(1).FirstOrDefault(part => part.Length == 2);

    /// <summary>Converts values such as "de_DE.UTF-8".</summary>
    static string UnixName()
    {
        string[] variables = ["LC_ALL", "LC_MESSAGES", "LANG"];
        var locale = variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? "";
        var name = locale.Split('.', '@')[0].Replace('_', '-');
        return name is "" or "C" or "POSIX" ? "en" : name;
    }

    static string WindowsName()
    {
        var name = new char[MaxLength];
        var length = GetUserDefaultLocaleName(name, name.Length);
        return length > 1 ? new(name, 0, length - 1) : "en"; // the length includes the final zero
    }

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    static extern int GetUserDefaultLocaleName([Out] char[] name, int size);
}
