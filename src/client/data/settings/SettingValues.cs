namespace Tessary.Data;

/// <summary>Whole numbers by key, in the order in which the keys came; as text "2:1-3:0".</summary>
sealed class SettingValues
{
    readonly OrderedDictionary<int, int> values = [];

    /// <summary>0 for an absent key.</summary>
    public int this[int key]
    {
        get => values.GetValueOrDefault(key);
        set => values[key] = value;
    }

    /// <summary>Gives every present key one value.</summary>
    public void SetAll(int value)
    {
        for (var i = 0; i < values.Count; i++)
            values.SetAt(i, value);
    }

    /// <summary>Takes the pairs of the text; a piece that is no pair of numbers is passed over.</summary>
    public void Parse(string? text)
    {
        foreach (var piece in (text ?? "").Split('-'))
        {
            if (piece.Split(':') is [var key, var value]
                && int.TryParse(key, CultureInfo.InvariantCulture, out var number)
                && int.TryParse(value, CultureInfo.InvariantCulture, out var setting))
                values[number] = setting;
        }
    }

    public override string ToString() => string.Join('-', values.Select(pair => $"{pair.Key}:{pair.Value}"));
}
