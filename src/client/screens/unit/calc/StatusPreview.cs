namespace Tessary.UI.Calc;

/// <summary>
/// An outfit's values now and after a step of its growth. Both are worked out whole: passives raise what the step adds,
/// too.
/// </summary>
/// <param name="arkId">What it carries; 0 for nothing.</param>
public sealed class StatusPreview(int arkId = 0, int arkLv = 0) : IDisposable
{
    readonly UIPassiveManager passives = UIPassiveManager.Create();
    readonly Dictionary<(int Lv, int AwakeLv), UIPassiveUnit> units = [];
    (UIPassiveUnit Now, UIPassiveUnit Then)? asked;

    public void Compare(UnitDressInfo now, UnitDressInfo then) => asked = (UnitOf(now), UnitOf(then));

    /// <summary>To be called every frame.</summary>
    /// <returns>The six values and what they gain, once for each comparison.</returns>
    public (int[] Values, int[] Gains)? Update()
    {
        if (asked is not var (now, then) || !passives.UpdateMe()) return null;
        asked = null;
        var values = StatusOf(now);
        var after = StatusOf(then);
        return (values, [.. after.Zip(values, static (then, now) => Math.Max(then - now, 0))]);
    }

    public void Dispose() => passives.Dispose();

    static int[] StatusOf(UIPassiveUnit unit) => UIUnitDressStatusCalculator.StatusParamToInts(unit.GetFinalStatus());

    UIPassiveUnit UnitOf(UnitDressInfo dress)
    {
        if (units.TryGetValue((dress.Lv, dress.AwakeLv), out var unit)) return unit;
        unit = units[(dress.Lv, dress.AwakeLv)] = passives.AddUnitSingle(dress);
        unit.SetupWhole(dress);
        if (arkId != 0) unit.SetArk(arkId, arkLv);
        return unit;
    }
}
