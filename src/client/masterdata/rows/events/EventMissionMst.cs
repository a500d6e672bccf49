/*
 * Describes an event mission: its goal, texts, order and reward, under a group named by
 * EVENT_MISSION_GROUP_ID.
 */
namespace Tessary.Master;

[Table]
public partial struct EventMissionMst
{
    [Key] public int EVENT_MISSION_ID;
    [Row<EventMissionGroupMst>] public int EVENT_MISSION_GROUP_ID;
    [Number] public int DISPORDER;
    [Text] public uint CAPTION;
    [Unused] public uint CAPTION_ML;
    [Text] public uint DESCRIPTION;
    [Choice<Mission>] public int MISSION_TYPE;
    [YesNo] public int DISP_PROGRESS;
    [Numbers(ApartBy = ','), OrNone] public uint PARAM; // read by MISSION_TYPE
    [Item] public uint REWARD;
    /// <summary>
    /// Names no other column, whereas the flag in ChallengeDetailMst goes with its challenge.
    /// </summary>
    [Flag] public int SWITCH_INDEX;
    public uint crc32;
}
