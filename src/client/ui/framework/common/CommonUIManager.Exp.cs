namespace Tessary.UI;

/// <summary>
/// Tells of the player's experience: a message, a light that flies into the header, and the new rank.
/// </summary>
public sealed partial class CommonUIManager
{
    const float HeaderSlideSeconds = 0.25f;

    ShowMode displayModeOrg = ShowMode.All;

    public bool IsGetExpProcess { get; private set; }

    public UINotificationMessage? NotificationMessage { get; private set; }
    public ExpGetEffect? ExpGetEffect { get; private set; }

    /// <summary>A gain that the next screen is to tell of, as all that follow.</summary>
    public bool IsPlayerExpChanged { get; private set; }
    public int PlayerRankDiff { get; private set; }
    public int PlayerExpDiff { get; private set; }
    public UiMsg PlayerExpMsgId { get; private set; }

    public void SetExpParam(bool isChange, int rankDiff, int expDiff, UiMsg msgId)
    {
        IsPlayerExpChanged = isChange;
        PlayerRankDiff = rankDiff;
        PlayerExpDiff = expDiff;
        PlayerExpMsgId = msgId;
    }

    /// <summary>For gains that nobody shows: others leave rank and experience still until they are told.</summary>
    public void FollowRank()
    {
        if (HeaderRenderer != null && !IsPlayerExpChanged && !IsGetExpProcess) HeaderRenderer.UpdateDisplays();
    }

    /// <summary>One at a time; what comes in between is dropped. Touches do nothing meanwhile.</summary>
    /// <param name="headerControll">Brings the header for as long as it takes.</param>
    /// <param name="wait">Seconds before it begins.</param>
    public void StartGetExpEffect(int upRank, int upExp, UiMsg msgId, bool headerControll, float wait)
    {
        if (IsGetExpProcess || NotificationMessage == null) return;
        IsGetExpProcess = true;
        displayModeOrg = DisplayMode;
        if (headerControll && !DisplayMode.HasFlag(ShowMode.HeaderOnly))
        {
            ShowCommonUI(false, ShowMode.HeaderOnly);
            wait = HeaderSlideSeconds;
        }
        SetTouchEnable(false, TouchFlags.GetExp);
        Tweens.After(wait, () => NotificationMessage.RegisiterMessage(
            Wording.Of(msgId),
            Wording.Of(UiMsg.MSG_UI_RANKUP_35000010, upExp),
            null, null, UINotificationMessage.Point.Center,
            _ => ExpGetEffect!.SpawnGetExpEffect(() => RaiseGauge(upRank, End)), dropped: End));

        void End() => EndGetExpEffect(headerControll);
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

    void EndGetExpEffect(bool headerControll)
    {
        SetTouchEnable(true, TouchFlags.GetExp);
        if (headerControll && !displayModeOrg.HasFlag(ShowMode.HeaderOnly)) ShowCommonUI(false, displayModeOrg);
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
