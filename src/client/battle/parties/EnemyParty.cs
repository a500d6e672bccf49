/*
 * Keeps the monsters' side of a battle: it clones monsters, finishes those that have loaded, and
 * sets the camera by the ones alive. New units stand in LoadingUnits, where ParseUnitSkills goes
 * through their skills; CompletedCreateUnit then fits, wakes and places them and empties the list.
 * A clone is woken by CloneUnit itself, so the last step leaves it alone. MonsterDeath calls
 * SetCameraParam when a monster is gone, as the largest one may have changed.
 */
using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

/// <summary>The monsters of a quest, one wave at a time.</summary>
public sealed partial class EnemyParty : BaseBattleParty
{
    /// <summary>Where a clone waits for its entrance.</summary>
    static readonly IntVector OffStage = new(0, 10000, -10000);

    public EnemyParty(BattleManager manager) : base(manager, PartyType.Enemy) => UserIndex = 1;

    /// <summary>
    /// Takes the first boss on the list, dead or alive; null when the wave has none.
    /// </summary>
    public override BattleUnit? GetBossUnit() => UnitList.Find(static unit => unit.IsBoss());

    /// <summary>The camera stands as far back as the largest living monster asks.</summary>
    public void SetCameraParam()
    {
        var rate = BattleCameraManager.BaseCameraRate;
        var anyBoss = false;
        foreach (var unit in UnitList)
        {
            if (!unit.IsAlive()) continue;
            rate = Math.Max(rate, unit.CameraZoomRate);
            anyBoss |= unit.IsBoss();
        }
        var camera = manager.CameraMng;
        // Once a boss has set this mode, it outlasts the boss while some living monster still asks
        // for more than the base rate. It ends when nobody does.
        camera.BossCameraMode = rate > BattleCameraManager.BaseCameraRate && (anyBoss || camera.BossCameraMode);
        camera.ZoomRatio = (float)rate / BattleCameraManager.BaseCameraRate;
    }

    public override void ResetStateForContinue(int waitFrame)
    {
        foreach (var unit in UnitList)
        {
            if (!unit.IsAliveEx(true)) continue;
            unit.Status.BadStatus.ShowAgain();
            unit.Rest.For(waitFrame);
        }
    }

    /// <summary>A place in the formation that nobody has.</summary>
    public int GetNewMonsterIndex() => UnitList.Aggregate(0, (last, unit) => Math.Max(last, unit.DeckIndex)) + 1;

    /// <summary>Monsters are counted from 1.</summary>
    public override IntVector GetInitialPosition(int deckIndex) => base.GetInitialPosition(deckIndex - 1);

    public override BattleUnit CloneUnit(BattleUnit srcUnit)
    {
        var source = (EnemyUnit)srcUnit;
        var player = RindleManager.Instance.CloneRindle(source.Rindle.Rindle, RootObj.Transform);
        var unit = player.Owner.Add<EnemyUnit>();
        player.owner = unit;
        unit.SetEnemyParam(source.GetEnemyType(), source.CameraZoomRate, source.IsHiddenHpValue);
        // The clone isn't on the list yet, so the count is both its future index and the number
        // its ID is made from. Add must stay behind this.
        var status = source.Status.Clone(unit, manager.GetNewUnitUniqueID(PartyType, UnitList.Count));
        status.Index = UnitList.Count;
        unit.Init(manager, this);
        unit.SetMstDataForClone(source);
        // One above the highest index in use: beside monsters 1, 2 and 5 the clone becomes 6, and
        // the gap at 3 stays.
        unit.SetUp(status, player, GetNewMonsterIndex());
        unit.Visibility.ShadowType = source.Visibility.ShadowType;
        unit.Movement.moveCurveID = source.Movement.moveCurveID;
        unit.diePattern = source.diePattern;
        SetupPlate(unit);
        unit.InitAsMainUnit();
        // Comes before Wake, which prepares the mind.
        unit.Mind.Copy(source.Mind);
        unit.SetPosition(OffStage);
        // As the clone isn't in UnitList, the search for twins runs through the whole list: with
        // its source and one earlier clone there, it counts 2 and is tinted accordingly.
        Wake(unit);
        unit.SetReady();
        Add(unit);
        return unit;
    }

    public override void ParseUnitSkills()
    {
        // Sub-units are passed over, and no skill icons are asked for.
        foreach (var unit in LoadingUnits)
            if (unit.subUnitId == 0) ParseSkills(unit, false);
    }

    public override void CompletedCreateUnit(bool init, bool restart)
    {
        // A clone was ready when it was made, and may be fighting by now.
        foreach (var unit in LoadingUnits.Where(unit => !unit.IsAwake))
        {
            FitToStage(unit, DirectionType.Right);
            Wake(unit);
            unit.SetReady();
            // Sub-units get neither a place in the formation nor the zero scale.
            if (unit.subUnitId > 0) continue;
            unit.SetPosition(GetInitialPosition(unit.DeckIndex));
            // It grows when it enters.
            unit.Trans.LocalScale = Vector3.Zero;
        }
        // Whoever stayed here would be gone through again with the next units that load.
        LoadingUnits.Clear();
    }

    public override void SetUnitMoveCurve() => SetMoveCurves(manager.CameraMoves.GetMonsterMoveSpeedCurve);

    /// <summary>A boss has the gauge at the top instead.</summary>
    static void SetupPlate(EnemyUnit unit)
    {
        if (!unit.IsBoss()) unit.Hud.SetupPlate(showName: true, showHpBar: true);
    }
}
