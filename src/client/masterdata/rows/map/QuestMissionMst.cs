/*
 * Numbered mission of a quest with an optional reward.
 */
namespace Tessary.Master;

[Table]
public partial struct QuestMissionMst
{
    public ulong COMPOSITE_KEY;
    [Row<QuestMst>] public int QUEST_ID;
    [Key] public int MISSION_NO;
    [Text] public uint NAME;
    [Choice<MissionType>] public int MISSION_TYPE;
    /// <summary>
    /// One or two numbers or none, so check the count before reading the second.
    /// </summary>
    [Numbers(1, 2), OrNone] public uint PARAM;
    [Item, OrNone] public uint REWARD;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
