/*
 * Heads the goals in ChallengeDetailMst and holds a reward besides theirs.
 */
namespace Tessary.Master;

[Table]
public partial struct ChallengeMst
{
    [Key] public int CHALLENGE_ID;
    [Note] public uint NAME;
    [Item] public uint REWARD;
    [Unused] public uint BANNER_TEXT;
    [Unused] public uint BANNER_PAID;
    public uint crc32;
}
