using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>From the blow that kills a unit until it stands again.</summary>
public class Death(BattleUnit unit)
{
    /// <summary>A living unit that does anything but rise has risen.</summary>
    protected sealed class Fall
    {
        /// <summary>Those that ran when it died, and may go on hitting it.</summary>
        public List<int>? Timelines;

        public bool IsCounted, IsUntouchable, IsDone, EndsWave, IsRiseTold;
    }

    const int LoseSe = 100280;
    const int FadeFrames = 50;

    /// <summary>Its dying; it goes on only in that state.</summary>
    protected readonly MiniStateMachine passage = new();

    /// <summary>Null while it stands.</summary>
    protected Fall? fall;

    int skillPuid;

    /// <summary>Its dying is over.</summary>
    public bool IsOver => fall is { IsDone: true };

    /// <summary>It is so far gone that nothing hits it.</summary>
    public bool IsUntouchable => fall is { IsUntouchable: true };

    /// <summary>It ends the wave.</summary>
    public bool EndsWave { get => fall is { EndsWave: true }; set => fall?.EndsWave = value; }

    /// <summary>Of the monsters' alone.</summary>
    public BattleUnit? Killer { get; private set; }

    /// <summary>From where the blow came.</summary>
    public DirectionType Direction { get; set; }

    /// <summary>In seconds of the battle's steps.</summary>
    public float Time { get; private set; }

    /// <summary>A monster has given its booty.</summary>
    public bool HasGivenBooty { get; set; }

    protected BattleManager Battle => unit.manager;
    protected bool IsStillHit => fall?.Timelines is { } running && Battle.TimeLineMng.IsAnyActive(running);

    public bool IsBySkill(int skillPuid, float time) => !unit.Status.IsAlive && skillPuid == this.skillPuid
        && time - Time <= BattleConstants.LastAttackDiedElapsed;

    /// <summary>A dying unit is still hit by the timelines that ran when it fell.</summary>
    public bool CanBeHitBy(int puid) => !EndsWave && (fall?.Timelines == null || fall.Timelines.Contains(puid));

    /// <param name="reelTime">The steps that it reels before it falls.</param>
    public void Begin(BattleUnit? attacker, int skillPuid, int reelTime)
    {
        fall = new();
        unit.Intent.BreakMagic();
        unit.Recoil.ReelTime = reelTime;
        (this.skillPuid, Time) = (skillPuid, Battle.BattleElapsedFrame * Fps);
        if (!unit.IsPlayers) Killer = attacker;
        TellVerdict(attacker);
    }

    /// <summary>The wave may be decided by it.</summary>
    public void TellVerdict(BattleUnit? attacker) => Battle.Verdict.OnFall(unit, attacker, skillPuid);

    public void Restore(bool isDead) => fall = isDead ? new() { IsCounted = true, IsDone = true } : null;

    /// <summary>A replay goes back to its beginning.</summary>
    public void Forget()
    {
        fall = null;
        passage.Stop();
    }

    /// <summary>The battle can wait no longer.</summary>
    public void Finish()
    {
        passage.Stop();
        Restore(isDead: true);
        unit.Visibility.ShowFigure(false);
        unit.state.Transition(null);
    }

    /// <summary>From its last reeling until it rises. A blow that still meets it makes it reel at once.</summary>
    public virtual void Dead(Signal signal)
    {
        if (signal == Signal.Enter) Enter();
        if (signal != Signal.Execute) return;
        unit.Rindle.UpdateMe();
        if (unit.nextState == UnitState.Damage)
        {
            unit.ChangeState();
            return;
        }
        // It lasts as long for one who is hidden, whom the party passes over.
        if (!unit.Owner.Active) unit.Rindle.UpdateDeathAlpha();
        if (passage.active) passage.Update(Fps);
    }

    void Enter()
    {
        fall ??= new();
        passage.Stop();
        if (unit.subUnitId > 0)
        {
            HideSubUnit();
        }
        else if (IsOver)
        {
            unit.Rindle.PlayAnime(AnimationType.DEAD, false);
            foreach (var sub in unit.SubUnits) sub.Visibility.ShowFigure(false);
            fall.IsUntouchable = false;
            DropPlans();
            unit.Visibility.ShowFigure(false);
        }
        else
        {
            if (!fall.IsCounted)
            {
                Count();
                DataManager.Instance.BattleDataInfo.WaveBattleInfo.IncrementCounter(BattleInfo.CounterID.NumDeaths);
            }
            passage.Run(Die(fall, unit.IsFly));
        }
    }

    IEnumerator Die(Fall fall, bool fromAir)
    {
        const int TouchDown = 5, VoiceDelay = 50, KnellDelay = 2, LastHits = 8, Pause = 20;
        while (fromAir && unit.IsFly) yield return null;
        if (fromAir) yield return null;
        yield return Flows.Steps(TouchDown - 1);
        unit.Rindle.PlayAnime(AnimationType.DEAD, false);
        fall.IsUntouchable = true;
        if (Battle.Defeat.IsSerious)
        {
            var dust = unit.Effects.Play(BattleConstants.SandSmokeEffectID4, unit.Trans.Position, 1);
            dust.IfExists?.BehindUnit = true;
        }

        yield return Flows.Steps(VoiceDelay);
        Battle.Sounds.PlayVoiceWithPosition(unit, VoiceTag.dead, unit.position, 1);
        yield return Flows.Steps(KnellDelay);
        var hasLost = Battle.Defeat.IsSerious && (!Battle.IsArena || Battle.Replay.IsOwnerLose());
        if (hasLost) BattleUtils.PlaySe(LoseSe);

        yield return Flows.Steps(LastHits);
        if (Battle.IsArena && !unit.IsPlayers) unit.Hud.OnKillEnemy();
        while (IsStillHit) yield return null;
        unit.Rindle.SetDeathAlpha(0, FadeFrames);

        yield return Flows.Steps(Pause);
        Battle.Defeat.ShowLoss(unit);
        fall.IsDone |= Battle.Defeat.IsSerious;
        yield return Flows.Steps(Pause);
        if (unit.IsOperationUnit && unit.Party.GetNextAliveUnit(unit, true) is { } next)
            Battle.Leadership.Request(next);

        do yield return null;
        while (unit.Rindle.IsBusyDeathAlpha());
        unit.Visibility.ShowFigure(false);
        yield return Flows.Steps(Pause);
        (fall.IsUntouchable, fall.IsDone) = (false, true);
        DropPlans();
        if (!Battle.IsBattleJudgedRaw()) unit.SetPosition(unit.Party.GetInitialPosition(unit.DeckIndex));
    }

    /// <summary>Once for each death.</summary>
    protected void Count()
    {
        fall!.IsCounted = true;
        unit.Aura.End();
        unit.StatusMarks.Clear();
        fall.Timelines = [];
        Battle.TimeLineMng.GetActiveTimelineMagicNumbers(fall.Timelines, 1);
        unit.MoveClear();
        Battle.OnDeadUnit(unit);
        unit.Status.OnDead();
        unit.Break.Exit();
        unit.PassToSubUnits(UnitState.Dead);
    }

    protected void HideSubUnit()
    {
        if (!unit.Visibility.IsWanted || !unit.Owner.Active) unit.ReserveNextState(UnitState.Idle);
        else if (unit.Mind.Script == null) unit.Visibility.ShowFigure(false);
    }

    protected void DropPlans()
    {
        unit.Counter.Cancel();
        unit.Counter.Drop();
        Battle.LogMng.RemoveLogForUnit(unit);
    }

    /// <summary>Its picture has dissolved.</summary>
    public virtual void OnDissolved() { }

    /// <summary>It stands.</summary>
    public void End()
    {
        if (fall == null) return;
        TellRisen();
        fall = null;
        unit.Rindle.SetDeathAlpha(1, 0);
        unit.Visibility.Apply();
        unit.Aura.Start();
    }

    /// <summary>Once for each fall: with the heal of a resurrection, or else when it stands.</summary>
    public void TellRisen()
    {
        if (fall is not { IsRiseTold: false }) return;
        fall.IsRiseTold = true;
        if (unit.subUnitId == 0) unit.OnResurrected();
    }
}
