/*
 * Copies templates out of the archives with Make, sets them up by hand inside a game that is
 * already signed up, and taps them like a player. What a list, dialog or page reports comes back
 * through callbacks, which fill a local list or flag for the test to compare. The fader track
 * needs no template: it is read from two lines of text and played by a Director.
 */
using Ovrane.Playables;
using Tessary.Connect;
using Tessary.UI;
using Tessary.UI.Common;
using Tessary.UI.Data;
using Tessary.UI.Diamond;
using Tessary.UI.Gacha;
using Vantrel.Animation;
using Vantrel.Assets;

namespace Vantrel.Tests;

/// <summary>Lists, pages and tracks that the sample world has no way to.</summary>
public sealed class SparePartTests : PlayedGame
{
    public SparePartTests()
    {
        SignUp();
        CloseLoginBonus();
    }

    static CommonUIManager Common => CommonUIManager.Instance;

    [Fact]
    public void ThePlainListOffersEachDrawAndALimitIsConfirmedOrNot()
    {
        Tap("footer_bt_05_off");
        Until(() => UIGachaSelectPage.Instance is { Exists: true } page && !page.IsAnyBusy());
        var list = Make<UIGachaList>("sample-draw-list", UIGachaSelectPage.Instance!.Transform);
        List<GachaDetailMst> drawn = [];
        list.Setup(drawn.Add);
        list.StartSelect();
        play.Step(5);
        var rows = list.GetItemRenderersEnumerator().Cast<UIGachaIcon>().ToList();
        Assert.Equal(GachaDataHolder.GetDataArray(false), rows.Select(static row => row.GachaData));
        play.Tap(rows[0].Owner.FindBelow("second")!);
        // The second button stands for the second of the rows that belong to this draw, hence
        // index 1.
        Assert.Equal([Store.GachaDetailMstList.FindAll(way => way.GachaID == rows[0].GachaData!.id)[1]], drawn);
        list.ResetAllItems();

        List<bool> answers = [];
        foreach (var button in (string[])["window/yes", "window/no"])
        {
            var dialog = Make<UIAgeVerificationConfirmDialog>("AgeVerificationConfirmDialog", null);
            dialog.EnterModal(5000, answers.Add);
            Tap(button);
            Assert.Matches("5,?000", Aim.Texts);
            // The local is never assigned again, so it equals null only once the dialog itself is
            // gone. The next round makes a new one.
            Until(() => dialog == null);
        }
        Assert.Equal([true, false], answers);
    }

    [Fact]
    public void AStrengthenedArkShowsItsGainsAndReportsBackUnderCover()
    {
        var page = Make<UIArkReinforcementPage>("sample-ark-reinforcement", SceneObject.Find("layer")!.Transform);
        var picture = new SceneObject("picture", rect: true).Add<UIIllustImage>();
        var ark = ArkDataHolder.GetData(1, isUpdate: true)!;
        var isOver = false;
        page.EnterModal(null, picture, ark, 2, new() { Hp = ark.param.Hp + 7 }, ["ヒダネ"], () => isOver = true);
        See("ヒダネ");
        // The page is given a total that is 7 above the ark's own Hp and has to work out the gain
        // itself.
        Assert.Contains("7↑", Aim.Texts);
        Assert.False(isOver);
        Tap("tap");
        Until(() => isOver);
        Assert.Equal((true, 0), (Common.IsShowFader(), UIPageManager.Instance.GetPageStackCount()));
    }

    [Fact]
    public void AFaderTrackCoversTheScreenAtItsClipAndLeavesItCovered()
    {
        Until(() => !Common.IsShowFader());
        var director = new SceneObject("stage").Add<Director>();
        director.Sequence = SequenceReader.Read("ForceFader cover\n  0.5-1 fadeColor=#ffffff", "test.sequence");
        director.Play();
        // Counted from Play, the three checks come after 25, 35 and 95 steps: before the clip,
        // within it with the fade already done, and past its end.
        play.Step(25);
        Assert.False(Common.IsShowFader());
        play.Step(10);
        Assert.True(Common.IsShowFader() && !Common.IsFadeActive());
        play.Step(60);
        Assert.True(Common.IsShowFader());
    }

    static T Make<T>(string template, Transform? parent) where T : Component
    {
        // The samples are opened only when the template can't be found yet.
        if (Archives.Get(template, typeof(SceneObject)) == null) SampleWorld.Open("samples");
        var copy = ((SceneObject)Archives.Get(template, typeof(SceneObject))!).Copy(parent);
        copy.Active = true;
        return copy.Get<T>() ?? copy.GetBelow<T>()!;
    }
}
