/*
 * Gives a bullet its collision shape, finds the units it hits and carries out those hits.
 * SetCollisionData prepares it; UpdateCollision then moves the shape and calls CheckCollisionHit,
 * which picks the candidates by mode and side. From there HitSingle or HitAmong leads to
 * OnHitBullet, where hitHistory holds back repeated hits, and on to ApplyHit. Hits from a log
 * enter at ApplyHit and skip the tests. The unit scale and homing state are shared with the
 * bullet's motion code.
 */
using Ovrane.Timeline;
using Tessary.Common.Collision;
using static Ovrane.Timeline.TLBulletClip;

namespace Tessary.Battle.Bullet;

/// <summary>
/// Cast from the number in the collision row, so the order must match the data.
/// </summary>
public enum CollisionShape { None, Sphere, Box, Capsule }

// A bullet's shape, and whom it hits.
public partial class BulletController
{
    /// <summary>
    /// Compared by value in CheckAndAddHitInterval, so a further field would change which hits
    /// count as the same unit's.
    /// </summary>
    record struct HitLog(int Frame, int UnitIndex, PartyType Party);

    /// <summary>A skill's target type for a whole side.</summary>
    const int TargetsAll = 2;
    /// <summary>The master's sizes are hundredths.</summary>
    const float SizeUnit = 100;
    /// <summary>
    /// Keeps a shape from vanishing or turning inside out: buffs that sum to -10000 would give 0
    /// and are raised to this.
    /// </summary>
    const float LeastCollisionScale = 0.01f;

    /// <summary>Of the latest hit.</summary>
    public ITLUnit? HitUnit;
    /// <summary>
    /// Where the shapes met, or the unit's own position for a sudden hit.
    /// </summary>
    public Vector3 ContactPos;
    public int HitCount;
    public TargetSide HitSide;
    public bool deleteOnHit;
    public Collision? collision;

    readonly List<HitLog> hitHistory = new(32);
    /// <summary>
    /// X is the radius or a box's first size, Z the length. Y is a box's second size, but for a
    /// capsule it holds the number of its axis.
    /// </summary>
    Vector3 collisionSize;
    int collisionAxis;
    ScaleAnchorType collisionAnchor;
    bool inheritCollisionScale;
    /// <summary>It hits at once, whatever its shape.</summary>
    bool suddenHit;
    HitCheckMode hitCheckMode;

    TargetCond Condition => (TargetCond)(SkillMst?.TargetCond ?? 0);

    /// <summary>
    /// Asked again between units, so a bullet that leaves this state during a hit reaches no more
    /// of them.
    /// </summary>
    bool CanStillHit => bulletState == BulletState.Enable;

    public void SetCollisionData(ITLUnit? target, SkillMst? skill, BulletMst? bulletMst, BulletLvMst? lvMst,
        in BulletCreateParam param)
    {
        var clip = EventData!;
        // Can only switch collision off. Later code relies on it: hasCollision implies that there
        // was a bullet row.
        hasCollision &= bulletMst != null;
        HitSide = (TargetSide)(bulletMst?.HitType ?? 0);
        collisionAnchor = clip.collisionScaleAnchor;
        inheritCollisionScale = clip.inheritCollisionScale;
        useKbScale = clip.useKbScale;
        kbScale = clip.kbScale;
        TakeSkill(target, skill, bulletMst, lvMst, param);
        RunCreatePassives();
        SubjStatus = SavedStatus;
        // Comes last because placing the shape reads the anchor set above.
        SetCollisionShape();
    }

    /// <summary>For an effect that hits nobody.</summary>
    public void SetDummyCollisionData(ITLUnit? target, SkillMst? skill, in BulletCreateParam param)
    {
        // UpdateCollision then returns at once, and no shape is made.
        hasCollision = false;
        TakeSkill(target, skill, null, null, param);
        SubjStatus = SavedStatus;
        RunCreatePassives();
    }

    /// <summary>What the owner's buffs make of its size.</summary>
    public float GetCollisionScale() => Owner is not BattleUnit unit ? 1 : MathF.Max(
        1 + unit.GetStatus().Buff.CombineSingleIntFlags(BuffFlag.ScaleCollision) * 0.0001f, LeastCollisionScale);

    /// <summary>Tests for hits where it now is. A replay takes its hits from the log instead.</summary>
    public void UpdateCollision()
    {
        if (!hasCollision || BulletMst == null || !CanStillHit || BulletManager.Instance.Battle.IsPlayback) return;
        // The unit's scale may change from frame to frame, so an inheriting shape is sized anew;
        // others just move.
        if (inheritCollisionScale) UpdateCollisionShape(unitScale);
        else collision?.UpdatePosition(Position.ToVector3());
        // Homing ends once the linked bullet has hit something, even if this one has not.
        if (homingParam is { available: true, resetOnHitOther: true }
            && CheckIsOtherBulletHit(homingParam.linkBulletID))
            homingParam.available = false;
        CheckCollisionHit();
    }

    /// <summary>A hit that the log has recorded.</summary>
    public void OnBulletHitLog(ITLUnit unit)
    {
        // Neither contact nor the hit interval is tested, as the log has already decided.
        ApplyHit(unit);
        if (suddenHit) Burst();
        else OnAnyHit();
    }

    void SetCollisionShape()
    {
        if (!hasCollision) return;
        var row = BulletMst!.Collision;
        BulletManager.Instance.SetCollision(this, (CollisionShape)(row?.Shape ?? 0));
        if (row == null) return;
        collisionSize = new Vector3(Packed.At(row.Param, 0, 0), Packed.At(row.Param, 1, 0), Packed.At(row.Param, 2, 0));
        // Must be read before the division: with parameters 200, 1, 400 the axis is 1, radius 2
        // and length 4. Afterwards the axis would be cut to 0.
        collisionAxis = (int)collisionSize.Y;
        collisionSize /= SizeUnit;
        // Starts at the plain size; an inherited unit scale comes in with UpdateCollision.
        UpdateCollisionShape(1);
    }

    /// <summary>A larger shape grows away from its anchored side.</summary>
    void UpdateCollisionShape(float collisionScale)
    {
        var scale = GetCollisionScale() * collisionScale;
        var radius = collisionSize.X;
        var length = collisionSize.Z;
        // How far the unscaled shape extends from its middle along X and Y, needed for the
        // anchor's shift below.
        var reach = new Vector3(radius, radius, 0);
        switch (collision)
        {
            case SphereCollision sphere:
                sphere.SetParameter(radius * scale);
                break;
            case BBoxCollision box:
                box.SetParameter(radius * scale, collisionSize.Y * scale, length * scale);
                reach.Y = collisionSize.Y;
                break;
            case CapsuleCollision capsule:
                capsule.SetParameter(default, length * scale, radius * scale, collisionAxis, 1);
                // Along its axis a capsule reaches half its length. Axis 2 is depth, which anchors
                // don't shift, so there the radius stands for both.
                if (collisionAxis != 2) reach[collisionAxis == 1 ? 1 : 0] = length / 2;
                break;
        }
        // Opposite anchors cancel out, and with none the shape grows about its middle.
        var away = new Vector3(Anchored(ScaleAnchorType.Left) - Anchored(ScaleAnchorType.Right),
            Anchored(ScaleAnchorType.Bottom) - Anchored(ScaleAnchorType.Top), 0);
        // With reach 2, scale 1.5 and the left side anchored, the middle moves by 1: the left edge
        // is at 1 - 3 = -2, as before. At scale 1 nothing shifts.
        collision?.UpdatePosition(Position.ToVector3() + Mirrored(away * reach * (scale - 1)));
    }

    /// <summary>
    /// Tests a bit, so a corner can be anchored by combining two sides.
    /// </summary>
    int Anchored(ScaleAnchorType side) => (collisionAnchor & side) != 0 ? 1 : 0;

    bool CheckIsOtherBulletHit(int bulletId)
    {
        // The stored puid is compared with the processor's present one, so a processor that now
        // runs under another puid is not asked.
        foreach (var (processor, puid) in processors)
            if (processor.puid == puid && processor.IsBulletHit(bulletId)) return true;
        return false;
    }

    void CheckCollisionHit()
    {
        switch (hitCheckMode)
        {
            case HitCheckMode.Master when HitSide == TargetSide.Opponent:
                HitAmong(Owner?.GetOpponentUnits(), SkillMst?.TargetType == TargetsAll);
                break;
            case HitCheckMode.Master when HitSide == TargetSide.Ally:
                HitAmong(Owner?.GetAllyUnits(), SkillMst?.TargetType == TargetsAll);
                break;
            case HitCheckMode.Master when HitSide == TargetSide.Own:
            case HitCheckMode.OwnerOnly: HitSingle(Owner); break;
            case HitCheckMode.TargetOnly: HitSingle(TargetUnit); break;
            case HitCheckMode.TargetAll: HitAmong(TargetUnit?.GetAllyUnits(), true); break;
            // Counts a hit and bursts without a unit, so HitUnit keeps its earlier value.
            case HitCheckMode.NobodyHit:
                OnHit();
                Burst();
                break;
        }
    }

    void HitSingle(ITLUnit? unit)
    {
        if (unit == null) return;
        // No condition is checked on this path, and the bullet bursts even if the interval refuses
        // the hit.
        if (suddenHit)
        {
            HitAtOnce(unit);
            Burst();
        }
        else if (HitTestSub(unit)) OnAnyHit();
    }

    /// <param name="all">A sudden hit reaches them all, not only the target.</param>
    void HitAmong(IReadOnlyList<ITLUnit>? units, bool all)
    {
        // Leaves before the burst, so a sudden bullet that finds no units stays and tries again at
        // the next update.
        if (units == null || units.Count == 0) return;
        var anyHit = false;
        if (suddenHit && !all)
        {
            // A missing or unfit target gets no hit, but the bullet still bursts below.
            if (TargetUnit != null && MeetsCondition(TargetUnit)) HitAtOnce(TargetUnit);
        }
        else
            for (var i = 0; i < units.Count && CanStillHit; i++)
                if (!suddenHit) anyHit |= HitTestSub(units[i]);
                else if (MeetsCondition(units[i])) HitAtOnce(units[i]);
        // After the loop, so that a bullet deleted on hit first reaches the units it touches in
        // this frame, not just the first.
        if (suddenHit) Burst();
        else if (anyHit) OnAnyHit();
    }

    /// <summary>
    /// A condition that is neither Both nor Alives asks for dead units.
    /// </summary>
    bool MeetsCondition(ITLUnit unit) =>
        Condition == TargetCond.Both || unit.GetStatus().IsAlive == (Condition == TargetCond.Alives);

    void HitAtOnce(ITLUnit unit)
    {
        // There is no contact to measure; set before the hit, since its callbacks run inside
        // OnHitBullet.
        ContactPos = unit.GetTransPosition();
        OnHitBullet(unit);
    }

    /// <summary>A unit also takes the hits on its parts.</summary>
    bool HitTestSub(ITLUnit unit)
    {
        // Stops at the first part that touches. The hit goes to the unit itself, so touching three
        // parts is one hit with one interval.
        var touches = HitTestToUnit(unit);
        for (var i = 0; !touches && i < unit.GetSubUnitCount(); i++) touches = HitTestToUnit(unit.GetSubUnitByIndex(i));
        return touches && OnHitBullet(unit);
    }

    bool HitTestToUnit(ITLUnit? unit)
    {
        if (unit == null || collision == null) return false;
        if (!unit.CanHitBullet(tlPuid, unit.GetPartyType() == ownerUnit?.GetPartyType())) return false;
        if (!unit.Collision.Intersect(collision, out var contact)) return false;
        ContactPos = contact.Position;
        return true;
    }

    bool OnHitBullet(ITLUnit unit)
    {
        // Notes the hit before applying it; a refused one has no effect on the unit or on
        // HitCount.
        if (!CheckAndAddHitInterval(unit, EventData!.hitInterval)) return false;
        ApplyHit(unit);
        return true;
    }

    /// <param name="interval">Frames until the unit may be hit again; 0 for never.</param>
    bool CheckAndAddHitInterval(ITLUnit unit, int interval)
    {
        var hit = new HitLog(frame, unit.GetStatus().UniqueID, unit.GetPartyType());
        // Goes by reference, so that writing to known changes the list's entry. The list may not
        // grow meanwhile; Add waits until after the loop.
        foreach (ref var known in CollectionsMarshal.AsSpan(hitHistory))
        {
            // Equal apart from the frame means the same unit of the same party.
            if (known with { Frame = frame } != hit) continue;
            // With interval 10 and a hit at frame 20, frame 29 is refused and 30 accepted; the
            // next may then come at 40.
            if (interval <= 0 || frame - known.Frame < interval) return false;
            known = hit;
            return true;
        }
        hitHistory.Add(hit);
        return true;
    }

    void ApplyHit(ITLUnit unit)
    {
        // Set first, so that the unit's handling and the Hit callback see whom this hit concerns.
        HitUnit = unit;
        unit.ProcBulletHit(this);
        OnHit();
    }

    void OnHit()
    {
        // Raised before the callback, which thus sees the present hit counted. Two units struck in
        // one frame count as 2.
        HitCount++;
        CallCallback(CallbackEvent.Hit);
    }

    void OnAnyHit()
    {
        // Runs once for a frame's hits together, unlike OnHit, which runs for each unit.
        if (deleteOnHit) Burst();
        if (homingParam.resetOnHitSelf) homingParam.available = false;
    }
}
