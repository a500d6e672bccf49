/*
 * Describes one goal of a challenge, with its text, its place in the list and its reward.
 * CHALLENGE_ID names the challenge it counts towards.
 */
namespace Tessary.Master;

[Table]
public partial struct ChallengeDetailMst
{
    [Key] public int CHALLENGE_DETAIL_ID;
    [Text] public uint NAME;
    [Row<ChallengeMst>] public int CHALLENGE_ID;
    [Number] public int DISPORDER;
    [Unused] public uint CAPTION_ML;
    [Text] public uint DESCRIPTION;
    [Choice<Mission>] public int MISSION_TYPE;
    [YesNo] public int DISP_PROGRESS;
    /// <summary>
    /// Split at ","; may be empty, so check MISSION_TYPE before reading a number.
    /// </summary>
    [Numbers(ApartBy = ','), OrNone] public uint PARAM; // read by MISSION_TYPE
    [Item] public uint REWARD;
    /// <summary>
    /// Goes with CHALLENGE_ID, so the index alone does not tell the goal.
    /// </summary>
    [Flag(nameof(CHALLENGE_ID))] public int SWITCH_INDEX;
    [Unused] public uint TEXT_RESOURCE;
    [Unused] public uint ICON_RESOURCE;
    public uint crc32;
}
