namespace Vantrel.Tests;

/// <summary>A test with real battles. All of them share one running game, as a player's battles do.</summary>
[Collection(nameof(BattleGame))]
public abstract class BattleTest : IDisposable
{
    protected const int Delivery = 11, Umbrellas = 2, LateTown = 3, Clock = 4;
    protected const int Ren = 101001, Hina = 102001, Gou = 103001, Mio = 104001, Yoru = 105001;
    protected const int Comet = 1;
    protected const int Drop = 1, Brolly = 2, Kettle = 3, Scarecrow = 4, Moth = 5, GreatClock = 6;

    protected BattleTest() => Rig.FrameTime = BattleRig.Frame;

    protected static BattleRig Rig => BattleGame.Rig;

    protected static BattleManager Battle => Rig.Battle;

    protected static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    protected static List<BattleUnit> Allies => Battle.PlayerParty.UnitList;

    protected static List<BattleUnit> Enemies => Battle.EnemyParty.UnitList;

    /// <summary>An error in the log fails the test.</summary>
    public virtual void Dispose()
    {
        Assert.Empty(Rig.Errors);
        GC.SuppressFinalize(this);
    }

    /// <summary>A fight without a display, in its first step, in which nobody acts unless told to.</summary>
    protected static BattleManager Spar(TrialUnit[] party, params int[] monsters)
    {
        Rig.Begin(new() { Party = party, Waves = [monsters], Auto = false, Hud = new QuietHud() });
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
        return Battle;
    }

    /// <summary>The same for two couriers with a beast, before such a display.</summary>
    protected static void Begin(IBattleHud hud, params int[][] waves)
    {
        Rig.Begin(new()
        {
            Party = [new(Ren, 20), new(Hina, 20)], Beast = Comet, Waves = waves, Auto = false, Hud = hud,
        });
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
    }

    /// <summary>After a defeat.</summary>
    protected static void Continue()
    {
        Rig.Until(() => Rig.IsAskedToContinue);
        Rig.Answer(UiMsg.MSG_BTL_DLG_LOSE_003);
        Rig.Until(() =>
        {
            if (Rig.Play.CanTap("continue")) Rig.Play.Tap("continue");
            return Battle.IsNowState(BattleManager.StateType.Main);
        });
    }
}

[CollectionDefinition(nameof(BattleGame))]
public sealed class BattleGame : ICollectionFixture<BattleGame>, IDisposable
{
    public BattleGame() => Rig = new(SampleWorld.Folder);

    public static BattleRig Rig { get; private set; } = null!;

    public void Dispose() => Rig.Dispose();
}
