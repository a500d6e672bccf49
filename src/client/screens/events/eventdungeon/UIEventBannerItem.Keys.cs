/*
 * Shows the lock on a sealed dungeon's banner and carries out its opening. A tap leads to
 * OpenKeyDialog, the dialog's button to OpenKeyDungeon, and the server's success to
 * UnlockAnimation, which ends by unfolding the quests. SetLockInfo derives isLock from the
 * player's record, so the banner changes when SetTermInfo calls it again after the opening.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.EventDungeon;

// A sealed dungeon, and how keys open it.
public sealed partial class UIEventBannerItem
{
    const string UnlockAnimName = "sealed_open";
    const float UnlockTime = 1.5f, LockFadeTime = 0.06f;

    [AuthoredRecord]
    public struct LockInfo
    {
        public CanvasGroup cv;
        public Label num, text;
    }

    [Authored] LockInfo lockInfo;
    [Authored] SceneObject openDialogTemplate;
    [Authored] SkeletalAnimationController unlockAnim;

    bool isLock;

    /// <returns>When the time that keys have bought ends, while it goes on.</returns>
    DateTime? SetLockInfo()
    {
        var period = EventSchedules.KeyPeriodOf(Data);
        // While a key period runs, its open flag decides; without one, the row's list does. A
        // dungeon with flag 1 is therefore unlocked even in the sealed list.
        isLock = period is { } record
            ? record.DungeonEventOpenFlag == 0
            : Data.type == UIEventDungeonItem.EventDungeonType.Sealed;
        lockInfo.cv.Owner.Active = isLock && !string.IsNullOrEmpty(Data.KeyInfo);
        lockInfo.cv.Alpha = 1;
        lockInfo.num.Text = Wording.Of(EventMsg.KeyPrice, EventSchedules.KeysNeeded(Data.KeyInfo));
        lockInfo.text.Text = EventSchedules.KeyTime(Data.KeyOpenHour, EventMsg.OpensForMinutes, EventMsg.OpensForHours);
        return !isLock && UIConst.ConvertDateTime(period?.Enddate, out var end) ? end : null;
    }

    void OpenKeyDialog()
    {
        var keyDialog = this.CopyWindow<UIEventDungeonOpenKeyDialog>(openDialogTemplate);
        keyDialog.EnterModal(Data.DungeonId, Data.KeyInfo, Data.KeyOpenHour, banner.GetTexture(), OnOpenDungeon);

        void OnOpenDungeon(int dungeonID)
        {
            // Taps during an awaited request are dropped, so one opening is not sent twice while
            // the dialog waits for the answer.
            if (!ConnectManager.IsAwaited) OpenKeyDungeon(dungeonID, keyDialog);
        }
    }

    void OpenKeyDungeon(int dungeonID, UICommonWindow keyDialog) =>
        ServerCall.Send(this, new EventDungeonOpen(dungeonID), () =>
        {
            mount.SetKeyInfo();
            keyDialog.Close();
            UnlockAnimation();
        }, keyDialog.Close);

    void UnlockAnimation()
    {
        // Touches stay off until the timer ends. QuestBgAnimation flips IsOpen, so if a tap had
        // already opened the quests, the timer would close them.
        CommonUIManager.Instance.SetTouchEnable(false, TouchFlags.AreaMapRelease, this);
        unlockAnim.Begin(UnlockAnimName);
        unlockAnim.EventCallback = (_, raised) => OnAnimEvent(raised.Name);
        // The timer, not the animation's events, gives touches back and runs SetTermInfo once
        // more, so the end state does not depend on which events were raised.
        Tweens.After(UnlockTime, () =>
        {
            unlockAnim.Owner.Active = false;
            CommonUIManager.Instance.SetTouchEnable(true, TouchFlags.AreaMapRelease);
            SetTermInfo();
            QuestBgAnimation();
        }).OwnedBy(this);
    }

    void OnAnimEvent(string name)
    {
        switch (name)
        {
            case "sealed_text_off": lockInfo.cv.FadeTo(0, LockFadeTime); break;
            case "sealed_black_off": SetTermInfo(); break;
            case "se_100040": UISound.Play(SeId.Receipt); break;
            case "se_100060": UISound.Play(SeId.Release); break;
        }
    }
}

/// <summary>Asks whether keys are to be spent on a sealed dungeon.</summary>
public sealed class UIEventDungeonOpenKeyDialog : UICommonWindow
{
    [Authored] Label detailText, beforeNum, afterNum, keyInfoText;
    [Authored] RawImage bannerImg;
    [Authored] UIProxyButton openBtn;

    public void EnterModal(int dungeonID, string? keyInfo, int keyOpenSec, Texture? bannerImage, Action<int> onOpen)
    {
        var owned = EventSchedules.KeysOwned(keyInfo) ?? 0;
        var needed = EventSchedules.KeysNeeded(keyInfo);
        bannerImg.Texture = bannerImage;
        bannerImg.Enabled = bannerImage != null;
        // The labels are capped but the button compares true counts: with 120 owned and 5 needed,
        // both labels read 99.
        beforeNum.Text = EventSchedules.KeyCount(owned);
        afterNum.Text = EventSchedules.KeyCount(owned - needed);
        detailText.Text = Wording.Of(EventMsg.UseKeys, needed);
        keyInfoText.Text = EventSchedules.KeyTime(keyOpenSec, EventMsg.StaysOpenMinutes, EventMsg.StaysOpenHours);
        openBtn.SetDecidable(owned >= needed);
        openBtn.SetClickCallback(() => onOpen(dungeonID));
        StartModal(null, LayerTypes.High, true);
    }
}
