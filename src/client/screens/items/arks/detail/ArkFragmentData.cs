/*
 * Runs one touchable spot of an ark's illustration, from its blinking to the request that claims
 * its reward. Initialize comes first, since Activate reads the master row and the layer view it
 * stores; Step then runs once a frame and opens or closes the spot through SetEnable. Being live
 * (activate), open to touch (touchEnable) and awaiting the claim (isRetrieving) are separate
 * states: a live spot with a cycle is open only part of the time. TouchCallback sends the claim
 * and blocks input until the reward has been seen or the request was refused.
 */
using Tessary.Master;
using Vantrel.Effects;

namespace Tessary.UI;

/// <summary>A spot in an ark's illustration that holds a reward. Some can only be touched now and then.</summary>
public sealed class ArkFragmentData : Component
{
    /// <summary>Of one of the illustration's effects.</summary>
    [AuthoredRecord]
    public struct EffectTrigger
    {
        public int layer, startTrigger, endTrigger;
    }

    const int FramesPerSecond = 60;
    const int ControlsEffect = 2, DebrisEndTrigger = 7;
    const float LongestDebrisDelay = 0.5f;
    const int Found = 30200400;

    [Authored] public int fragmentNo;
    [Authored("kicked where it isn't live")] EffectTrigger nonactiveTrigger;
    [Authored("in frames; without a cycle it can always be touched")] int touchCycle, touchStart, touchFrame;
    [Authored] BoxCollider col;

    LayerViewObject? layerView;
    ArkFragmentMst mst;
    EffectTrigger activeTrigger;
    EffectInstance? debris;
    Action? retrieveFragmentCallback;
    float durationTime, debrisDelay;
    bool activate, touchEnable, debrisDisable, isRetrieving;

    /// <summary>
    /// Already true while debrisDelay runs down, so the manager's hum can start up to half a second
    /// before the debris is seen.
    /// </summary>
    public bool IsShowDebris => touchEnable && debris != null && !debrisDisable;

    public bool IsActivate() => activate;

    public ArkFragmentMst GetMst() => mst;

    public void Initialize(LayerViewObject view, ArkFragmentMst mst)
    {
        layerView = view;
        this.mst = mst;
        col.Enabled = false;
    }

    public void Activate(bool active)
    {
        activate = active;
        durationTime = 0;
        // A control string of 2:3:10:11 gives layer 3 the trigger 10 when the spot opens and 11
        // when it closes. It is read before SetEnable, which kicks these triggers.
        var control = CommonUtil.SplitParamString(mst.CONTROL_INFOValue(), UtilityConst.Colon);
        if (control is [ControlsEffect, var layer, var start, var end, ..])
            activeTrigger = new() { layer = layer, startTrigger = start, endTrigger = end };
        if (!active) layerView!.KickTrigger(nonactiveTrigger.layer, nonactiveTrigger.startTrigger);
        // A live spot with a cycle isn't opened here; Blink does that from Step when its window
        // comes.
        if (!active || touchCycle == 0) SetEnable(active, active);
    }

    public void SetEnable(bool enable, bool kickTrigger)
    {
        // Blink calls this on each frame, so the triggers and the new delay must be held back
        // until the state really changes.
        if (touchEnable == enable) return;
        touchEnable = enable;
        col.Enabled = enable;
        debrisDisable = !enable;
        // Drawn anew at each change, so spots that open together don't start their debris in the
        // same moment.
        debrisDelay = Rng.Range(0, LongestDebrisDelay);
        if (kickTrigger)
            layerView!.KickTrigger(activeTrigger.layer, enable ? activeTrigger.startTrigger : activeTrigger.endTrigger);
    }

    public void SetDebrisEffect(EffectInstance? instance)
    {
        if (debris != null) Destroy(debris.Owner);
        debris = instance;
        if (instance == null) return;
        instance.Transform.LocalPosition = col.Center;
        instance.Transform.LocalScale = Vector3.One;
        instance.Owner.Layer = Layers.Find("Unit1");
        // Step switches it on once the spot is open and the delay is over, and plays the same
        // instance again at the next opening.
        instance.Owner.Active = false;
        instance.RunsByItself = false;
        instance.ReleasesItself = false;
        instance.SortingOrder = 10;
    }

    public void DisableDebris()
    {
        // The end trigger leaves the object active, while Step switches it off outright when the
        // spot closes. IsShowDebris turns false at once.
        debrisDisable = true;
        debris.IfExists?.KickTrigger(DebrisEndTrigger);
    }

    /// <param name="callback">Told once, when the reward has been seen or was refused.</param>
    public void SetRetrieveFragmentCallback(Action? callback) => retrieveFragmentCallback = callback;

    /// <summary>Reports the find.</summary>
    public void TouchCallback()
    {
        SetRetrieving(true);
        ServerCall.Send(this, new ArkFragmentFindRequest(mst.ARK_ID, mst.FRAGMENT_NO), () =>
        {
            UISound.Play(SeId.Achieve);
            // Keeps Blink from opening the spot again after EndRetrieving has cleared
            // isRetrieving.
            activate = false;
            ItemTexts.ShowReward(mst.REWARDValue(), Found, true, () =>
            {
                EndRetrieving();
                SetEnable(false, true);
            });
        }, () =>
        {
            // The spot stays live after a refusal. With this flag cleared and the object switched
            // off, Step starts the debris again.
            debrisDisable = false;
            debris.IfExists?.Owner.Active = false;
            EndRetrieving();
        });
    }

    /// <summary>Once a frame.</summary>
    public void Step()
    {
        if (activate && touchCycle > 0 && !isRetrieving) Blink();
        if (debris == null) return;
        if (!touchEnable) debris.Owner.Active = false;
        else if (!debrisDisable && !debris.Owner.Active && (debrisDelay -= Time.Delta) <= 0)
        {
            debris.Owner.Active = true;
            debris.Stop();
            debris.Play();
        }
    }

    protected override void OnDestroyed()
    {
        // The block lies in the shared input adapter, so it would outlast this object if it went
        // in the middle of a request.
        if (isRetrieving && CommonUIManager.IsValid) SetRetrieving(false);
    }

    void Blink()
    {
        durationTime += Time.Delta;
        var frame = (int)(durationTime * FramesPerSecond);
        // With touchCycle 120, touchStart 30 and touchFrame 20, the spot is open in frames 30 to
        // 49, about 0.5 to 0.83 seconds into a cycle of two seconds.
        SetEnable(frame >= touchStart && frame < touchStart + touchFrame, true);
        // Taking off one cycle instead of starting at zero keeps the overshoot of a slow frame:
        // 2.01 seconds become 0.01.
        if (frame >= touchCycle) durationTime -= (float)touchCycle / FramesPerSecond;
    }

    void SetRetrieving(bool retrieves)
    {
        isRetrieving = retrieves;
        CommonUIManager.Instance.InputAdapter.SetBlockingUI(retrieves, InputBlockingFlags.ArkDetail);
    }

    void EndRetrieving()
    {
        SetRetrieving(false);
        Callbacks.CallOnce(ref retrieveFragmentCallback);
    }
}
