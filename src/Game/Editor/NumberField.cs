using System.Globalization;
namespace Cubegrove.Game.Editor;

/// <summary>Input field for an integer, with an icon and a name. After text that is not a number, it shows its last value again.</summary>
public sealed class NumberField : Node
{
    const int LongestNumber = 9;

    readonly string name, tip;
    readonly int? whenEmpty;
    readonly int min, max;
    readonly InputField input = new("ui/badge-cream", Styles.Body(Normal), Text()) { Limit = LongestNumber };

    /// <summary>Raised with the entered number, limited to the allowed range.</summary>
    public event Action<int>? Edited;

    /// <param name="whenEmpty">Value of an empty field, or null if an empty field is ignored.</param>
    /// <param name="tip">Beginning of the message that warns of a number below 1; "" for no warning.</param>
    public NumberField(string icon, string name, int? whenEmpty = 0, int min = int.MinValue, int max = int.MaxValue, string tip = "")
    {
        (this.name, this.tip, this.whenEmpty, this.min, this.max, Wide) = (name, tip, whenEmpty, min, max, true);
        Add(name == "" ? input : Named(icon, name, input));
        input.Edited += OnEdited;
    }

    public static Flow Named(string icon, string name, InputField input) =>
        Row(Picture(icon, Small), Text(size: Small).Show(name), input).Gap(Small).Wide();

    public int? Value
    {
        private get;
        set => input.Value = $"{field = value}";
    }

    void OnEdited(string typed)
    {
        PlayClick();
        var number = typed == "" ? whenEmpty : int.TryParse(typed, CultureInfo.InvariantCulture, out var read) ? read : null;
        if (number == null)
        {
            Value = Value;
            return;
        }
        var limited = Math.Clamp(number.Value, min, max);
        Value = limited;
        if (limited < 1 && tip != "") SimpleInfoTipWindow.ShowText($"{tip}{limited}");
        Edited?.Invoke(limited);
    }

    public override string ToString() => name;
}
