/*
 * Plays a chosen effect on a stage beside a character. CreateEffectList builds the list from the
 * effect table and the filter text and settles the choice. The load button first clears the stage
 * through EffectStop and then starts StateLoad, which copies the effect under effectRoot, waits
 * for it, plays it and makes a button for each of its triggers. StateSelect moves the camera, but
 * only while an effect is present and the pointer is over the stage.
 */
using Tessary.Master;
using Tessary.Resources;
using Vantrel.Effects;
using EffectMst = Tessary.Master.EffectMst;

namespace Tessary.Scene;

/// <summary>Plays any effect of the tables on a stage, beside a unit to compare it with.</summary>
public sealed class DebugEffectScene : EffectTestManager
{
    /// <summary>
    /// Japanese for "to be deleted"; effects with this in their name are left out of the list.
    /// </summary>
    const string DeletionMark = "削除予定";
    const float MusicFade = 1.5f, PinchFactor = 5, DragFactor = 0.1f;
    const int Triggers = 32;

    [Authored("the character that stands by")] int dollId;
    [Authored] InputField filter;
    [Authored] UICombo dropdown;
    [Authored] UIProxyButton loadButton, stopButton, playButton, resetButton, triggerItem;
    [Authored] Transform effectRoot, dollRoot;
    [Authored] UIRect triggerRoot;
    [Authored] Camera mainCamera;

    List<EffectMst> effectDispList = [];
    EffectInstance? current;
    Common.Rindle.RindlePlayer? doll;
    Routine? loading;
    /// <summary>
    /// selectIndex is a place in the present list and shifts with the filter. selectId is the
    /// effect's own id, by which CreateEffectList finds the choice again.
    /// </summary>
    int selectIndex, selectId;
    Vector3 initPosition, initRotation;
    string filterStr = "";
    bool touchEnter;

    public override SceneTypes GetSceneType() => SceneTypes.DebugEffect;

    /// <summary>The pointer is over the stage, and not over a control.</summary>
    public void TouchEnter() => touchEnter = true;

    public void TouchExit() => touchEnter = false;

    protected override IEnumerator Prepare()
    {
        GameSound.FadeOutBgm(MusicFade);
        yield return base.Prepare();
        doll = RindleManager.Instance.CreateRindleAdv(dollId, 0, dollRoot);
        // Taken before StateSelect can move the camera; CameraReset returns to these values.
        initPosition = mainCamera.Transform.LocalPosition;
        initRotation = mainCamera.Transform.LocalAngles;
        CreateEffectList();
        filter.EditEnded.Add(OnEndEditFilter);
        dropdown.AddCallback(() => dropdown.Open([.. effectDispList.Select(NameOf)], selectIndex, OnValueChangedFile));
        loadButton.SetClickCallback(EffectLoad);
        stopButton.SetClickCallback(EffectStop);
        resetButton.SetClickCallback(CameraReset);
        playButton.SetClickCallback(() =>
        {
            current.IfExists?.Play();
        });
        Transition(StateSelect);
    }

    protected override void OnUpdate(float elapsedTime) => doll.IfExists?.OnUpdate();

    void StateSelect(Ovrane.StateMachineDelegator.Signal signal)
    {
        if (current == null || !touchEnter) return;
        var fingers = CommonUIManager.Instance.InputAdapter;
        // The drag is turned round, so the camera moves against the finger and the picture follows
        // it: a delta of 30 in x moves the camera by -3. A pinch replaces the wheel and moves it
        // along z, a delta of 2 by 10.
        var drag = fingers.IsDrag() ? fingers.GetTouchPointDelta() * -DragFactor : Vector2.Zero;
        var zoom = fingers.IsPinch() ? fingers.GetPinchDistanceDelta() * PinchFactor : Input.WheelDelta;
        mainCamera.Transform.LocalPosition += new Vector3(drag, zoom);
    }

    void CameraReset()
    {
        mainCamera.Transform.LocalPosition = initPosition;
        mainCamera.Transform.LocalAngles = initRotation;
    }

    void OnEndEditFilter(string text)
    {
        // Editing can end without a change, and then the list and the choice are left alone.
        if (text == filterStr) return;
        filterStr = text;
        CreateEffectList();
    }

    /// <summary>The chosen effect stays chosen while it is listed; otherwise the first one is.</summary>
    void CreateEffectList()
    {
        // A battle's backdrops are pictures, not effects to play.
        var mstArray = MasterUtil.GetEffectMstAccessor()
            .Where(static row => row.EFFECT_TYPE != (int)Battle.Effect.EffectType.BgEffect).DistinctBy(NameOf);
        // DistinctBy has already kept just the first row of each name, so of two effects that
        // share a name only the first can be chosen.
        effectDispList =
            [.. mstArray.Where(row => NameOf(row).Contains(filterStr) && !NameOf(row).Contains(DeletionMark))];
        // FindIndex gives -1 for an effect that is not listed, and Max makes that 0. With ids 5, 8
        // and 9 listed and 8 chosen the index is 1; if the filter removes 8, the index becomes 0
        // and the choice 5.
        OnValueChangedFile(Math.Max(0, effectDispList.FindIndex(row => row.EFFECT_ID == selectId)));
        dropdown.Text.Text = effectDispList.Count > 0 ? NameOf(effectDispList[selectIndex]) : "";
    }

    /// <summary>
    /// A row without a name of its own goes by its resource file's name. The filter, the removal of
    /// duplicates and the captions all use this same result.
    /// </summary>
    static string NameOf(EffectMst row) => row.NAMEValue()
        ?? (MasterUtil.GetResourceFile(row.RESOURCE_ID, out var file, out _) ? file : "");

    void OnValueChangedFile(int index)
    {
        selectIndex = index;
        // Index 0 also arrives for an empty list, where the plain indexer would throw.
        selectId = effectDispList.ElementAtOrDefault(index).EFFECT_ID;
    }

    void EffectLoad()
    {
        // With an empty list selectIndex is 0 and so is the count, so nothing is loaded and
        // whatever is on the stage stays.
        if (selectIndex >= effectDispList.Count) return;
        EffectStop();
        var resource = effectDispList[selectIndex].RESOURCE_ID;
        if (MasterUtil.GetResourceFile(resource, out var loadAssetName, out var loadBundleName))
            loading = StartRoutine(StateLoad(loadAssetName, loadBundleName!));
    }

    IEnumerator StateLoad(string name, string archive)
    {
        // The load is held until the routine ends, so it outlasts both the copying and the
        // effect's own loading.
        using var load = AssetBundleManager.LoadAssetAsync(archive, name, typeof(SceneObject), false);
        while (!load.IsDone) yield return null;
        if (load.GetAsset<SceneObject>() is not { } template) yield break;
        var copy = template.Copy(effectRoot);
        copy.Active = true;
        if (copy.GetBelow<EffectInstance>(includeInactive: true) is not { } effect) yield break;
        current = effect;
        effect.RunsByItself = true;
        // The effect must stay after it has ended, because current still refers to it and the play
        // button may start it again.
        effect.ReleasesItself = false;
        effect.Load();
        while (!effect.IsLoaded && !effect.HasLoadError) yield return null;
        effect.Play();
        // Bit n - 1 of the mask stands for trigger n; the subtraction is done before the shift. A
        // mask of 5, binary 101, gives buttons for triggers 1 and 3.
        foreach (var number in Enumerable.Range(1, Triggers).Where(n => (effect.TriggerMask >> n - 1 & 1) != 0))
        {
            var button = Ovrane.Util.Instantiate(triggerItem, triggerRoot);
            button.Owner.Active = true;
            button.SetText(effect.TriggerName(number));
            button.SetClickCallback(() => effect.KickTrigger(number));
        }
    }

    void EffectStop()
    {
        // The routine is stopped before the stage is cleared, as it could otherwise add an effect
        // or buttons afterwards. Clearing current also halts the camera moves in StateSelect.
        StopRoutine(loading);
        current = null;
        foreach (var shown in effectRoot.Children.Concat(triggerRoot.Children).ToList()) Destroy(shown.Owner);
    }
}
