/*
 * Numbered fragment of an ark with its item reward.
 */
namespace Tessary.Master;

[Table]
public partial struct ArkFragmentMst
{
    public ulong COMPOSITE_KEY;
    [Row<ArkMst>] public int ARK_ID;
    [Key] public int FRAGMENT_NO;
    [Note] public uint NAME;
    [Item] public uint REWARD;
    /// <summary>
    /// Can be none, so a fragment may have no animation.
    /// </summary>
    [Numbers, OrNone] public uint CONTROL_INFO; // "2:layer:start trigger:end trigger" of its animation
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
