/*
 * Shows the edited text and turns presses and drags into caret positions. ShowText joins the
 * editor's text with a running composition, lays it out, slides it and then places the marks, so
 * code that changes the editor calls it afterwards. PlaceOf gives the horizontal place of a text
 * index for hits, sliding and marks alike. This works only while an index into Display.Characters
 * is also an index into the shown text.
 */
namespace Vantrel.UI;

public partial class InputField
{
    const char Dot = '•';
    const double DoublePressSeconds = 0.3;

    PlainText? display;
    TextMarks? marks;
    Vector2 home;
    /// <summary>
    /// Infinitely long ago, so the first press can't count as a double one.
    /// </summary>
    double lastPress = double.NegativeInfinity;

    [Authored("shows the text, as wide as there is room; what is longer slides under the caret")]
    public PlainText? Display
    {
        get => display;
        set
        {
            display = value;
            if (IsCreated) PrepareDisplay();
        }
    }

    [Authored("shown while the text is empty", Optional = true)]
    public Graphic? Hint { get; set; }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!IsPressed) return;
        Focus();
        PointAt(e, select: Input.IsShiftHeld);
        if (Time.Real - lastPress < DoublePressSeconds) editor.SelectWord();
        lastPress = Time.Real;
        ShowText();
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!IsPressed || e.Finger > 0) return;
        PointAt(e, select: true);
        ShowText();
    }

    void PointAt(PointerEvent e, bool select)
    {
        // During a composition the display holds units that the editor's text lacks, so its
        // indices would not fit the editor.
        if (Display == null || composition.Length > 0) return;
        if (!ScreenPoint.TryToLocal(Display.Owner.Rect, e.Position, out var point)) return;
        // Counts the characters whose middle lies left of the point: with edges at 0, 10 and 20, a
        // press at 14 gives index 1.
        var index = 0;
        var count = Display.Characters.Length;
        while (index < count && (PlaceOf(index) + PlaceOf(index + 1)) / 2 < point.X) index++;
        editor.MoveTo(index, select);
    }

    void PrepareDisplay()
    {
        if (Display != null)
        {
            Display.Wrap = false;
            home = Display.Owner.Rect.AnchoredPosition;
        }
        ShowText();
    }

    void ShowText()
    {
        if (!IsCreated) return;
        if (Hint != null) Hint.Enabled = editor.Text.Length == 0 && composition.Length == 0;
        if (Display == null) return;
        var text = composition.Length == 0
            ? editor.Text
            : string.Concat(editor.Text.AsSpan(0, editor.Start), composition, editor.Text.AsSpan(editor.End));
        // One dot for each UTF-16 unit keeps the indices equal to those of the text.
        Display.Text = Content == InputContent.Password ? new string(Dot, text.Length) : text;
        // Slide and ShowMarks read the measured characters, which must already be those of the new
        // text.
        Display.RebuildNow();
        Slide();
        ShowMarks();
    }

    /// <summary>Keeps the caret in sight and leaves no gap at the ends of a long text.</summary>
    void Slide()
    {
        var place = Display!.Owner.Rect;
        var view = place.Rect;
        var shift = 0f;
        if (Display.MeasuredWidth > view.Width)
        {
            var caret = PlaceOf(CaretIndex);
            shift = place.AnchoredPosition.X - home.X;
            // With a view from 0 to 100 and the caret at 180, a shift of 0 becomes -80. Without
            // the focus the text goes back to its beginning.
            shift = IsFocused ? Math.Clamp(shift, view.XMin - caret, view.XMax - caret) : view.XMin - PlaceOf(0);
            // For text from 0 to 250 in that view this allows -150 to 0. Math.Clamp throws if its
            // bounds cross, hence the width check above.
            shift = Math.Clamp(shift, view.XMax - PlaceOf(Display.Characters.Length), view.XMin - PlaceOf(0));
        }
        place.AnchoredPosition = home + new Vector2(shift, 0);
    }

    void ShowMarks()
    {
        if (marks == null)
        {
            if (!IsFocused) return;
            marks = TextMarks.Over(Display!);
        }
        marks.Owner.Active = IsFocused;
        if (!IsFocused) return;
        var isComposing = composition.Length > 0;
        marks.Show(PlaceOf(CaretIndex),
            selection: isComposing ? default : (PlaceOf(editor.Start), PlaceOf(editor.End)),
            underline: isComposing ? (PlaceOf(editor.Start), PlaceOf(editor.Start + composition.Length)) : default,
            isEditable: !ReadOnly);
    }

    /// <summary>
    /// The composition is shown in the place of the selection, so its caret counts from the
    /// selection's start.
    /// </summary>
    int CaretIndex => composition.Length > 0 ? editor.Start + compositionCaret : editor.Caret;

    /// <summary>Left edge of a character, or the end of the text, in the display's units.</summary>
    float PlaceOf(int index)
    {
        var characters = Display!.Characters;
        if (characters.Length > 0)
            return index < characters.Length ? characters[index].Left : characters[^1].Left + characters[^1].Advance;
        // Without characters the alignment decides: remainder 0 is the left edge, 2 the right
        // edge, others the middle.
        var rect = Display.Owner.Rect.Rect;
        return rect.XMin + rect.Width * ((int)Display.Alignment % 4) switch { 0 => 0, 2 => 1, _ => 0.5f };
    }
}
