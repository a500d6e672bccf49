/*
 * An ark's values for a purity band from PURITY_LOW to PURITY_HIGH, with DISPORDER as the key
 * within the ark.
 */
namespace Tessary.Master;

[Table]
public partial struct ArkPurityMst
{
    public ulong COMPOSITE_KEY;
    [Row<ArkMst>] public int ARK_ID;
    [Key] public int DISPORDER;
    [Number] public int PURITY_LOW;
    [Number] public int PURITY_HIGH;
    [Number] public int HP;
    [Number] public int MP;
    [Number] public int ATK;
    [Number] public int DEF;
    [Number] public int MATK;
    [Number] public int MDEF;
    /// <summary>
    /// No count is declared, so a reader cannot assume a fixed length.
    /// </summary>
    [Numbers] public uint LEARNING_AP_INFO; // ability points for each skill
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
