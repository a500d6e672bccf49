using static Vantrel.Tests.Visual.Page;

namespace Vantrel.Tests.Visual.Scenes;

/// <summary>
/// Buttons in their states, toggles, sliders, text entry with a composition, a pulled list and an open drop-down.
/// </summary>
sealed class Controls : VisualScene
{
    static readonly Color paper = new(0.93f, 0.9f, 0.82f), ink = new(0.2f, 0.16f, 0.25f),
        accent = new(0.85f, 0.45f, 0.3f);
    Canvas canvas = null!;

    public override int Frames => 12;

    public override void Build()
    {
        AddFlatCamera();
        new SceneObject("Events").Add<EventSystem>();
        canvas = Open();
        AddButton("Normal", -230);
        AddButton("Pressed", 0);
        AddButton("Disabled", 230).Interactable = false;
        for (var i = 0; i < 3; i++) AddToggle(-300 + i * 60, isOn: i != 1);
        AddSlider(50, 0.3f, BarDirection.LeftToRight);
        AddSlider(250, 0.3f, BarDirection.RightToLeft);
        AddField(330, InputContent.Password, "secret").Text = "secret";
        var field = AddField(250, InputContent.Standard, "なまえ");
        AddList();
        AddDropDown();

        Input.PointerDown(0, PixelAt(0, 560));
        Input.PointerDown(1, PixelAt(-180, -100));
        field.Text = "こんにちは";
        Input.PointerDown(2, PixelAt(0, 250));
        Input.KeyDown(Key.Left);
        Input.TextComposed("みんな", 3);
        Input.PointerMove(1, PixelAt(-180, -300));
    }

    static Vector2 PixelAt(float x, float y) => new(x + 360, y + 640);

    Image Box(Component parent, float x, float y, float width, float height, Color color)
    {
        var image = Put<Image>(parent, x, y, width, height);
        image.Color = color;
        return image;
    }

    T Text<T>(Component parent, string text, TextAlignment alignment = TextAlignment.MiddleCenter)
        where T : TextGraphic, new()
    {
        var place = new SceneObject("Text", parent.Owner, rect: true);
        place.Rect.AnchorMin = Vector2.Zero;
        place.Rect.AnchorMax = Vector2.One;
        place.Rect.SizeDelta = new Vector2(-20, 0);
        var label = place.Add<T>();
        label.Text = text;
        label.Color = ink;
        label.Alignment = alignment;
        label.FontSize = 30;
        return label;
    }

    Button AddButton(string text, float x)
    {
        var face = Box(canvas, x, 560, 200, 80, paper);
        Text<Label>(face, text);
        var button = face.Owner.Add<Button>();
        button.Target = face;
        return button;
    }

    void AddToggle(float x, bool isOn)
    {
        var toggle = Box(canvas, x, 450, 44, 44, paper).Owner.Add<Toggle>();
        toggle.Mark = Box(toggle, 0, 0, 28, 28, accent);
        toggle.IsOn = isOn;
        toggle.Mark.Enabled = isOn;
    }

    void AddSlider(float x, float value, BarDirection direction)
    {
        var track = Box(canvas, x, 450, 160, 12, ink * 2);
        var slider = track.Owner.Add<Slider>();
        slider.Fill = Box(track, 0, 0, 0, 12, accent).Owner.Rect;
        slider.Handle = Box(track, 0, 0, 24, 40, paper).Owner.Rect;
        slider.Direction = direction;
        slider.Value = value;
    }

    InputField AddField(float y, InputContent content, string hint)
    {
        var field = Box(canvas, 0, y, 640, 60, paper).Owner.Add<InputField>();
        field.Content = content;
        field.Hint = Text<PlainText>(field, hint);
        field.Display = Text<PlainText>(field, "", TextAlignment.MiddleLeft);
        return field;
    }

    void AddList()
    {
        var window = Box(canvas, -180, -200, 280, 700, ink);
        window.Owner.Add<RectMask>();
        var content = new SceneObject("Content", window.Owner, rect: true).Rect;
        content.AnchorMin = new(0, 1);
        content.AnchorMax = Vector2.One;
        content.Pivot = new(0.5f, 1);
        content.SizeDelta = Vector2.Zero;
        var rows = content.Owner.Add<LayoutGroup>();
        rows.Direction = LayoutDirection.Vertical;
        rows.Spacing = 10;
        rows.Padding = new Vector4(10);
        rows.FillAcross = true;
        content.Owner.Add<ContentFitter>();
        for (var i = 1; i <= 12; i++) Text<Label>(Box(rows, 0, 0, 0, 90, Color.Lerp(paper, accent, i / 12f)), $"{i}");
        var bar = Box(canvas, -20, -200, 14, 700, ink).Owner.Add<ScrollBar>();
        bar.Handle = Box(bar, 0, 0, 14, 0, accent).Owner.Rect;
        var view = window.Owner.Add<ScrollView>();
        view.Content = content;
        view.Horizontal = false;
        view.VerticalBar = bar;
    }

    void AddDropDown()
    {
        var face = Box(canvas, 180, 100, 300, 60, paper);
        var list = Box(face, 0, -130, 300, 180, ink);
        list.Owner.Add<LayoutGroup>().Direction = LayoutDirection.Vertical;
        var row = Box(list, 0, 0, 300, 60, accent);
        Text<Label>(row, "", TextAlignment.MiddleLeft);
        var choice = face.Owner.Add<DropDown>();
        choice.Caption = Text<Label>(face, "", TextAlignment.MiddleLeft);
        choice.List = list.Owner;
        choice.Row = row.Owner;
        choice.SetOptions(["Fire", "Ice", "Thunder"]);
        choice.Value = 1;
        choice.Open();
    }
}
