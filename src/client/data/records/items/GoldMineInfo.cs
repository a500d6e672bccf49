/*
 * Tracks a gold mine; an unset LastRetrieveTime is year 1, not now.
 */
namespace Tessary.Data;

public struct GoldMineInfo
{
    public int GoldMineID;
    public int Lv;
    /// <summary>UTC.</summary>
    public DateTime LastRetrieveTime;
}
