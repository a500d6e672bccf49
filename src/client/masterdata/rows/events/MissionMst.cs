/*
 * A mission with its texts, reward and progress display.
 */
namespace Tessary.Master;

[Table]
public partial struct MissionMst
{
    [Key] public int MISSION_ID;
    [Note] public uint NAME;
    [Number] public int DISPORDER;
    [Text] public uint CAPTION;
    [Unused] public uint CAPTION_ML;
    [Text] public uint DESCRIPTION;
    [Choice<Mission>] public int MISSION_TYPE;
    [YesNo] public int DISP_PROGRESS;
    [Numbers(ApartBy = ','), OrNone] public uint PARAM; // read by MISSION_TYPE
    [Item] public uint REWARD;
    /// <summary>
    /// Declared as plain numbers joined by commas, not as Switches like most SWITCH_NEED columns.
    /// </summary>
    [Numbers(ApartBy = ','), OrNone] public uint SWITCH_NEED_INDEX;
    /// <summary>
    /// No grouping column is named, unlike the flag in LoginBonusDetailMst.
    /// </summary>
    [Flag] public int SWITCH_INDEX;
    public uint crc32;
}
