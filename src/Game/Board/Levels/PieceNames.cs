namespace Cubegrove.Game.Board;

/// <summary>Finds kinds and colours by their names in level files and tables.</summary>
public static class PieceNames
{
    /// <summary>
    /// Returns the kind with this name, or autoMax if there is none. Also accepts three old names that occur in level files.
    /// </summary>
    public static EItemType ItemType(string name) => name switch
    {
        "duck" => EItemType.bear,
        "mianBao" => EItemType.pencil,
        "smallChicken" => EItemType.cakeBox,
        _ => Find<EItemType>(name) ?? EItemType.autoMax,
    };

    /// <summary>Returns the colour with this name, or autoMax if there is none.</summary>
    public static EColorType ColorType(string name) => Find<EColorType>(name) ?? EColorType.autoMax;

    /// <summary>Returns the value with exactly this name, or null.</summary>
    public static T? Find<T>(string name) where T : struct, Enum =>
        Array.IndexOf(Names<T>.All, name) is >= 0 and var index ? Names<T>.Values[index] : null;

    static class Names<T> where T : struct, Enum
    {
        public static readonly string[] All = Enum.GetNames<T>();
        public static readonly T[] Values = Enum.GetValues<T>();
    }
}
