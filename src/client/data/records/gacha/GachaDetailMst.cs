/*
 * Describes one way to draw from a gacha, with its cost as text and numeric limits; GachaID links
 * the parent.
 */
namespace Tessary.Connect;

public struct GachaDetailMst
{
    public int GachaDetailID;
    public string Name;
    public int GachaID;
    public int Disporder;
    public string Caption;
    public string CostBaseInfo;
    public int MaxRapidCnt;
    public int MaxExecCnt;
    public string CycleInfo;
    public string SwitchForbidden;
    public string SwitchComp;
}
