using Vantrel.Assets;

namespace Tessary;

/// <summary>
/// A list of texts that opens below a control. Everyone shares one; it tells one choice and waits to be closed.
/// </summary>
public partial class UIPulldown : Component
{
    /// <param name="index">−1 for a tap outside.</param>
    public delegate void SelectCallback(int index);

    const string TemplatePath = "Common/UI/Pulldown";

    /// <summary>How much wider than its control the list is, and how far below.</summary>
    const int ExtraWidth = 4, Distance = 20;

    /// <summary>Scenes may set their own.</summary>
    public static UIPulldown? Instance;

    [Authored] Image Frame;
    [Authored("the first line; the others are copies")] Label Renderer;
    [Authored("marks the chosen line; has the size of a line")] UIRect Selector;
    [Authored("catches taps beside the list; has a button")] UIRect Backdrop;
    [Authored] ScrollView ScrollRect;
    [Authored("inside the frame")] int HorzMargin = 12, VertMargin = 8;
    [Authored("without scrolling")] int MaxVisibleLines = 6;

    readonly List<Label> Items = [];
    SelectCallback? callback;
    bool initialized;
    int _selectedIndex = -1;
    int ItemWidth, ItemHeight, frameWidth, frameHeight, numItems;

    /// <summary>The marked line, which is scrolled into view; −1 for none.</summary>
    public int selectedIndex
    {
        get => _selectedIndex;
        set
        {
            _selectedIndex = value;
            Selector.Owner.Active = value >= 0;
            if (value >= 0) Selector.AnchoredPosition = PositionOf(value);
            ScrollRect.VerticalPosition = ScrollTo(value);
        }
    }

    int TotalItemHeight => numItems * ItemHeight;

    /// <summary>The shared list, made at first use. Whoever opens it gives it a parent on a canvas.</summary>
    public static UIPulldown GetInstance()
    {
        if (Instance != null) return Instance;
        var template = BuiltIn.Get<SceneObject>(TemplatePath);
        if (template == null) throw new InvalidOperationException($"The program has no \"{TemplatePath}\".");
        var list = template.Copy();
        list.Name = "Pulldown";
        return Instance = list.Get<UIPulldown>()!;
    }

    public void Create(string[] datas)
    {
        Init();
        Clear();
        numItems = datas.Length;
        frameHeight = Math.Min(numItems, MaxVisibleLines) * ItemHeight + 2 * VertMargin;
        ApplyFrameSize();
        ScrollRect.Content!.SetSize(1, TotalItemHeight);
        for (var i = 0; i < numItems; i++)
        {
            var line = i == 0 ? Renderer : Renderer.Owner.Copy(ScrollRect.Content).Get<Label>()!;
            line.Owner.Active = true;
            line.Text = datas[i];
            line.Owner.Rect.AnchoredPosition = PositionOf(i);
            Items.Add(line);
        }
    }

    /// <param name="anchorPosition">The middle of the control, in the scene.</param>
    public void StartSelect(Vector2 anchorPosition, int width, int selectedIndex, SelectCallback callback)
    {
        var own = Owner.Rect;
        var parent = Owner.Parent!.Rect;
        this.callback = callback;
        frameWidth = width + ExtraWidth;
        own.SetSize(0, frameWidth);
        var place = parent.ToLocal(new Vector3(anchorPosition, parent.Position.Z)).AsVector2();
        place.Y -= frameHeight * 0.5f + Distance;
        if (ScreenPoint.TryToLocal(parent, Vector2.Zero, out var corner))
            place.Y = Math.Max(place.Y, corner.Y + frameHeight * 0.5f);
        own.LocalPosition = new Vector3(place, 0);
        OpenBackdrop(parent);
        Owner.Active = true;
        own.SetAsLastSibling();
        this.selectedIndex = selectedIndex;
    }

    public void EndSelect()
    {
        Owner.Active = false;
        Backdrop.SetParent(Transform);
    }

    /// <summary>Tells a choice once for each opening. The list stays until its owner closes it.</summary>
    protected virtual void OnClickItem(int index)
    {
        var told = callback;
        callback = null;
        told?.Invoke(index);
    }

    void OnClickBackdrop() => OnClickItem(-1);

    void Init()
    {
        if (initialized) return;
        initialized = true;
        ItemWidth = (int)Selector.Width;
        ItemHeight = (int)Selector.Height;
        frameWidth = ItemWidth + 2 * HorzMargin;
        frameHeight = 2 * VertMargin;
        ApplyFrameSize();
        Backdrop.Owner.Get<Button>()!.Clicked.Add(OnClickBackdrop);
    }

    void Clear()
    {
        foreach (var line in Items)
        {
            if (line == null) continue;
            line.Owner.Active = false;
            if (line != Renderer) Destroy(line.Owner);
        }
        Items.Clear();
    }

    void ApplyFrameSize()
    {
        Frame.Owner.Rect.SetSize(0, frameWidth);
        Frame.Owner.Rect.SetSize(1, frameHeight);
    }

    /// <summary>Behind the list, over the whole screen.</summary>
    void OpenBackdrop(UIRect parent)
    {
        Backdrop.SetParent(parent);
        if (Owner.GetAbove<Canvas>() is { } canvas)
        {
            var screen = canvas.Root.Owner.Rect;
            Backdrop.LocalPosition = parent.ToLocal(screen.Position);
            Backdrop.SetSize(0, screen.Width);
            Backdrop.SetSize(1, screen.Height);
        }
        Backdrop.Owner.Active = true;
        Backdrop.SetAsLastSibling();
    }

    Vector2 PositionOf(int index) => new(0, (numItems * 0.5f - index - 0.5f) * ItemHeight);

    /// <summary>Moves only as far as the line needs; 1 is the top.</summary>
    float ScrollTo(int index)
    {
        var hidden = numItems - MaxVisibleLines;
        if (hidden <= 0 || index < 0) return 1;
        var first = (int)MathF.Floor((1 - ScrollRect.VerticalPosition) * hidden + 0.001f);
        if (index < first) return 1 - (float)index / hidden;
        if (index < first + MaxVisibleLines) return ScrollRect.VerticalPosition;
        return 1 - (float)Math.Clamp(index - MaxVisibleLines + 1, 0, hidden) / hidden;
    }

    protected override void OnDestroyed()
    {
        Clear();
        // It may lie outside, over everything.
        if (Backdrop != null) Destroy(Backdrop.Owner);
    }
}
