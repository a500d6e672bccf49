/*
 * Drives the battle's own display through scripted coroutines, one for each part, so that its
 * looks can be judged without play. Run waits until the trial's manager is in its main state,
 * builds one sample around it, and starts the routine chosen by name anew each time it ends. The
 * constructor takes the scripts from the units' minds, so that the routines decide what happens.
 * Some routines change the units themselves, such as their life, ether or buffs, while others only
 * call the display; what a pass leaves behind is there when the next one begins.
 */
using Ovrane.Localization;

namespace Tessary.Battle.UI;

/// <summary>
/// Shows one part of the battle's display again and again, over a made-up party and its foes, who stand still: for
/// working on its looks without playing to it.
/// </summary>
public sealed class BattleDisplaySample
{
    public const string Prefix = "hud-";

    const int Ren = 101001, Hina = 102001, Gou = 103001, Mio = 104001, Level = 30;
    const int ClockQuest = 4, BuffSteps = 720, NumBuffs = 3, SampleItem = 101, HitsToChain = 4;
    const float Round = 4, HitInterval = 0.09f;

    /// <summary>
    /// Each call makes a new enumerator, which is what lets Run repeat a part. The keys lack the
    /// prefix that Names puts before them.
    /// </summary>
    static readonly Dictionary<string, Func<BattleDisplaySample, IEnumerator?>> parts = new()
    {
        ["panel"] = static sample => sample.Panel(),
        ["popups"] = static sample => sample.Popups(),
        ["icons"] = static sample => sample.Icons(),
        ["busy"] = static sample => sample.Busy(),
        ["break"] = static sample => sample.Break(),
        ["banners"] = static sample => sample.Banners(),
        ["results"] = static sample => sample.Results(),
        ["summon"] = static sample => sample.Summon(),
        ["terrain"] = static sample => sample.Terrain(),
        ["spirit"] = static sample => sample.Spirit(),
    };

    /// <summary>
    /// Only statuses with an index of zero or more are kept. AddIcons takes a remainder by this
    /// array's length, so it must not be empty.
    /// </summary>
    static readonly BadStatusType[] badStatuses =
        [.. Enum.GetValues<BadStatusType>().Where(static type => BattleConstants.BadStatusToIndex(type) >= 0)];

    readonly BattleManager battle;
    readonly BattleUIManager display;
    readonly BattleUiPanelMain panel;

    /// <summary>
    /// Expects a battle whose display is a BattleUIManager with a main panel; the cast throws for
    /// any other kind of display.
    /// </summary>
    BattleDisplaySample(BattleManager battle)
    {
        this.battle = battle;
        display = (BattleUIManager)battle.Hud;
        panel = display.MainPanel!;
        foreach (var unit in battle.AllUnits) unit.Mind.Script = null;
    }

    public static IEnumerable<string> Names => parts.Keys.Select(static name => Prefix + name);

    List<BattleUnit> Allies => battle.PlayerParty.UnitList;
    List<BattleUnit> Foes => battle.EnemyParty.UnitList;

    /// <summary>Four against five, the boss among them.</summary>
    public static TrialBattle MakeTrial() => new()
    {
        Quest = ClockQuest,
        Auto = false,
        Party = [new(Ren, Level), new(Hina, Level, Magic: [20101, 20102, 20105]), new(Gou, Level), new(Mio, Level)],
        Waves = [[6, 1, 2, 3, 5]],
    };

    /// <summary>Goes on for as long as the battle does.</summary>
    /// <param name="name">One of <see cref="Names"/>.</param>
    public static IEnumerator Run(TrialBattle trial, string name)
    {
        while (trial.Manager == null || !trial.Manager.IsNowState(BattleManager.StateType.Main)) yield return null;
        // Made only in the main state, as the constructor reads the display, its panel and the
        // units. The prefix is cut from the name, so "hud-panel" finds "panel"; an unknown name
        // throws. The manager is looked at only between passes, so a pass that has begun isn't
        // ended from here.
        var sample = new BattleDisplaySample(trial.Manager);
        while (trial.Manager != null) yield return parts[name[Prefix.Length..]](sample);
    }

    static Vector3 Over(BattleUnit unit) => unit.GetMuzzlePosition(BulletMuzzleAim.OwnerCenter);

    /// <summary>
    /// Brings life to a share of its maximum by the difference from what the unit has. With a
    /// maximum of 1000, life at 600 and a share of 0.25, the change is 250 - 600 = -350, so 350 is
    /// taken; a share of 1 would add 400.
    /// </summary>
    static void SetHp(BattleUnit unit, float share)
    {
        var change = (int)(unit.GetMaxStatus(StatusType.Hp, true) * share) - unit.Status.GetHp();
        if (change < 0) unit.DecHp(-change, saveLife: true);
        else unit.AddHp(change);
    }

    /// <summary>
    /// Life in all its colours, a cast that is broken, a special that comes, skills that are forbidden.
    /// </summary>
    IEnumerator Panel()
    {
        // The shares fall quickly along the party: 1, then 1 / 1.7 = 0.59, 1 / 3.8 = 0.26 and 1 /
        // 7.3 = 0.14 for the fourth.
        for (var i = 0; i < Allies.Count; i++) SetHp(Allies[i], 1f / (1 + i * i * 0.7f));
        Allies[0].EditEther(0, 1, 0);
        // The spell is borrowed from the second ally, the one to whom MakeTrial hands magic; that
        // list must have an entry.
        Allies[0].ReservedMagic.ProcLog(Foes[0], Allies[1].Status.MagicList[0], 0, 0);
        yield return Wait.Seconds(Round);
        Allies[0].Intent.BreakMagic();
        panel.EnableAllSkill(false);
        yield return Wait.Seconds(Round / 2);
        panel.EnableAction(false);
        yield return Wait.Seconds(Round / 2);
        // Both locks are lifted and life is filled up again, since the next pass plays on the same
        // units.
        panel.EnableAction(true);
        panel.EnableAllSkill(true);
        foreach (var ally in Allies) SetHp(ally, 1);
        display.PlayContinue(Allies[0]);
        yield return Wait.Seconds(Round / 2);
    }

    IEnumerator Popups()
    {
        // 4 / 0.09 is 44.4, so a pass has 44 hits and lasts about four seconds.
        for (var hit = 1; hit <= Round / HitInterval; hit++)
        {
            // The remainders lead the hits around both sides. With five foes, hit 7 falls on
            // Foes[2], passes 7 / 5 = 1 as the fifth argument of DrawDamage and, as a multiple of
            // 7, is critical.
            var foe = Foes[hit % Foes.Count];
            var ally = Allies[hit % Allies.Count];
            var isCritical = hit % 7 == 0;
            display.DrawDamage(Rng.Range(20, 1400), 0, Over(foe), isCritical ? 1.4f : 1, hit / Foes.Count,
                isCritical ? 1 : 0,
                isCritical ? 4 : 0, false);
            foe.Hud.DrawCombo(hit);
            if (hit % HitsToChain == 0) display.commonGroup!.chainUI.Draw(hit / HitsToChain);
            // A cycle of 14 hits mixes in the rarer popups; 6 and 13 add nothing. Cases 0 and 7
            // are just the multiples of 7, so DrawCritical goes with the critical damage above.
            // Hits 3, 17 and 31 reach DrawWeak with 0, 2 and 1.
            switch (hit % 14)
            {
                case 0 or 7: display.DrawCritical(Over(foe)); break;
                case 1 or 8: display.DrawDamage(Rng.Range(9, 300), 0, Over(ally), 1, 0, 2, 1, false); break;
                case 2: display.DrawRecovery(Rng.Range(50, 500), 0, Over(ally), 0); break;
                case 3: display.DrawWeak(Over(foe), hit % 3); break;
                case 4: display.DrawMiss(Over(foe)); break;
                case 5: display.DrawMpRecovery(Rng.Range(1, 20), 0, Over(ally)); break;
                case 9: display.DrawGuarded(Over(ally)); break;
                case 10: display.DrawMpDamage(Rng.Range(1, 20), 0, Over(ally), 0, 5); break;
                case 11: display.DrawCancelled(Over(foe)); break;
                case 12: foe.Hud.DrawResisted(); break;
            }
            yield return Wait.Seconds(HitInterval);
        }
    }

    /// <summary>More than a row holds, and buffs that run out.</summary>
    IEnumerator Icons()
    {
        AddIcons();
        yield return Wait.Seconds(BuffSteps / HudUtil.FramesPerSecond);
        // The buffs carry a life of their own, which the wait above spans, but the status icons
        // have to be taken away by hand. Each listed type is removed from each unit, whether
        // AddIcons gave it or not.
        foreach (var unit in battle.AllUnits)
            foreach (var type in badStatuses) unit.Hud.RemoveBadStatusIcon(type, false);
        yield return Wait.Seconds(Round);
    }

    /// <summary>
    /// The counter runs on from unit to unit: if the first takes statuses 0 and 1, the next to get
    /// any starts at 2, and past the end it wraps to 0. So all types come up in turn instead of the
    /// same few on each unit.
    /// </summary>
    void AddIcons()
    {
        var next = 0;
        foreach (var unit in battle.AllUnits)
        {
            for (var id = 1; id <= NumBuffs; id++)
                if (Rng.Value < 0.7f) unit.Status.Buff.AddBuff(MakeBuff(id), 0, [0, 0, 0], unit, true);
            for (var count = Rng.Range(0, 3); count > 0; count--)
                unit.Hud.AddBadStatusIcon(badStatuses[next++ % badStatuses.Length]);
        }

        // One number serves as id, group and category, so the buffs of a unit differ in all three.
        static LogEditParam MakeBuff(int id) => new()
        {
            BuffID = id, BuffGroup = id, BuffCategory = id, Info = { LifeType = LifeType.Frame, Life = BuffSteps },
        };
    }

    IEnumerator Busy()
    {
        // Runs beside the rounds below and isn't waited for. It takes about 10 seconds and the
        // three rounds of Popups about 12, so the last popups come with the panel at rest.
        display.StartRoutine(Panel());
        AddIcons();
        for (var round = 0; round < 3; round++)
        {
            for (var i = 0; i < Foes.Count; i++) SetHp(Foes[i], Rng.Range(0.2f, 1));
            // One line fewer than there are allies, half a second apart: at 0, 0.5 and 1 second
            // for a party of four. All show the first ally's first skill.
            for (var i = 0; i < Allies.Count - 1; i++)
                display.CallLater(i * 0.5f,
                    () => display.ShowPassiveLine(Allies[0].Status.SkillList[0].Mst.SkillName ?? ""));
            display.DispSkillName(Allies[0].Status.SpecialSkill?.Mst.SkillName ?? "");
            display.ShowMissionBanner(MasterUtil.GetQuestMst(ClockQuest).NAMEValue()
                ?? "", 0);
            yield return Popups();
        }
    }

    IEnumerator Break()
    {
        var boss = Foes[0];
        // The added 1 makes three steps enough in spite of rounding: of 100, steps of 34 leave 66,
        // 32 and then nothing, while steps of 33 would leave 1 and need a fourth.
        for (var third = boss.GetMaxStatus(StatusType.Vit, true) / 3 + 1; boss.Status.GetVit() > 0;)
        {
            yield return Wait.Seconds(1);
            boss.Status.AddVit(-third);
        }
        // The break is reported by hand once the loop has emptied the value. The damage is shown
        // only after the boss has left the break, and a round later.
        battle.Breaks.OnEmptyVit(boss, 0);
        yield return Wait.Seconds(Round);
        while (boss.Status.IsInBreak) yield return null;
        yield return Wait.Seconds(Round);
        display.ShowBreakDamage(1_234_567);
        yield return Wait.Seconds(Round);
    }

    IEnumerator Banners() => OneByOne(() => display.PlayWaveInAnime(3, 12), display.PlayBattleStartAnime,
        display.PlayBossWarning, display.PlayFinishAnime, display.PlayTimeUpAnime);

    /// <summary>
    /// HideResult comes last, so that no result stays up when the pass starts over.
    /// </summary>
    IEnumerator Results() => OneByOne(() => display.DrawResult(BattleManager.BattleStateType.Clear),
        () => display.DrawResult(BattleManager.BattleStateType.Lose), display.DrawGameOver, display.HideResult);

    /// <summary>
    /// Each show has 4 * 0.75 = 3 seconds to itself, the last one too, so the five banners take 15.
    /// </summary>
    static IEnumerator OneByOne(params Action[] shows)
    {
        foreach (var show in shows)
        {
            show();
            yield return Wait.Seconds(Round * 0.75f);
        }
    }

    /// <summary>Of each kind one that shies away and is caught, and one that leaves.</summary>
    IEnumerator Spirit()
    {
        var spirit = display.spiritPanel!;
        foreach (var kind in UIConst.SpiritEffectInfos)
            foreach (var end in (Action[])[spirit.Capture, spirit.Disappear])
            {
                spirit.Setup(kind.type, -4, 4, 3);
                for (var step = 0; step < BuffSteps / 2; step++)
                {
                    // The panel is updated by hand once a frame for 360 frames, and shies away at
                    // 180, halfway. After the chosen end, the next Setup waits until the panel's
                    // owner is switched off.
                    if (step == BuffSteps / 4) spirit.Avoid();
                    spirit.UpdateMe();
                    yield return null;
                }
                end();
                while (spirit.Owner.Active) yield return null;
            }
    }

    /// <summary>As if the party had a beast.</summary>
    IEnumerator Summon()
    {
        const int Full = 100;
        panel.magicBtn.SetupSummon(1);
        panel.magicBtn.ShowMpGauge(false);
        for (var time = 0f; time < 2 * Round; time += Time.Delta)
        {
            // The gauge fills during the first round and stays full for the second: 50 after two
            // seconds, and at five seconds 125 is cut to 100.
            panel.magicBtn.UpdateSummonGauge(true, Math.Min((int)(Full * time / Round), Full), Full, false);
            yield return null;
        }
        display.ShowSummonEffect(() => display.ShowSummonFader(false, 1));
        yield return Wait.Seconds(Round);
        display.ResetSummonFader();
    }

    /// <summary>
    /// Under water: without items, with one that eases it and one that adds time, with one that undoes it.
    /// </summary>
    IEnumerator Terrain()
    {
        const int Limit = 20, Extra = 90;
        SceneObject? template = null;
        // The template arrives through the callback, perhaps frames later, so the loop below waits
        // for it.
        LanguageManager.Instance.LoadTemplate("TerrainFx_Water", loaded => template = loaded);
        while (template == null) yield return null;
        var item = new UIItemData { category = ItemCategory.Material, id = SampleItem };
        var mark = display.battleLocal!.GetSceneObject("terrainGuard");
        for (var kind = 0; kind < 3; kind++)
        {
            var terrain = (UITerrainFx)display.CreateTerrainEffect(template)!;
            terrain.SetSummaryText(Wording.Of(UiMsg.MSG_BTL_TERRAINEFF_WATER));
            // Round 0 passes no item and an empty list, round 1 the item in both places, and round
            // 2 uses the shorter Setup and is the one without a timer. The timer is touched only
            // once the effect has loaded.
            if (kind == 2) terrain.Setup(item, mark);
            else terrain.Setup(kind == 1 ? item : null, kind == 1 ? [item] : [], [Extra], mark);
            while (!terrain.IsLoaded()) yield return null;
            terrain.UseTimer(kind < 2);
            terrain.Timer!.Setup(Limit, Limit, true);
            terrain.ShowEffect();
            while (!terrain.IsFinished()) yield return null;
            yield return Wait.Seconds(Round / 2);
        }
    }
}
