/*
 * Draws the editing marks as a child laid exactly over the text. Show receives places in the
 * text's own units and restarts the blinking; OnLateUpdate then toggles the caret and keeps
 * Input.TextArea at its place on the screen. Both ask for a new mesh, which BuildMesh makes from
 * the stored values.
 */
namespace Vantrel.UI;

/// <summary>The caret, the selection and the underline over a text that is being edited.</summary>
sealed class TextMarks : Graphic
{
    const float CaretWidth = 2, LineWidth = 2, BlinkSeconds = 0.5f;
    static readonly Color selectionColor = new(0.25f, 0.55f, 1, 0.4f);

    PlainText text = null!;
    (float From, float To) selection, underline;
    float caret;
    double shownAt;
    bool isCaretShown, isEditable;

    public static TextMarks Over(PlainText text)
    {
        var place = new SceneObject("Marks", text.Owner, rect: true) { Layer = text.Owner.Layer };
        place.Rect.FillParent();
        // With the same size and pivot, both rectangles share their local units, so places
        // measured in the text need no conversion.
        place.Rect.Pivot = text.Owner.Rect.Pivot;
        var marks = place.Add<TextMarks>();
        marks.text = text;
        marks.RaycastTarget = false;
        return marks;
    }

    public void Show(float caret, (float, float) selection, (float, float) underline, bool isEditable)
    {
        this.caret = caret;
        this.selection = selection;
        this.underline = underline;
        this.isEditable = isEditable;
        // Each call starts the blinking anew, so the caret stays visible while the player types or
        // moves it.
        shownAt = Time.Real;
        isCaretShown = isEditable;
        MarkVertices();
    }

    protected internal override void OnLateUpdate()
    {
        // Set each frame, since the text can move on the screen without a call to Show.
        Input.TextArea = isEditable ? OnScreen(LineAt(caret, CaretWidth)) : null;
        // Even half seconds show the caret: after 0.7 seconds the count is 1 and it is hidden,
        // after 1.2 it is 2 and visible.
        var show = isEditable && (int)((Time.Real - shownAt) / BlinkSeconds) % 2 == 0;
        if (show == isCaretShown) return;
        isCaretShown = show;
        MarkVertices();
    }

    protected override void BuildMesh(Mesh mesh)
    {
        if (selection.From != selection.To)
            mesh.AddQuad(LineAt(selection.From, selection.To - selection.From), Rect.Unit, selectionColor);
        if (underline.From != underline.To)
        {
            var line = LineAt(underline.From, underline.To - underline.From);
            mesh.AddQuad(new Rect(line.Min, new Vector2(line.Width, LineWidth)), Rect.Unit, text.Color);
        }
        if (isCaretShown) mesh.AddQuad(LineAt(caret - CaretWidth / 2, CaretWidth), Rect.Unit, text.Color);
    }

    /// <summary>As high as the text's line.</summary>
    Rect LineAt(float left, float width)
    {
        var area = Owner.Rect.Rect;
        var height = text.FontSize * 1.2f;
        var spare = area.Height - height;
        // The alignment's row, 0 for the top to 2 for the bottom, shares out the spare height:
        // with 16 spare, the line starts 16, 8 or 0 above the lower edge.
        var bottom = area.YMin + spare * (2 - (int)text.Alignment / 4) / 2;
        return new Rect(left, bottom, width, height);
    }

    Rect? OnScreen(Rect area)
    {
        if (Canvas?.Camera is not { } camera) return null;
        var min = camera.WorldToScreen(Transform.ToWorld(new Vector3(area.Min, 0))).AsVector2();
        var max = camera.WorldToScreen(Transform.ToWorld(new Vector3(area.Max, 0))).AsVector2();
        return new Rect(min, max - min);
    }
}
