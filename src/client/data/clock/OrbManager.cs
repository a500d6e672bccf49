namespace Tessary;

/// <summary>Follows the player's orbs, with the times of their last use read once.</summary>
public sealed class OrbManager
{
    public enum OrbType
    {
        Nomal = 0,
        Special = 1,
    }

    /// <summary>
    /// In the order in which they first appeared. An orb that the server no longer lists stays as it was.
    /// </summary>
    public List<OrbInfo> OrbInfos { get; } = [];

    public void Update()
    {
        var orbs = DataManager.Instance.UserOrbInfoList;
        for (var i = 0; i < orbs.Count; i++) Take(orbs[i]);
    }

    void Take(in UserOrbInfo orb)
    {
        var index = IndexOf(orb.OrbId);
        if (index >= 0 && OrbInfos[index].OrbCnt == orb.OrbCnt && OrbInfos[index].UseTime == orb.OrbUseDate) return;
        UIConst.ConvertDateTime(orb.OrbUseDate, out var time);
        var info = new OrbInfo(orb.OrbId, orb.OrbCnt, time, orb.OrbUseDate);
        if (index < 0) OrbInfos.Add(info);
        else OrbInfos[index] = info;
    }

    int IndexOf(int orbId)
    {
        for (var i = 0; i < OrbInfos.Count; i++)
            if (OrbInfos[i].OrbID == orbId) return i;
        return -1;
    }
}

/// <summary>The player's orbs of one kind: keys that open event dungeons.</summary>
/// <param name="UseOrbTime">When the last one was used; the earliest date when that isn't known.</param>
/// <param name="UseTime">The same as the server wrote it.</param>
public readonly record struct OrbInfo(int OrbID, int OrbCnt, DateTime UseOrbTime, string UseTime);
