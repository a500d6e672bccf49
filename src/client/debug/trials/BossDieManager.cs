/*
 * Plays deaths of a test figure on demand. A side button calls Die, which locks the buttons and
 * gives the unit to DieManager; that class calls back here to play effects and to tell the end.
 * UpdateInit runs in three phases: Loading waits for the unit, Running drives DieManager and
 * collects ended effects, and Gone waits before it brings the unit and the buttons back. An effect
 * instance is either in effects while it plays or in effPool while idle.
 */
using Tessary.Scene;
using Vantrel.Effects;

namespace Tessary;

/// <summary>Lets a figure die in each of the ways there are, to either side, and brings it back.</summary>
public sealed class BossDieManager : TestManagerBase, IDieControlHost
{
    /// <param name="colorTrig">Kicked once it has started.</param>
    readonly record struct EffInfo(EffectInstance eff, int colorTrig);

    const string Machine = "Init";
    const int Loading = 0, Running = 1, Gone = 2;
    const float ReturnTime = 1, QuarterTurn = 90;

    [Authored("the figure faces it")] Transform CameraGroup;
    [Authored] Camera UnitCamera;
    [Authored] EffectTestUnit unit;
    [Authored("stands for every effect that a death asks for")] EffectInstance effect;
    [Authored] float effScale = 1;
    [Authored] CanvasGroup ButtonGroup;
    [Authored] UIProxyButton LeftCapButton, RightCapButton;
    [Authored] UICombo DieType;

    readonly List<EffInfo> effects = [];
    readonly Stack<EffectInstance> effPool = [];
    /// <summary>
    /// Parallel to dieTypeNames, both in the order of DieManager's presets, so currentDieTypeIndex
    /// serves both.
    /// </summary>
    int[] dieTypes = [];
    string[] dieTypeNames = [];
    /// <summary>
    /// unitLayer is read from the unit in Loading, given to new effects, and set on the unit again
    /// after each death.
    /// </summary>
    int unitLayer, currentDieTypeIndex;

    int currentDieType => dieTypes[currentDieTypeIndex];

    public Camera GetMainCamera(int layer) => UnitCamera;

    public void PrepareEffect(int effID) { }

    public void PlayEffect(IDyingUnit unit, int effID, Vector3 position, DirectionType dir, int colorTrigger)
    {
        // Only a new instance is subscribed to PlayStarted; a pooled one still has its handler,
        // and a second would kick the trigger twice. ReleasesItself is off so that an ended
        // instance can return to the pool.
        if (!effPool.TryPop(out var eff))
        {
            eff = Ovrane.Util.Instantiate(effect, effect.Transform.Parent!);
            eff.Owner.SetLayerRecursively(unitLayer);
            eff.PlayStarted += OnPlayedEffect;
            eff.ReleasesItself = false;
        }
        eff.Transform.Position = position;
        eff.Transform.LocalScale = new Vector3(effScale);
        eff.Transform.LocalAngles = new Vector3(0, dir == DirectionType.Left ? QuarterTurn : -QuarterTurn, 0);
        // Listed before Play, because OnPlayedEffect looks the trigger up in this list and may be
        // called from within Play.
        effects.Add(new(eff, colorTrigger));
        eff.Owner.Active = true;
        eff.Play();
    }

    /// <summary>
    /// Only changes the phase. Until UpdateInit returns to Running, DieManager is not updated and
    /// ended effects are not collected.
    /// </summary>
    public void OnFinishDead(IDyingUnit unit) => msm.GetSM(Machine).phase = Gone;

    protected override IEnumerator OnLoadedBg()
    {
        msm.GetSM(Machine).Start(UpdateInit);
        var deaths = DieManager.Instance;
        deaths.Init(this);
        dieTypes = [.. deaths.Presets.Select(static preset => preset.DieType)];
        dieTypeNames = [.. deaths.Presets.Select(static preset => preset.Owner.Name)];
        // Needs at least one preset, as currentDieType does with its starting index of 0.
        DieType.Text.Text = dieTypeNames[0];
        DieType.AddCallback(OnClickDieType);
        LeftCapButton.SetClickCallback(OnClickCaptureLeft);
        RightCapButton.SetClickCallback(OnClickCaptureRight);
        yield break;
    }

    void UpdateInit(MiniStateMachine sm)
    {
        // A phase whose condition does not hold matches no case, so the machine waits and asks
        // again at the next call.
        switch (sm.phase)
        {
            case Loading when unit.IsReady:
                unitLayer = unit.Owner.Layer;
                unit.SetLayer(unitLayer);
                foreach (var billboard in unit.Owner.GetAllBelow<Billboard>()) billboard.SetCameraTrans(CameraGroup);
                sm.phase = Running;
                break;
            case Running:
                DieManager.Instance.UpdateMe();
                RecycleEffects();
                break;
            case Gone when sm.elapsed >= ReturnTime:
                unit.SetLayer(unitLayer);
                unit.Owner.Active = ButtonGroup.Interactable = true;
                sm.phase = Running;
                break;
        }
    }

    void RecycleEffects()
    {
        // Goes backwards because RemoveAt moves later entries down. If the middle one of three is
        // removed, only the last moves, and that has been checked; going forwards would skip it.
        for (var i = effects.Count - 1; i >= 0; i--)
        {
            var eff = effects[i].eff;
            if (!eff.HasEnded) continue;
            eff.Stop();
            eff.Owner.Active = false;
            effPool.Push(eff);
            effects.RemoveAt(i);
        }
    }

    void OnPlayedEffect(EffectInstance started) =>
        started.KickTrigger(effects.Find(entry => entry.eff == started).colorTrig);

    void OnClickDieType() => DieType.Open(dieTypeNames, currentDieTypeIndex, index => currentDieTypeIndex = index);

    void OnClickCaptureLeft() => Die(DirectionType.Left);

    void OnClickCaptureRight() => Die(DirectionType.Right);

    void Die(DirectionType direction)
    {
        // Interactable doubles as the mark of a death in progress: it is false from here until the
        // Gone phase ends, so a second death cannot begin.
        if (!ButtonGroup.Interactable) return;
        ButtonGroup.Interactable = false;
        DieManager.Instance.Clear();
        DieManager.Instance.AddUnit(unit, currentDieType, direction, null);
    }
}
