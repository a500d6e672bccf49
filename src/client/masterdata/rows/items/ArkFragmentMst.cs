namespace Tessary.Master;

[Table]
public partial struct ArkFragmentMst
{
    public ulong COMPOSITE_KEY;
    public int ARK_ID;
    public int FRAGMENT_NO;
    public uint NAME;
    public uint REWARD; // item
    public uint CONTROL_INFO; // "2:layer:start trigger:end trigger" of its animation
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
