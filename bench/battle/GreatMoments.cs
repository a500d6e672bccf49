using Tessary.Battle.Log;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Bench;

/// <summary>Leads a battle to its leader's special and on to the deciding blow, and looks at the picture.</summary>
sealed class GreatMoments
{
    /// <summary>
    /// Frames: until the party has appeared, for which somebody who was hit matters, and of a defeat's sign.
    /// </summary>
    const int Appearance = 120, Interest = 30, DefeatSign = 110;

    /// <summary>What the bars take at the top, how much of a face may be hidden, and who is there at all.</summary>
    const float Bars = 0.12f, HiddenShare = 0.25f, Opacity = 0.5f;

    const int Grid = 8;

    readonly BattleManager battle;
    readonly bool isLost;
    readonly Dictionary<BattleUnit, int> met = [];
    BattleUnit? striker, struck;
    int frame, lastFrame = int.MaxValue;
    bool hasPerformed;

    /// <param name="isLost">The party falls, without a special before.</param>
    public GreatMoments(BattleManager battle, bool isLost)
    {
        this.battle = battle;
        this.isLost = isLost;
        battle.Processing += Note;
    }

    public bool AreOver => frame > lastFrame || battle.GetNowState() is StateType.Win or StateType.WaveOut;

    /// <summary>The picture is about somebody now.</summary>
    public bool IsOne => IsSpecial || battle.IsBattleJudgedRaw();

    bool IsSpecial => battle.Specials.User != null && battle.IsNowState(StateType.Main);

    /// <summary>Before each frame.</summary>
    public void Direct()
    {
        frame++;
        hasPerformed |= IsSpecial;
        if (battle.IsNowState(StateType.Lose)) lastFrame = Math.Min(lastFrame, frame + DefeatSign);
        if (battle.IsBattleJudged()) return;
        var isDeciding = isLost || hasPerformed && !IsSpecial;
        foreach (var unit in battle.AllUnits)
            if (isDeciding && unit.IsPlayers == isLost) unit.DecHp(unit.Status.GetHp() - 1, true);
            else if (unit.IsAlive()) unit.AddHp(short.MaxValue);
        if (isDeciding || frame < Appearance || battle.OperationUnit is not { Exists: true } leader) return;
        leader.AddEther(int.MaxValue / 2, 0);
        if (battle.Allows(HudTouches.Skills) && !battle.Specials.AreBusy) leader.Commands.TouchSpecial();
    }

    /// <summary>Who isn't whole in the free field, and whose face is hidden.</summary>
    public IEnumerable<string> Faults()
    {
        var camera = battle.CameraMng.GetMainCamera();
        var free = new Rect(0, 0, 1, 1 - Bars);
        var cast = Cast().Where(static unit => unit.Owner.ActiveInHierarchy && unit.Rindle.Rindle.Opacity > Opacity)
            .Select(unit => (Area: AreaOf(unit, camera), Depth: camera.DistanceTo(unit.GetTransPosition()),
                unit.UnitName)).ToArray();
        foreach (var one in cast)
        {
            if (!free.Contains(one.Area.Min) || !free.Contains(one.Area.Max)) yield return $"{one.UnitName} is cut";
            foreach (var other in cast)
                if (other.Depth < one.Depth && HiddenShareOf(one.Area, other.Area) > HiddenShare)
                    yield return $"{one.UnitName} is behind {other.UnitName}";
        }
    }

    IEnumerable<BattleUnit> Cast() => battle.IsBattleJudged()
        ? ((BattleUnit?[])[striker, struck]).OfType<BattleUnit>().Distinct()
        : met.Where(one => frame - one.Value < Interest).Select(static one => one.Key)
            .Append(battle.Specials.User!).Distinct();

    void Note(BattleLog log)
    {
        if (log.Type is not (BtlLogType.Damage or BtlLogType.Heal or BtlLogType.Buff)) return;
        log.GetTargUnit(out var id, out _, out _);
        log.GetRelatedUnit(out var by, out _, out _);
        if (battle.FindUnit(id) is not { } unit) return;
        met[unit] = frame;
        if (!battle.IsBattleJudged())
        {
            striker = battle.FindUnit(by);
            struck = unit;
        }
    }

    /// <summary>Around the body, which faces the camera.</summary>
    static Rect AreaOf(BattleUnit unit, Camera camera)
    {
        var feet = unit.GetTransPosition();
        var body = unit.Collision;
        var view = camera.Transform;
        var min = camera.WorldToViewport(feet - view.Right * body.Radius).AsVector2();
        var max = camera.WorldToViewport(feet + view.Right * body.Radius + view.Up * body.Height).AsVector2();
        return new Rect(min, max - min);
    }

    /// <summary>The share of a figure's face that lies in another's oval.</summary>
    static float HiddenShareOf(Rect figure, Rect other)
    {
        var corner = figure.Min + figure.Size * new Vector2(0.2f, 0.5f);
        var size = figure.Size * new Vector2(0.6f, 0.45f);
        var inside = 0;
        for (var x = 0; x < Grid; x++)
            for (var y = 0; y < Grid; y++)
            {
                var point = corner + (new Vector2(x, y) + new Vector2(0.5f)) / Grid * size;
                if (((point - other.Center) / other.Size).LengthSquared() <= 0.25f) inside++;
            }
        return (float)inside / (Grid * Grid);
    }
}
