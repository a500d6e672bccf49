using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>What others' skills hold a unit with: a pull to one of their points, or time stops.</summary>
public sealed class Holds(BattleUnit unit)
{
    /// <summary>The timelines whose time stop holds it, and whether it keeps it out of the picture.</summary>
    readonly List<(int Puid, bool Hides)> blocks = [];

    Pull? pull;

    public bool IsPulled => pull != null;

    public bool IsBlocked => blocks.Count > 0;

    /// <summary>A time stop holds it in place.</summary>
    public bool IsFixed { get; private set; }

    /// <summary>A time stop keeps it out of the picture.</summary>
    public bool IsHidden { get; private set; }

    public void ProcLogAttract(int puid, BattleUnit attacker, TLGeneralClip data, BulletController? bullet,
        Vector3 lastBulletPos)
    {
        unit.MoveClear();
        pull = new(unit, attacker, puid, data, bullet, lastBulletPos);
        unit.RequestState(UnitState.Constraint);
    }

    /// <summary>For as long as it is pulled.</summary>
    public void Constraint(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                unit.Rindle.PlayAnime(AnimationType.DAMAGE, true);
                break;
            case Signal.Execute:
                unit.Rindle.UpdateMe();
                if (!unit.Rindle.IsActiveAnime(AnimationType.DAMAGE)) unit.Rindle.PlayAnime(AnimationType.DAMAGE, true);
                // A time stop may have ended the pull from outside.
                if (IsPulled) StepPull();
                else unit.RequestState(UnitState.Idle);
                break;
        }
    }

    public void StepPull()
    {
        if (pull == null) return;
        var lost = !unit.Status.IsAlive && unit.manager.IsBattleJudged();
        if (!lost)
        {
            unit.PlaceOnStage(new IntVector(pull.Step()));
            if (!pull.IsOver) return;
        }
        pull = null;
        unit.ReserveNextState(lost ? UnitState.Dead : UnitState.Idle);
    }

    public void EndPull() => pull = null;

    public void SetBlock(int puid, bool shouldBeHide)
    {
        blocks.Add((puid, shouldBeHide));
        Fix(true);
        if (pull != null && pull.Puid != puid) pull.EndsWithBlock = true;
    }

    public void ResetBlock(int puid)
    {
        var index = blocks.Count - 1;
        while (index >= 0 && blocks[index].Puid != puid) index--;
        if (index < 0) return;
        blocks.RemoveAt(index);
        if (!IsBlocked)
        {
            Loosen();
            Fix(false);
        }
        else Hide(blocks.Exists(static block => block.Hides));
    }

    /// <summary>Lets blows move it though time stands still.</summary>
    public void Loosen()
    {
        IsFixed = false;
        if (pull is { EndsWithBlock: true }) pull = null;
    }

    void Fix(bool held)
    {
        IsFixed = unit.mover.Paused = held;
        foreach (var sub in unit.SubUnits) sub.Holds.IsFixed = sub.mover.Paused = held;
        Hide(blocks.Exists(static block => block.Hides));
    }

    void Hide(bool hidden)
    {
        HideAlone(hidden);
        foreach (var sub in unit.SubUnits) sub.Holds.HideAlone(hidden);
    }

    void HideAlone(bool hidden)
    {
        if (!unit.IsValid() || IsHidden == hidden) return;
        IsHidden = hidden;
        if (hidden) unit.Rindle.Rindle.FadeOut();
        else unit.Rindle.Rindle.FadeIn();
        if (hidden || !unit.IsDead && !unit.Death.IsUntouchable) unit.Visibility.Apply();
    }
}
