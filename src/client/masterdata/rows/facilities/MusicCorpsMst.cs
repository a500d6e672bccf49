namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MusicCorpsMst
{
    public int MUSIC_CORPS_ID;
    public uint NAME;
    public int ADV_CHARACTER_ID;
    public uint MOTION_NORM;
    public uint MOTION_PLAY;
    public uint POSITION; // "x:y"
    public uint SWITCH_NEED; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? MOTION_NORMValue(IAccessHelper helper) => helper.GetString(MOTION_NORM);
    public readonly string? MOTION_PLAYValue(IAccessHelper helper) => helper.GetString(MOTION_PLAY);
    public readonly string? POSITIONValue(IAccessHelper helper) => helper.GetString(POSITION);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
}
