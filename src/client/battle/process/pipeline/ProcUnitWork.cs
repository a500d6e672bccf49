namespace Tessary.Battle.Common;

/// <summary>
/// A unit inside a process: a copy of its status, which operations read and edit, and the hits that wait for it.
/// It belongs to the root work and is used again after that has ended.
/// </summary>
public sealed class ProcUnitWork
{
    public ILuaUnit? unit;
    public ProcStatus stat;
    public readonly List<ProcDamage> damages = [];
    public ProcDamage deathDamage;
    public ProcDamage mpDamage;
    public bool inSick;
    public bool counter;
    public int counterAtk;
    public bool guardBroken;
    /// <summary>The passives that make it guard and counter.</summary>
    public ProcPassiveInfo guardPassives, counterPassives;
    public bool damaged;
    public bool miss;
    public bool treatedLog;
    public int vitDamage;

    readonly List<LogEditParam> ownEdits = [];

    public BattleUnit? BattleUnit => unit as BattleUnit;

    /// <summary>The hits in place. Passives may add some: don't hold on to one while they run.</summary>
    public Span<ProcDamage> Damages => CollectionsMarshal.AsSpan(damages);

    public void Init()
    {
        damages.Clear();
        guardPassives.Clear();
        counterPassives.Clear();
        ownEdits.Clear();
        unit = null;
        stat = new() { AddMuls = ownEdits };
        deathDamage = mpDamage = default;
        inSick = counter = guardBroken = damaged = miss = treatedLog = false;
        counterAtk = vitDamage = 0;
    }

    /// <summary>Takes unit and status, not the hits.</summary>
    public void CopyFrom(ProcUnitWork src)
    {
        unit = src.unit;
        inSick = src.inSick;
        CopyStatus(src.stat);
    }

    public void CopyStatus(in ProcStatus src) => stat.CopyFrom(src, ownEdits);

    public void Setup(in ProcStatus src, ILuaUnit? u)
    {
        CopyStatus(src);
        SetUnit(u);
    }

    /// <summary>Shares the list of edits with <paramref name="src"/>.</summary>
    public void SetupDirect(in ProcStatus src, ILuaUnit? u)
    {
        stat = src;
        SetUnit(u);
    }

    /// <summary>The processes of a bullet share one hit for each hand; any other gets a new one each time.</summary>
    public int GetDamageIndex(ProcTrigger trigger, int weaponIndex)
    {
        var added = new ProcDamage { body = { trigger = trigger } };
        if (trigger == ProcTrigger.BulletProcess)
        {
            added.weaponIndex = weaponIndex;
            for (var i = 0; i < damages.Count; i++)
            {
                ref var hit = ref Damages[i];
                if (hit.body.trigger != trigger || hit.isHeal) continue;
                if (hit.weaponIndex == weaponIndex) return i;
                if (hit.weaponIndex == 0) added.flags = hit.flags;
            }
        }
        damages.Add(added);
        return damages.Count - 1;
    }

    public int GetHealIndex(ProcTrigger trigger)
    {
        if (trigger == ProcTrigger.BulletProcess && GetBulletHealIndex() is >= 0 and var index) return index;
        damages.Add(new() { body = { trigger = trigger }, isHeal = true });
        return damages.Count - 1;
    }

    public int GetBulletDamageIndex() => IndexOfBullets(isHeal: false);

    public int GetBulletHealIndex() => IndexOfBullets(isHeal: true);

    public int GetDamageOrHealIndex()
    {
        for (var i = 0; i < damages.Count; i++)
            if (!Damages[i].isHeal) return i;
        return damages.Count - 1;
    }

    /// <summary>Of the hits that still wait; heals count against it unless <paramref name="damageOnly"/>.</summary>
    public int GetTotalDamage(bool damageOnly)
    {
        var total = 0;
        foreach (ref var hit in Damages)
        {
            if (hit.body.treated) continue;
            if (!hit.isHeal) total += hit.body.Value;
            else if (!damageOnly) total -= hit.body.Value;
        }
        return total;
    }

    /// <param name="share">In ten-thousandths.</param>
    public double ShareOfMax(StatusType type, int share) =>
        (double)((long)stat.GetMaxStatus(type, final: true) * share) / ProcessWork.Pct100;

    public void ClearDamages()
    {
        foreach (ref var hit in Damages) hit.Clear();
    }

    void SetUnit(ILuaUnit? u)
    {
        unit = u;
        if (u is BattleUnit battleUnit) inSick = battleUnit.Status.IsBadStatus(BadStatusType.Sick);
    }

    int IndexOfBullets(bool isHeal)
    {
        for (var i = 0; i < damages.Count; i++)
            if (Damages[i].body.trigger == ProcTrigger.BulletProcess && Damages[i].isHeal == isHeal) return i;
        return -1;
    }
}

/// <summary>The passives that would make a unit do something, if it comes to that.</summary>
public struct ProcPassiveInfo
{
    const int MaxIds = 20;

    BuffIdPair[]? ids;
    int numIds;

    public readonly ReadOnlySpan<BuffIdPair> Ids => ids.AsSpan(0, numIds);

    public void Clear() => numIds = 0;

    public void Add(BuffIdPair passive)
    {
        if (numIds < MaxIds) (ids ??= new BuffIdPair[MaxIds])[numIds++] = passive;
    }

    /// <summary>Those that the last combination of buffs found.</summary>
    public void AddFound()
    {
        foreach (var passive in UnitBuffBase.BuffPassiveIDs.AsSpan(0, UnitBuffBase.PassiveIdIndex)) Add(passive);
    }

    public void CopyFrom(in ProcPassiveInfo source)
    {
        Clear();
        foreach (var passive in source.Ids) Add(passive);
    }
}

/// <summary>An effect timeline that a process wants played.</summary>
/// <param name="isPrior">It wins over later ones for the same target.</param>
public record struct ProcTimelineInfo(int timeline, int segment, BattleUnit? owner, BattleUnit? target, bool isPrior);
