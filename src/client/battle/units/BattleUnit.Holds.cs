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

    public bool IsExiled => Presence.IsExiled;

    /// <summary>The timelines whose time stop holds it, and whether it keeps it out of the picture.</summary>
    readonly List<(int Puid, bool Hides)> blocks = [];

    Pull? pull;

    /// <summary>Another's skill pulls or holds it.</summary>
    bool IsHeld => pull != null;

    public void ProcLogAttract(int puid, BattleUnit attacker, TLGeneralClip data, BulletController? bullet,
        Vector3 lastBulletPos)
    {
        MoveClear();
        pull = new(this, attacker, puid, data, bullet, lastBulletPos);
        RequestState(UnitState.Constraint);
    }

    void UnitStateConstraint(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                Rindle.PlayAnime(AnimationType.DAMAGE, true);
                break;
            case Signal.Execute:
                Rindle.UpdateMe();
                if (!Rindle.IsActiveAnime(AnimationType.DAMAGE)) Rindle.PlayAnime(AnimationType.DAMAGE, true);
                // A time stop may have ended the pull from outside.
                if (IsHeld) UpdateConstraint();
                else RequestState(UnitState.Idle);
                break;
        }
    }

    void UpdateConstraint()
    {
        if (pull == null) return;
        var lost = !Status.IsAlive && manager.IsBattleJudged();
        if (!lost)
        {
            PlaceOnStage(new IntVector(pull.Step()));
            if (!pull.IsOver) return;
        }
        pull = null;
        ReserveNextState(lost ? UnitState.Dead : UnitState.Idle);
    }

    public bool IsBlocked() => blocks.Count > 0;

    public void SetBlock(int puid, bool shouldBeHide)
    {
        blocks.Add((puid, shouldBeHide));
        Block(true);
        if (pull != null && pull.Puid != puid) pull.EndsWithBlock = true;
    }

    public void ResetBlock(int puid)
    {
        var index = blocks.Count - 1;
        while (index >= 0 && blocks[index].Puid != puid) index--;
        if (index < 0) return;
        blocks.RemoveAt(index);
        if (!IsBlocked())
        {
            ClearBlock();
            Block(false);
        }
        else HideByBlock(blocks.Exists(static block => block.Hides));
    }

    void Block(bool held)
    {
        moveBlock = mover.Paused = held;
        foreach (var sub in SubUnits) sub.moveBlock = sub.mover.Paused = held;
        HideByBlock(blocks.Exists(static block => block.Hides));
    }

    void HideByBlock(bool hidden)
    {
        OnChangeBlock(hidden);
        foreach (var sub in SubUnits) sub.OnChangeBlock(hidden);
    }

    /// <summary>Lets blows move it though time stands still.</summary>
    public void ClearBlock()
    {
        moveBlock = false;
        if (pull is { EndsWithBlock: true }) pull = null;
    }

    void OnChangeBlock(bool shouldBeHide)
    {
        if (!IsValid() || hiddenByBlock == shouldBeHide) return;
        hiddenByBlock = shouldBeHide;
        if (shouldBeHide) Rindle.Rindle.FadeOut();
        else Rindle.Rindle.FadeIn();
        if (shouldBeHide || !IsDead && !disableDieToDamage) ApplyShow();
    }

    /// <summary>Whoever was carried off gets free when that one falls or leaves.</summary>
    void FreeFromExile()
    {
        foreach (var captor in manager.AllUnits)
            if (captor.ExiledUIDs.Contains(GetUniqueID()) && (captor == this || captor.Stands)) return;
        ReturnFromExile();
    }

    public void ReturnFromExile() => Appear(AppearType.Fade, duration: 30);

    public void SetExiledUnit(BattleUnit unit, bool forExile)
    {
        ExiledUIDs.Remove(unit.GetUniqueID());
        if (forExile) ExiledUIDs.Add(unit.GetUniqueID());
    }
}
