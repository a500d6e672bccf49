using System.Numerics;
using Ovrane;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>The parts of the page come in from the edges, one after the other.</summary>
public sealed partial class UIArkDetail
{
    const float WipeInBaseTime = 0.5f, WipeOutBaseTime = 0.35f;

    /// <summary>Name, buttons, level, values, tank, description, skills, footer, soul cost.</summary>
    static readonly (Vector2 Offset, float InDelay, float OutDelay)[] wipeTable =
    [
        (new(0, 350), 0, 0), (new(300, 0), 0.1f, 0.05f), (new(-450, 0), 0.2f, 0.1f), (new(-600, 0), 0.3f, 0.15f),
        (new(350, 0), 0.3f, 0.15f), (new(0, -500), 0.4f, 0.15f), (new(0, -600), 0.45f, 0.2f),
        (new(0, -500), 0.5f, 0.2f), (new(0, 0), 1, 0),
    ];

    [Authored("in the order in which they come")] CanvasGroup[] wipeNodes = [];

    (UIWipeLogic Logic, UIWipeLogic.PositionSegment Way)[] wipeLogics = [];
    Action? wipeCallback;
    bool isWiping;

    void InitWipeDefine() => wipeLogics =
    [
        .. wipeNodes.Zip(wipeTable, static (node, row) => (new UIWipeLogic(new()
        {
            MoveTargets = [node.Owner.Rect], FadeTargets = [node],
            SlideInFunction = Easing.OutCubic, SlideOutFunction = Easing.InQuint,
        }), new UIWipeLogic.PositionSegment(node.Owner.Rect.AnchoredPosition + row.Offset,
            node.Owner.Rect.AnchoredPosition))),
    ];

    void HideWipeNodes()
    {
        foreach (var node in wipeNodes) node.Owner.Active = false;
    }

    void WipeIn()
    {
        foreach (var node in wipeNodes) (node.Owner.Active, node.Alpha) = (true, 0);
        Wipe(UIWipeLogic.WipeMode.WipeIn, null);
    }

    void WipeOut(Action? ended = null) => Wipe(UIWipeLogic.WipeMode.WipeOut, HideWipeNodes + ended);

    void Wipe(UIWipeLogic.WipeMode mode, Action? ended)
    {
        (isWiping, wipeCallback) = (true, ended);
        SetActiveLocalBlocker(true);
        Show(true);
        var isIn = mode == UIWipeLogic.WipeMode.WipeIn;
        for (var i = 0; i < wipeLogics.Length; i++)
            wipeLogics[i].Logic.WipeStart(mode, new(isIn ? WipeInBaseTime : WipeOutBaseTime,
                isIn ? wipeTable[i].InDelay : wipeTable[i].OutDelay, [wipeLogics[i].Way], [new(0, 1)], null));
    }

    void UpdateWipe()
    {
        if (!isWiping) return;
        var isMoving = false;
        foreach (var (logic, _) in wipeLogics) isMoving |= logic.UpdateLogic(Time.Delta);
        if (!isMoving) EndWipe();
    }

    void EndWipe()
    {
        (var ended, wipeCallback, isWiping) = (wipeCallback, null, false);
        SetActiveLocalBlocker(false);
        ended?.Invoke();
    }
}
