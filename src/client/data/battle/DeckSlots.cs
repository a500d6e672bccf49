namespace Tessary.Data;

/// <summary>What stands in the slots of a deck, as in "0:12-1:15".</summary>
public static class DeckSlots
{
    const int Count = 10;

    /// <summary>In the order of the text, without empty slots and what can't be read.</summary>
    public static List<(int Slot, int Id)> Read(string? text)
    {
        var slots = new List<(int, int)>();
        foreach (var piece in text?.Split(UtilityConst.Hyphen) ?? [])
        {
            var entry = new PackedText(piece);
            if (entry.TryNumber(0, out var slot) && slot is >= 0 and < Count && entry.Number(1) != 0)
                slots.Add((slot, entry.Number(1)));
        }
        return slots;
    }

    /// <summary>The text with something else in one slot; 0 empties it.</summary>
    public static string With(string? text, int slot, int id) => string.Join(UtilityConst.Hyphen,
        Read(text).Where(entry => entry.Slot != slot).Append((Slot: slot, Id: id)).Where(static entry => entry.Id != 0)
            .Order().Select(static entry => $"{entry.Slot}:{entry.Id}"));

    /// <summary>0 for an empty slot.</summary>
    public static int At(this List<(int Slot, int Id)> slots, int slot) => slots.Find(entry => entry.Slot == slot).Id;
}
