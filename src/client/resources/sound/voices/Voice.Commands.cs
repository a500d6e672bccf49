/*
 * Turns an entry's command into a call on this voice, and decides whether the voice falls under a
 * key and element, which VoicePool.MakeRoom uses to count a group.
 */
namespace Ovrane.Sound;

public sealed partial class Voice
{
    const byte WildCardByte = byte.MaxValue;

    internal void Obey(in Entry entry)
    {
        // None and Play have no case and change nothing here.
        switch (entry.Command)
        {
            case SoundCommand.Stop: DoStop(); break;
            case SoundCommand.Pause: Pause(entry.Flag); break;
            case SoundCommand.Resume: Resume(entry.Flag); break;
            case SoundCommand.FadeIn: FadeIn(entry.FadeTime, entry.TargetVolume, entry.FadeCallback); break;
            case SoundCommand.FadeOut: FadeOut(entry.FadeTime, entry.FadeCallback); break;
            case SoundCommand.MoveVol: MoveVol(entry.TargetVolume, entry.FadeTime, entry.FadeCallback); break;
        }
    }

    /// <summary>Belongs to the element's group: one that both name, or else the same request.</summary>
    public bool IsRequestIdsMatching(in SoundKey key, Element element) =>
        Element is { } own
        && (element.GlobalID != 0 && own.GlobalID != 0
            ? IsSame(element.GlobalID, own.GlobalID)
            : key.Request == Key.Request)
        && (key.ThisId == SoundKey.WildCard || key.ThisId == Key.ThisId)
        && IsSame(element.ID1, own.ID1) && IsSame(element.ID2, own.ID2) && IsSame(element.ID3, own.ID3);

    /// <summary>
    /// The wildcard counts on the wanted side only: wanted 255 matches an id of 7, but wanted 7
    /// doesn't match an id of 255.
    /// </summary>
    static bool IsSame(byte wanted, byte id) => wanted == WildCardByte || wanted == id;
}
