using System.Globalization;

namespace Tessary.Connect;

/// <summary>The text of one cell to send, made from the value it stands for.</summary>
public readonly struct Cell(string? text)
{
    public readonly string? Text = text;

    public static implicit operator Cell(string? text) => new(text);

    public static implicit operator Cell(int number) => new(number.ToString(CultureInfo.InvariantCulture));

    public static implicit operator Cell(long number) => new(number.ToString(CultureInfo.InvariantCulture));

    public static implicit operator Cell(bool flag) => new(flag ? "1" : "0");
}
