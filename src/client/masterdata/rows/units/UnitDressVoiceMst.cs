namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitDressVoiceMst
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

    public readonly string? VOICE_TAGValue(IAccessHelper helper) => helper.GetString(VOICE_TAG);
    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? VOICE_TAG_GROUPValue(IAccessHelper helper) => helper.GetString(VOICE_TAG_GROUP);
    public readonly string? SERIFValue(IAccessHelper helper) => helper.GetString(SERIF);
}
