namespace Tessary.Battle;

/// <summary>
/// One play may block all other actions. Those whose casting is done wait for it, and then for their turn.
/// </summary>
public sealed class SkillTurns
{
    readonly List<BattleUnit> waiting = [];

    /// <summary>0 for none.</summary>
    int blockingPuid;

    BattleUnit? blocker;

    public bool IsAnyWaiting => waiting.Count > 0;

    public void DisableAllAction(int puid, BattleUnit? owner)
    {
        blockingPuid = puid;
        blocker = owner;
    }

    public void EnableAllAction() => DisableAllAction(0, null);

    public void OnEndPlay(int puid)
    {
        if (puid != 0 && puid == blockingPuid) EnableAllAction();
    }

    public bool IsBlocked => blockingPuid != 0;

    public bool IsBlocker(BattleUnit unit) => unit == blocker;

    public bool IsDisabledSkill(int excludePuid) => IsBlocked && blockingPuid != excludePuid;

    public void Wait(BattleUnit unit)
    {
        if (!waiting.Contains(unit)) waiting.Add(unit);
    }

    /// <summary>When it is the unit's turn, it waits no more.</summary>
    public bool Take(BattleUnit unit, int puid)
    {
        if (IsDisabledSkill(puid)) return false;
        // Nobody waits for a unit that has left the battle.
        waiting.RemoveAll(static unit => unit == null);
        return waiting.Count == 0 || (waiting[0] == unit && waiting.Remove(unit));
    }

    public void GiveUp(BattleUnit unit) => waiting.Remove(unit);

    public void Clear() => waiting.Clear();
}
