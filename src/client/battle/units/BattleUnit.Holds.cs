using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// What other units' skills hold it with: a pull to one of their points, a time stop, or exile.
public abstract partial class BattleUnit
{
    /// <summary>The units that it has sent off the field.</summary>
    public readonly List<int> ExiledUIDs = [];

    public bool IsExiled;

    /// <summary>The timelines whose time stop holds it.</summary>
    readonly List<int> blockGUIDs = [];

    int attractPuid;
    TLGeneralClip attractData;
    BattleUnit attractSubj;
    BulletMuzzleAim attractMuzzle;
    BulletController? attractMuzzleBullet;
    Vector3 attractMuzzleLastPos;
    Vector3 attractStart;

    /// <summary>From its position to the point that it is held by.</summary>
    Vector3 attractAnchor;

    int attractDuration;
    int attractElapsed;

    /// <summary>Another timeline stopped time during the pull, which ends with that stop.</summary>
    bool shouldBeResetConstraint;

    public void ProcLogAttract(int puid, BattleUnit attacker, TLGeneralClip data, BulletController? bullet,
        Vector3 lastBulletPos)
    {
        (attractPuid, attractSubj, attractData) = (puid, attacker, data);
        (attractMuzzleBullet, attractMuzzleLastPos) = (bullet, lastBulletPos);
        shouldBeResetConstraint = IsGravity = false;
        SetFlg(StateFlg.Constraint);
        RequestState(UnitState.Constraint);
        MoveClear();
        AttractInit();
    }

    void AttractInit()
    {
        var clip = attractData;
        attractElapsed = 0;
        attractMuzzle = MuzzleUtil.MuzzleToMuzzleAim((BulletMuzzle)clip.muzzle);
        attractStart = Trans.Position;
        var anchor = GetMuzzlePosition(MuzzleUtil.AimToMuzzleAim((BulletAim)clip.aim), BillboardLinkage.Unlinked);
        if (clip.isAttractAimFixedHeight) anchor.Y = clip.attractAimFixedHeight;
        attractAnchor = anchor + Mirrored(clip.aimOfs) - attractStart;

        var distance = Vector3.Distance(GetAttractMuzzlePositionEx(), attractStart);
        var given = (clip.HasFlag(TLGeneralClip.AttractFlags.UseSpeed) ? finalSpd : clip.speed) * IntVector.Int2Float;
        var even = distance / Math.Max(clip.len, 1);
        var speed = clip.moveType switch
        {
            TLGeneralClip.MoveType.Fixed => given,
            TLGeneralClip.MoveType.MaxSpeed => MathF.Min(even, given),
            TLGeneralClip.MoveType.MinSpeed => MathF.Max(even, given),
            _ => even,
        };
        attractDuration = speed > 0 ? (int)MathF.Round(distance / speed) : 0;
    }

    void UnitStateConstraint(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Rindle.PlayAnime(AnimationType.DAMAGE, true);
                IsGravity = true;
                break;
            case Signal.Execute:
                Rindle.UpdateMe();
                if (!Rindle.IsActiveAnime(AnimationType.DAMAGE)) Rindle.PlayAnime(AnimationType.DAMAGE, true);
                // A time stop may have ended the pull from outside.
                if (IsSetFlg(StateFlg.Constraint)) UpdateConstraint();
                else RequestState(UnitState.Idle);
                break;
        }
    }

    void UpdateConstraint()
    {
        if (!IsSetFlg(StateFlg.Constraint)) return;
        var lost = !Status.IsAlive && manager.IsBattleJudged();
        if (!lost)
        {
            ProcAttractMove();
            if (++attractElapsed < attractData.len) return;
        }
        ResetConstraint();
        ReserveNextState(lost ? UnitState.Dead : UnitState.Idle);
    }

    /// <summary>Once it is there, it rides the point until the clip ends.</summary>
    void ProcAttractMove()
    {
        var share = attractElapsed < attractDuration ? (float)attractElapsed / attractDuration : 1;
        if (attractElapsed <= attractDuration && attractData.move is { IsEmpty: false } curve)
            share = curve.Evaluate(attractElapsed * Fps, new Vector3(share, 0, 0)).X;
        PlaceOnStage(new IntVector(Vector3.Lerp(attractStart, GetAttractMuzzlePositionEx(), share)));
        IsGravity = false;
    }

    /// <summary>Where it has to stand to be held at the point.</summary>
    Vector3 GetAttractMuzzlePositionEx()
    {
        var point = GetAttractMuzzlePosition(out var offset);
        if (attractData.isAttractMuzzleFixedHeight) point.Y = attractData.attractMuzzleFixedHeight;
        return point + offset - attractAnchor;
    }

    /// <param name="offset">The clip's, turned as the point's owner is.</param>
    Vector3 GetAttractMuzzlePosition(out Vector3 offset)
    {
        offset = attractData.muzzleOfs;
        if (attractMuzzle == BulletMuzzleAim.Bullet)
        {
            if (attractMuzzleBullet == null) return attractMuzzleLastPos;
            attractMuzzleLastPos = attractMuzzleBullet.Trans.Position;
            if (attractMuzzleBullet.IsAvailable()) attractMuzzleBullet = null;
            return attractMuzzleLastPos;
        }
        var holder = attractMuzzle is BulletMuzzleAim.TargTop or BulletMuzzleAim.TargCenter
            or BulletMuzzleAim.TargBottom or BulletMuzzleAim.WorldCenter ? this : attractSubj;
        offset = holder.Mirrored(offset);
        return attractMuzzle == BulletMuzzleAim.WorldCenter
            ? Vector3.Zero
            : holder.GetMuzzlePosition(attractMuzzle, BillboardLinkage.Unlinked);
    }

    public void ResetConstraint()
    {
        IsGravity = true;
        ResetFlg(StateFlg.Constraint);
        attractPuid = 0;
    }

    public bool IsBlocked() => blockGUIDs.Count > 0;

    public void SetBlock(int puid, bool shouldBeHide)
    {
        blockGUIDs.Add(puid);
        Block(true, shouldBeHide);
        if (attractPuid != 0 && attractPuid != puid) shouldBeResetConstraint = true;
    }

    public void ResetBlock(int puid)
    {
        if (!blockGUIDs.Remove(puid) || IsBlocked()) return;
        ClearBlock();
        Block(false, false);
    }

    void Block(bool held, bool hidden)
    {
        moveBlock = mover.Paused = held;
        OnChangeBlock(hidden);
        foreach (var sub in SubUnits)
            sub.Block(held, hidden);
    }

    /// <summary>Lets blows move it though time stands still.</summary>
    public void ClearBlock()
    {
        moveBlock = false;
        if (attractPuid != 0 && shouldBeResetConstraint) ResetConstraint();
    }

    protected virtual void OnChangeBlock(bool shouldBeHide)
    {
        if (!IsValid() || hiddenByBlock == shouldBeHide) return;
        hiddenByBlock = shouldBeHide;
        if (shouldBeHide) Rindle.Rindle.FadeOut();
        else Rindle.Rindle.FadeIn();
        if (shouldBeHide || !IsDead && !disableDieToDamage) ApplyShow();
    }

    public void SetExiledUnit(BattleUnit unit, bool forExile)
    {
        ExiledUIDs.Remove(unit.GetUniqueID());
        if (forExile) ExiledUIDs.Add(unit.GetUniqueID());
    }
}
