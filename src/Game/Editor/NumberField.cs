using System.Globalization;
namespace Cubegrove.Game.Editor;

/// <summary>Input field for an integer, with an icon and a name. Ignores invalid input.</summary>
public sealed class NumberField : Node
{
    const int LongestNumber = 9;

    readonly string name, tip;
    readonly int? whenEmpty;
    readonly int least, most;
    readonly InputField input = new("ui/badge-cream", Styles.Body(Normal), Text()) { Limit = LongestNumber };

    /// <summary>Raised with the entered number, limited to the allowed range.</summary>
    public event Action<int>? Edited;

    /// <param name="whenEmpty">Value of an empty field, or null if an empty field is ignored.</param>
    /// <param name="tip">Text shown before the number if it is below 1.</param>
    public NumberField(string icon, string name, int? whenEmpty = 0, int least = int.MinValue, int most = int.MaxValue, string tip = "")
    {
        (this.name, this.tip, this.whenEmpty, this.least, this.most, Wide) = (name, tip, whenEmpty, least, most, true);
        Add(name == "" ? input : Named(icon, name, input));
        input.Edited += OnEdited;
    }

    public static Flow Named(string icon, string name, InputField input) =>
        Row(Picture(icon, Small), Text(size: Small).Show(name), input).Gap(Small).Wide();

    public int? Value { set => input.Value = $"{value}"; }

    void OnEdited(string typed)
    {
        PlayClick();
        var number = typed == "" ? whenEmpty : int.TryParse(typed, CultureInfo.InvariantCulture, out var read) ? read : null;
        if (number == null) return;
        var within = Math.Clamp(number.Value, least, most);
        Value = within;
        if (within < 1 && tip != "") SimpleInfoTipWindow.Say($"{tip}{within}");
        Edited?.Invoke(within);
    }

    public override string ToString() => name;
}
