/*
 * Tracks a soul spot's level, last retrieval and stolen souls.
 */
namespace Tessary.Data;

public struct SoulSpotInfo
{
    public int SoulSpotID;
    public int Lv;
    /// <summary>UTC.</summary>
    public DateTime LastRetrieveTime;
    public int StealSoul;
}
