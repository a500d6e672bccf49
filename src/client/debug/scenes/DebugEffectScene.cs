using System.Collections;
using System.Numerics;
using Tessary.Master;
using Tessary.Resources;
using Tessary.Sound;
using Tessary.UI;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.Effects;
using Vantrel.Rendering;
using Vantrel.UI;

namespace Tessary.Scene;

/// <summary>Plays any effect of the tables on a stage, beside a unit to compare it with.</summary>
public sealed class DebugEffectScene : DebugScene
{
    const string DeletionMark = "削除予定";
    const float MusicFade = 1.5f, PinchFactor = 5, DragFactor = 0.01f;
    const int Triggers = 32;

    [Authored] string stageName, stageArchive;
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
    int selectId;
    Vector3 initPosition;

    public override SceneTypes GetSceneType() => SceneTypes.DebugEffect;

    protected override IEnumerator Prepare()
    {
        GameSound.FadeOutBgm(MusicFade);
        yield return TestStage.Load(stageName, stageArchive, SceneTypes.DebugEffect);
        doll = RindleManager.Instance.CreateRindleAdv(dollId, 0, dollRoot);
        initPosition = mainCamera.Transform.LocalPosition;
        CreateEffectList("");
        filter.EditEnded.Add(CreateEffectList);
        loadButton.SetClickCallback(EffectLoad);
        stopButton.SetClickCallback(EffectStop);
        resetButton.SetClickCallback(() => mainCamera.Transform.LocalPosition = initPosition);
        playButton.SetClickCallback(() =>
        {
            if (current != null) current.Play();
        });
    }

    protected override void OnUpdate(float elapsedTime)
    {
        if (doll != null) doll.OnUpdate();
        if (current == null) return;
        var fingers = CommonUIManager.Instance.InputAdapter;
        var drag = fingers.IsDrag() ? fingers.GetTouchPointDelta() * -DragFactor : Vector2.Zero;
        var zoom = fingers.IsPinch() ? fingers.GetPinchDistanceDelta() * PinchFactor : Input.WheelDelta;
        mainCamera.Transform.LocalPosition += new Vector3(drag, zoom);
    }

    /// <summary>The chosen effect stays chosen while it is listed; otherwise the first one is.</summary>
    void CreateEffectList(string filterStr)
    {
        var table = MasterUtil.GetEffectMstAccessor();
        effectDispList =
            [.. table.Where(row => NameOf(row).Contains(filterStr) && !NameOf(row).Contains(DeletionMark))
                .DistinctBy(NameOf)];
        var index = Math.Max(0, effectDispList.FindIndex(row => row.EFFECT_ID == selectId));
        Select(index);
        dropdown.Offer([.. effectDispList.Select(NameOf)], index, Select);

        string NameOf(EffectMst row) =>
            row.NAMEValue(table) ?? (MasterUtil.GetResourceFile(row.RESOURCE_ID, out var file, out _) ? file : "");
    }

    void Select(int index) => selectId = effectDispList.ElementAtOrDefault(index).EFFECT_ID;

    void EffectLoad()
    {
        EffectStop();
        var resource = effectDispList.Find(row => row.EFFECT_ID == selectId).RESOURCE_ID;
        if (MasterUtil.GetResourceFile(resource, out var name, out var archive))
            loading = StartRoutine(Show(name, archive!));
    }

    IEnumerator Show(string name, string archive)
    {
        var load = AssetBundleManager.LoadAssetAsync(archive, name, typeof(SceneObject), false);
        while (!load.IsDone) yield return null;
        if (load.GetAsset<SceneObject>() is not { } template) yield break;
        var copy = template.Copy(effectRoot);
        copy.Active = true;
        if (copy.GetBelow<EffectInstance>(includeInactive: true) is not { } effect) yield break;
        current = effect;
        (effect.RunsByItself, effect.ReleasesItself) = (true, false);
        effect.Load();
        while (!effect.IsLoaded && !effect.HasLoadError) yield return null;
        effect.Play();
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
        StopRoutine(loading);
        current = null;
        foreach (var shown in effectRoot.Children.Concat(triggerRoot.Children).ToList()) Destroy(shown.Owner);
    }
}
