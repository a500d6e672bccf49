/*
 * Checks which features FunctionManager holds for open and how it announces newly opened ones. The
 * constructor loads features that name the switch they need, and the switches with their type and
 * index, and only then calls Setup. The tests change the player's switches in the store, tell the
 * manager, and watch messages and touches.
 */
namespace Vantrel.Tests;

public class FunctionManagerTests : SharedUITest
{
    public FunctionManagerTests()
    {
        new MasterTables().Add(
            Feature(FuncitonList.FunctionArena, "1"), Feature(FuncitonList.FunctionEvent, "2"),
            Feature(FuncitonList.FunctionEquip, ""),
            Feature(FuncitonList.FunctionSummon, "later"), Feature(FuncitonList.FunctionDeckExt2, "9"),
            Feature(FuncitonList.FunctionDeckExt4, "9")).Add(
            _ => new SwitchMst { SWITCH_ID = 1, SWITCH_TYPE = 1, SWITCH_INDEX = 0 },
            _ => new SwitchMst { SWITCH_ID = 2, SWITCH_TYPE = 1, SWITCH_INDEX = 1 },
            _ => new SwitchMst { SWITCH_ID = 9, SWITCH_TYPE = 1, SWITCH_INDEX = 9 }).Load();
        FunctionManager.Setup();
    }

    /// <summary>
    /// Returns a function rather than a row, since the texts need the sheet that is being written.
    /// </summary>
    static Func<Vantrel.Content.Sheets.SheetWriter, FunctionMst> Feature(FuncitonList id, string need) => sheet => new()
    {
        FUNCTION_ID = (int)id, SWITCH_NEED = sheet.Text(need), CUTIN_MSG = sheet.Text($"{id} opened"),
        OPEN_COND_MSG = sheet.Text("go on"),
    };

    [Fact]
    public void FeaturesThatOpenAreAnnouncedOneAfterTheOther()
    {
        // Both deck extensions need switch 9, which isn't set, so this is the count without them.
        Assert.Equal(3, FunctionManager.GetDeckCount());
        // This value sets the switches of index 0 and 1, on which the arena and the event depend.
        Store.UserSwitchTypeInfoList[1] = new() { SwitchInfo = "C" };
        // The changed store alone isn't noticed; the check finds something to announce only after
        // OnSwitchUpdate.
        FunctionManager.UpdateCheck();
        Assert.True(UI.IsEnableTouch());
        FunctionManager.OnSwitchUpdate();
        FunctionManager.UpdateCheck();
        Play.Step();
        Assert.Equal((true, false, false),
            (Play.Sees("FunctionArena opened"), Play.Sees("FunctionEvent opened"), UI.IsEnableTouch()));
        Play.Until(() => Play.Sees("FunctionEvent opened"), "the second message");
        // Touches stay locked from the first message to the end of the last, not just while one is
        // moving.
        Assert.False(UI.IsEnableTouch());
        Play.Until(UI.IsEnableTouch, "the end");
        // A further check must not announce the same features again, which would lock the touches.
        FunctionManager.CheckAchieved();
        Assert.True(UI.IsEnableTouch());
        // An empty need counts as achieved, while a need that isn't a number, "later", doesn't.
        Assert.Equal((true, false),
            (FunctionManager.IsAchieved(FuncitonList.FunctionEquip),
                FunctionManager.IsAchieved(FuncitonList.FunctionSummon)));
    }

    [Fact]
    public void AClosedFeatureTellsWhatItNeeds()
    {
        FunctionManager.OpenConditionDialog(FuncitonList.FunctionArena);
        Play.Step(25);
        Assert.True(Play.Sees("go on"));
    }
}
