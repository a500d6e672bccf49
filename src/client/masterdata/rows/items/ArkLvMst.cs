/*
 * An ark's values at one level, with the souls that the level costs and the effects it brings.
 */
namespace Tessary.Master;

[Table]
public partial struct ArkLvMst
{
    public ulong COMPOSITE_KEY;
    [Row<ArkMst>] public int ARK_ID;
    [Key] public int LV;
    [Numbers(2)] public uint SOUL_INFO; // "blue:red" souls for the level-up
    [Number] public int HP;
    [Number] public int MP;
    [Number] public int ATK;
    [Number] public int DEF;
    [Number] public int MATK;
    [Number] public int MDEF;
    /// <summary>
    /// For example, 3:20 reads as 20 souls of type 3.
    /// </summary>
    [Numbers(2), OrNone] public uint QUEST_SOUL_COST; // "soul type:count"
    [Switches] public uint SWITCH_COMP;
    [Processes] public uint PROCESS_INFO;
    [Text] public uint PROCESS_EXPLAIN;
    [Code] public uint PROCESS_EXPLAIN_QUOTE; // fills {0}, {1} …
    public uint crc32;
}
