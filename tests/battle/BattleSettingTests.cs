/*
 * Checks that battle settings reach the code that should heed them. A table gives each setting its
 * off value and a probe, which plays a battle and answers whether the thing happened; one theory
 * runs the probe with fresh settings and again with the setting off. Separate tests cover rivals,
 * targets and camera layers. The settings belong to a shared DataManager, so they are kept before
 * each test and put back after it.
 */
using Tessary.Battle.Effect;
using Tessary.Battle.Vibration;
using static Tessary.Data.ConfigBattleType;

namespace Vantrel.Tests;

/// <summary>What each of the player's settings does to a battle.</summary>
public sealed class BattleSettingTests : BattleTest
{
    /// <summary>
    /// SemiAuto and NoShake are off values for settings that aren't switched off by 0.
    /// </summary>
    const int Ember = 20101, Aura = 100020, SemiAuto = 1, NoShake = 2;

    /// <summary>The value that switches it off, and whether a battle does what it stands for.</summary>
    static readonly Dictionary<ConfigBattleType, (int Off, Func<bool> Happens)> readers = new()
    {
        [AutoNormalAttack] = (0, AttacksUntold),
        [UseSpecialByAI] = (0, AllyMayUseSpecial),
        [SelectMagicEnemy] = (0, static () => AsksForTarget(TargetSide.Opponent, TargetRange.Single)),
        [SelectMagicEnemyToAll] = (0, static () => AsksForTarget(TargetSide.Opponent, TargetRange.All)),
        [SelectMagicPlayer] = (0, static () => AsksForTarget(TargetSide.Own, TargetRange.Single)),
        [SelectMagicPlayerToAll] = (0, static () => AsksForTarget(TargetSide.Ally, TargetRange.All)),
        [ShowCutIn] = (0, ShowsCutIn),
        [ShowSummonMovie] = (0, ShowsFilm),
        [CameraVibration] = (NoShake, static () => VibeController.GetShakePower() > 0),
        [MoveControl] = (0, static () => Begin(new QuietHud()).InputMng.IsEnable),
        [AutoControl] = (SemiAuto, DrivesByItself),
    };

    /// <summary>
    /// The table's keys are the theory's cases, so a new entry is tested without further change.
    /// </summary>
    public static TheoryData<ConfigBattleType> Settings => [.. readers.Keys];

    static DataManager Store => DataManager.Instance;

    public override void Dispose()
    {
        (Store.BattleSetting, Store.GraphicSetting) = before;
        base.Dispose();
    }

    /// <summary>
    /// Taken before the test's body runs. Tests put in a new settings object before they change a
    /// value, which leaves the one kept here as it was.
    /// </summary>
    readonly (BattleSetting, GraphicSetting) before = (Store.BattleSetting, Store.GraphicSetting);

    [Theory, MemberData(nameof(Settings))]
    public void ASettingReachesItsReader(ConfigBattleType setting)
    {
        var (off, happens) = readers[setting];
        Store.BattleSetting = new();
        // Without this first run, a probe that can't ever say yes would pass the check below.
        Assert.True(happens());
        Store.BattleSetting.SetValue(setting, off);
        Assert.False(happens());
    }

    [Fact]
    public void RivalsUseTheirSpecialsWhateverThePlayerHasSet()
    {
        Store.BattleSetting = new();
        Store.BattleSetting.SetValue(UseSpecialByAI, 0);
        Rig.Begin(new() { Party = [new(Ren, 9)], Rivals = [new(Gou, 9)], Hud = new QuietHud() });
        // Enough for a gauge of any likely size, yet half the range stays free, so that adding it
        // to what is there doesn't overflow.
        Enemies[0].AddEther(int.MaxValue / 2, 0);
        Rig.Until(() => Battle.Specials.IsUser(Enemies[0]), seconds: 15);
    }

    [Fact]
    public void WhoAttacksOnlyWhenToldIsShownHisNextTarget()
    {
        Store.BattleSetting = new();
        Store.BattleSetting.SetValue(AutoNormalAttack, 0);
        Rig.Begin(new() { Party = [new(Ren)], Waves = [[Drop, GreatClock]], Auto = false, Hud = new QuietHud() });
        Allies[0].Aim.ChooseTarget(Enemies[0]);
        // Reports the chosen target's death without a fight; the aim must then pass to the other
        // enemy by itself.
        Enemies[0].Blows.ProcLogDead(null, 0, 0);
        Rig.Until(() => Allies[0].Aim.GetOpponentTargetUnit() == Enemies[1], seconds: 1);
    }

    [Fact]
    public void FewerCameraLayersLetUnitsShareOne()
    {
        Store.GraphicSetting = new();
        Spar([new(Ren)], Drop, Drop);
        // Index counts on from the ally to the enemies, which gives depths of -4000, -1000 and
        // 2000.
        foreach (var (place, unit) in Allies.Concat(Enemies).Index()) unit.SetPosition(new(0, 0, 3000 * place - 4000));
        foreach (var unit in Battle.AllUnits)
            EffectManager.Instance.PlayEffect(new() { effectId = Aura, unit = unit, scale = Vector3.One });
        Rig.Step(3);
        Assert.NotEqual(Enemies[0].Owner.Layer, Enemies[1].Owner.Layer);
        // Changed in the middle of the battle, so the layers must follow without a new start.
        Store.GraphicSetting.SetValue(ConfigGraphicType.LowBattleCameraLayer, true);
        Rig.Step(3);
        Assert.Equal(Enemies[0].Owner.Layer, Enemies[1].Owner.Layer);
    }

    /// <summary>
    /// The common fight for the probes. The second ally idles unless asked for and the enemy always
    /// does, so that what happens comes from the unit under test. Probes that tap on the display
    /// pass null as hud.
    /// </summary>
    static BattleManager Begin(IBattleHud? hud, bool allyActs = false)
    {
        Rig.Begin(new()
        {
            Party = [new(Hina, 20, Magic: [Ember]), new(Ren, 20)], Beast = Comet, Waves = [[GreatClock]], Auto = false,
            Hud = hud,
        });
        if (!allyActs) Allies[1].Mind.Script = null;
        Enemies[0].Mind.Script = null;
        return Battle;
    }

    /// <summary>
    /// Running out of time is an answer here, not a failure. Ten seconds are at most 600 steps, and
    /// the condition is asked once more after the last.
    /// </summary>
    static bool Within(int seconds, Func<bool> happened)
    {
        for (var left = seconds * 60; left > 0 && !happened(); left--) Rig.Step();
        return happened();
    }

    static bool AttacksUntold()
    {
        var hp = Begin(new QuietHud()).EnemyParty.UnitList[0].Status.GetHp();
        // Nobody gives an order and the second ally is idle, so lost HP can only come from the
        // first ally's own attacks.
        return Within(10, () => Enemies[0].Status.GetHp() < hp);
    }

    static bool AllyMayUseSpecial()
    {
        Begin(new QuietHud(), allyActs: true);
        // The setting is about allies who act by themselves, so the second one gets the ether and
        // keeps his script.
        Allies[1].AddEther(int.MaxValue / 2, 0);
        return Within(15, Battle.IsPlayTimeStopSkill);
    }

    /// <summary>The world's magics are all for one unit, so Ember is aimed anew. Asked or not, it is cast.</summary>
    static bool AsksForTarget(TargetSide side, TargetRange range)
    {
        // The altered magic outlives this battle, so its own target is put back even when a step
        // below fails.
        var magic = Begin(null).OperationUnit!.Status.MagicList[0].Mst;
        var own = (magic.TargetSide, magic.TargetType);
        magic.TargetSide = (int)side;
        magic.TargetType = (int)range;
        try
        {
            Rig.Step(180);
            var mp = Allies[0].Status.GetMp();
            Battle.OnTouchMagicBtn();
            Rig.Until(() => Rig.Play.CanTap("ヒダネ"), 5);
            Rig.Play.Tap("ヒダネ");
            Rig.Step(60);
            // Choosing a target takes the battle out of Main, which tells whether it asks. Only
            // then is there something to confirm.
            var asks = !Battle.IsNowState(BattleManager.StateType.Main);
            if (asks) Rig.Play.Tap("決定");
            // The cast must be over before the old target is put back.
            Rig.Until(() => Allies[0].Status.GetMp() < mp && Battle.IsNowState(BattleManager.StateType.Main), 15);
            return asks;
        }
        finally
        {
            (magic.TargetSide, magic.TargetType) = own;
        }
    }

    static bool ShowsCutIn()
    {
        var hud = new NotingHud();
        Begin(hud).OperationUnit!.AddEther(int.MaxValue / 2, 0);
        Battle.OnTouchSpecialBtn();
        // The start is awaited first; otherwise the next wait would be met at once, before a
        // cut-in could be counted.
        Rig.Until(() => Battle.Specials.IsPlaying);
        Rig.Until(() => !Battle.Specials.IsPlaying);
        return hud.CutIns > 0;
    }

    static bool ShowsFilm()
    {
        var hud = new NotingHud();
        var party = Begin(hud).PlayerParty;
        party.IncSummonPoint(party.SummonPoint.Max);
        Battle.OnSelectSummon();
        // Points below the maximum show that the summon has begun; only then does waiting for its
        // end mean anything.
        Rig.Until(() => !party.SummonPoint.IsMax);
        Rig.Until(() => !Battle.SkillTurns.IsBlocked);
        return hud.Films > 0;
    }

    static bool DrivesByItself()
    {
        // A trial has its own mind about it, so the setting comes by the pause menu.
        var chosen = Store.BattleSetting.GetValue(AutoControl);
        Begin(null);
        Rig.Step(180);
        Battle.OnTouchMenu();
        Rig.Step(60);
        // Written while the menu is open, so that closing it brings the value into the battle.
        Store.BattleSetting.SetValue(AutoControl, chosen);
        Rig.Play.Press(Key.Escape);
        Rig.Until(() => Battle.IsNowState(BattleManager.StateType.Main), 5);
        return Steering.IsFullAuto;
    }
}
