/*
 * Follows units that are hidden, removed, carried off or felled, and checks that they come back or
 * stop counting. `Begin` starts a fight and waits until everybody is idle. `Use`, `Fell` and
 * `CarryOff` then only set things going, and `Rig.Step` or `Rig.Until` lets the battle carry them
 * out. The limits in seconds matter: a unit that stays lost shows up as a wait that runs out.
 */
using Tessary.Lua;
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

/// <summary>Who was hidden, sent away or carried off is there again when whoever did it is done or falls.</summary>
public sealed class PresenceTests : BattleTest
{
    /// <summary>The proving ground's monster hides, turns untouchable and carries others off.</summary>
    const int Proof = 991, Moves = 99011, Layers = 99013, Guest = 502;

    /// <summary>
    /// The steps count from the start of `Main` and fall into two different moments at which the
    /// user is hidden or can't be touched.
    /// </summary>
    [Theory]
    [InlineData(88)]
    [InlineData(96)]
    public void ASkillThatIsCutOffLeavesItsUserSeenAndTouchable(int step)
    {
        Begin([new(Ren), new(Hina)], Proof, Drop);
        var user = Enemies[0];
        Use(user, Moves, Allies[1]);
        Rig.Until(() => user.nowState == UnitState.Main);
        Rig.Step(step);
        // Makes sure that the skill is cut off while it still hides its user; otherwise the last
        // check would pass without proving anything.
        Assert.False(user.Owner.Active && user.AvailableCollision);
        user.ReserveNextState(BattleUnit.UnitState.Damage);
        Rig.Step(5);
        Assert.True(user.Owner.Active && user.AvailableCollision);
    }

    [Fact]
    public void WhoeverIsCarriedOffAndBroughtBackIsSeen()
    {
        Begin([new(Ren), new(Hina)], Proof, Drop);
        var user = Enemies[0];
        var led = Allies[0];
        Use(user, Layers, led);
        // `Main` has to be seen before `Idle`, since the user is still idle just after the order.
        Rig.Until(() => user.nowState == UnitState.Main);
        Rig.Until(() => user.nowState == UnitState.Idle);
        Rig.Until(() => led.Stands && led.Owner.Active && led.nowState == UnitState.Idle, seconds: 5);
    }

    /// <summary>
    /// With a friend beside him the captive loses the lead to her; alone he remains the operated
    /// unit although he doesn't stand on the field.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACaptorsFallFreesItsCaptive(bool alone)
    {
        Begin(alone ? [new(Ren)] : [new(Ren), new(Hina)], Proof, Drop);
        var captor = Enemies[0];
        var captive = Allies[0];
        CarryOff(captive, captor);
        Rig.Step(60);
        Assert.Equal((false, alone), (captive.Stands, Battle.OperationUnit == captive));
        // The other monster lives on, so the captive is freed by the captor's fall and not by the
        // end of the wave.
        Fell(captor);
        Rig.Until(() => captive.Stands && captive.Owner.Active && captive.nowState == UnitState.Idle, seconds: 5);
    }

    /// <summary>
    /// Nobody frees him here: the captor stays alive and does nothing, yet a side without anybody
    /// left on the field gets its unit back within the time.
    /// </summary>
    [Fact]
    public void TheOnlyOneOfASideComesBackByItself()
    {
        Begin([new(Ren)], Proof);
        CarryOff(Allies[0], Enemies[0]);
        Rig.Until(() => Allies[0].Stands && Allies[0].nowState == UnitState.Idle, seconds: 10);
    }

    /// <summary>
    /// The lead has to pass on whether or not the leader also leaves the party.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhenTheLeaderIsSentAwayTheNextTakesOver(bool forGood)
    {
        Begin([new(Ren), new(Hina)], Kettle);
        var next = Allies[1];
        Battle.Roster.RemovePlayerUnit(Allies[0].DeckIndex, AppearType.Fade, -1, 30, removeParty: forGood);
        Rig.Until(() => Battle.OperationUnit == next, seconds: 1);
    }

    /// <summary>
    /// The monsters are not removed from their party and nobody kills them. Still, the aim passes
    /// from one to the other, then to nobody, and the wave counts as won.
    /// </summary>
    [Fact]
    public void NobodyAimsAtAHiddenMonsterAndAWaveOfThemEnds()
    {
        Begin([new(Ren), new(Hina)], Kettle, Drop);
        var kettle = Enemies[0];
        var drop = Enemies[1];
        Allies[0].Aim.SetTargetUnit(kettle);
        Hide(kettle);
        Assert.Equal(drop, Allies[0].TargetUnit);
        Hide(drop);
        Assert.Null(Allies[0].TargetUnit);
        Assert.Equal(TrialBattle.Ending.Won, Rig.Finish(seconds: 60));

        static void Hide(BattleUnit unit)
        {
            Battle.Roster.RemoveEnemyUnit(unit.GetUniqueID(), AppearType.Fade, -1, 10, removeParty: false);
            Rig.Step(30);
        }
    }

    [Fact]
    public void WhoeverIsCalledBackIsSeenWhateverReachedHimMeanwhile()
    {
        Begin([new(Ren), new(Hina)], Kettle);
        var friend = Allies[1];
        friend.Entrance.Disappear(AppearType.Fade, 10, null);
        Rig.Step(30);
        // The pull reaches him while he is away. It must neither keep him unseen nor hold him in
        // another state once he is called back.
        friend.Holds.ProcLogAttract(2, Enemies[0], new() { len = 600 }, null, default);
        friend.Entrance.Appear(AppearType.Fade, 10);
        Rig.Until(() => friend.Owner.Active && friend.nowState == UnitState.Idle, seconds: 3);
    }

    [Fact]
    public void WhoeverIsStruckDownOnTheWayOutHasFallen()
    {
        Begin([new(Ren)], Kettle, Drop);
        // Leaving alone would be no kill. The blow falls early in the fade of 60, so the monster
        // has to count as struck down, once.
        Battle.Roster.RemoveEnemyUnit(Enemies[0].GetUniqueID(), AppearType.Fade, -1, 60, removeParty: true);
        Rig.Step(5);
        Fell(Enemies[0]);
        Rig.Until(() => Enemies.Count == 1, seconds: 10);
        Assert.Equal(1, Progress.NumKills[0]);
    }

    [Fact]
    public void AGuestAtATakenPlaceIsHimselfAndSentAwayKeepsNobodyAlive()
    {
        Begin([new(Ren), new(Hina), new(Gou), new(Mio)], Kettle);
        var slots = DataManager.Instance.BattleSetupInfo!.UserInfo[0].UserUnit.UnitInfoList;
        // The first four slots are the party's own, so the guest takes index 4, and `UnitIndex`
        // has to agree with the slot.
        slots[4] = new() { UnitID = Guest, IsNpc = true, Operatable = true, UnitIndex = 4 };
        var id = Battle.Roster.AddPlayerUnit(4, 3);
        // The unit has to be loaded before it can appear.
        Rig.Until(() => Battle.Loading.AreUnitsReady);
        Battle.Roster.AppearUnit(id, AppearType.Fade, -1, 10);
        Rig.Until(() => Allies[4].nowState == UnitState.Idle, seconds: 5);
        // The guest shares a place with another unit, but his id must lead to himself.
        Assert.Equal(Allies[4], Battle.FindUnit(id));

        Battle.Roster.RemovePlayerUnit(4, AppearType.Fade, -1, 10, removeParty: false);
        Rig.Step(30);
        // The guest was sent away without leaving the party, so he is still in the list. He must
        // not count as a survivor, or the question whether to continue would never come.
        foreach (var own in Allies.Take(4)) Fell(own);
        Rig.Until(() => Rig.IsAskedToContinue, seconds: 30);
        Rig.Answer(UiMsg.MSG_BTL_DLG_LOSE_004);
    }

    /// <summary>
    /// The change comes early or late in the fall, with another monster left or as the last one. A
    /// lone monster is its own model, since the last enemy is then also the first.
    /// </summary>
    [Theory]
    [InlineData(1, Kettle, Drop)]
    [InlineData(40, Kettle, Drop)]
    [InlineData(1, Kettle)]
    [InlineData(20, Kettle)]
    public void AMonsterThatChangesAsItFallsStandsUpInItsNewShape(int steps, params int[] monsters)
    {
        Begin([new(Ren), new(Hina)], monsters);
        var fallen = Enemies[0];
        var model = Enemies[^1];
        Fell(fallen);
        Rig.Until(() => !fallen.IsAlive());
        Rig.Step(steps);
        Battle.Roster.ReplaceEnemyUnit(fallen.GetUniqueID(), model.DeckIndex, keepCurrentParam: false);
        // The battle must be back in `Main` as well, so a wave that was about to end with the last
        // monster has to go on.
        Rig.Until(() => fallen.Stands && fallen.Owner.Active && fallen.nowState == UnitState.Idle
            && Battle.IsNowState(BattleManager.StateType.Main), seconds: 5);
        foreach (var enemy in Enemies) Fell(enemy);
        Assert.Equal(TrialBattle.Ending.Won, Rig.Finish(seconds: 60));
    }

    static void Begin(TrialUnit[] party, params int[] monsters)
    {
        Spar(party, monsters);
        Rig.Until(() => Allies.Concat(Enemies).All(unit => unit.nowState == UnitState.Idle));
    }

    /// <summary>
    /// The damage equals the HP left at the time of the call and goes through the battle log, so
    /// the unit falls in a later step and callers have to wait for it.
    /// </summary>
    static void Fell(BattleUnit unit) => Battle.LogMng.CreateAdditionalDamage(
        unit.GetOpponentUnitList()[0], unit, new() { Value = unit.Status.GetHp() });

    static void Use(BattleUnit user, int skillId, BattleUnit target) => user.Intent.LogApplyActionDecision(
        target, user.Status.GetSkillOrMagic(skillId)!, Battle.TimeLineMng.GetNewPUID(), 1, ignoreCost: true);

    /// <summary>As the end of such a layer does.</summary>
    static void CarryOff(BattleUnit captive, BattleUnit captor)
    {
        // The captor is noted before the unit disappears, so that his fall can later be traced to
        // this captive.
        captive.Presence.SetExiled(true, captor);
        Battle.TimelineHost.OnFinishDisappearUnit(captive, false);
    }
}
