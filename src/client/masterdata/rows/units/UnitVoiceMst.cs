namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct UnitVoiceMst
{
    public int UNIT_ID;
    public uint VOICE_TAG;
    public uint NAME;
    public uint PARAM;
    public int RESOURCE_ID;
    public uint crc32;
}
