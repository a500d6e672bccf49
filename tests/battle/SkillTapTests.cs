/*
 * Plays battles by touch and checks that what a player asks for is done, at once or after whatever
 * is in the way. In the long test, Charge makes buttons light up, Glowing lists those that can be
 * touched, and Press taps one of them. Expect notes the state before the tap, Look and the log
 * handler set isObeyed while the rig steps, and Await gives up after LongestWait and adds the
 * situation to lost. Expect must therefore run before the touch that it judges. The other tests
 * order one special case each and watch the leader, the states or the skills used.
 */
using Tessary.Battle.Log;
using Tessary.Battle.UI;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>A button that glows keeps its word, whatever its unit and the battle are doing.</summary>
public sealed class SkillTapTests : BattleTest
{
    /// <summary>
    /// LongestWait is counted in steps of the rig, 720 of them.
    /// </summary>
    const int TapsABattle = 50, LongestWait = 12 * 60, Ember = 20101;

    static readonly Vector2 stick = new(620, 290);

    readonly List<string> lost = [];
    /// <summary>
    /// Seeded with the seed of the battle, so that a failing run can be repeated tap for tap.
    /// </summary>
    Random dice;
    string name, situation;
    int used;
    bool isObeyed;

    /// <summary>
    /// Read anew at each use, because the leader may change while a test runs.
    /// </summary>
    static BattleUnit Led => Battle.OperationUnit!;

    static BattleUiPanelMain Panel => ((BattleUIManager)Battle.Hud).MainPanel!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EveryTapOnAGlowingButtonIsObeyed(int seed)
    {
        // Even seeds meet GreatClock with Kettle, odd ones three smaller foes; either way it is a
        // single wave.
        Rig.Begin(new()
        {
            Party = [.. ((int[])[Ren, Hina, Gou]).Select(static dress => new TrialUnit(dress, 5, Magic: [Ember]))],
            Waves = [seed % 2 == 0 ? [GreatClock, Kettle] : [Drop, Brolly, Kettle]], Beast = Comet, Seed = seed,
            Auto = false,
        });
        dice = new(seed);
        Rig.AfterFrame = Look;
        // A blow may break a magic before it is cast.
        Battle.Processing += log => isObeyed |= name == "ヒダネ" && log.Type == BtlLogType.Damage && IsLed(log);
        for (var tap = 0; tap < TapsABattle; tap++)
        {
            // A pause of 0 to 59 steps lets the taps fall into different moments of the fight.
            Rig.Step(dice.Next(60));
            Charge();
            // The other hand may be on the stick.
            var finger = dice.Next(2);
            // With finger 1 the stick is held down first, so the button gets a second touch; with
            // finger 0 the button's touch is the only one.
            if (finger > 0) Rig.Play.Land(stick);
            // GetItems throws on an empty array, so at least one button has to glow before one is
            // drawn.
            Rig.Until(static () => Glowing().Any());
            Press(dice.GetItems(Glowing().ToArray(), 1)[0], finger);
        }
        // Checked only after the last tap, so a failure lists all the situations in which a tap
        // was lost.
        Assert.Empty(lost);
    }

    [Fact]
    public void WhoIsTappedDuringASpecialLeadsWhenItIsOver()
    {
        Rig.Begin(new() { Party = [new(Ren, 20), new(Hina, 20)], Waves = [[GreatClock]], Auto = false });
        // Without scripts no unit acts of its own accord and disturbs who leads.
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
        var first = Led;
        first.AddEther(int.MaxValue / 2, 0);
        Battle.OnTouchSpecialBtn();
        Rig.Until(() => Battle.TimeStops.IsByPlay);
        var at = Aim.At(Panel.unitUiList[1].Owner);
        Rig.Play.Land(at);
        Rig.Step(3);
        Rig.Play.Lift(at);
        // The tap is already over, but the lead may not pass on while the special holds the stage.
        Assert.Same(first, Led);
        Rig.Until(() => !Battle.Specials.IsPlaying);
        Rig.Step(5);
        Assert.NotSame(first, Led);
    }

    /// <summary>Neither the next leader nor those who are raised are asked.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AWaitingChoiceEndsWithItsUnit(bool allFall)
    {
        Begin(new QuietHud(), [GreatClock]);
        var first = Led;
        Allies[1].AddEther(int.MaxValue / 2, 0);
        Allies[1].Commands.TouchSpecial();
        Rig.Until(() => Battle.Specials.IsPlaying && Battle.IsNowState(StateType.Main));
        // Another unit's special is playing, so the leader's choice of a target has to wait, and
        // the leader falls while it does.
        Battle.OnTouchTarget();
        var states = new HashSet<StateType>();
        // Gathers the state after each frame, so that even a choice that opens for one frame is
        // noticed.
        Rig.AfterFrame = () => states.Add(Battle.GetNowState());
        foreach (var unit in Allies)
            if (allFall || unit == first) unit.Blows.ProcLogDead(null, 0, 0);
        if (allFall) Continue();
        else Rig.Until(() => Led != first);
        // Gives a choice that outlived its unit two seconds' worth of steps to open.
        Rig.Step(120);
        Assert.DoesNotContain(StateType.TargetSelect, states);
    }

    /// <summary>
    /// The second tap comes in the same step as the first, 20 steps later or 50 steps later.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(50)]
    public void ASecondSkillWaitsForTheFirst(int steps)
    {
        Rig.Begin(new() { Party = [new(Ren, 5)], Waves = [[GreatClock]], Auto = false });
        Enemies[0].Mind.Script = null;
        var used = new List<Tessary.Battle.Data.BattleSkill>();
        // A skill stays in the intent for many frames, so it is noted only when it differs from
        // the last one; attacks are left out.
        Rig.AfterFrame = () =>
        {
            if (Led.nowState == BattleUnit.UnitState.Main && Led.Intent.Skill.skill is { } skill && !skill.IsAttack()
                && used.LastOrDefault() != skill)
                used.Add(skill);
        };
        foreach (var skill in Led.Status.SkillList) skill.RecoveryFull();
        Battle.OnTouchSkill(1);
        Rig.Step(steps);
        Battle.OnTouchSkill(0);
        Rig.Step(300);
        Assert.Equal([Led.Status.SkillList[1], Led.Status.SkillList[0]], used);
    }

    static bool IsLed(BattleLog log)
    {
        log.GetTargUnit(out var id, out _, out _);
        return id == Led.GetUniqueID();
    }

    void Charge()
    {
        // Skills and magic are ready before each tap, a special in about one of three and a summon
        // in about one of ten, so the rarer buttons come up too.
        foreach (var skill in Led.Status.SkillList) skill.RecoveryFull();
        Led.AddMp(Led.GetMaxStatus(StatusType.Mp, true));
        if (dice.Next(3) == 0) Led.AddEther(int.MaxValue / 2, 0);
        if (dice.Next(10) == 0) Led.Party.IncSummonPoint(Led.Party.SummonPoint.Max);
    }

    /// <summary>But for a special that is on its way.</summary>
    static IEnumerable<SceneObject> Glowing()
    {
        // A button counts only if it is interactable and Aim finds a point where a touch would
        // reach it, which leaves out those that are covered.
        foreach (var button in (BattleUiSkillButton[])[.. Panel.skillBtnList, Panel.specialBtn])
            if (button.button.Interactable && !(button == Panel.specialBtn && Led.Intent.Skill.IsSpecial)
                && Aim.TryAt(button.Owner, out _) != null)
                yield return button.Owner;
        if (Panel.magicBtn.selectable && Aim.TryAt(Panel.magicBtn.Owner, out _) != null)
            yield return Panel.magicBtn.Owner;
    }

    /// <summary>
    /// Runs after each frame. The healing keeps the units alive through fifty taps, and |= keeps a
    /// success that is visible for a few frames only until Await looks.
    /// </summary>
    void Look()
    {
        foreach (var unit in Battle.AllUnits) unit.AddHp(short.MaxValue);
        isObeyed |= Led.Performance.NumSkillUsed > used && Led.Intent.Skill.skill?.Mst.ShownName == name;
    }

    void Press(SceneObject button, int finger)
    {
        var opensMagic = button == Panel.magicBtn.Owner;
        // The label may be broken into lines, while ShownName is compared without breaks.
        Expect(opensMagic ? "" : button.Get<BattleUiSkillButton>()!.skillNameLabel.Text.Replace("\n", ""));
        var at = Aim.At(button);
        Rig.Play.Land(at, finger);
        Rig.Step(dice.Next(10));
        Rig.Play.Lift(at, finger);
        if (finger > 0) Rig.Play.Lift(stick);
        if (!opensMagic)
        {
            Await(() => isObeyed);
            return;
        }
        Await(static () => Battle.IsNowState(StateType.Magic));
        // Await has already noted the loss; going on would look for entries of a menu that isn't
        // open.
        if (!Battle.IsNowState(StateType.Magic)) return;
        if (Led.Party.SummonPoint.IsMax)
        {
            Rig.Play.TapWhenReady("slide/summon");
            Await(static () => Battle.IsNowState(StateType.Summon));
        }
        // In a break it can't.
        else if (!BtlMagicMenuItemRenderer.MayCast(Led)) Rig.Play.TapWhenReady("閉じる");
        else
        {
            Rig.Play.TapWhenReady("ヒダネ");
            // Choosing the magic and confirming it are separate taps, so the count of used skills
            // is taken anew just before the confirmation.
            Expect("ヒダネ");
            Rig.Play.TapWhenReady("決定");
            Await(() => isObeyed);
        }
    }

    void Expect(string name)
    {
        this.name = name;
        used = Led.Performance.NumSkillUsed;
        isObeyed = false;
        // Put into words before the tap, since by the time Await gives up the unit and the battle
        // have moved on.
        situation = $"{name} while {Led.nowState} of {Led.Intent.Skill.skill?.Mst.ShownName} in {Battle.GetNowState()}";
    }

    void Await(Func<bool> reached)
    {
        for (var left = LongestWait; left > 0; left--, Rig.Step())
            if (reached()) return;
        // Notes the loss instead of throwing, so that the remaining taps are still tried.
        lost.Add(situation);
    }
}
