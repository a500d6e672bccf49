/*
 * Opens the options window with its four categories and saves the settings when it closes. While
 * the window animates, OnLateUpdate holds the list at its top with no glide; OnOpenStart and
 * OnPopupFinish mark the beginning and end of that time.
 */
namespace Tessary.UI.Option;

/// <summary>The window in which the player changes the settings. Closing it, in either way, saves them.</summary>
public sealed class UIOptionDialog : UICommonWindow
{
    public const int Title = 30601000;

    [Authored] UIOptionList scrollList;

    bool isPopupAnimating;
    float decelerationRateCache;

    UIScrollRectEx View => scrollList.ScrollRect;

    public static UIOptionDialog CreateInstance(SceneObject template) => template.Copy().Get<UIOptionDialog>()!;

    public void EnterModal()
    {
        // A repeated call on a window that is already set up does nothing, so the rows aren't
        // built twice.
        if (initialized) return;
        scrollList.Setup(
        [
            new("Battle", 30601100, GameConfig.SettingInfos), new("Graphics", 30601200, GameConfig.GraphicInfos),
            new("Scenario", 30601600, GameConfig.ScenarioInfos), new("Sound", 30601300, GameConfig.SoundInfos),
        ]);
        StartModal(Wording.Of(Title), LayerTypes.High, true);
    }

    /// <summary>
    /// Goes the same way as the close button, so that this path saves too.
    /// </summary>
    public override void Close() => OnCloseCallback();

    protected override void OnCloseCallback()
    {
        SaveUtil.SaveConfig();
        SaveUtil.Save();
        ExitModal();
    }

    protected override void OnOpenStart()
    {
        // Has to be read before OnLateUpdate sets the rate to 0, or OnPopupFinish would put back 0
        // and the list would no longer glide.
        decelerationRateCache = View.DecelerationRate;
        isPopupAnimating = true;
    }

    protected override void OnPopupFinish()
    {
        View.DecelerationRate = decelerationRateCache;
        isPopupAnimating = false;
    }

    /// <summary>The growing window would set the list gliding.</summary>
    protected override void OnLateUpdate()
    {
        if (isPopupAnimating)
        {
            View.DecelerationRate = 0;
            View.VerticalPosition = 1;
        }
    }
}
