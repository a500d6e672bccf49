namespace Tessary.Battle;

/// <summary>A passive skill whose name is to be shown.</summary>
/// <param name="actionID">What has made it fire; 0 for nothing in particular.</param>
public readonly record struct PassiveLineInfo(int uid, int id, int actionID);

/// <summary>The names of the passive skills that have fired. Each is shown once for an action.</summary>
public sealed class PassiveLines(BattleManager battle)
{
    readonly List<PassiveLineInfo> coming = [], shown = [];

    public void Add(BattleUnit owner, int passiveID, int actionID) =>
        coming.Add(new(owner.Status.UniqueID, passiveID, actionID));

    /// <summary>It has been shown for this action, or is about to be.</summary>
    public bool Contains(int passiveID, int actionID) =>
        Contains(shown, passiveID, actionID) || Contains(coming, passiveID, actionID);

    /// <summary>Orders lines by their units.</summary>
    public static int Compare(PassiveLineInfo a, PassiveLineInfo b) => a.uid - b.uid;

    public void Show()
    {
        if (coming.Count == 0) return;
        battle.LogMng.CreateShowPassiveLog(coming);
        foreach (var line in coming)
            if (line.actionID != 0) shown.Add(line);
        coming.Clear();
    }

    /// <summary>The unit's action is over.</summary>
    public void Forget(BattleUnit unit)
    {
        Show();
        for (var i = shown.Count - 1; i >= 0; i--)
            if (shown[i].uid == unit.Status.UniqueID) shown.RemoveAt(i);
    }

    static bool Contains(List<PassiveLineInfo> lines, int passiveID, int actionID)
    {
        foreach (var line in lines)
            if (line.id == passiveID && line.actionID == actionID) return true;
        return false;
    }
}
