using System.Reflection.Metadata;
using Cubegrove.Desktop;
[assembly: MetadataUpdateHandler(typeof(CodeChanges))]
namespace Cubegrove.Desktop;

/// <summary>Called by the runtime when "dotnet watch" has applied changed code to the running program.</summary>
static class CodeChanges
{
    static int changes;

    public static void UpdateApplication(Type[]? types) => Interlocked.Exchange(ref changes, 1);

    /// <summary>True if code has changed since the last call.</summary>
    public static bool HasNew() => Interlocked.Exchange(ref changes, 0) == 1;
}
