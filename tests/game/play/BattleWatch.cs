/*
 * Checks a battle that a BattleRig steps, and gathers broken rules in Faults instead of throwing.
 * Two hooks feed it: Battle.Processing hands each log entry to Note, which records it and adds up
 * damage, and the rig calls Look after each frame. Look lets the commander and script act, then
 * tests HP, places and times. ToTheEnd plays the battle out and compares the sums kept here with
 * the game's own. The battle must be loaded before a watch is made, because the rig's Load clears
 * AfterFrame.
 */
using Tessary.Battle.Bullet;
using Tessary.Battle.Log;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>
/// Follows a battle from its opening on, keeps its records, and notes whatever must never happen in one.
/// </summary>
public sealed class BattleWatch
{
    /// <summary>Seconds that a wave may last beyond its time limit.</summary>
    const int Grace = 60;

    /// <summary>Seconds that somebody may take to get up, and that the player may have to wait.</summary>
    const float Rising = 5, Patience = 10;

    readonly BattleRig rig;
    readonly RandomCommander? commander;
    readonly RandomScript? script;

    /// <summary>For how long it has been so, by the unit concerned and the rule.</summary>
    readonly Dictionary<(int, string), float> lasting = [];

    /// <summary>
    /// The first two defeats are continued, and the third gives up.
    /// </summary>
    const int Continues = 2;

    /// <summary>
    /// By the side that dealt it, which is 1 minus the index of the side that was hit.
    /// </summary>
    readonly int[] damages = new int[2];
    /// <summary>By wave and place.</summary>
    readonly HashSet<(int, int)> fallenEnemies = [];
    /// <summary>
    /// Units seen at 0 HP, so that a fall is noted once and not in each frame.
    /// </summary>
    readonly HashSet<BattleUnit> down = [];
    /// <summary>
    /// By the side that lost the unit.
    /// </summary>
    readonly int[] deaths = new int[2];
    readonly List<(int, int)> lastHp = [];
    int wave;
    /// <summary>
    /// Leaves out the time in which a show or the player holds the battle.
    /// </summary>
    float waveSeconds;
    BattleUnit? performer;

    /// <param name="commander">The battle's display, if it is one that acts.</param>
    public BattleWatch(BattleRig rig, RandomCommander? commander = null, RandomScript? script = null)
    {
        this.rig = rig;
        this.commander = commander;
        this.script = script;
        Battle.Processing += Note;
        // Replaces what was there, so a rig serves one watch at a time.
        rig.AfterFrame = Look;
    }

    /// <summary>A line for each.</summary>
    public List<string> Records { get; } = [];

    /// <summary>
    /// A rule broken in many frames is listed once, as equal texts fall together.
    /// </summary>
    public SortedSet<string> Faults { get; } = [];

    /// <summary>Of a battle in the arena: who has won, and the HP of all before the fallen get up to cheer.</summary>
    public string Outcome => $"{Battle.IsBattleState(BattleStateType.Win)} {string.Join(' ', lastHp)}";

    BattleManager Battle => rig.Battle;

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    public BattleWatch ToTheEnd()
    {
        rig.Finish(continues: commander is null ? 0 : Continues);
        // A replay reads its totals from the file.
        if (!Battle.IsPlayback) CheckTotals();
        return this;
    }

    void CheckTotals()
    {
        Expect(Progress.TotalDamages.SequenceEqual(damages), "the damage adds up");
        // Kills stand under the killer and deaths under the loser, hence the reversal: deaths of 1
        // and 6 match kills of 6 and 1.
        Expect(Progress.NumKills.SequenceEqual(deaths.Reverse()), "kills equal deaths");
        Expect(Progress.GetCombinedCounter(BattleInfo.CounterID.NumDeaths) == deaths[0] || Battle.IsArena,
            "the missions count each death once");
        if (Battle.IsArena) return;
        // PhaseNo and MonsterIndex must match the PhaseNo and DeckIndex that NoteDeath stored.
        var fallen =
            Progress.WaveBattleInfoList.FindAll(enemy => fallenEnemies.Contains((enemy.PhaseNo, enemy.MonsterIndex)));
        // Total and current wave are added together, so a knock-down that stood in both would
        // count twice and show up as a fault.
        BattleInfo[] counted = [Progress.TotalBattleInfo, Progress.WaveBattleInfo];
        Expect(counted.Sum(info => info.KnockDownMonsterIds.Sum(monster => monster.Count)) == deaths[1],
            "each knock-down is counted once");
        Expect(Same(counted.SelectMany(info => info.DropTreasureInfos), fallen.Select(enemy => enemy.DropTreasureInfo)),
            "the items are those of the fallen");
        Expect(Same(counted.SelectMany(info => info.UnitSoulInfos), fallen.Select(enemy => enemy.UnitSoulInfo)),
            "the unit souls are those of the fallen");
        Expect(Progress.TotalOrigGotZel == fallen.Sum(enemy => Progress.MonsterMstContainer[enemy.MonsterID].RewardZel),
            "the money is that of the fallen");

        // Compares sorted IDs, so order is ignored but duplicates count. Held IDs of 0 or less are
        // dropped: held 0, 7, 3, 7 matches got 3, 7, 7.
        static bool Same(IEnumerable<DropTreasureInfo> got, IEnumerable<DropTreasureInfo> held) =>
            got.Select(item => item.ItemID).Order()
                .SequenceEqual(held.Select(item => item.ItemID).Where(id => id > 0).Order());
    }

    void Note(BattleLog log)
    {
        // How long a fight goes on after its end depends on how soon the next scene is loaded.
        if (!Battle.IsBattleJudgedRaw())
            Records.Add($"{Battle.WaveCount}:{log.Frame} {log.Type} {log._TargUnit} {log._RelatedUnit} {(int)log.flag} "
                + $"[{string.Join(',', log.intv ?? [])}] [{string.Join(',', log.effs ?? [])}]");
        if (log.Type is not (BtlLogType.Damage or BtlLogType.SuddenDeath)) return;
        log.GetTargUnit(out var id, out _, out _);
        var unit = Battle.FindUnit(id);
        // What is skipped here must be what the game's own totals skip, or "the damage adds up"
        // fails.
        if (unit == null || unit.IsDead || unit.Death.IsUntouchable || unit.Presence.IsAway || Battle.IsWinUnit(unit))
            return;
        // Sudden death counts whatever its flags are.
        if (log.Type == BtlLogType.SuddenDeath || !log.GetFlag(LogFlag.Miss | LogFlag.NoDamage))
            damages[1 - unit.Party.UserIndex] += log.Value;
    }

    void Look()
    {
        commander?.Act();
        // The script stops once the battle has an ending, while the commander goes on.
        if (rig.Trial.End == TrialBattle.Ending.None) script?.Act(Battle);
        // Comes before the time is added, so that this frame already counts for the new wave.
        if (wave != Battle.WaveCount) BeginWave();
        if (!IsHeldByShowOrPlayer()) waveSeconds += rig.FrameTime;
        var limit = Battle.GetWaveLimitTime();
        // A limit of 0 or less sets no bound. With a limit of 180, the fault comes at 240 seconds.
        Expect(limit <= 0 || waveSeconds < limit + Grace, "a wave ends in its time");
        // Leaving before the Clear keeps the HP of an earlier frame for Outcome.
        if (Battle.GetNowState() is StateType.ArenaEnd or StateType.ArenaWatchingEnd) return;
        lastHp.Clear();
        foreach (var unit in Battle.AllUnits)
        {
            var hp = unit.Status.GetHp();
            var maxHp = unit.GetMaxStatus(StatusType.Hp, true);
            lastHp.Add((hp, maxHp));
            // Until the wave has started, HP may lie above the maximum.
            Expect(hp >= 0 && (!Battle.waveStarted || hp <= maxHp),
                "HP is within its bounds");
            // Remove is true only for a unit that had fallen, so this line notices whoever gets
            // up. Players and arena units may do so, and their next fall counts as another death.
            if (hp > 0) Expect(!down.Remove(unit) || unit.IsPlayers || Battle.IsArena, "a fallen monster stays down");
            else if (down.Add(unit)) NoteDeath(unit);
            if (Battle.IsNowState(StateType.Main) && IsOnStage(unit))
                Expect(IsInside(unit), $"a unit in {unit.nowState} is inside the stage");
        }
        // Before the start and after the verdict, the timers of these rules stand still.
        if (Battle.IsNowState(StateType.Main) && Battle.waveStarted && !Battle.IsBattleJudged()) LookAtTheFight();
    }

    /// <summary>The clock stands, too.</summary>
    bool IsHeldByShowOrPlayer() => Battle.ReplayControls.IsPaused || Battle.TimeStops.IsByPlay
        || Battle.GetNowState() is StateType.Menu or StateType.Magic or StateType.TargetSelect or StateType.UnitSelect
            or StateType.CutIn or StateType.Summon;

    /// <summary>What may be so for a moment, and never for good.</summary>
    void LookAtTheFight()
    {
        // Several specials may follow each other.
        var isAnotherTurn = performer != Battle.Specials.User;
        // A new performer counts as "holds" below and resets the timer, so each special in a row
        // has ten seconds of its own.
        performer = Battle.Specials.User;
        // A script may hold them for as long as it likes.
        ExpectSoon(isAnotherTurn || Battle.IsStoppedByScript || Battle.Pause.HoldsHud
            || (Battle.Allows(HudTouches.Menu)
                && Battle.Allows(Battle.IsPlayback ? HudTouches.Panels : HudTouches.Commands)),
            Patience, "the buttons answer");
        // Nobody can fall, get up or leave meanwhile.
        if (Battle.ReplayControls.IsPaused || Battle.IsStoppedByScript) return;
        // The return above neither advances nor clears the timers; they go on from where they
        // stood.
        foreach (var unit in Battle.AllUnits)
        {
            if (!unit.IsAlive()) continue;
            ExpectSoon(unit.Presence.IsOnField || !IsAimedAt(unit), Patience, "nobody aims at whoever is away", unit);
            ExpectSoon(unit.HideFlg || unit.AvailableCollision && unit.Owner.Active, Patience,
                "whoever is on the field can be seen and touched", unit);
            // A hidden unit is excused from the two rules that follow.
            if (unit.HideFlg) continue;
            ExpectSoon(!unit.IsDead && !unit.Death.IsUntouchable, Rising, "whoever lives can be hit", unit);
            // Vit may be 0 during a break, but outside one it has to be above 0 again within ten
            // seconds.
            ExpectSoon(unit.Status.IsInBreak || unit.Status.GetVit() > 0, Patience, "nobody breaks only once", unit);
        }
        var leader = Battle.OperationUnit;
        var side = leader != null ? leader.Party : Battle.PlayerParty;
        // A missing or fallen leader is a fault only while the side still has another unit to take
        // over.
        ExpectSoon(leader is { Exists: true, Stands: true } || side.GetNextAliveUnit(leader, true) == null, Rising,
            "somebody who can act leads");
    }

    /// <summary>
    /// Targets kept by units that don't stand are ignored.
    /// </summary>
    bool IsAimedAt(BattleUnit target)
    {
        foreach (var unit in Battle.AllUnits)
            if (unit.Stands && unit.TargetUnit == target) return true;
        return false;
    }

    /// <summary>
    /// Adds up the time in which a rule fails without a break; a single frame in which it holds
    /// starts the count again. At 60 frames a second, a rule with 5 seconds becomes a fault after
    /// about 300 failing frames in a row.
    /// </summary>
    void ExpectSoon(bool holds, float seconds, string what, BattleUnit? unit = null)
    {
        // The text is part of the key, so rules for the same unit need different texts to have
        // separate timers. 0 stands for no unit.
        var key = (unit == null ? 0 : unit.GetUniqueID(), what);
        if (holds)
        {
            lasting.Remove(key);
            return;
        }
        lasting[key] = lasting.GetValueOrDefault(key) + rig.FrameTime;
        Expect(lasting[key] < seconds, what);
    }

    void NoteDeath(BattleUnit unit)
    {
        deaths[unit.Party.UserIndex]++;
        // Enemies go into a set, so one that fell twice in a wave would have its loot expected
        // once.
        if (!unit.IsPlayers) fallenEnemies.Add((Progress.PhaseNo, unit.DeckIndex));
    }

    void BeginWave()
    {
        // Before the first wave there is nothing that could have been left over.
        if (wave > 0)
        {
            Expect(BulletManager.Instance.GetCount(out _) == 0, "no bullet outlasts its wave");
            Expect(Battle.TimeLineMng.ActiveList.Count == 0, "no timeline outlasts its wave");
            Expect(!Battle.TimeStops.IsByPlay && !Battle.PlayerParty.UnitList.Exists(unit => unit.Holds.IsBlocked),
                "no time stop outlasts its wave");
        }
        wave = Battle.WaveCount;
        waveSeconds = 0;
    }

    /// <summary>
    /// Units that are still appearing are left out, and so aren't held to the stage's limits.
    /// </summary>
    static bool IsOnStage(BattleUnit unit) =>
        !unit.HideFlg && unit.Presence.IsOnField && unit.nowState != BattleUnit.UnitState.Appear;

    /// <summary>
    /// Height has only a lower bound, while x and z may lie on the limits themselves.
    /// </summary>
    static bool IsInside(BattleUnit unit) => unit.GetPosition() is var place && place.y >= 0
        && place.x >= BattleConstants.LimitMinX && place.x <= BattleConstants.LimitMaxX
        && place.z >= BattleConstants.LimitMinZ && place.z <= BattleConstants.LimitMaxZ;

    void Expect(bool holds, string what)
    {
        if (!holds) Faults.Add($"Not true: {what}.");
    }
}
