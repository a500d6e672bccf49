/*
 * Shows one treasure row as a skeletal animation that is either shut or open. SetMst comes first,
 * since the properties read the row it stores; it picks the skin and hooks the animation's events,
 * then lets the completion switch choose between Opened and Close. A lid opened now raises its
 * burst through an event of the animation, and the burst stays on until CloseBurst.
 */
using Tessary.Master;

namespace Tessary.AreaMap;

/// <summary>A box on the map. One that has a lock looks magical, whether or not the player can open it.</summary>
public sealed class TreasureBoxEntity : Component
{
    const string Opening = "anim", Shut = "closed", LockedSkin = "mgc", BurstEvent = "01";
    const float OpeningTime = 1;

    [Authored] SkeletalAnimationController skeletalAnim;
    [Authored("off until the lid flies open")] SceneObject burstAnim;

    AreaTreasureMst mst;
    bool isOpening;

    public bool interactable { get; private set; }

    public int treasureId => mst.AREA_TREASURE_ID;

    /// <summary>1 for a box with a lock.</summary>
    public int TypeIndex => string.IsNullOrEmpty(mst.UNLOCK_SWITCHValue(Texts)) ? 0 : 1;

    public bool IsLocked => !DataManager.Instance.IsSwitch(mst.UNLOCK_SWITCHValue(Texts), true);

    public string? Title => mst.NAMEValue(Texts);

    public string? Reward => mst.REWARDValue(Texts);

    static Accessor<AreaTreasureMst> Texts => MasterUtil.GetAreaTreasureMstAccessor();

    public void SetMst(AreaTreasureMst row)
    {
        mst = row;
        if (TypeIndex == 1) skeletalAnim.SetSkin(LockedSkin);
        skeletalAnim.EventCallback = (_, happening) => OnBurst(happening.Name);
        if (DataManager.Instance.IsSwitch(mst.SWITCH_COMPValue(Texts), true)) Opened(earlier: true);
        else Close();
    }

    /// <param name="earlier">On another visit: there is no burst.</param>
    public void Opened(bool earlier)
    {
        interactable = false;
        // Set before the animation plays, because OnBurst lets the event through only while this
        // is true. A box opened earlier starts at OpeningTime, 1, instead of 0, and its events
        // raise no burst.
        isOpening = !earlier;
        skeletalAnim.Play(Opening, loop: false, startTime: earlier ? OpeningTime : 0);
    }

    public void Close()
    {
        interactable = true;
        skeletalAnim.Play(Shut, loop: true);
    }

    public void CloseBurst() => burstAnim.Active = false;

    void OnBurst(string eventName)
    {
        if (isOpening && eventName == BurstEvent) burstAnim.Active = true;
    }
}
