using System.Collections;
using System.Numerics;
using Tessary.Battle.Common;
using Tessary.Battle.Constants;
using Tessary.Common;
using Tessary.Scene;
using Tessary.UI;
using Tessary.UI.Base;
using Vantrel;
using Vantrel.Effects;
using Vantrel.Rendering;
using Vantrel.UI;

namespace Tessary;

/// <summary>Lets a figure die in each of the ways there are, to either side, and brings it back.</summary>
public sealed class BossDieManager : TestManagerBase, IDieControlHost
{
    const float ReturnTime = 1, QuarterTurn = 90;

    [Authored] Camera UnitCamera;
    [Authored] EffectTestUnit unit;
    [Authored("stands for every effect that a death asks for")] EffectInstance effect;
    [Authored] float effScale = 1;
    [Authored] CanvasGroup ButtonGroup;
    [Authored] UIProxyButton LeftCapButton, RightCapButton;
    [Authored] UICombo DieType;

    int currentDieType;

    public Camera GetMainCamera(int layer) => UnitCamera;

    public void PrepareEffect(int effID) { }

    public void PlayEffect(IDyingUnit unit, int effID, Vector3 position, DirectionType dir, int colorTrigger)
    {
        var copy = Ovrane.Util.Instantiate(effect, effect.Transform.Parent!);
        (copy.Transform.Position, copy.Transform.LocalScale) = (position, new Vector3(effScale));
        copy.Transform.LocalAngles = new Vector3(0, dir == DirectionType.Left ? QuarterTurn : -QuarterTurn, 0);
        copy.Owner.SetLayerRecursively(Owner.Layer);
        copy.PlayStarted += started => started.KickTrigger(colorTrigger);
        copy.PlayEnded += static ended => Destroy(ended.Owner);
        copy.Owner.Active = true;
        copy.Play();
    }

    public void OnFinishDead(IDyingUnit unit) => StartRoutine(BringBack());

    protected override IEnumerator OnLoadedBg()
    {
        var deaths = DieManager.Instance;
        deaths.Init(this);
        currentDieType = deaths.Presets[0].DieType;
        DieType.Offer([.. deaths.Presets.Select(static preset => preset.Owner.Name)], 0,
            index => currentDieType = deaths.Presets[index].DieType);
        LeftCapButton.SetClickCallback(() => Die(DirectionType.Left));
        RightCapButton.SetClickCallback(() => Die(DirectionType.Right));
        while (!unit.IsReady) yield return null;
    }

    protected override void OnUpdate()
    {
        if (IsReady) DieManager.Instance.UpdateMe();
    }

    void Die(DirectionType direction)
    {
        if (!IsReady || !ButtonGroup.Interactable) return;
        ButtonGroup.Interactable = false;
        DieManager.Instance.Clear();
        DieManager.Instance.AddUnit(unit, currentDieType, direction, null);
    }

    IEnumerator BringBack()
    {
        yield return Wait.Seconds(ReturnTime);
        unit.SetLayer(Owner.Layer);
        unit.Owner.Active = ButtonGroup.Interactable = true;
    }
}
