/*
 * Names by id the daily arena bonus to be received.
 */
namespace Tessary.Connect;

public struct OpeArenaDailyBonusReceive
{
    public int ArenaDailyBonusId;
}
