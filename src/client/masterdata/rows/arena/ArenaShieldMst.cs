/*
 * Lists arena shields by id with a note; cost and times carry the Unused mark.
 */
namespace Tessary.Master;

[Table]
public partial struct ArenaShieldMst
{
    [Key] public int ARENA_SHIELD_ID;
    [Note] public uint NAME;
    [Unused] public uint SHIELD_COST_INFO;
    [Unused] public int SHIELD_TIME;
    [Unused] public int BUY_INTERVAL_TIME;
    public uint crc32;
}
