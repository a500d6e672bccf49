using Tessary.Master;

namespace Tessary.Util;

public static class SoulSpotUtil
{
    /// <summary>How many souls a spot holds now; negative when more were stolen than have grown since.</summary>
    public static long calcAccumrateSoul(SoulSpotInfo soulSpotInfo, SoulSpotLvMst soulSpotLvMst)
    {
        var now = ConnectHost.Current.GetNowJST().AddHours(-9);
        var elapsed = (long)(now - soulSpotInfo.LastRetrieveTime).TotalSeconds;
        var periods = soulSpotLvMst.ACCUMU_SEC == 0 ? 0 : elapsed / soulSpotLvMst.ACCUMU_SEC;
        return Math.Min(periods * soulSpotLvMst.ACCUMULATE - soulSpotInfo.StealSoul, soulSpotLvMst.CAPACITY);
    }
}
