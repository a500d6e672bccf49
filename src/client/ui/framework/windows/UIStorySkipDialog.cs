namespace Tessary.UI.Common;

/// <summary>Asks whether stories that the player has seen are to be skipped, and whether to ask again.</summary>
public class UIStorySkipDialog : UICommonWindow
{
    [Authored("skips them")] FilterToggle storySkip;
    [Authored("doesn't ask again")] FilterToggle notShow;
    [Authored] UIProxyButton decideBt;

    Action? closeCallback;

    static ScenarioSetting Settings => DataManager.Instance.ScenarioSetting;

    /// <param name="closeCallback">The settings are saved, the window still shows.</param>
    public void EnterModal(Action? closeCallback, bool shouldBeDestroy)
    {
        this.closeCallback = closeCallback;
        storySkip.SetClickCallback(static (_, _) => { }, 0);
        notShow.SetClickCallback(static (_, _) => { }, 0);
        storySkip.SetIsOn(Settings.GetBoolValue(ConfigScenarioType.StorySkip));
        notShow.SetIsOn(Settings.GetBoolValue(ConfigScenarioType.StorySkipNotShow));
        decideBt.SetClickCallback(Close);
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        StartModal("", LayerTypes.Top, false);
        this.shouldBeDestroy = shouldBeDestroy;
    }

    /// <summary>Decides as it stands.</summary>
    public override void Close()
    {
        Settings.SetValue(ConfigScenarioType.StorySkip, storySkip.isOn);
        Settings.SetValue(ConfigScenarioType.StorySkipNotShow, notShow.isOn);
        SaveUtil.SaveConfig();
        SaveUtil.Save();
        closeCallback?.Invoke();
        base.Close();
    }
}
