/*
 * Voice lines of a unit dress, with their text, level and place in the list.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitDressVoiceMst
{
    public ulong COMPOSITE_KEY;
    [Row<UnitDressMst>] public int UNIT_DRESS_ID;
    [Code] public uint VOICE_TAG;
    [Text] public uint NAME;
    [Code] public uint VOICE_TAG_GROUP;
    [Number] public int DISPORDER;
    [Number] public int LV;
    [Text] public uint SERIF; // the spoken line
    /// <summary>
    /// May be none, so a line can exist without a sound.
    /// </summary>
    [Row<SoundMst>, OrNone] public int SOUND_ID;
    public uint crc32;
}
