namespace Cubegrove.Game.App;

/// <summary>Loads large files that are only needed for a while, and removes them from memory when nobody uses them any more.</summary>
public sealed class AssetBundleManager : Node
{
    sealed class LoadedBundle(byte[] content)
    {
        public readonly byte[] Content = content;
        public int UserCount;
    }

    readonly Dictionary<string, LoadedBundle> bundles = [];

    protected override void OnStarted() => After(1, () => Every(1, UnloadIdleBundles));

    /// <summary>Returns a file of assets/bundles, or null if it does not exist. Call <see cref="Release"/> after use.</summary>
    public byte[]? LoadAsset(string name)
    {
        if (!bundles.TryGetValue(name, out var bundle))
        {
            var file = Path.Join(RunningGame.Current.AssetFolder, "bundles", Path.GetFileName(name));
            if (!File.Exists(file)) return null;
            bundles[name] = bundle = new(File.ReadAllBytes(file));
        }
        bundle.UserCount++;
        return bundle.Content;
    }

    public void Release(string name)
    {
        if (bundles.TryGetValue(name, out var bundle)) bundle.UserCount--;
    }

    void UnloadIdleBundles()
    {
        foreach (var (name, bundle) in bundles)
        {
            if (bundle.UserCount < 0) Log.Info($"卸载资源包，引用计数小于 0：{name}");
            if (bundle.UserCount < 1) bundles.Remove(name);
        }
    }
}
