using Ovrane.Timeline;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

public enum EnemyType
{
    Normal = 1,
    Boss = 2,
}

/// <summary>A monster. Its booty counts the moment it falls, and drops out of it while it dissolves.</summary>
public sealed class EnemyUnit : BattleUnit
{
    public enum DropTimeType
    {
        Soul,
        UnitSoul,
        Item,
        Zel,
    }

    const int DieSe = 100260;
    /// <summary>Manners of dying from this one on bring their own sound.</summary>
    const int FirstSilentPattern = 1000;
    /// <summary>Of <see cref="BattleUnit.subUnitDieBehaviour"/>.</summary>
    const int VanishesAtOnce = 0, LivesOn = 2;
    const int BossSummonDropTime = 210;

    /// <summary>Frames from the start of the dissolving, by <see cref="DropTimeType"/>.</summary>
    static readonly int[] NormalDropTimes = [30, 0, 40, 30], BossDropTimes = [30, 130, 180, 30];

    EnemyType enemyType;
    MonsterDropInfo dropInfo = new() { itemRarity = DropItemRarity.None };
    int dropElapsed;
    bool diedFlag;

    /// <summary>Which death effect takes it.</summary>
    public int diePattern { get; set; } = 1;

    public bool IsHiddenHpValue { get; private set; }

    /// <param name="rate">How far back it wants the camera, in percent; 0 for as usual.</param>
    public void SetEnemyParam(EnemyType type, int rate, bool isHiddenHpValue) =>
        (enemyType, IsHiddenHpValue, CameraZoomRate) =
            (type, isHiddenHpValue, rate != 0 ? rate : BattleCameraManager.BaseCameraRate);

    public EnemyType GetEnemyType() => enemyType;

    public override bool IsBoss() => enemyType == EnemyType.Boss;

    public int GetDropTime(DropTimeType type) => !IsBoss() ? NormalDropTimes[(int)type]
        : type == DropTimeType.Item && dropInfo.itemRarity == DropItemRarity.Summon ? BossSummonDropTime
        : BossDropTimes[(int)type];

    public override void OnFinishDead() => diedFlag = true;

    protected override void UnitStateDead(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter when subUnitId > 0:
                OnDeadSubUnit();
                break;
            case Signal.Enter when IsDead:
                for (var i = 0; i < numSubUnits; i++) subUnits[i].ShowSceneObject(false);
                Rest(hide: true);
                break;
            case Signal.Enter:
                fall ??= new();
                if (!fall.IsCounted) GiveBooty();
                InitDie();
                break;
            case Signal.Execute when subUnitId > 0 && subUnitDieBehaviour != LivesOn:
                Rest(hide: subUnitDieBehaviour == VanishesAtOnce);
                break;
            case Signal.Execute when passage.active:
                passage.Update(Fps);
                break;
            case Signal.Exit:
                passage.Stop();
                break;
        }
    }

    void Rest(bool hide)
    {
        fall = new() { IsCounted = true, IsDone = true };
        if (hide) ShowSceneObject(false);
        state.Transition(null);
    }

    void GiveBooty()
    {
        OnDead();
        manager.Hud.ShowUnitMarker(this, false, true);
        Statistics.AddKnockDownMonsterId(Status.UnitID, 1);
        // The server grants item and unit soul once, however often the monster gets up again.
        dropInfo = Booty.CheckDropItem(hasFallen ? -1 : DeckIndex, Status.UnitID);
        hasFallen = true;
        if (dropInfo.itemRarity != DropItemRarity.None) OnDropItem();
        if (dropInfo.zel > 0) OnDropZel();
        if (dropInfo.unitSoul) BattleData.AddGotUnitSoul();
        BattleData.AddGotSoul(dropInfo.blueSoul, dropInfo.redSoul);
    }

    void OnDropItem()
    {
        BattleData.AddDropItem(dropInfo.itemRarity, 1);
        TellPassives(ProcTrigger.AtGetItem);
    }

    void OnDropZel()
    {
        BattleData.AddGotZel(dropInfo.zel);
        TellPassives(ProcTrigger.AtGetZel);
    }

    void TellPassives(ProcTrigger trigger) =>
        ProcessUtils.DoEvaluatePassiveWithSubject(manager, this, Status.BattleStatus, AttackerWhoKilledMe, trigger);

    void InitDie()
    {
        dropElapsed = 0;
        passage.Run(Die());
        Rindle.PlayAnime(AnimationType.DAMAGE, true);
    }

    IEnumerator Die()
    {
        while (!CanDissolve()) yield return null;
        Dissolve();
        while (!UpdateDrops()) yield return null;
        do yield return null;
        while (!diedFlag);
        OnFinishDie();
    }

    /// <summary>It has landed, and the skills that were under way when it fell are done with it.</summary>
    bool CanDissolve() =>
        !IsFly && (LastDieUnit || !IsStillHit);

    void Dissolve()
    {
        (diedFlag, fall!.IsUntouchable) = (false, true);
        if (diePattern < FirstSilentPattern) BattleUtils.PlaySe(DieSe);
        ITLUnit[] along = [.. subUnits.Take(numSubUnits).Where(sub => sub.subUnitDieBehaviour == HidesWithMainUnit)];
        DieManager.Instance.AddUnit(this, diePattern, dieDir, along);
    }

    /// <returns>All has dropped.</returns>
    bool UpdateDrops()
    {
        var isDone = true;
        var (rarity, zel, unitSoul, blueSoul, redSoul) = dropInfo;
        dropElapsed++;
        if (zel > 0 && IsDue(DropTimeType.Zel)) Effects.DrawZelDrop(zel);
        if (rarity != DropItemRarity.None && IsDue(DropTimeType.Item)) Effects.DrawItemDrop(rarity);
        if (blueSoul + redSoul > 0 && IsDue(DropTimeType.Soul)) Effects.DrawSoulDrop(blueSoul, redSoul);
        if (unitSoul && IsDue(DropTimeType.UnitSoul)) Effects.DrawUnitSoulDrop(1);
        return isDone;

        bool IsDue(DropTimeType type)
        {
            isDone &= dropElapsed >= GetDropTime(type);
            return dropElapsed == Math.Max(GetDropTime(type), 1);
        }
    }

    void OnFinishDie()
    {
        (Layer, fall!.IsDone, fall.IsUntouchable) = (0, true, false);
        ShowSceneObject(false);
        (Party as EnemyParty)?.SetCameraParam();
        RemoveAllAction();
        if (IsBoss() && manager.LastDieUnit != this) manager.Hud.SlideOutBossGauge();
    }
}
