/*
 * Wires four buttons to motions: arrows that come and go, a panel that slides, a card that turns
 * and a marker that shows for a while. The delay behind the marker goes on only because OnUpdate
 * passes each update to it.
 */
namespace Tessary.UI.Sample;

/// <summary>What comes, goes and turns at the press of a button.</summary>
public class SampleMotion : Component
{
    [Authored] PagenateArrowAnimation[] arrows = [];
    [Authored] UIProxyButton showButton, slideButton, turnButton, waitButton;
    [Authored] SceneObject panel;
    [Authored] PerspAnimGroup card;
    [Authored("shown while the waiting lasts")] SceneObject waiting;
    [Authored] float waitTime = 1;

    readonly SlideAnimation slide = new();
    readonly DelayAnim delay = new();
    bool isShown = true;

    protected override void OnStart()
    {
        slide.Initialize(panel, new Vector2(700, 0), SlideAnimation.DefaultMoveSpeed, true);
        ShowArrows(true);
        showButton.SetClickCallback(() => ShowArrows(!isShown));
        slideButton.SetClickCallback(() => slide.Show(!slide.IsShow(), false));
        turnButton.SetClickCallback(card.DoAnimate);
        waitButton.SetClickCallback(Wait);
        slide.Show(true, true);
        waiting.Active = false;
    }

    void ShowArrows(bool show)
    {
        // The button turns this flag over instead of asking the arrows, so they should be switched
        // through here alone.
        isShown = show;
        foreach (var arrow in arrows) arrow.Show(show);
    }

    void Wait()
    {
        waiting.Active = true;
        // The marker goes out when the delay calls back, after one second unless another time is
        // authored.
        delay.Start(waitTime, () => waiting.Active = false);
    }

    protected override void OnUpdate() => delay.Update();
}
