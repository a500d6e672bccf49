/*
 * Plays the two celebrations as coroutines over the ark's illustration. StartDemo sets the mode,
 * clears the page away and runs the demo, whose pauses all go through Wait. A tap during the demo
 * sets isDemoSkipped, which empties the remaining waits but leaves out hardly any step, so the
 * final state is still built up. Once isDemoRunning is false, the next tap starts EndDemo, which
 * hides the parts and returns to the main mode. Effects and sounds started on the way are held in
 * shared fields until ClearEffect.
 */
using Tessary.UI.Unit;
using Vantrel.Effects;

namespace Tessary.UI;

/// <summary>A new level and full purity are celebrated. One tap skips the waits, the next one leaves.</summary>
public sealed partial class UIArkDetail
{
    [AuthoredRecord]
    public struct UpgradeEffectInfo
    {
        public SceneObject lvUpEffectUIRoot, soulEffectTemplate, lvEffectLvRoot;
        public SkeletalAnimationController lvUpTextSkeletal;
        public UIBitmapNumber lvEffectLvNum;
        public UIArkDetailStatus statusUI;
        public UIArkDetailDescription descriptionUI;
    }

    [AuthoredRecord]
    public struct EtherMaxEffectInfo
    {
        public SceneObject uiRoot;
        public SkeletalAnimationController TextSkeletalCtrl, BackEffectCtrl;
        public UIArkDetailSkills skillUI;
    }

    const float EffectScale = 1.2f, SlideTime = 0.2f, CountTime = 2, PromptTime = 1;
    const int UpgradeEffectTriggerBlue = 1, UpgradeEffectTriggerRed = 2;
    const int WhiteOutEffectTriggerStart = 1, WhiteOutEffectTriggerStop = 7;
    const uint SoulSound = 100460, TitleSound = 100470, WhiteoutSound = 100680;
    const int PurityReward = 30200315, EpisodeOpens = 30200500, EpisodeHint = 30200503;

    [Authored("takes the taps during a demo")] UIProxyButton screenBtn;
    [Authored("asks for a tap")] CanvasGroup tapScrnCanvas;
    [Authored] SceneObject whiteoutEffectTemplate;
    [Authored] UpgradeEffectInfo upgradeEffectInfo;
    [Authored] EtherMaxEffectInfo etherMaxEffectInfo;
    [Authored("tells of skills that a level opens")] UINotificationMessage openSkillMessage;

    /// <summary>
    /// Handles of the sounds the demos have started, so ClearEffect can stop those still playing.
    /// </summary>
    readonly List<uint> soundHandleList = [];
    EffectInstance? soulEffect, whiteoutEffect;
    bool isDemoRunning, isDemoSkipped;

    void StartUpgradeDemoMode() => StartDemo(PrimaryMode.Upgrade, UpgradeDemo());

    void StartEtherMaxDemoMode() => StartDemo(PrimaryMode.EtherMax, EtherMaxDemo());

    void OnTapScreenBtn()
    {
        // The back button comes here too, in modes that aren't demos, such as an episode's
        // release; nothing may happen then.
        if (primaryMode is not (PrimaryMode.Upgrade or PrimaryMode.EtherMax)) return;
        if (isDemoRunning) isDemoSkipped = true;
        else StartRoutine(EndDemo());
    }

    void StartDemo(PrimaryMode mode, IEnumerator demo)
    {
        SetMode(mode);
        isDemoRunning = true;
        isDemoSkipped = false;
        screenBtn.Owner.Active = true;
        SetAFTouchable(false);
        Common.ShowBackButton(false, false);
        // A page that opens with the demo never wiped in, so there is nothing to wipe out and the
        // illustration is put in place at once.
        if (OpensWithDemo)
        {
            ArkImage.SetLocation(ViewerOffset, 1);
            ArkImage.ShowFade(true, 0);
        }
        else
        {
            ArkImage.AnimLocation(ViewerOffset, 1, SSImageViewerDuration);
            WipeOut();
        }
        StartRoutine(Run());

        IEnumerator Run()
        {
            while (isWiping) yield return null;
            // Only now does the back button reach OnTapScreenBtn; during the wipe it is ignored.
            isInMode = true;
            yield return demo;
            // Reached when the whole demo has run, which turns the next tap from skipping into
            // leaving.
            isDemoRunning = false;
        }
    }

    IEnumerator UpgradeDemo()
    {
        var ui = upgradeEffectInfo;
        var ark = MyArkData;
        // The level to count from, never below 1: level 5 counts from 4, and level 1 from 1.
        var lastLevel = Math.Max(ark.lv - 1, 1);
        ui.lvUpEffectUIRoot.Active = true;
        ui.lvEffectLvNum.SetNumber(ark.lv);
        ui.descriptionUI.Setup(ark, ark.lv, lastLevel);
        var (blue, red) = ArkLevels.UpgradeCost(ark, lastLevel);
        // The triggers are combined as bits: blue cost alone gives 1, red alone 2, both together
        // 3. With neither, the sum is 0 and PlayEffect kicks nothing.
        soulEffect = PlayEffect(ui.soulEffectTemplate, SoulSound,
            (blue > 0 ? UpgradeEffectTriggerBlue : 0) | (red > 0 ? UpgradeEffectTriggerRed : 0));
        yield return Wait(2);

        // Not started for a player who skipped during the first wait, as it would be cleared again
        // just below.
        if (!isDemoSkipped)
            whiteoutEffect = PlayEffect(whiteoutEffectTemplate, WhiteoutSound, WhiteOutEffectTriggerStart);
        yield return Wait(2);
        whiteoutEffect.IfExists?.KickTrigger(WhiteOutEffectTriggerStop);
        yield return Wait(2);
        // Comes before the title, whose sound would otherwise be stopped along with the others.
        // Without a skip the effects stay until HideDemos.
        if (isDemoSkipped) ClearEffect();

        ui.lvUpTextSkeletal.Owner.Active = true;
        ui.lvUpTextSkeletal.SetLoopName("loop_st", "loop_ed");
        ui.lvUpTextSkeletal.Play(0, "ot_ark_lvup", false);
        soundHandleList.Add(GameSound.PlaySe(TitleSound));
        yield return Wait(1);
        ui.lvEffectLvRoot.Active = true;
        ui.lvEffectLvRoot.Transform.PunchScale(new Vector3(0.3f), 0.4f, 4).OwnedBy(this);
        yield return Wait(1);

        ArkImage.AnimLocation(ssDetailBaseOffset, 1, SSImageViewerDuration);
        SlideIn(ui.statusUI, new Vector2(-1, 0));
        SlideIn(ui.descriptionUI, new Vector2(0, -2));
        var from = MasterUtil.GetArkLvMst(ark.arkMstId, lastLevel);
        var to = MasterUtil.GetArkLvMst(ark.arkMstId, ark.lv);
        // Shows the old values at once, since the wait below may be skipped and then never calls
        // its action.
        ui.statusUI.SetupForUpgradeEffect(from, to, 0);
        yield return Wait(CountTime, rate => ui.statusUI.SetupForUpgradeEffect(from, to, rate));
        // The rate stops short of 1, at about 0.99 with 60 frames a second over two seconds, so
        // the exact final values are set here.
        ui.statusUI.Setup(ark);
        ShowPrompt();
        RegisterOpenSkill();
        // The demo still counts as running here, so a tap ends this wait and the following one
        // leaves.
        yield return Wait(2);
        RegisterEncycEpisode();
    }

    IEnumerator EtherMaxDemo()
    {
        var ui = etherMaxEffectInfo;
        var ark = MyArkData;
        var gain = MasterUtil.GetItemMaterialMst(UIArkDetailEther.GetEtherionItemID()).PARAM;
        ui.uiRoot.Active = true;
        // The purity before the last step is worked out backwards: a purity of 50 with a gain of 5
        // shows 45 to 50. It is held at 0 if the gain is larger.
        ui.skillUI.Setup(ark, Math.Max(ark.purity - gain, 0), ark.purity);
        whiteoutEffect = PlayEffect(whiteoutEffectTemplate, WhiteoutSound, WhiteOutEffectTriggerStart);
        yield return Wait(3);

        // Here the whiteout goes in either case, skipped or not, and before the title sound joins
        // the list.
        ClearEffect();
        ui.BackEffectCtrl.Owner.Active = true;
        ui.BackEffectCtrl.Play(0, "ot_ark_awake2", false);
        yield return Wait(1.5f);
        ui.TextSkeletalCtrl.StartToEnd = isDemoSkipped;
        ui.TextSkeletalCtrl.Owner.Active = true;
        ui.TextSkeletalCtrl.Play(0, "ot_ark_awake", false);
        soundHandleList.Add(GameSound.PlaySe(TitleSound));
        yield return Wait(1);

        ArkImage.AnimLocation(ssDetailBaseOffset, 1, SSImageViewerDuration);
        SlideIn(ui.skillUI, new Vector2(0, -2));
        yield return Wait(1.5f);
        // The reward is put into text as type, id and count, the type as its number, like
        // 3:1001:2. No reward or a count of zero shows nothing.
        if (ark.purityGetItem is { Count: > 0 } reward)
            ItemTexts.ShowReward($"{(int)reward.Type}:{reward.ItemId}:{reward.Count}", PurityReward, true, null);
        ShowPrompt();
    }

    IEnumerator EndDemo()
    {
        // The demo's parts go before the page wipes back in, and the back button returns only
        // after that.
        HideDemos();
        if (Common.NotificationMessage is { Exists: true } messages) messages.Stop();
        yield return ReturnToMain();
        Common.ShowBackButton(true, false);
        // Rank gains noted by the dialogs were held back during the demo. A page opened for the
        // purity check doesn't tell them itself.
        if (!isEtherMaxEffectCheck) RankGain.TellPending();
    }

    /// <summary>
    /// Also called when the page opens, so it has to work with no demo running and no effects made.
    /// </summary>
    void HideDemos()
    {
        var upgrade = upgradeEffectInfo;
        var pure = etherMaxEffectInfo;
        ClearEffect();
        openSkillMessage.Stop();
        // The prompt's fade loops without end, so it must be stopped here by hand.
        Tweens.Kill(tapScrnCanvas);
        upgrade.lvUpEffectUIRoot.Active = upgrade.lvEffectLvRoot.Active = pure.uiRoot.Active = false;
        Component[] parts =
        [
            screenBtn, tapScrnCanvas, upgrade.lvUpTextSkeletal, upgrade.statusUI, upgrade.descriptionUI,
            pure.TextSkeletalCtrl, pure.BackEffectCtrl, pure.skillUI,
        ];
        foreach (var part in parts) part.Owner.Active = false;
    }

    /// <summary>Is over at once when the player has skipped.</summary>
    IEnumerator Wait(float seconds, Action<float>? meanwhile = null)
    {
        // The rate passed on starts at 0 and stays below 1. After a skip the loop isn't entered at
        // all, so the action may never be called.
        for (var time = 0f; time < seconds && !isDemoSkipped; time += Time.Delta)
        {
            meanwhile?.Invoke(time / seconds);
            yield return null;
        }
    }

    /// <summary>In the middle of the screen, before everything.</summary>
    EffectInstance? CreateEffect(SceneObject template, float scale)
    {
        var effect = Common.CreateEffect(template, null,
            new Vector3(Screen.Width / 2f, Screen.Height / 2f, EffectDepth), new Vector3(scale), "");
        // The effect neither runs nor releases itself, so whoever asked for it has to play and
        // destroy it. Null is passed on if none could be made.
        if (effect != null) effect.RunsByItself = effect.ReleasesItself = false;
        return effect;
    }

    EffectInstance? PlayEffect(SceneObject template, uint sound, int trigger)
    {
        // The sound is played and noted even if the effect can't be created.
        soundHandleList.Add(GameSound.PlaySe(sound));
        if (CreateEffect(template, EffectScale) is not { Exists: true } effect) return null;
        // An effect that is still loading can't be started yet; Begin then waits for its Loaded
        // event.
        if (effect.IsLoaded) Begin(effect);
        else effect.Loaded += Begin;
        return effect;

        void Begin(EffectInstance loaded)
        {
            loaded.Play();
            if (trigger != 0) loaded.KickTrigger(trigger);
        }
    }

    void ClearEffect()
    {
        if (soulEffect != null) Destroy(soulEffect.Owner);
        if (whiteoutEffect != null) Destroy(whiteoutEffect.Owner);
        // Emptying the fields and the list lets this be called repeatedly, as the demos, HideDemos
        // and OnDestroyed do.
        soulEffect = null;
        whiteoutEffect = null;
        foreach (var handle in soundHandleList) GameSound.StopSe(handle, 0);
        soundHandleList.Clear();
    }

    /// <param name="from">In the pane's own sizes.</param>
    static void SlideIn(Component pane, Vector2 from)
    {
        var rect = pane.Owner.Rect;
        // A slide still under way is finished first, or its halfway point would be taken for the
        // pane's home.
        Tweens.Complete(rect);
        var home = rect.AnchoredPosition;
        pane.Owner.Active = true;
        // A from of (-1, 0) on a pane 400 wide starts 400 to the left; (0, -2) on one 300 high
        // starts with Y 600 less.
        rect.AnchoredPosition = home + from * rect.Size;
        rect.MoveAnchoredTo(home, SlideTime).OwnedBy(rect);
    }

    void ShowPrompt()
    {
        tapScrnCanvas.Owner.Active = true;
        tapScrnCanvas.Alpha = 0;
        tapScrnCanvas.FadeTo(1, PromptTime).Looped(mode: LoopMode.BackAndForth).OwnedBy(tapScrnCanvas);
    }

    void RegisterOpenSkill()
    {
        // Only skills tied to exactly the new level are told, and only if the ark's purity already
        // reaches what they ask.
        foreach (var skill in ArkLevels.Skills(MyArkData))
            if (skill.ArkLevel == MyArkData.lv && skill.ArkPurity <= MyArkData.purity)
                openSkillMessage.RegisiterMessage("", item => OnEnterSkillMessage(item, skill.SkillID, skill.SkillType),
                    null, UINotificationMessage.Point.Center, null);
    }

    static void OnEnterSkillMessage(SceneObject message, int skillId, int skillType)
    {
        // Passive skills are kept in a holder of their own, so the type has to decide where the id
        // is looked up.
        var skill = skillType == (int)SkillType.SkillTypePassive
            ? PassiveSkillDataHolder.GetData(skillId, true)
            : SkillDataHolder.GetData(skillId, true);
        if (skill is not null && message.Get<UIUnitSkillNoticeItem>() is { } notice)
            notice.Setup(skill, skill.name, false);
    }

    void RegisterEncycEpisode()
    {
        // Unlike the skills, episodes go to the common message display, which EndDemo stops when
        // the player leaves.
        if (Common.NotificationMessage is not { Exists: true } messages) return;
        foreach (var episode in MasterUtil.GetArkExplainMstList(MyArkData.arkMstId))
            if (episode.EXPLAIN_OPEN_TYPE == (int)ExplainOpenType.ExplainOpenTypeArkLv
                && episode.EXPLAIN_OPEN_PARAM == MyArkData.lv)
                messages.RegisiterMessage(
                    Wording.Of(EpisodeOpens, episode.CAPTIONValue()),
                    Wording.Of(EpisodeHint), null, null, UINotificationMessage.Point.Center, null);
    }

    protected override void OnDestroyed()
    {
        // They lie in the common interface, which outlives the scene.
        ClearEffect();
        if (touchEffect != null) Destroy(touchEffect.Owner);
        base.OnDestroyed();
    }
}
