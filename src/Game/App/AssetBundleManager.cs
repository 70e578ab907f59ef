namespace Cubegrove.Game.App;

/// <summary>Large files that are needed for a while only: each is read once and forgotten a moment after nobody holds it any more.</summary>
public sealed class AssetBundleManager : Node
{
    sealed class LoadedBundle(byte[] content)
    {
        public readonly byte[] Content = content;
        public int Holders;
    }

    readonly Dictionary<string, LoadedBundle> bundles = [];

    protected override void OnStarted() => After(1, () => Every(1, UnloadIdleBundles));

    /// <summary>A file of assets/bundles, held until it is released; nothing if it isn't there.</summary>
    public byte[]? LoadAsset(string name)
    {
        if (!bundles.TryGetValue(name, out var bundle))
        {
            var file = Path.Join(RunningGame.Current.AssetFolder, "bundles", Path.GetFileName(name));
            if (!File.Exists(file)) return null;
            bundles[name] = bundle = new(File.ReadAllBytes(file));
        }
        bundle.Holders++;
        return bundle.Content;
    }

    public void Release(string name)
    {
        if (bundles.TryGetValue(name, out var bundle)) bundle.Holders--;
    }

    void UnloadIdleBundles()
    {
        foreach (var (name, bundle) in bundles)
        {
            if (bundle.Holders < 0) Log.Info($"卸载资源包，引用计数小于 0：{name}");
            if (bundle.Holders < 1) bundles.Remove(name);
        }
    }
}
