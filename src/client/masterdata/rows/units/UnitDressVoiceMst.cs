namespace Tessary.Master;

[Table]
public partial struct UnitDressVoiceMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_DRESS_ID;
    public uint VOICE_TAG;
    public uint NAME;
    public uint VOICE_TAG_GROUP;
    public int DISPORDER;
    public int LV;
    public uint SERIF; // the spoken line
    public int SOUND_ID;
    public uint crc32;
}
