namespace Tessary.Battle.Data;

/// <summary>The numbers of a text such as "2:500", read one by one.</summary>
readonly struct PackedText(string? text)
{
    readonly string[] pieces = string.IsNullOrEmpty(text) ? [] : text.Split(UtilityConst.Colon);

    public int Count => pieces.Length;

    public string this[int index] => index < pieces.Length ? pieces[index] : "";

    /// <summary>For a piece that is missing or no number, what the caller says.</summary>
    public int Number(int index, int otherwise = 0) => TryNumber(index, out var number) ? number : otherwise;

    public bool TryNumber(int index, out int number) =>
        int.TryParse(this[index], CultureInfo.InvariantCulture, out number);

    public int[] Numbers()
    {
        var numbers = new int[Count];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = Number(i);
        return numbers;
    }
}
