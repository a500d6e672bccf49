using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

// The bodies that a unit carries. Each is a unit itself, and shares its status.
public abstract partial class BattleUnit
{
    public const int MaxSubUnits = 5;

    /// <summary>Of <see cref="subUnitDieBehaviour"/>: the sub-unit vanishes with its main unit.</summary>
    public const int HidesWithMainUnit = 1;

    readonly List<BattleUnit> subUnits = new(MaxSubUnits);

    /// <summary>0 for a main unit.</summary>
    public int subUnitId;

    public BattleUnit? MainUnit;

    /// <summary>The sub-unit changes states by itself instead of with its main unit.</summary>
    public bool independentState;

    public int subUnitDieBehaviour;

    Attachment? attachment;

    /// <summary>It hangs on its main unit.</summary>
    public bool isAttached => attachment is not null;

    /// <summary>What its main unit makes of its size, where it hangs on that.</summary>
    internal Vector3 HeldScale => attachment?.Scale ?? Vector3.One;

    internal ReadOnlySpan<BattleUnit> SubUnits => CollectionsMarshal.AsSpan(subUnits);

    /// <summary>Those that vanish when it dies.</summary>
    internal IEnumerable<BattleUnit> DyingSubUnits =>
        subUnits.Where(static sub => sub.subUnitDieBehaviour == HidesWithMainUnit);

    /// <summary>What forbids its main unit an action forbids it to this one, too.</summary>
    internal bool SharesDisables => subUnitId == 0 || !independentState;

    /// <summary>A sixth one is ignored.</summary>
    public void SetSubUnit(BattleUnit unit)
    {
        if (subUnits.Count == MaxSubUnits) return;
        subUnits.Add(unit);
        unit.Presence.IsAway = true;
        unit.Visibility.ShowFigure(true);
        unit.Visibility.Plan(false);
        unit.MainUnit = this;
    }

    /// <summary>Id 0 is the unit itself.</summary>
    public BattleUnit? GetSubUnit(int id)
    {
        if (id == 0) return this;
        foreach (var sub in SubUnits)
            if (sub.subUnitId == id) return sub;
        return null;
    }

    public int GetSubUnitCount() => subUnits.Count;
    ITLUnit? ITLUnit.GetSubUnit(int subUnitId) => GetSubUnit(subUnitId);
    ITLUnit ITLUnit.GetSubUnitByIndex(int index) => subUnits[index];

    internal void PassToSubUnits(UnitState next)
    {
        foreach (var sub in SubUnits)
        {
            var follows = next == UnitState.Dead || sub.Mind.Script != null && !sub.independentState;
            if (follows && !sub.HideFlg) sub.ReserveNextState(next);
        }
    }

    public void HideUnitToDie()
    {
        Visibility.ShowFigure(false);
        foreach (var sub in DyingSubUnits) sub.Visibility.ShowFigure(false);
    }

    public void SetAttachEvent(TLGeneralClip clip)
    {
        if (subUnitId == 0 || MainUnit == null) return;
        var hook = MuzzleUtil.MuzzleToMuzzleAim((BulletMuzzle)clip.muzzle);
        attachment = hook != BulletMuzzleAim.None ? new(this, MainUnit, hook, clip) : null;
        if (attachment is null) return;
        Size.Outdate();
        attachment.Step();
    }
}
