/*
 * Lists an outfit's voice lines and plays one at a time, lowering the music meanwhile. Setup
 * builds the rows; a click on a row comes back to OnPlayVoice, which stops the line before it,
 * starts the new one and begins the ducking. The update of each frame raises the music again once
 * enough time has passed and no line is playing. These steps share playingHandle, which is 0 when
 * nothing plays, and ClearLocalData resets both the sound and the music.
 */
namespace Tessary.UI;

/// <summary>The lines of an outfit, to be played. The music steps back while one sounds.</summary>
public sealed class UICollectionVoiceList : UIItemGrid
{
    const float BgmFadeTime = 0.25f, BgmWaitTime = 3, BgmRestoreTime = 1.5f, BgmDuckingVolume = 0.1f;
    const int SpokenBy = 32100401, NeedsLevel = 32100402;

    [Authored] Label voiceActorText;

    UICollectionVoiceItem? playingItem;
    uint playingHandle;
    float duckingElapsed;
    bool isActiveDucking;

    public void Setup(UIUnitData unitData, int dressId)
    {
        Init();
        var level = unitData.GetNowDressInfo().Lv;
        var texts = MasterUtil.GetUnitDressVoiceMstAccessor();
        // Rows with a negative DISPORDER are left out. A row with LV 10 is locked at level 9 and
        // open at level 10.
        CreateItems(
        [
            .. MasterUtil.GetUnitDressVoiceMstList(dressId).Where(static row => row.DISPORDER >= 0)
                .OrderBy(static row => row.DISPORDER)
                .Select(row => new UICollectionVoiceItem.Parameter((uint)row.SOUND_ID, row.NAMEValue(texts),
                    level < row.LV ? Wording.Of(NeedsLevel, row.LV) : null)),
        ]);
        voiceActorText.Text = Wording.Of(SpokenBy, MasterUtil.GetUnitDressProfileMst(dressId).CHARACTER_VOICEValue());
    }

    /// <summary>Brings the music back; the line goes on.</summary>
    public void ResetBgmVolume()
    {
        if (isActiveDucking) GameSound.MoveBgmVol(BgmRestoreTime, 1);
        isActiveDucking = false;
    }

    /// <summary>
    /// The end callback passes false, as the line has finished by itself and there is nothing left
    /// to stop.
    /// </summary>
    public void ClearPreviousSound(bool stopSound)
    {
        playingItem.IfExists?.SetActivePlayIcon(false);
        if (stopSound && playingHandle != 0) GameSound.StopVoice(playingHandle, 0);
        playingItem = null;
        playingHandle = 0;
    }

    public void ClearLocalData()
    {
        ResetBgmVolume();
        ClearPreviousSound(true);
    }

    public void OnPlayVoice(UICollectionVoiceItem item)
    {
        ClearPreviousSound(true);
        playingItem = item;
        playingHandle = GameSound.PlaySceneVoiceId(item.MyParam!.ReqNo, 0, null,
            delegate { ClearPreviousSound(false); });
        // A handle of 0 means that no line started, so the icon stays off.
        item.SetActivePlayIcon(playingHandle != 0);
        // Music that is already low is not faded again, and duckingElapsed keeps counting from the
        // line that lowered it.
        if (isActiveDucking) return;
        isActiveDucking = true;
        duckingElapsed = 0;
        GameSound.MoveBgmVol(BgmFadeTime, BgmDuckingVolume);
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        ((UICollectionVoiceItem)renderer).Setup((UICollectionVoiceItem.Parameter)data!, OnPlayVoice);
        renderer.Activate(true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (isActiveDucking) UpdateDucking();
    }

    protected override void OnDestroyed()
    {
        // The update that would raise the music ends with this grid, so it has to be raised here.
        ClearLocalData();
        base.OnDestroyed();
    }

    void UpdateDucking()
    {
        // Both must hold: after a line of 1 second the music stays low until 3 seconds have
        // passed, while after one of 5 seconds it returns as soon as the line has ended.
        if ((duckingElapsed += Time.Delta) > BgmWaitTime && playingHandle == 0) ResetBgmVolume();
    }
}

public sealed class UICollectionVoiceItem : UIItemRenderer
{
    /// <param name="LockMessage">Null for a line that may be played.</param>
    public sealed record Parameter(uint ReqNo, string? Name, string? LockMessage);

    public delegate void ClickPlayCallback(UICollectionVoiceItem item);

    [Authored] Label voiceTitleText, lockText;
    [Authored] Image backpaneImage, playIconImage;
    [Authored] SceneObject lockNode;
    [Authored] UIProxyButton playButton;

    public Parameter? MyParam => UserData as Parameter;

    public void Setup(Parameter inData, ClickPlayCallback clickPlayCallback)
    {
        // OnPlayVoice reads this back through MyParam, so it must be set before the row can be
        // clicked.
        UserData = inData;
        voiceTitleText.Text = inData.Name ?? "";
        playButton.SetClickCallback(() => clickPlayCallback(this));
        SetActivePlayIcon(false);
        SetLock(inData.LockMessage, inData.LockMessage is not null);
    }

    public void SetLock(string? lockMessage, bool enable)
    {
        lockText.Text = lockMessage ?? "";
        lockNode.Active = enable;
        voiceTitleText.Color = backpaneImage.Color = enable ? UIConst.GrayedColor : UIConst.NormalColor;
        playButton.SetSelectable0(!enable);
    }

    public void SetActivePlayIcon(bool enable) => playIconImage.Owner.Active = enable;
}
