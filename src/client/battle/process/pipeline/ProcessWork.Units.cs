/*
 * Keeps the per-unit works that a run reads and changes. Those in unitWork are keyed by unique id,
 * with the LocalUID bit added for a local copy; the subject, bullet and buff works sit in fields
 * of their own. A clone receives its parent's works, shared or copied, and Restore brings the
 * clone's units back. The root work lends these objects out of one stock, so none may be used
 * after the root is disposed.
 */
using Tessary.Battle.Bullet;

namespace Tessary.Battle.Common;

// The units' copies inside a work.
public sealed partial class ProcessWork
{
    /// <summary>In a key of <see cref="unitWork"/>: a local copy.</summary>
    public const int LocalUID = 0x10000;

    /// <summary>By unique id, in the order in which the units came in.</summary>
    public OrderedDictionary<int, ProcUnitWork> unitWork = [];
    public ProcUnitWork? subjWork;
    /// <summary>Giver and owner of the running buff, as they were when it was given.</summary>
    public ProcUnitWork? buffSubjWork, buffTargWork;
    /// <summary>The bullet's owner, as it was when it fired.</summary>
    public ProcUnitWork? bulletWork;
    public ProcUnitWork? bulletSample;

    /// <summary>
    /// Local copies of the subject, bullet and buff works, under the id with the LocalUID bit.
    /// InheritUnitWorks does not hand them down, but a full copy shares this very dictionary.
    /// </summary>
    readonly Dictionary<int, ProcUnitWork> tempWork = [];
    // The root work lends these to all works below it.
    readonly List<ProcUnitWork> stock = [];
    int lent;

    /// <summary>The work that stands for a unit's own status or a sample; the local bit stays.</summary>
    public static ProcTargStat StatType2Work(ProcTargStat type) =>
        (type & ProcTargStat.Mask) is >= ProcTargStat.SubjStat and <= ProcTargStat.BuffSample
            ? type - (ProcTargStat.SubjStat - ProcTargStat.SubjWork)
            : type;

    /// <summary>
    /// Without a subjWork, SubjUnitID stays -3, so it is not turned into the id 0 that subjUnitId
    /// would give.
    /// </summary>
    public int ResolveUnitID(int id) => id switch
    {
        TargUnitID => targUnitId,
        SubjUnitID when subjWork != null => subjUnitId,
        _ => id,
    };

    public ILuaUnit? GetUnit(int id)
    {
        var resolved = ResolveUnitID(id);
        return GetUnitWork(resolved)?.unit ?? manager?.GetUnitByID(resolved);
    }

    /// <summary>
    /// Takes the key as it stands: placeholders such as TargUnitID have to go through ResolveUnitID
    /// first.
    /// </summary>
    public ProcUnitWork? GetUnitWork(int id) => unitWork.TryGetValue(id, out var work) ? work : null;

    /// <summary>An empty one, good until the root work ends.</summary>
    public ProcUnitWork NewUnitWork()
    {
        var root = GetRootWork();
        // The stock grows only when all its entries are lent. Otherwise an object from an earlier
        // run goes out again, which is why Init has to run first.
        if (root.lent == root.stock.Count) root.stock.Add(new());
        var work = root.stock[root.lent++];
        work.Init();
        return work;
    }

    public ProcUnitWork NewUnitWork(in ProcStatus status, ILuaUnit? unit)
    {
        var work = NewUnitWork();
        work.Setup(status, unit);
        return work;
    }

    public ProcUnitWork? SetTargUnit(ILuaUnit? unit)
    {
        targUnitId = unit?.GetUniqueID() ?? 0;
        return SetUnit(unit);
    }

    /// <summary>The subject's work isn't registered: the unit may have a second one as a target.</summary>
    public ProcUnitWork SetSubjUnit(ILuaUnit? unit) =>
        subjWork = unit == null ? NewUnitWork() : NewUnitWork(unit.GetStatusParam(), unit);

    public ProcUnitWork? SetUnit(ILuaUnit? unit)
    {
        if (unit == null) return null;
        return GetUnitWork(unit.GetUniqueID()) ?? SetUnitWithStatus(unit, unit.GetStatusParam());
    }

    public ProcUnitWork SetUnitWithStatus(ILuaUnit unit, in ProcStatus stat)
    {
        // A known unit keeps its work and stat is ignored, so results already written there are
        // not lost to a fresh status.
        if (GetUnitWork(unit.GetUniqueID()) is { } known) return known;
        return unitWork[unit.GetUniqueID()] = NewUnitWork(stat, unit);
    }

    /// <summary>The bullet's owner acts, with the status that the bullet carries.</summary>
    public ProcUnitWork SetBullet(BulletController bullet)
    {
        this.bullet = bullet;
        subjWork = bulletWork = NewUnitWork(bullet.SubjStatus, bullet.Owner as ILuaUnit);
        // Has to follow the assignment of subjWork, since subjUnitId reads the id from there.
        selfUnitId = subjUnitId;
        return bulletWork;
    }

    public void SetBuffWork(Buff buff, ILuaUnit owner, bool setSubj)
    {
        if (buff.isExactlyBuff)
        {
            var giver = buff.subjStatus.UniqueID != 0 ? GetUnit(buff.subjStatus.UniqueID) : owner;
            buffSubjWork = NewUnitWork(buff.subjStatus, giver);
            buffTargWork = NewUnitWork(buff.ownerStatus, owner);
            if (setSubj) subjWork = buffSubjWork;
        }
        else if (setSubj) subjWork = GetUnitWork(owner.GetUniqueID());
        else buffSubjWork = buffTargWork = null;
    }

    /// <param name="forceWork">For damage and heals, which must land in a work even when aimed at the unit.</param>
    public ProcUnitWork? GetUnitWork(ProcTargStat stat, int targID, bool forceWork, bool forDest)
    {
        if (forceWork) stat = StatType2Work(stat);
        var local = (stat & ProcTargStat.Local) != 0;
        // For TargWork a placeholder id misses the first lookup, but GetUnit resolves it and
        // SetUnit then finds the registered work. SubjStat and TargStat give a new, unregistered
        // work on each call.
        return (stat & ProcTargStat.Mask) switch
        {
            ProcTargStat.SubjWork => Itself(subjWork),
            ProcTargStat.TargWork => local ? CopyLocalWork(targID) : GetUnitWork(targID) ?? SetUnit(GetUnit(targID)),
            ProcTargStat.BulletWork => Itself(bulletWork),
            ProcTargStat.BuffSubjWork => Itself(buffSubjWork),
            ProcTargStat.BuffTargWork => Itself(buffTargWork),
            ProcTargStat.SubjStat => Live(subjWork?.unit),
            ProcTargStat.TargStat => Live(GetUnit(targID)),
            ProcTargStat.BulletSample => bulletSample,
            ProcTargStat.BuffSample when buff != null && !forDest => Direct(buff.subjStatus, buff.SubjUnit),
            _ => null,
        };

        ProcUnitWork? Itself(ProcUnitWork? work) => local ? CopyLocalWork(work, isTemp: true) : work;
    }

    public ProcUnitWork? CopyLocalWork(ProcUnitWork? src, bool isTemp) =>
        src == null ? null : LocalCopy(src.stat.UniqueID, isTemp ? tempWork : unitWork);

    public ProcUnitWork? CopyLocalWork(int uid) => LocalCopy(uid, unitWork);

    /// <summary>Lets one of the works go on with a copy of another status.</summary>
    public void LoadStat2Work(ProcTargStat srcType, int srcUnit, ProcTargStat dstType, int dstUnit)
    {
        var kind = dstType & ProcTargStat.Mask;
        if (srcType == dstType || kind is < ProcTargStat.SubjWork or > ProcTargStat.BuffTargWork) return;
        if (CopyOf(GetUnitWork(srcType, srcUnit, false, false)) is not { } copy) return;

        // A target's copy goes to the local slot with or without the Local bit, so the registered
        // work stays untouched. For unit 5 the key is 5 | 0x10000 = 65541, where CopyLocalWork
        // later finds it.
        if (kind == ProcTargStat.TargWork) unitWork[dstUnit | LocalUID] = copy;
        else if ((dstType & ProcTargStat.Local) != 0) tempWork[dstUnit | LocalUID] = copy;
        else if (kind == ProcTargStat.SubjWork) subjWork = copy;
        else if (kind == ProcTargStat.BulletWork) bulletWork = copy;
        else if (kind == ProcTargStat.BuffSubjWork) buffSubjWork = copy;
        else buffTargWork = copy;
    }

    /// <summary>What a script's call means in the words of a process row.</summary>
    public ProcMethod ConvertProcMethod(ProcControls ctl, out ProcTargStat srcType, out ProcTargStat dstType,
        int dstUnit)
    {
        var self = dstUnit == subjUnitId;
        // Only Buff2Bullet works on local copies, and at both ends: aimed at another unit it gives
        // SubjWork and TargWork, each with the Local bit.
        var local = ctl == ProcControls.Buff2Bullet ? ProcTargStat.Local : 0;
        srcType = ProcTargStat.SubjWork | local;
        if (ctl is ProcControls.ProcControl or ProcControls.ProcControlC)
        {
            dstType = self ? ProcTargStat.SubjStat : ProcTargStat.TargStat;
            return ctl == ProcControls.ProcControl ? ProcMethod.Ever : ProcMethod.Continuous;
        }
        dstType = (self ? ProcTargStat.SubjWork : ProcTargStat.TargWork) | local;
        return ProcMethod.Process;
    }

    /// <summary>Takes over the units that a clone has brought in.</summary>
    public void Restore(ProcessWork src)
    {
        if (src.simulateLv == Collecting) return;
        // An entry of the clone replaces this work's own for the same unit, which is how a
        // simulated clone's copies get here; local copies stay behind.
        foreach (var (key, work) in src.unitWork)
            if ((key & LocalUID) == 0) unitWork[key] = work;
        bulletSample = src.bulletSample;
    }

    /// <summary>
    /// The registered work comes first, so changes that have not reached the unit count; then the
    /// live unit, then 0. subjWork is not looked at, even for SubjUnitID.
    /// </summary>
    public int GetUnitNowStatus(int id, StatusType type, bool final) =>
        GetUnitWork(ResolveUnitID(id))?.stat.GetNowStatus(type, final) ?? GetUnit(id)?.GetNowStatus(type, final) ?? 0;

    public int GetUnitMaxStatus(int id, StatusType type, bool final) =>
        GetUnitWork(ResolveUnitID(id))?.stat.GetMaxStatus(type, final) ?? GetUnit(id)?.GetMaxStatus(type, final) ?? 0;

    ProcUnitWork? Live(ILuaUnit? unit) => unit == null ? null : Direct(unit.GetStatusParam(), unit);

    ProcUnitWork Direct(in ProcStatus status, ILuaUnit? unit)
    {
        var work = NewUnitWork();
        work.SetupDirect(status, unit);
        return work;
    }

    ProcUnitWork? CopyOf(ProcUnitWork? src)
    {
        if (src == null) return null;
        var copy = NewUnitWork();
        copy.CopyFrom(src);
        return copy;
    }

    ProcUnitWork? LocalCopy(int uid, IDictionary<int, ProcUnitWork> copies)
    {
        if (copies.TryGetValue(uid | LocalUID, out var copy)) return copy;
        // The registered work is preferred to the live status, so the copy starts from what the
        // run has done so far. Nothing is stored when neither exists, and a later call tries
        // again.
        copy = CopyOf(GetUnitWork(uid) ?? Live(GetUnit(uid)));
        return copy == null ? null : copies[uid | LocalUID] = copy;
    }

    /// <summary>
    /// With asCopies, fields that shared one object in the parent get separate ones; otherwise
    /// parent and child see each other's changes. Needs parentWork to be set, as CopyOf borrows
    /// through the root.
    /// </summary>
    void InheritUnitWorks(ProcessWork parent, bool asCopies)
    {
        foreach (var (key, work) in parent.unitWork) unitWork[key] = Inherit(work)!;
        (subjWork, bulletWork) = (Inherit(parent.subjWork), Inherit(parent.bulletWork));
        (buffSubjWork, buffTargWork) = (Inherit(parent.buffSubjWork), Inherit(parent.buffTargWork));
        bulletSample = Inherit(parent.bulletSample);

        ProcUnitWork? Inherit(ProcUnitWork? work) => asCopies ? CopyOf(work) : work;
    }

    /// <summary>
    /// The objects stay in the stock for the next run and only their units are let go. In a child
    /// the loop does nothing, as only the root's lent rises.
    /// </summary>
    void ReleaseUnitWorks()
    {
        unitWork.Clear();
        tempWork.Clear();
        subjWork = buffSubjWork = buffTargWork = bulletWork = bulletSample = null;
        while (lent > 0) stock[--lent].unit = null;
    }
}
