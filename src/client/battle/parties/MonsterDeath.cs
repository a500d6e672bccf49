/*
 * Takes a monster from its fall to its rest. The state machine sends signals to Dead: Enter grants
 * the booty and starts the coroutine Die, Execute moves it on, and Exit stops it. Die waits for
 * the landing, starts the dissolving, lets the booty drop at set frames, waits for OnDissolved and
 * then closes the fall. The booty is added to the progress on Enter, so the drops later on are
 * only for show. Sub-units skip all this and merely hide or rest.
 */
using Ovrane.Timeline;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>A monster's booty counts the moment it falls, and drops out of it while it dissolves.</summary>
public sealed class MonsterDeath(EnemyUnit unit) : Death(unit)
{
    /// <summary>
    /// The order is the index into both tables of drop times, so a new kind needs its entry at the
    /// same place in each.
    /// </summary>
    enum Drop { Soul, UnitSoul, Item, Zel }

    const int DieSe = 100260;

    /// <summary>Manners of dying from this one on bring their own sound.</summary>
    const int FirstSilentPattern = 1000;

    /// <summary>Of <see cref="BattleUnit.subUnitDieBehaviour"/>.</summary>
    const int VanishesAtOnce = 0, LivesOn = 2;

    /// <summary>
    /// Stands in for the boss's usual 180 when the item is of the rarity Summon.
    /// </summary>
    const int BossSummonDropTime = 210;

    /// <summary>Frames from the start of the dissolving, by <see cref="Drop"/>.</summary>
    static readonly int[] NormalDropTimes = [30, 0, 40, 30], BossDropTimes = [30, 130, 180, 30];

    readonly EnemyUnit unit = unit;
    MonsterDropInfo booty = new() { itemRarity = DropItemRarity.None };
    int dropElapsed;
    bool isDissolved;

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    public override void OnDissolved() => isDissolved = true;

    public override void Dead(Signal signal)
    {
        // The first case that fits wins: sub-units are sorted out before the main unit's cases,
        // and a death that is over before the one that starts it.
        switch (signal)
        {
            case Signal.Enter when unit.subUnitId > 0:
                HideSubUnit();
                break;
            // Entering again after the death is over gives no booty and shows no dissolving; the
            // figures are only hidden again.
            case Signal.Enter when IsOver:
                foreach (var sub in unit.SubUnits) sub.Visibility.ShowFigure(false);
                Rest(hide: true);
                break;
            case Signal.Enter:
                // A fall that has begun is kept, and one that was counted brings no second booty.
                fall ??= new();
                if (!fall.IsCounted) GiveBooty();
                dropElapsed = 0;
                passage.Run(Die());
                unit.Rindle.PlayAnime(AnimationType.DAMAGE, true);
                break;
            // All but those that live on come to rest here. Only those that vanish at once are
            // hidden by it; the others keep their figure for now.
            case Signal.Execute when unit.subUnitId > 0 && unit.subUnitDieBehaviour != LivesOn:
                Rest(hide: unit.subUnitDieBehaviour == VanishesAtOnce);
                break;
            case Signal.Execute when passage.active:
                passage.Update(Fps);
                break;
            case Signal.Exit:
                passage.Stop();
                break;
        }
    }

    /// <summary>
    /// Ends the state itself, for sub-units and deaths that are already over. The overload with a
    /// Fall closes a death that has run its course.
    /// </summary>
    void Rest(bool hide)
    {
        Restore(isDead: true);
        if (hide) unit.Visibility.ShowFigure(false);
        unit.state.Transition(null);
    }

    /// <summary>
    /// The result stays in booty, from which UpdateDrops later draws what was added here. Passives
    /// hear of an item or of zel only if there was some, and after it was added.
    /// </summary>
    void GiveBooty()
    {
        Count();
        Battle.Hud.ShowUnitMarker(unit, false, true);
        Progress.WaveBattleInfo.AddKnockDownMonsterId(unit.Status.UnitID, 1);
        // The server grants item and unit soul once, however often the monster gets up again.
        booty = Booty.CheckDropItem(HasGivenBooty ? -1 : unit.DeckIndex, unit.Status.UnitID);
        HasGivenBooty = true;
        if (booty.itemRarity != DropItemRarity.None)
        {
            Progress.AddDropItem(booty.itemRarity, 1);
            TellPassives(ProcTrigger.AtGetItem);
        }
        if (booty.zel > 0)
        {
            Progress.AddGotZel(booty.zel);
            TellPassives(ProcTrigger.AtGetZel);
        }
        if (booty.unitSoul) Progress.AddGotUnitSoul();
        Progress.AddGotSoul(booty.blueSoul, booty.redSoul);
    }

    void TellPassives(ProcTrigger trigger) =>
        ProcessUtils.DoEvaluatePassiveWithSubject(Battle, unit, unit.Status.BattleStatus, Killer, trigger);

    /// <summary>
    /// A monster whose death ends the wave doesn't wait for the hits under way, but it still has to
    /// land.
    /// </summary>
    IEnumerator Die()
    {
        // It has landed, and the skills that were under way when it fell are done with it.
        while (unit.IsFly || !EndsWave && IsStillHit) yield return null;
        Dissolve();
        while (!UpdateDrops()) yield return null;
        // Waits one frame at least, even if the dissolving ended before the last drop.
        do yield return null;
        while (!isDissolved);
        Rest(fall!);
    }

    void Dissolve()
    {
        // Reset before DieManager gets the unit, or a report from an earlier fall would end this
        // one too soon.
        isDissolved = false;
        fall!.IsUntouchable = true;
        if (unit.diePattern < FirstSilentPattern) BattleUtils.PlaySe(DieSe);
        DieManager.Instance.AddUnit(unit, unit.diePattern, Direction, [.. unit.DyingSubUnits]);
    }

    /// <returns>All has dropped.</returns>
    bool UpdateDrops()
    {
        var isDone = true;
        var (rarity, zel, unitSoul, blueSoul, redSoul) = booty;
        // Counted up before the checks, so the first call sees frame 1.
        dropElapsed++;
        if (zel > 0 && IsDue(Drop.Zel)) unit.Effects.DrawZelDrop(zel);
        if (rarity != DropItemRarity.None && IsDue(Drop.Item)) unit.Effects.DrawItemDrop(rarity);
        if (blueSoul + redSoul > 0 && IsDue(Drop.Soul)) unit.Effects.DrawSoulDrop(blueSoul, redSoul);
        if (unitSoul && IsDue(Drop.UnitSoul)) unit.Effects.DrawUnitSoulDrop(1);
        return isDone;

        // Runs only for what the booty holds, since the condition before it cuts it short; absent
        // kinds don't delay the end. A normal monster with zel and an item drops them at 30 and 40
        // and is done at 40, one without booty at the first call. The exact comparison lets each
        // drop once, and Math.Max moves a time of 0 to frame 1, which would otherwise never match.
        bool IsDue(Drop kind)
        {
            var time = TimeOf(kind);
            isDone &= dropElapsed >= time;
            return dropElapsed == Math.Max(time, 1);
        }
    }

    /// <summary>
    /// The exception is for bosses only: a normal monster drops a Summon item at 40 like any other.
    /// </summary>
    int TimeOf(Drop kind) => !unit.IsBoss() ? NormalDropTimes[(int)kind]
        : kind == Drop.Item && booty.itemRarity == DropItemRarity.Summon ? BossSummonDropTime
        : BossDropTimes[(int)kind];

    /// <summary>
    /// Marks the fall as done and lifts the protection that Dissolve gave it. The camera is set
    /// anew, as this monster may have been the one that held it back.
    /// </summary>
    void Rest(Fall done)
    {
        unit.Layer = 0;
        done.IsDone = true;
        done.IsUntouchable = false;
        unit.Visibility.ShowFigure(false);
        (unit.Party as EnemyParty)?.SetCameraParam();
        DropPlans();
        // The gauge stays when this boss is the battle's LastDieUnit.
        if (unit.IsBoss() && Battle.LastDieUnit != unit) Battle.Hud.SlideOutBossGauge();
    }
}
