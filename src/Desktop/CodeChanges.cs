using System.Reflection.Metadata;
using Cubegrove.Desktop;
[assembly: MetadataUpdateHandler(typeof(CodeChanges))]
namespace Cubegrove.Desktop;

/// <summary>Told by the runtime when "dotnet watch" has put changed code into the running program.</summary>
static class CodeChanges
{
    static int changes;

    public static void UpdateApplication(Type[]? types) => Interlocked.Exchange(ref changes, 1);
    public static bool Seen() => Interlocked.Exchange(ref changes, 0) == 1;
}
