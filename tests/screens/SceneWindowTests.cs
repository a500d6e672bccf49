/*
 * Checks what windows leave behind when they close or when their scene goes: blocked touches, a
 * dark backdrop or a scene kept in memory. The tests open windows directly through the managers,
 * often while others are still animating, and then look at the scene objects that remain. Two of
 * them begin on the title, before any sign-up.
 */
using System.Runtime.CompilerServices;
using Tessary.Scene;
using Tessary.UI.Login;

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
        common.HeaderRenderer!.OnClickSoulTankEnhance();
        common.OpenQuitDialog();
        // Set by the message's own callback, which shows that it still answers after the scene's
        // windows were removed.
        var isAnswered = false;
        ((IConnectHost)UIHost.Current).ShowMessageBox("Error", "For all", "Agreed", false, () => isAnswered = true);

        // They are still popping up, and so hold the touches.
        UIHost.Current.ShrinkScene(SceneTypes.Home);
        play.Step(10);
        Tap("Agreed");
        Until(() => isAnswered && play.CanTap("quest"));
        Assert.Empty(SceneObject.FindComponents<UICommonWindow>());
        Assert.False(common.WindowManager.IsRegistered() || common.HeaderRenderer.IsUpgrading);
        // Opening the menu again proves that the removed windows no longer hold the touches.
        Tap("メニュー");
        Until(() => play.CanTap("belongings"));
    }

    [Fact]
    public void TheScreenStaysDarkFromOneWindowToTheNext()
    {
        SignUp();
        CloseLoginBonus();
        var isSecondThere = false;
        // The second window is opened from the closing callback of the first, which is the moment
        // when the backdrop could flicker.
        Show(1040, _ =>
        {
            isSecondThere = true;
            Show(1050, null);
        });
        play.Step(60);
        play.Tap(Pupil.NextPage);
        while (!isSecondThere || !play.CanTap(Pupil.NextPage))
        {
            // Checked in each frame of the change. A gap between the windows would bring the sum
            // towards 0, and two full backdrops would bring it to about 1.2.
            Assert.InRange(Darkness(), 0.55f, 0.65f);
            play.Step();
        }
        play.Tap(Pupil.NextPage);
        play.Step(60);
        Assert.Equal(0, Darkness());

        static void Show(int tips, Action<int>? closed) =>
            TutorialManager.Instance.ShowTutorialDialog(tips, 0, closed, false, shouldBeDestroy: true);

        // Adds the opacity of the images that darken the screen, found by the names of their
        // objects. Without any, the sum is 0.
        static float Darkness() => SceneObject.FindComponents<Image>()
            .Where(static image => image.Owner.Name is "backDrop" or nameof(Veil)).Sum(static image => image.Color.A);
    }

    [Fact]
    public void TipsOpenWithTheirPicture()
    {
        SignUp();
        CloseLoginBonus();
        TutorialManager.Instance.ShowTutorialDialog(1040, 0, null, false, shouldBeDestroy: true);
        Until(() => SceneObject.FindComponent<UITipsItem>() != null);
        play.Step(2);
        Assert.NotNull(SceneObject.FindComponent<UITipsItem>()!.Owner.GetBelow<Image>());
    }

    [Fact]
    public void TheBackKeyCancelsATransferBeforeItBegins()
    {
        Until(() => SceneObject.FindComponent<UIDeviceRegisterTitleManager>() != null);
        // Opened from the title without an account. Escape must close the dialog, so that it is
        // gone and not merely hidden.
        SceneObject.FindComponent<UIDeviceRegisterTitleManager>()!.OpenDataLinkConfirm();
        play.Step(60);
        Assert.NotNull(SceneObject.FindComponent<UIDeviceRegisterDialog>());
        play.Press(Key.Escape);
        play.Step(60);
        Assert.Null(SceneObject.FindComponent<UIDeviceRegisterDialog>());
    }

    [Fact]
    public void TheTitleLeavesTheMemoryThoughItsLastWindowDimmedTheScreen()
    {
        Until(() => SceneObject.FindComponent<LoginScene>() != null);
        var title = Watch();
        SignUp();
        play.Step(60);
        // Runs after the title has been left and 60 steps have passed, so a scene still alive is
        // held by a reference somewhere in the game.
        GC.Collect();
        Assert.False(title.IsAlive);

        // Kept out of line so that no temporary reference to the scene stays in the test's own
        // frame, where it could keep the object alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Watch() => new(SceneObject.FindComponent<LoginScene>()!.Owner);
    }
}
