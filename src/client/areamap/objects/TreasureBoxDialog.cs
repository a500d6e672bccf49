/*
 * Fills one dialog for three cases: a box that gave something, a locked box, and a thing on the
 * map that is no box. StartModal opens the window, then fills in texts and pictures; only an
 * unlocked case reads the reward text and shows its item. When the popup has finished,
 * OnPopupFinish looks at the stored isLock to decide whether the two effects and the sound follow.
 */
namespace Tessary.AreaMap;

/// <summary>Shows what a box or a thing on the map has held, or that a box is locked.</summary>
public sealed class TreasureBoxDialog : MapWindow
{
    const float EffectDelayTime = 0.1f;
    const string Effect1AnimName = "cmn_impact", Effect2AnimName = "cmn_burst_1_st";

    [Authored] Label WindowTitle, TreasureItemTitle, Message;
    [Authored("by the kind of box")] ChangeSpriteImage Treasure, TreasureLock;
    [Authored] UIItemIcon icon;
    [Authored("off")] SkeletalAnimationController itemEffect1, itemEffect2;

    bool isLock;

    /// <param name="isAreaObj">It didn't come out of a box.</param>
    public void StartModal(string? treasureName, string? treasureReward, int typeIndex, Action? callback, bool isLock,
        bool isAreaObj)
    {
        // Kept in a field because OnPopupFinish needs it after this method has returned.
        this.isLock = isLock;
        Open(callback);
        WindowTitle.Text = Wording.Of(MapMsg.TreasureFound);
        TreasureItemTitle.Text = treasureName ?? "";
        // One picture at most gets the type; the other gets -1. A locked box of type 1 passes -1
        // here and 1 to the lock picture, and an area object that isn't locked passes -1 to both.
        Treasure.SetImageSprite(isLock || isAreaObj ? -1 : typeIndex);
        TreasureLock.SetImageSprite(isLock ? typeIndex : -1);
        icon.Owner.Active = !isLock;
        if (isLock) Message.Text = Wording.Of(MapMsg.TreasureLocked);
        else ShowReward(ItemUtil.getItemParam(treasureReward));
    }

    protected override void OnPopupFinish()
    {
        if (!isLock) Tweens.After(EffectDelayTime, Celebrate).OwnedBy(this);
    }

    void ShowReward(ItemParam reward)
    {
        Message.Text = Wording.Of(MapMsg.TreasureHolds, ItemUtil.GetTypicalName(reward, false), reward.amount);
        icon.Setup(reward.type, ItemUtil.GetTypicalId(reward), reward.amount, selectable: false, null);
        icon.SetItemNameText(null, false);
    }

    void Celebrate()
    {
        itemEffect1.Owner.Active = itemEffect2.Owner.Active = true;
        itemEffect1.Play(Effect1AnimName, loop: false);
        itemEffect2.Play(Effect2AnimName, loop: false);
        GameSound.PlaySe((uint)SeId.Achieve);
    }
}
