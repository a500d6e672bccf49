using System.Collections;
using System.Numerics;
using Ovrane.Localization;
using Tessary.Common;
using Tessary.Connect;
using Tessary.Data;
using Tessary.Sound;
using Tessary.UI.Data;
using Tessary.UI.Unit;
using Tessary.Util;
using Vantrel;
using Vantrel.Animation;
using Vantrel.UI;

namespace Tessary.UI.LoginBonus;

/// <summary>
/// Fetches the day's log-in bonuses and presents each: its card slides in, a courier runs up and strikes the day open,
/// the present is named and the day stamped.
/// </summary>
public sealed class UILoginBonusManager : Component
{
    enum LBSE { Ran = 100960, Slash = 100970, Break = 100030, GetItem = 100040, Stamp = 100020 }

    const string LocalizeResolverBannerName = "LoginBonusBannerImages";
    const string UnitDotAnimeATK = "atk", UnitDotAnimeMoveLeft = "move_left", HitAnime = "hit";
    const int UnitDotAnimeATKStartTime = 30, UnitDressID = 100010;
    const float MoveDuration = 0.6f, AnimeMoveDuration = 1, AttackAnimeDelay = 1, FootstepsFade = 1;

    /// <summary>In screens.</summary>
    static readonly Vector2 Top = Vector2.UnitY, Right = Vector2.UnitX, Center = Vector2.Zero;

    [Authored] Image blackMask;
    [Authored("on the struck day")] SkeletalAnimationController iconFrameAnimeCtrl;
    [Authored] UIRect dialogRoot;
    [Authored("fills the screen, and carries the figure across it")] UIRect animeRoot;
    [Authored("goes to the struck day")] UIRect targetRoot;
    [Authored] UIUnitDot unitDot;
    [Authored] SceneObject DialogTemplate, GetItemDialogTemplate;

    /// <summary>One slides out while the other slides in.</summary>
    readonly UILoginBonusDialog?[] loginBonusDialogs = new UILoginBonusDialog[2];

    Routine? presentation;
    LocalizeResolvers? lrBanner;
    float maskAlpha;

    static DataManager Store => DataManager.Instance;

    public void Init()
    {
        maskAlpha = blackMask.Color.A;
        LanguageManager.Instance.LoadTemplate(LocalizeResolverBannerName,
            template => lrBanner = template == null ? null : template.Get<LocalizeResolvers>());
    }

    /// <summary>Places the language's own picture of that number, if it has one.</summary>
    public Image? SetBanner(int id, Transform parent) =>
        lrBanner == null ? null : lrBanner.GetGraphicComponent<Image>($"{id}", parent);

    /// <param name="callback">When all is over, also when there was nothing to show.</param>
    public void CheckLoginBonusReceive(Action? callback)
    {
        if (presentation is { IsDone: false }) return;
        if (Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag < 1) callback?.Invoke();
        else presentation = StartRoutine(UpdateLoginBonus(callback));
    }

    /// <summary>Only to look at.</summary>
    public void OpenLoginBonusDialog(int LoginBonusScheduleId, Action? closed = null)
    {
        LoginBonusDataHolder.InitAllData();
        if (LoginBonusDataHolder.GetTargetScheduleIdData(LoginBonusScheduleId) is { } bonus)
            this.CopyWindow<UILoginBonusDialog>(DialogTemplate).EnterModal(bonus, closed);
        else closed?.Invoke();
    }

    IEnumerator UpdateLoginBonus(Action? endCallback)
    {
        Transform.SetAsLastSibling();
        SetBlackMaskActive(true, visible: false);
        var checkDatas = Store.UserLoginBonusInfoList.Values.Select(Progress).ToHashSet();
        unitDot.Create(UnitUtil.GetCharacterId(UnitDressID, 0), null);
        var call = ServerCall.SendAlone(new UpdateLoginBonus());
        for (; !call.IsDone || !unitDot.IsReady(); unitDot.UpdateLogic()) yield return null;

        var moved = Store.UserLoginBonusInfoList.Values.Where(bonus => !checkDatas.Contains(Progress(bonus))).ToList();
        if (call.Succeeded) Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag = 0;
        // Each is a present by mail.
        Store.OpeCycleHomeUpdate.NoReadMailCnt += moved.Count;
        LoginBonusDataHolder.InitAllData();
        var bonuses = moved.Select(
            static bonus => LoginBonusDataHolder.GetTargetScheduleIdData(bonus.LoginBonusScheduleId))
            .OfType<UILoginBonusData>();
        Tween? slideOut = null;
        foreach (var (index, bonus) in bonuses.Index())
        {
            var dialog = GetDialog(index % loginBonusDialogs.Length);
            yield return StartLoginBonus(dialog, bonus);
            slideOut = SetAnchorMove(dialog.Owner.Rect, Center, -Top, MoveDuration).OnComplete(dialog.Hide);
        }
        while (slideOut is { IsOver: false }) yield return null;

        SetBlackMaskActive(false, visible: true);
        unitDot.Destroy();
        endCallback?.Invoke();
    }

    static (int, int, int) Progress(UserLoginBonusInfo bonus) =>
        (bonus.LoginBonusScheduleId, bonus.LastIndex, bonus.ResetCnt);

    UILoginBonusDialog GetDialog(int index)
    {
        if (loginBonusDialogs[index] is { Exists: true } made) return made;
        var dialog = DialogTemplate.Copy(dialogRoot).Get<UILoginBonusDialog>()!;
        dialog.BindTexts();
        return loginBonusDialogs[index] = dialog;
    }

    /// <summary>Until the player closes the card.</summary>
    IEnumerator StartLoginBonus(UILoginBonusDialog dialog, UILoginBonusData bonus)
    {
        var isClosed = false;
        SetBlackMaskActive(true, visible: true);
        dialog.Setup(bonus, () => isClosed = true);
        dialog.OnEventStart();
        yield return Await(SetAnchorMove(dialog.Owner.Rect, Top, Center, MoveDuration));
        yield return dialog.ScrollTo(bonus.LastIndex);
        if (dialog.GetTargetItem(bonus.LastIndex) is { } day)
        {
            yield return UnitAttack(day);
            yield return ShowGetItemDialog(day.ItemData);
            day.StartStampAnime();
            Play(LBSE.Stamp);
        }
        dialog.OnEventEnd();
        while (!isClosed) yield return null;
        dialog.OnEventStart();
    }

    IEnumerator UnitAttack(UILoginBonusItem day)
    {
        Tweens.Complete(animeRoot);
        SetFixedAnchorMove(animeRoot, Center);
        targetRoot.Position = day.Transform.Position;
        unitDot.Show(true);
        yield return Await(Run(Right, Center));

        unitDot.PlayAnime(UnitDotAnimeATK, false, UnitDotAnimeATKStartTime);
        Play(LBSE.Slash);
        day.SetCrystalFrameActive(false);
        iconFrameAnimeCtrl.Begin(HitAnime);
        Play(LBSE.Break);
        yield return Await(Tweens.After(AttackAnimeDelay, () => iconFrameAnimeCtrl.Owner.Active = false));
        Run(Center, -Right).OnComplete(() => unitDot.Show(false));
    }

    Tween Run(Vector2 from, Vector2 to)
    {
        unitDot.PlayAnime(UnitDotAnimeMoveLeft, true, 0);
        var ranSeHandle = Play(LBSE.Ran);
        return SetAnchorMove(animeRoot, from, to, AnimeMoveDuration)
            .OnComplete(() => GameSound.StopSe(ranSeHandle, FootstepsFade));
    }

    IEnumerator ShowGetItemDialog(UILoginBonusItemData day)
    {
        var isClosed = false;
        this.CopyWindow<UILoginBonusGetItemDialog>(GetItemDialogTemplate).EnterModal(day, () => isClosed = true);
        Play(LBSE.GetItem);
        while (!isClosed) yield return null;
    }

    void SetBlackMaskActive(bool isActive, bool visible) =>
        (blackMask.Owner.Active, blackMask.Color) = (isActive, blackMask.Color with { A = visible ? maskAlpha : 0 });

    static uint Play(LBSE sound) => GameSound.PlaySe((uint)sound);

    static Tween SetAnchorMove(UIRect target, Vector2 from, Vector2 to, float duration)
    {
        SetFixedAnchorMove(target, from);
        return Tweens.To(() => target.AnchorMin, place => SetFixedAnchorMove(target, place), to, duration)
            .OwnedBy(target);
    }

    static void SetFixedAnchorMove(UIRect target, Vector2 screens) =>
        (target.AnchorMin, target.AnchorMax) = (screens, screens + Vector2.One);

    static IEnumerator Await(Tween tween)
    {
        while (!tween.IsOver) yield return null;
    }
}
