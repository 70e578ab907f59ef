namespace Cubegrove.Game.Board;

/// <summary>Finds kinds and colours by the names that level files and tables hold.</summary>
public static class PieceNames
{
    /// <summary>autoMax if nothing is called so. Three old names mean something else today.</summary>
    public static EItemType ItemType(string name) => name switch
    {
        "duck" => EItemType.bear,
        "mianBao" => EItemType.pencil,
        "smallChicken" => EItemType.cakeBox,
        _ => Find<EItemType>(name) ?? EItemType.autoMax,
    };

    /// <summary>autoMax if no colour is called so.</summary>
    public static EColorType ColorType(string name) => Find<EColorType>(name) ?? EColorType.autoMax;

    /// <summary>The value with exactly this name.</summary>
    public static T? Find<T>(string name) where T : struct, Enum =>
        Array.IndexOf(Names<T>.All, name) is >= 0 and var index ? Names<T>.Values[index] : null;

    static class Names<T> where T : struct, Enum
    {
        public static readonly string[] All = Enum.GetNames<T>();
        public static readonly T[] Values = Enum.GetValues<T>();
    }
}
