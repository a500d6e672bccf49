/*
 * Checks the texts built into the client in two languages, and that UIMsgTextBinder fills labels
 * from the message table. The current language is shared through LanguageManager, and the binder
 * is reset again after a change of it to take up the new texts.
 */
using Ovrane.Localization;

namespace Vantrel.Tests;

public class BuiltInTextTests : RulesTest
{
    [Fact]
    public void EveryTextShipsInBothLanguages()
    {
        SampleWorld.Open();
        var texts = new UiBuiltInMsgManager();
        texts.Init();
        foreach (var language in new[] { Language.en, Language.ja })
        {
            LanguageManager.Instance.ChangeCurrent(language);
            Assert.Equal(107,
                Enum.GetValues<UiBuiltInMsg>().Count(message => !string.IsNullOrEmpty(texts.GetUiMsg(message))));
        }
        // The loop ended with Japanese, so this expects the Japanese text.
        Assert.Equal("通信エラー", texts.GetUiMsg(20000000));
        Assert.Null(texts.GetUiMsg(0));
        Assert.NotNull(BuiltIn.Get<TextAsset>("Common/Mst/SNS_MST.bin"));
    }

    [Fact]
    public void BindersFillTheirLabels()
    {
        Tables.Add(sheet => new UiMsgMst { UI_MSG_ID = 7, PRIMARY = sheet.Text("はい"), SECONDARY = sheet.Text("Yes") })
            .Load();
        var screen = new SceneObject("screen", rect: true);
        var bound = screen.Add<Label>();
        var designed = new SceneObject("text", screen, rect: true).Add<Label>();
        designed.Text = "as designed";
        var binder = screen.Add<UIMsgTextBinder>();
        // The id 0 leaves the designed text alone, and the entry without a label must be passed
        // over without stopping the others.
        binder.bindTextParameters = [new(bound, 7), new(designed, 0), new(null, 7)];
        binder.Reset();
        Assert.Equal(("はい", "as designed"), (bound.Text, designed.Text));
        LanguageManager.Instance.ChangeCurrent(Language.en);
        binder.Reset();
        Assert.Equal("Yes", bound.Text);
    }
}
