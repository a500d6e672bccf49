namespace Vantrel.Tests;

public sealed class SceneWindowTests : PlayedGame
{
    [Fact]
    public void WindowsGoWithTheirSceneButTheConnectionsMessageStays()
    {
        SignUp();
        CloseLoginBonus();
        var common = CommonUIManager.Instance;
        Tap("メニュー");
        Until(() => play.CanTap("belongings"));
        common.HeaderRenderer!.OnClickSoulTankEnhance(true);
        common.OpenQuitDialog();
        var isAnswered = false;
        ((IConnectHost)UIHost.Current).ShowMessageBox("Error", "For all", "Agreed", false, () => isAnswered = true);

        // They are still popping up, and so hold the touches.
        UIHost.Current.ShrinkScene(SceneTypes.Home);
        play.Step(10);
        Tap("Agreed");
        Until(() => isAnswered && play.CanTap("quest"));
        Assert.Empty(SceneObject.FindComponents<UICommonWindow>());
        Assert.False(common.WindowManager.IsRegistered() || common.HeaderRenderer.IsUpgrading);
        Tap("メニュー");
        Until(() => play.CanTap("belongings"));
    }
}
