namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct EffectGroupMst
{
    public int EFFECT_GROUP_ID;
    public uint NAME;
    public uint EFFECT_INFO;
    public uint SOUND_INFO;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? EFFECT_INFOValue(IAccessHelper helper) => helper.GetString(EFFECT_INFO);
    public readonly string? SOUND_INFOValue(IAccessHelper helper) => helper.GetString(SOUND_INFO);
}
