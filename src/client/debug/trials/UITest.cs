/*
 * Adds 40 dummies copied from existing units to the unit data and opens the selection page on the
 * first existing one, once resources and pages are ready. The dummies sit in shared static data,
 * so they are removed when the component goes.
 */
using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>Opens the choice of a unit on more units than the world has.</summary>
public sealed class UITest : Component
{
    const int FirstDummyId = 200000, Dummies = 40;

    [Authored("where pages are made")] UIRect PageLayer;

    protected override void OnStart() => StartRoutine(Begin());

    protected override void OnDestroyed()
    {
        for (var i = 0; i < Dummies; i++) UnitDataHolder.datas.Remove(FirstDummyId + i);
    }

    IEnumerator Begin()
    {
        AppManager.Create().SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        yield return Scene.DebugScene.PreparePages(PageLayer);
        var own = UnitDataHolder.All;
        // Goes round the existing units, so there must be at least one: with 3 of them, dummy 4
        // copies the one at index 1.
        for (var i = 0; i < Dummies; i++) AddDummy(FirstDummyId + i, own[i % own.Length]);
        var currentData = own[0];
        UnitDataHolder.Select(currentData);
        UIUnitSelectPage.CreateInstance()!.StartQuery(currentData, default, static (_, _) => { }, null);
    }

    static void AddDummy(int id, UIUnitData model) => UnitDataHolder.datas.TryAdd(id, new()
    {
        id = id, name = model.name, order = id, nowDressID = model.nowDressID, dressInfo = model.dressInfo,
        unitMst = model.unitMst, unitDressMst = model.unitDressMst,
    });
}
