namespace Tessary.Master;

[Table]
public partial struct SwitchTypeMst
{
    public int SWITCH_TYPE;
    public uint NAME;
    public uint crc32;
}
