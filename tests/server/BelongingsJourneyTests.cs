using System.Numerics;
using Tessary.Connect;
using Tessary.UI;

namespace Vantrel.Tests;

public class BelongingsJourneyTests : PlayedGame
{
    [Fact]
    public void ASaleBringsWhatItsWindowShowed()
    {
        OpenBelongings("22", "bt_material");
        var zel = Store.UserTeamInfo.zel;
        TapAll("星くず切手", "seller/sell", "amount/more", "amount/more");
        See("180");
        Tap("window/sell");
        Until(() => Store.UserTeamInfo.zel == zel + 180);
        Tap("window/decide");
        Until(() => SceneObject.FindComponent<UIItemDetailDialog>() == null
            && CommonUIManager.Instance.IsEnableTouch());
    }

    [Fact]
    public void TheQuizIsRewardedAndABookKeepsItsPage()
    {
        OpenBelongings("23", "bt_important");
        TapAll("配達員検定", "window/decide", "content/next", "時計塔の棚", "傘にもどる", "走ったあと", "OkButton", "content/end");
        Assert.Equal(2, Store.UserItem.ItemMaterialInfoList[401].Possession);

        TapAll("window/close", "局長のメモ", "window/decide");
        See("(01/03)");
        play.Step(30);
        play.Drag(new Vector2(600, 640), new Vector2(200, 640));
        See("(02/03)");
        TapAll("もどる", "window/decide", "しおりから");
        See("(02/03)");
    }

    [Fact]
    public void ASkippedLevelOpensAnEpisode()
    {
        SignUp();
        CloseLoginBonus();
        TapAll("アーク", "春いちばん", "footer/upgrade", "window/decide", "screen");
        See("prompt");
        play.Step(10);
        Tap("screen");
        Assert.Equal(2, Store.UserItem.ArkInfoList[1].Lv);

        var diamonds = Store.TotalDia;
        // The experience flies to the header first.
        Until(() => play.CanTap("tools/library"));
        play.Step(600);
        TapAll("tools/library", "lock/release", "OkButton");
        Until(() => !play.Sees("lock/release"));
        Assert.Equal(diamonds + 5, Store.TotalDia);
        Assert.False(CommonUIManager.Instance.IsEnableBlocker());
    }

    void OpenBelongings(string goods, string tab)
    {
        SignUp();
        CloseLoginBonus();
        Ask(new DebugToolRequest(goods));
        TapAll("メニュー", "belongings", tab);
        play.Step(40);
    }

    void TapAll(params string[] targets)
    {
        foreach (var target in targets)
        {
            See(target);
            Until(() => !ConnectManager.IsAtWork);
            play.Step(40);
            // An icon's name lies below what can be touched.
            if (Aim.Find(target).GetAbove<Tessary.UI.Base.UIIconicButton>() is { } icon) play.Tap(icon.Owner);
            else Tap(target);
        }
    }
}
