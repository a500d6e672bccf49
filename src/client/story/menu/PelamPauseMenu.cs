namespace Ovrane.Pelam;

/// <summary>The buttons of a halted story, and its log. They go by real time.</summary>
public sealed class PelamPauseMenu : Component
{
    public enum ButtonTypes { Skip, Log, Resume, LogClose }

    [Authored("one for each of ButtonTypes")] UIProxyButton[] btList;
    [Authored] UIAdvLogList logList;
    [Authored("the window around the first three")] SceneObject buttons;
    [Authored] UICanvasAlphaFader pauseFader, logFader;
    [Authored] UIMsgTextBinder texts;

    PelamHeadquarters headquarters;

    public bool IsShowingLog { get; private set; }

    /// <summary>Switches a panel on before it fades in, and off when it has faded out.</summary>
    public static void Fade(UICanvasAlphaFader panel, bool show)
    {
        if (!show && !panel.Owner.Active) return;
        panel.Owner.Active = true;
        panel.ShowFade(show, PelamConstants.menuFadeDuration, isIndependentUpdate: true, show ? null : Hide);
        // A fade that was cut short may have switched it off.
        panel.Owner.Active = true;

        void Hide() => panel.Owner.Active = false;
    }

    public void Setup(PelamHeadquarters host) => headquarters = host;
    public UIProxyButton GetButton(ButtonTypes type) => btList[(int)type];
    public void ShowButton(ButtonTypes type, bool show) => GetButton(type).Owner.Active = show;
    public void SetClickCallback(ButtonTypes type, Action callback) => GetButton(type).SetClickCallback(callback);

    public void EnableButton(ButtonTypes type, bool enable)
    {
        GetButton(type).SetSelectable(enable, isGrayButton: true);
        if (enable) GetButton(type).ResetState();
    }

    public void ShowPause(bool show)
    {
        Fade(pauseFader, show);
        if (!show) return;
        texts.Reset();
        ShowButton(ButtonTypes.Log, !headquarters.IsPlayMovie);
        EnableButton(ButtonTypes.Log, headquarters.BacklogContent.GetLogs().Count > 0);
        EnableButton(ButtonTypes.Skip, headquarters.IsSkipEnable);
    }

    /// <summary>A question takes the place of the buttons.</summary>
    public void ShowQuestion(bool show) => buttons.Active = !show;

    public void ShowLog(bool show)
    {
        IsShowingLog = show;
        Fade(logFader, show);
        ShowPause(!show);
        if (show) logList.SetUp(headquarters.BacklogContent.GetLogs());
    }
}
