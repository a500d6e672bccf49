/*
 * Opens shared dialogs and checks what they show and what they answer. A test opens a dialog,
 * plays enough steps for it to come in, taps or presses the back key, and plays on until it has
 * gone. The callbacks write to one list, so its content shows both the order of the answers and
 * that none came twice.
 */
using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>The windows that many screens open, from the sample world's templates.</summary>
public class CommonDialogTests : SharedUITest
{
    const int Moving = 30;

    readonly List<string> calls = [];

    /// <summary>
    /// Copies the template, so a test can open the same dialog again from a fresh state. A wrong
    /// template name or component type fails here or at the first use.
    /// </summary>
    T Make<T>(string template) where T : Component =>
        App.Archives["ui"].Get<SceneObject>(template)!.Copy(UI.GetLayer(LayerTypes.Top)).Get<T>()!;

    void Back()
    {
        Play.Press(Key.Escape);
        Play.Step(Moving);
    }

    /// <summary>
    /// Loads the given messages together with material 7. The pairs are turned into functions
    /// because a text can only be written through the sheet that is being built.
    /// </summary>
    static void Texts(params (int Id, string Text)[] texts) => new MasterTables()
        .Add<UiMsgMst>(
            [.. texts.Select(text => (Func<Content.Sheets.SheetWriter, UiMsgMst>)(sheet => new()
            {
                UI_MSG_ID = text.Id, PRIMARY = sheet.Text(text.Text),
            }))])
        .Add(sheet => new ItemMaterialMst { ITEM_MATERIAL_ID = 7, NAME = sheet.Text("stamp"), SERIAL_NUM = 101 })
        .Add(sheet => new ItemMaterialExplainMst { ITEM_MATERIAL_ID = 7, EXPLAIN_SHORT = sheet.Text("shines") })
        .Load();

    [Fact]
    public void WhatThePlayerGotIsTold()
    {
        Texts((10000008, "blue souls"), (10000009, "red souls"));
        var item = UI.GetItem();
        // The last two parts of the item info are the material's id and the count, shown as
        // "stamp" and "×3".
        item.EnterModalGetItem(new() { ItemInfo = "41:7:3", IsShort = true, IsNotHolder = true }, "new",
            () => calls.Add("closed"), false);
        Play.Step(Moving);
        Assert.True(Play.Sees("stamp") && Play.Sees("shines") && Play.Sees("×3"));
        Play.Tap("OkButton");
        Play.Step(Moving);
        Assert.Equal(["closed"], calls);

        // Soul kind 2 is shown with the message 10000009, "red souls". No callback is given, so
        // closing isn't followed here.
        UI.GetItem().EnterModalGetItem(CmnItemType.CmnItemTypeSoul, 2, 50, true, false, "new", null, false);
        Play.Step(Moving);
        Assert.Equal((true, true, false), (Play.Sees("red souls"), Play.Sees("×50"), Play.Sees("explain")));
    }

    [Fact]
    public void AChangeIsAnsweredOnceTheDialogHasGone()
    {
        var dialog = Make<UICmnConfirmVariableDialog>("cmnConfirmVariable");
        dialog.EnterModal(result => calls.Add($"{result}"), new()
        {
            rButton = "yes", lButton = "no", layer = LayerTypes.High, variableBefore = "50", resourceBefore = "12",
            usingContentType = UICmnConfirmVariableDialog.ContentType.ResourceIndicator,
        });
        Play.Step(Moving);
        // The content type picks the resource indicator, so the variable's 50 stays hidden
        // although it was given.
        Assert.Equal((false, true), (Play.Sees("50"), Play.Sees("12")));
        Play.Press(Key.Escape);
        // The key only starts the closing; the answer "No" comes while the next steps are played.
        Assert.Empty(calls);
        Play.Step(Moving);
        Assert.Equal(["No"], calls);
    }

    [Fact]
    public void TipsCloseOnTheirLastPage()
    {
        Texts((30000600, "next"), (40000002, "done"));
        var dialog = Make<UITipsDialog>("tipsDialog");
        dialog.EnterModal("tips", [1, 2], true, () => calls.Add("closed"));
        Play.Step(Moving);
        Assert.True(Play.Sees("next"));
        // The back key works as the button does: it turns the first page, and on the second it
        // closes the dialog.
        Back();
        Assert.True(Play.Sees("done"));
        Back();
        Assert.Equal(["closed"], calls);

        // A single page is also the last one, so its button reads "done" from the start.
        Make<UITipsDialog>("tipsDialog").EnterModal("tip", [1], true, () => calls.Add("again"));
        Play.Step(Moving);
        Play.Tap("done");
        Play.Step(Moving);
        Assert.Equal(["closed", "again"], calls);
    }

    [Fact]
    public void StorySettingsAreSavedHoweverTheDialogCloses()
    {
        UI.GetStorySkipDialog().EnterModal(() => calls.Add("decided"), true);
        Play.Step(Moving);
        Play.Tap("skip");
        Play.Step(Moving);
        // Closed with the back key after the choice was made, so the setting must be kept without
        // a button that confirms it.
        Back();
        Assert.Equal(["decided"], calls);
        Assert.True(DataManager.Instance.ScenarioSetting.GetBoolValue(ConfigScenarioType.StorySkip));
        Assert.NotEqual("", Preferences.GetText("Scenario"));
    }

    /// <summary>
    /// Owning exactly the price of 50 is enough to continue, while 49 brings up the buy button.
    /// Both answer True; only closing answers False.
    /// </summary>
    [Theory]
    [InlineData(50, "continue", "True")]
    [InlineData(49, "buy", "True")]
    [InlineData(50, "close", "False")]
    public void ADefeatedPartyMayGoOnForCrystals(int owned, string button, string expected)
    {
        var dialog = Make<BattleContinueDiaDlg>("BattleContinueDia");
        dialog.ShowModal(50, owned, isTaken => calls.Add($"{isTaken}"));
        Play.Step(5);
        // Shown again while the first showing is still coming in. The single expected answer
        // proves that the two callbacks don't both run.
        dialog.ShowModal(50, owned, isTaken => calls.Add($"{isTaken}"));
        Play.Step(Moving);
        Assert.Equal(owned < 50, Play.Sees("buy"));
        Play.Tap(dialog.Owner.FindBelow($"window/{button}")!);
        // Pressed right after the tap, when the dialog is already on its way out; it must not add
        // a second answer.
        Play.Press(Key.Escape);
        Play.Step(Moving);
        Assert.Equal([expected], calls);
    }

    [Fact]
    public void ANewArkIsCelebratedUntilATouch()
    {
        new MasterTables().Add(_ => new ArkMst { ARK_ID = 4, RARE = 3, SERIAL_NUM = 4 }).Load();
        var pages = UIPageManager.Instance;
        pages.PageLayer = UI.GetLayer(LayerTypes.Upper);
        pages.StartRoutine(pages.LoadGachaScenePages());
        // The pages are loaded by a routine, which needs these steps before an instance can be
        // created.
        Play.Step(5);
        UIFirstGetPage.CreateInstance()!.EnterModal(CmnItemType.CmnItemTypeArk, 4, () => calls.Add("over"), null);
        Play.Until(() => Play.Sees("name"), "The ark's name");
        // Neither going back nor an early touch may end the celebration, so the page is still on
        // the stack 60 steps later.
        pages.Backward();
        Play.Tap(360, 640);
        Play.Step(60);
        Assert.Equal((0, 1), (calls.Count, pages.GetPageStackCount()));
        // The words come 2.5 seconds after the light.
        Play.Step(150);
        Play.Tap(360, 640);
        // The second touch falls into the closing and must not call back again: one call is
        // expected, and the fader is left showing.
        Play.Tap(360, 640);
        Play.Step(60);
        Assert.Equal((1, 0, true), (calls.Count, pages.GetPageStackCount(), UI.IsShowFader()));
    }
}
