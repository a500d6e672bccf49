/*
 * Shows how many orbs of one kind the player has and refills them for crystals. SetOrb chooses the
 * kind; from then on OnUpdate looks it up in the OrbManager in every frame, and SetOrbCnt adds
 * what time has restored and redraws on a change. A refill runs from the dialog through OnRecovery
 * and StateRecovery to RecoveryOrbAnim. During it isAnimation freezes the count, which the
 * animation needs to know the empty slots.
 */
using Tessary.Master;
using Tessary.UI.Unit;

namespace Tessary.UI.EventDungeon;

/// <summary>The player's orbs of one kind, the minutes until the next one, and their refill for crystals.</summary>
public sealed class UIEventDungeonOrb : Component
{
    const string HealAnimName = "orb_charge", FillEvent = "tex_chg";
    const float HealTime = 1.5f;

    [Authored("each empty, then with an orb of each type")] ChangeSpriteImage[] orbs = [];
    [Authored] Label recoveryText, overflowText;
    [Authored] UIProxyButton recoveryBtn;
    [Authored] SceneObject recoveryDialog;
    [Authored("copied onto each slot that fills")] SkeletalAnimationController healAnim;

    Copies<SkeletalAnimationController>? effects;
    OrbMst rule;
    (int Count, int Minutes)? shown;
    bool isAnimation;

    public int NowOrbCnt { get; private set; }

    /// <summary>The server has told how many the player has.</summary>
    public bool IsFoundOrb { get; private set; }

    bool IsMax => NowOrbCnt >= orbs.Length;

    public int GetOrbID() => rule.ORB_ID;

    public OrbManager.OrbType GetOrbType() => (OrbManager.OrbType)rule.ORB_TYPE;

    public void SetOrb(int orbID)
    {
        rule = MasterUtil.GetOrbMst(orbID);
        // Forgets the last drawing, so the new kind is drawn even if its numbers equal the old
        // ones.
        shown = null;
        IsFoundOrb = false;
        recoveryBtn.SetClickCallback(() => OpenRecoveryDialog(false));
        OnUpdate();
    }

    /// <param name="useTime">From when on the orbs come back, in Japan's time.</param>
    public void SetOrbCnt(int cnt, DateTime useTime)
    {
        // At least 1, because the value divides below and a healing time under 60 seconds would
        // give 0.
        var recoveryTimeMinits = Math.Max(rule.AUTO_HEAL_SEC / 60, 1);
        var minutes = cnt < orbs.Length ? (int)Math.Max(UIConst.PlayingTime(useTime).TotalMinutes, 0) : 0;
        // With 1 orb, 300 seconds per orb and 12 minutes gone, the count is 1 + 12 / 5 = 3 and the
        // next orb is 5 - 12 % 5 = 3 minutes away. Minutes thus lies between 1 and the full
        // healing time.
        var now = (Count: cnt + minutes / recoveryTimeMinits,
            Minutes: recoveryTimeMinits - minutes % recoveryTimeMinits);
        if (isAnimation || shown == now) return;
        shown = now;
        NowOrbCnt = now.Count;
        Fill(NowOrbCnt);
        overflowText.ShowText(NowOrbCnt > orbs.Length ? $"+{NowOrbCnt - orbs.Length}" : null);
        recoveryText.ShowText(IsMax ? null : Wording.Of(EventMsg.Minutes, now.Minutes));
        recoveryBtn.SetSelectable(!IsMax, true);
    }

    /// <param name="isEmptyOrb">A quest can't start for lack of them.</param>
    public void OpenRecoveryDialog(bool isEmptyOrb) =>
        this.CopyWindow<UIEventDungeonOrbRecoveryDialog>(recoveryDialog)
            .EnterModal(rule.ORB_ID, isEmptyOrb, OnRecovery);

    protected override void OnUpdate()
    {
        foreach (var orb in AppManager.Instance.OrbManager.OrbInfos)
        {
            // If the kind is not among the infos, IsFoundOrb stays false and the display is left
            // as it is.
            if (orb.OrbID != rule.ORB_ID) continue;
            IsFoundOrb = true;
            SetOrbCnt(orb.OrbCnt, orb.UseOrbTime);
        }
    }

    void Fill(int count)
    {
        // Sprite 0 is the empty slot, hence the + 1 on the type. A count above the number of slots
        // fills them all.
        for (var i = 0; i < orbs.Length; i++) orbs[i].SetImageSprite(i < count ? rule.ORB_TYPE + 1 : 0);
    }

    void OnRecovery()
    {
        // Crystals are checked first, so a player with too few is offered the shop even when the
        // orbs are full.
        if (DataManager.Instance.TotalDia < rule.HEAL_DIA) OnPuchase();
        else if (IsMax) MessageBox.Tell(EventMsg.RefillTitle, Wording.Of(EventMsg.OrbsFull), LayerTypes.High);
        else StateRecovery();
    }

    void StateRecovery()
    {
        // Set before sending, so a new count from the server can't be drawn ahead of the
        // animation. The last argument lifts it again if the call fails.
        isAnimation = true;
        ServerCall.Send(this, new RecoverOrb(rule.ORB_ID), RecoveryOrbAnim, () => isAnimation = false);
    }

    static void OnPuchase() => CommonUIManager.Instance.OfferCrystalShop();

    void RecoveryOrbAnim()
    {
        CommonUIManager.Instance.SetTouchEnable(false, TouchFlags.AreaMapRelease, this);
        effects ??= new(healAnim);
        // NowOrbCnt is still the count from before the refill, so the effects land on the empty
        // slots.
        foreach (var slot in orbs.Skip(NowOrbCnt))
        {
            var effect = effects.Take();
            effect.Transform.Position = slot.Transform.Position;
            effect.SetSkin(GetOrbType() == OrbManager.OrbType.Nomal ? "ord_normal" : "orb_limited");
            effect.Begin(HealAnimName);
            effect.EventCallback = (_, raised) =>
            {
                if (raised.Name == FillEvent) Fill(orbs.Length);
            };
        }
        Tweens.After(HealTime, () =>
        {
            effects.ReturnAll();
            isAnimation = false;
            // Makes the next OnUpdate redraw from the server's count, since the event has filled
            // the slots without changing NowOrbCnt.
            shown = null;
            CommonUIManager.Instance.SetTouchEnable(true, TouchFlags.AreaMapRelease);
        }).OwnedBy(this);
    }
}

/// <summary>Asks whether crystals are to be spent on a full set of orbs.</summary>
public sealed class UIEventDungeonOrbRecoveryDialog : UICommonWindow
{
    [Authored] Label beforeNum, afterNum, messageText;
    [Authored] UIProxyButton recoveryBtn;

    public void EnterModal(int orbID, bool isEmptyOrb, Action onRecovery)
    {
        var crystals = DataManager.Instance.TotalDia;
        var recoveryNum = MasterUtil.GetOrbMst(orbID).HEAL_DIA;
        messageText.Text = Wording.Of(isEmptyOrb ? EventMsg.NoOrbs : EventMsg.Refill);
        beforeNum.Text = Wording.Grouped(crystals);
        // With 30 crystals and a price of 50 this shows 0. The button stays usable, and OnRecovery
        // then leads to the shop.
        afterNum.Text = Wording.Grouped(Math.Max(crystals - recoveryNum, 0));
        recoveryBtn.SetClickCallback(() =>
        {
            // Closes first, as onRecovery may bring up a message or the shop.
            Close();
            onRecovery();
        });
        StartModal(Wording.Of(isEmptyOrb ? EventMsg.NoOrbsTitle : EventMsg.RefillTitle), LayerTypes.High, true);
    }
}
