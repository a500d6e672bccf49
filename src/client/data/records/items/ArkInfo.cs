/*
 * Describes an owned ark; skillLvInfo may be null, so check it.
 */
namespace Tessary.Data;

public struct ArkInfo
{
    public int ArkID;
    public int Lv;
    public int Purity;
    public long CreateDate;
    public string? skillLvInfo;
    public int NewRecord;
}
