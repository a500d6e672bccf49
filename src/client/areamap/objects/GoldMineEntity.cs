/*
 * Shows a gold mine's state on the map and, in GoldMineFindPage, the yield of its level. SetMst
 * starts the entity and UpdateInfo reads the player's record again; both end in SetInfo, and the
 * base class calls ApplyShape whenever the state changes with time.
 */
using Tessary.Master;
using Vantrel.Effects;

namespace Tessary.AreaMap;

/// <summary>Yields zel: its pile of gold grows, and its wheel turns from the day it is found.</summary>
public sealed class GoldMineEntity : FillingEntity
{
    enum SpotEffectTrigger { Full = 11, Mining = 12 }

    [Authored] SkeletalAnimationController baseAnim, goldAnim;
    [Authored] EffectInstance spotEffects;
    [Authored] GoldMineGet spotGet;

    public GoldMineMst Mst { get; private set; }

    /// <summary>The first level's while it is closed.</summary>
    public GoldMineLvMst LvMst { get; private set; }

    public void SetMst(GoldMineMst row)
    {
        Id = row.GOLD_MINE_ID;
        Mst = row;
        Interactable = true;
        // Has to be set before UpdateInfo, which leads through SetInfo to ApplyShape and its Kick
        // on spot.
        spot = spotEffects;
        UpdateInfo();
    }

    /// <summary>From the player's record.</summary>
    public void UpdateInfo()
    {
        var isOwned = DataManager.Instance.FindGoldMine(Id, out var record);
        var level = LvMst = MasterUtil.GetGoldMineLvMst(Id, isOwned ? record.Lv : 1);
        // Level 0 makes SetInfo drop the filling, so the mine is Closed. Otherwise, with 10 per 60
        // s and a capacity of 100, 150 s give 20 and Charging, 600 s give Full.
        SetInfo(isOwned ? level.LV : 0,
            new(record.LastRetrieveTime, level.ACCUMULATE, level.ACCUMU_SEC, level.CAPACITY));
    }

    /// <param name="harvest">Ends when it arrives.</param>
    public void PlayGetEffect(IDisposable? harvest) => spotGet.PlayGetEffect(Transform.Position, harvest);

    public override void ApplyShape()
    {
        useBlockIndex = 0;
        base.ApplyShape();
        if (state == State.Closed) baseAnim.Stop(0, 0);
        else baseAnim.Play("anim", loop: true);
        goldAnim.Play(state switch { State.Full => "3", State.Charging => "2", _ => "1" }, loop: true);
        // Relies on the order of State: only Charging and Full lie at or above this.
        spotEffects.Owner.Active = state >= State.Charging;
        spotEffects.Play();
        // Kicked after Play, so the trigger reaches the run that has just begun.
        Kick((int)(state == State.Full ? SpotEffectTrigger.Full : SpotEffectTrigger.Mining));
    }
}

/// <summary>Tells what a mine that was just found will yield.</summary>
public sealed class GoldMineFindPage : MapWindow
{
    const float SecondsPerMinute = 60;

    [Authored] Label nameText, getValue, limitedValue, getTimeText;

    public void StartModal(GoldMineMst mine, GoldMineLvMst level, Action callback)
    {
        nameText.Text = mine.NAMEValue() ?? "";
        getValue.Text = Wording.Grouped(level.ACCUMULATE);
        limitedValue.Text = Wording.Grouped(level.CAPACITY);
        // The float divisor keeps fractions: 90 s become 1.5 minutes.
        getTimeText.Text = Wording.Of(MapMsg.Minutes, level.ACCUMU_SEC / SecondsPerMinute);
        Open(callback);
    }
}
