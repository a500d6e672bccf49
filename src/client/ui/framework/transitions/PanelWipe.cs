namespace Tessary.UI;

/// <summary>The panels of a detail page come in from the edges and fade, one after the other.</summary>
public sealed class PanelWipe
{
    [AuthoredRecord]
    public struct Panel
    {
        public UIRect Node;
        /// <summary>Where it comes from, seen from its place.</summary>
        public Vector2 Offset;
        public float InDelay, OutDelay;
    }

    public const float WipeInBaseTime = 0.5f, WipeOutBaseTime = 0.35f;

    readonly Panel[] panels;
    readonly Vector2[] wnInitPositions;
    readonly UIWipeLogic[] wipeLogics;

    /// <param name="panels">Standing in their places.</param>
    public PanelWipe(Panel[] panels)
    {
        this.panels = panels;
        wnInitPositions = Array.ConvertAll(panels, static panel => panel.Node.AnchoredPosition);
        wipeLogics = Array.ConvertAll(panels, static panel => new UIWipeLogic(new()
        {
            MoveTargets = [panel.Node], FadeTargets = [panel.Node.Owner.GetOrAdd<CanvasGroup>()],
            SlideInFunction = Easing.OutCubic, SlideOutFunction = Easing.InQuint,
        }));
    }

    public void SetWipeNodeActive(bool active)
    {
        foreach (var panel in panels) panel.Node.Owner.Active = active;
    }

    /// <summary>Panels that are switched off stay off.</summary>
    public void CallWipe(UIWipeLogic.WipeMode wipeMode)
    {
        var isIn = wipeMode == UIWipeLogic.WipeMode.WipeIn;
        for (var i = 0; i < panels.Length; i++)
        {
            var isActive = panels[i].Node.Owner.Active;
            wipeLogics[i].WipeStart(wipeMode, isIn ? WipeInBaseTime : WipeOutBaseTime,
                isIn ? panels[i].InDelay : panels[i].OutDelay,
                [new(wnInitPositions[i] + panels[i].Offset, wnInitPositions[i])], [new(0, 1)], null);
            wipeLogics[i].SetActive(isActive);
        }
    }

    /// <returns>Some panel is still on its way.</returns>
    public bool UpdateWipe(float deltaTime)
    {
        var isMoving = false;
        foreach (var logic in wipeLogics) isMoving |= logic.UpdateLogic(deltaTime);
        return isMoving;
    }
}
