/*
 * Holds the color and picture name that animations write, and the attachment that Skeleton.Settle
 * finds for that name through Dress.
 */
namespace Vantrel.Skeletal;

/// <summary>A slot as it stands now.</summary>
public sealed class Slot(Skeleton skeleton, SlotData data)
{
    internal Color Tint;
    internal string? Picture;

    public SlotData Data { get; } = data;

    public string Name => Data.Name;

    /// <summary>What it shows; null for nothing.</summary>
    public Attachment? Attachment
    {
        get
        {
            skeleton.Settle();
            return Shown;
        }
    }

    public Color Color
    {
        get
        {
            skeleton.Settle();
            return Tint;
        }
    }

    internal Attachment? Shown { get; private set; }

    internal void Rest()
    {
        Tint = Data.Color;
        Picture = Data.Picture;
    }

    /// <summary>
    /// A picture the chosen skin lacks for this slot comes from the basic one; if neither has it,
    /// the slot shows nothing.
    /// </summary>
    internal void Dress(int index, Skin? skin, Skin basic) =>
        Shown = Picture is null ? null : skin?.Find(index, Picture) ?? basic.Find(index, Picture);
}
