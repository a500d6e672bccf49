namespace Tessary.UI;

/// <summary>
/// Tells of the player's experience: a message, a light that flies into the header, and the new rank.
/// </summary>
public sealed partial class CommonUIManager
{
    const float HeaderSlideSeconds = 0.25f;

    /// <summary>What to show again in place of the header that was brought.</summary>
    ShowMode? displayModeOrg;

    public bool IsGetExpProcess { get; private set; }

    public UINotificationMessage? NotificationMessage { get; private set; }
    public ExpGetEffect? ExpGetEffect { get; private set; }

    /// <summary>A gain that the next screen is to tell of, as all that follow.</summary>
    public bool IsPlayerExpChanged { get; private set; }
    public int PlayerRankDiff { get; private set; }
    public int PlayerExpDiff { get; private set; }
    public UiMsg PlayerExpMsgId { get; private set; }

    public void SetExpParam(bool isChange, int rankDiff, int expDiff, UiMsg msgId) =>
        (IsPlayerExpChanged, PlayerRankDiff, PlayerExpDiff, PlayerExpMsgId) = (isChange, rankDiff, expDiff, msgId);

    /// <summary>For gains that nobody shows: others leave rank and experience still until they are told.</summary>
    public void FollowRank()
    {
        if (HeaderRenderer != null && !IsPlayerExpChanged && !IsGetExpProcess) HeaderRenderer.UpdateDisplays();
    }

    /// <summary>
    /// One at a time; what comes in between is dropped. Touches go on, unless the window of a new rank is to come.
    /// </summary>
    /// <param name="headerControll">Brings the header for as long as it takes.</param>
    /// <param name="wait">Seconds before it begins.</param>
    public void StartGetExpEffect(int upRank, int upExp, UiMsg msgId, bool headerControll, float wait)
    {
        if (IsGetExpProcess || NotificationMessage == null) return;
        IsGetExpProcess = true;
        displayModeOrg = null;
        if (headerControll && !DisplayMode.HasFlag(ShowMode.HeaderOnly))
        {
            displayModeOrg = DisplayMode;
            ShowCommonUI(false, ShowMode.HeaderOnly);
            wait = HeaderSlideSeconds;
        }
        SetTouchEnable(upRank < 1, TouchFlags.GetExp);
        Tweens.After(wait, () => NotificationMessage.RegisiterMessage(
            UiMsgUtil.GetUiMsg(msgId) ?? "",
            string.Format(UiMsgUtil.GetUiMsg(UiMsg.MSG_UI_RANKUP_35000010) ?? "{0}", upExp),
            null, null, UINotificationMessage.Point.Center,
            _ => ExpGetEffect!.SpawnGetExpEffect(() => RaiseGauge(upRank, EndGetExpEffect)), dropped: EndGetExpEffect));
    }

    public void StartRankUpEffect(int upRank, Action? callback)
    {
        if (rankUpEffect == null)
        {
            callback?.Invoke();
            return;
        }
        var window = RankUpEffect.CreateInstance(rankUpEffect);
        window.Owner.Active = window.OutlastsScene = true;
        window.EnterModal(upRank, LayerTypes.High, callback);
    }

    void RaiseGauge(int upRank, Action end)
    {
        void AfterGauge()
        {
            if (upRank >= 1) StartRankUpEffect(upRank, end);
            else end();
        }
        if (HeaderRenderer != null) HeaderRenderer.UpdateExpWithAnim(upRank, AfterGauge);
        else AfterGauge();
    }

    void EndGetExpEffect()
    {
        SetTouchEnable(true, TouchFlags.GetExp);
        // Another page may have chosen for itself by now.
        if (displayModeOrg is { } before && DisplayMode == ShowMode.HeaderOnly) ShowCommonUI(false, before);
        IsGetExpProcess = false;
        FollowRank();
    }
}

/// <summary>Who keeps the interface from taking touches. Each owner sets and clears its own flag alone.</summary>
[Flags]
public enum TouchFlags
{
    AreaMapRelease = 1,
    ArkFragment = 2,
    GetExp = 4,
    Tutorial = 8,
    /// <summary>A window opens or closes.</summary>
    Dialog = 16,
    FunctionCutin = 32,
    Purchase = 64,
    APIProcess = 128,
}
