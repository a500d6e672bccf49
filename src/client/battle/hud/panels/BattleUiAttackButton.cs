/*
 * Follows one finger from press to release and makes an attack or a movement of it. OnPointerDown
 * notes the finger and its place, OnDrag steers through the manager's InputMng, and OnPointerUp
 * decides whether it was a tap and tells mainPanel. The state in touchFlg ties these together, and
 * EndPressing resets it along with the knob and the input. While IsEnableMove holds the button
 * acts as a stick; otherwise it is a plain button that a finger can leave and enter again.
 */
namespace Tessary.Battle.UI;

/// <summary>
/// Attacks when tapped, and moves the operated unit when dragged. A broken unit struggles with each stroke.
/// </summary>
public class BattleUiAttackButton : CustomComponent, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, IBeginDrag,
    IDrag
{
    /// <summary>
    /// Down comes with the press, and the others are added to it. Drag lets the stick steer, Move
    /// records that the unit was steered, and Exit that the finger has left the plain button.
    /// </summary>
    [Flags]
    enum TouchState { None = 0, Down = 1, Drag = 2, Move = 4, Exit = 16 }

    const int AnimLayer = 1;

    [Authored(Optional = true)] BattleUiPanelMain? mainPanel;
    [Authored("shown while it is a stick")] Graphic[] moveIndicators = [];
    [Authored("grey in the automatic battle")] Graphic[] colorChangeImages = [];
    [Authored] Animator anime;
    [Authored("the knob")] public Transform moveRoot;
    [Authored("how far the knob goes, in canvas units")] int MovementRange = 40;
    [Authored("the share of that from which the unit moves")] float CheckRange = 0.3f;
    [Authored("the share of that which counts as a stroke")] float GachaThreshold = 0.9f;

    BattleManager manager;
    BattleUIManager uiManager;
    TouchState touchFlg;
    Vector2 pressPos;

    /// <summary>The one that holds it: the other hand may be on the skills.</summary>
    int finger;

    bool gachaFlip, fullAuto, disabled;

    /// <summary>
    /// Before Init there is no uiManager, which counts as not enabled.
    /// </summary>
    public bool IsEnable => !fullAuto && !disabled && uiManager != null && uiManager.IsEnable;

    public bool IsEnableMove => manager.InputMng.IsEnable;

    public bool IsGrayedOut => fullAuto;

    public void Init(BattleManager mng, BattleUIManager uiMng)
    {
        manager = mng;
        uiManager = uiMng;
        touchFlg = TouchState.None;
        UpdateMoveIndicator();
    }

    public void UpdateMe()
    {
        if (uiManager.IsEnable) UpdateMoveIndicator();
    }

    void UpdateMoveIndicator()
    {
        foreach (var indicator in moveIndicators) indicator.SetShown(IsEnableMove);
    }

    public void SetFullAuto(bool isOn)
    {
        fullAuto = isOn;
        var color = isOn ? UIConst.GrayedColor : Color.White;
        foreach (var graphic in colorChangeImages) graphic.Color = color;
        foreach (var graphic in moveIndicators) graphic.Color = color;
    }

    public void SetDisabled(bool isOn)
    {
        disabled = isOn;
        if (isOn) EndPressing();
    }

    public void Flash() => anime.Play("Flash", AnimLayer);

    /// <summary>Whatever the other hand has opened answers it, though this finger is still down.</summary>
    public void Reset()
    {
        if (touchFlg == TouchState.None) return;
        // Comes before LetGo, so that a handler called from there finds Down cleared and can't
        // take the release for a tap.
        EndPressing();
        if (EventSystem.Current is { Exists: true } events) events.LetGo(finger);
    }

    public void EndPressing()
    {
        anime.Play("Normal", AnimLayer);
        touchFlg = TouchState.None;
        moveRoot.LocalPosition = Vector3.Zero;
        manager.IfExists?.InputMng.Stop(true);
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!IsEnable) EndPressing();
        else if (!Has(TouchState.Down))
        {
            // Assigned, not added, which drops flags of an earlier touch. A second finger doesn't
            // get here while the first is down.
            touchFlg = TouchState.Down;
            gachaFlip = false;
            finger = e.Finger;
            // Kept in the button's own coordinates, like the place in OnDrag, so their difference
            // can be compared with MovementRange.
            pressPos = PlaceOf(e);
            manager.InputMng.ShouldBeRelease = false;
            anime.Play("Pressed", AnimLayer);
        }
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (IsHeldBy(e) && IsEnable && IsEnableMove) touchFlg |= TouchState.Drag;
    }

    public void OnDrag(PointerEvent e)
    {
        if (!IsHeldBy(e) || !IsEnable || !IsEnableMove || !Has(TouchState.Drag)) return;
        var offset = PlaceOf(e) - pressPos;
        var reach = offset.Length() / MovementRange;
        // With a range of 40, an offset of 60 has a reach of 1.5 and is cut back to 40. The knob
        // stops at the rim, while reach stays 1.5 for the tests below.
        if (reach > 1) offset /= reach;
        moveRoot.LocalPosition = new Vector3(offset, 0);

        if (manager.OperationUnit != null && manager.OperationUnit.Status.IsInBreak)
        {
            // A stroke counts once on passing the threshold, and the stick must come back before
            // the next. At 0.9, the reaches 0.5, 0.95, 1.2, 0.4 and 0.95 make two strokes.
            if (reach > GachaThreshold && !gachaFlip) manager.OnStrokeStick();
            gachaFlip = reach > GachaThreshold;
        }
        else if (reach > CheckRange)
        {
            // Stays set when the stick returns to the middle: the unit stops there, but the
            // release no longer attacks. The vector is normalized, so only the direction reaches
            // the input.
            touchFlg |= TouchState.Move;
            manager.InputMng.SetInputVector(Vector2.Normalize(offset));
        }
        else manager.InputMng.Stop(false);
    }

    public void OnPointerExit(PointerEvent e)
    {
        if (!IsHeldBy(e)) return;
        // A touch that was broken off has no other last word.
        if (!ReferenceEquals(e.Pressed, Owner)) EndPressing();
        else if (!IsEnableMove)
        {
            touchFlg |= TouchState.Exit;
            anime.Play("Normal", AnimLayer);
        }
    }

    public void OnPointerEnter(PointerEvent e)
    {
        if (!IsHeldBy(e) || IsEnableMove || !Has(TouchState.Exit)) return;
        // Down remains, so a finger that comes back before its release can still make a tap.
        touchFlg &= ~(TouchState.Exit | TouchState.Move);
        anime.Play("Pressed", AnimLayer);
    }

    public void OnPointerUp(PointerEvent e)
    {
        // While one finger holds the button, the release of another is ignored.
        if (manager == null || (Has(TouchState.Down) && e.Finger != finger)) return;
        // Worked out before EndPressing clears the flags it reads. The attack itself follows after
        // that, once the knob and the movement are reset.
        var isTap = Has(TouchState.Down) && IsEnable && !Has(TouchState.Exit)
            && !(IsEnableMove && Has(TouchState.Move));
        EndPressing();
        manager.InputMng.ShouldBeRelease = false;
        if (isTap && mainPanel != null) mainPanel.OnTouchAttackBtn();
    }

    protected override void OnDisabled() => Reset();

    bool Has(TouchState state) => (touchFlg & state) != 0;

    bool IsHeldBy(PointerEvent e) => Has(TouchState.Down) && e.Finger == finger;

    Vector2 PlaceOf(PointerEvent e) => UIBase.ScreenPosToLocal(Owner.Rect, e.Position);
}
