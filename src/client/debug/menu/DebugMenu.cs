using Ovrane.Localization;
using Tessary.Common.Debugging;
using Vantrel.Assets;

namespace Tessary;

/// <summary>
/// The developers' overlay. Three fingers or F3 show the frame rate and memory, four or F4 the menu. It reads the
/// fingers itself, so that it works while the game has touches switched off.
/// </summary>
public sealed partial class DebugMenu : Component
{
    /// <summary>Frames after opening in which taps don't count.</summary>
    const int DelayCount = 5;
    const float MenuOfsX = 10, MenuOfsY = 180, MenuLineHeight = 48, MenuIndent = 48;

    static readonly Color DisabledColor = new(0.3f, 0.3f, 0.3f);

    [Authored] Label FpsText, MenuItemText;
    [Authored] UIRect DebugMenuLayer;
    [Authored] SceneObject Mask, MemoryInfoLayer;
    [Authored] DebugInformation heapOverlay;
    [Authored] DebugInformationEx figuresOverlay;

    readonly List<Label> MenuTexts = [];
    readonly List<(DebugMenuItem Item, int Level)> lines = [];
    readonly MemoryInfo memory = new();
    /// <summary>Outlasts the shared interface, which the title makes anew.</summary>
    static bool showHUD;

    bool showMenu, showFps = true, showMemory, sampleMemory, menuModified;
    int touchDelayCount, frameCount;
    SceneTypes drawnScene;

    /// <summary>A gesture was made, and its fingers are still down.</summary>
    bool showMenuPhase;
    float elapsed;

    public static DebugMenu? Instance { get; private set; }

    static SceneTypes CurrentScene => AppManager.Instance.SceneController.CurrentSceneType;

    Vector2 CanvasSize => Owner.Rect.Rect.Size;

    int MaxMenuLines => lines.Count;

    /// <summary>Neither gesture works while it is set.</summary>
    public bool IsFourTapMenuSkip { get; set; }

    /// <summary>Over the shared interface, which must be there; it goes with it.</summary>
    public static DebugMenu CreateInstance()
    {
        if (Instance != null) return Instance;
        var camera = CommonUIManager.Instance.GetCoverCamera()!;
        var canvas = BuiltIn.Get<SceneObject>("Common/UI/DebugMenuCanvas")!.Copy(camera.Transform.Parent);
        canvas.Get<Canvas>()!.Camera = camera;
        return Instance = canvas.Get<DebugMenu>()!;
    }

    public void ShowHUD(bool show)
    {
        showHUD = show;
        ShowFPS(showFps);
        ShowMemory(showMemory);
        SetModifiedMenu();
    }

    public void ShowFPS(bool show)
    {
        showFps = show;
        FpsText.Owner.Active = show && showHUD;
    }

    public void ShowMemory(bool show)
    {
        showMemory = show;
        sampleMemory |= show;
        MemoryInfoLayer.Active = show && showHUD;
        heapOverlay.showMemory = show;
    }

    public void ShowMenu(bool show)
    {
        DebugMenuLayer.Owner.Active = Mask.Active = showMenu = show;
        touchDelayCount = DelayCount;
        SetModifiedMenu();
    }

    /// <summary>Has the lines written anew.</summary>
    public void SetModifiedMenu() => menuModified = true;

    protected override void OnStart()
    {
        memory.Setup(MemoryInfoLayer, AllMemAssignSetHD);
        Root = BuildTree();
        ShowHUD(showHUD);
        ShowMenu(showMenu);
    }

    protected override void OnUpdate()
    {
        if (touchDelayCount > 0) touchDelayCount--;
        CountFrame();
        if (sampleMemory) memory.Update();
        if (IsFourTapMenuSkip) return;
        CheckGestures();
        if (Input.Touches is [{ Phase: TouchPhase.Began } touch]) OnTap(touch.Position);
        if (showMenu && (menuModified || drawnScene != CurrentScene)) DrawMenu();
    }

    void CountFrame()
    {
        frameCount++;
        if ((elapsed += Time.UnscaledDelta) < 1) return;
        FpsText.Text = string.Create(CultureInfo.InvariantCulture, $"FPS:{frameCount / elapsed:0.0}");
        frameCount = 0;
        elapsed = 0;
    }

    /// <summary>One gesture does one thing, however many fingers join it.</summary>
    void CheckGestures()
    {
        var fingers = showMenuPhase ? 0 : Input.Touches.Length;
        if (fingers == 3 || Input.WasPressed(Key.F3)) ShowHUD(!showHUD);
        if (fingers == 4 || Input.WasPressed(Key.F4)) ShowMenu(!showMenu);
        showMenuPhase = fingers is 3 or 4 || (showMenuPhase && Input.Touches.Length > 0);
    }

    void OnTap(Vector2 position)
    {
        var place = new Vector2(position.X / Screen.Width, 1 - position.Y / Screen.Height);
        if (!showMenu)
        {
            // Both lie at the top, so one takes the other's place.
            if (figuresOverlay.TakeTap(place)) heapOverlay.Hide();
            else if (heapOverlay.TakeTap(place)) figuresOverlay.Hide();
            return;
        }
        var line = (int)((place.Y * CanvasSize.Y - MenuOfsY) / (MenuLineHeight * DebugMenuLayer.LocalScale.Y));
        if (touchDelayCount > 0 || line < 0 || line >= MaxMenuLines) return;
        lines[line].Item.Activate();
        SetModifiedMenu();
    }

    void DrawMenu()
    {
        menuModified = false;
        drawnScene = CurrentScene;
        lines.Clear();
        Root.ListChildren(lines, 0);
        while (MenuTexts.Count < lines.Count) MenuTexts.Add(Ovrane.Util.Instantiate(MenuItemText, DebugMenuLayer));
        for (var i = 0; i < MenuTexts.Count; i++)
        {
            var text = MenuTexts[i];
            text.Owner.Active = i < lines.Count;
            if (i >= lines.Count) continue;
            var (item, level) = lines[i];
            text.Text = item.Text;
            text.Color = item.IsSelectable ? Color.White : DisabledColor;
            text.Owner.Rect.AnchoredPosition = new Vector2(MenuOfsX + MenuIndent * level, -MenuLineHeight * i);
        }
        // With all groups open, the lines wouldn't fit.
        var room = (CanvasSize.Y - MenuOfsY) / (MenuLineHeight * lines.Count);
        DebugMenuLayer.LocalScale = new Vector3(Math.Min(1, room));
    }
}

/// <summary>A line of the debug menu: an action, a check box or a group.</summary>
public sealed class DebugMenuItem(string label, Action? callback = null)
{
    public DebugMenuItem[] subMenu { get; init; } = [];
    public bool expanded { get; set; }

    /// <summary>Makes it a check box.</summary>
    public Func<bool>? check { get; init; }

    public Func<string>? getStateText { get; init; }

    /// <summary>Where it can be used; null for everywhere.</summary>
    public SceneTypes[]? sceneFilter { get; init; }

    public bool IsSelectable => (callback is not null || subMenu.Length > 0)
        && sceneFilter?.Contains(AppManager.Instance.SceneController.CurrentSceneType) != false;

    public string Text => (subMenu.Length == 0 ? "> " : expanded ? "- " : "+ ")
        + (check is null ? "" : check() ? "[x]" : "[  ]") + Wording.Of(label) + getStateText?.Invoke();

    /// <param name="set">Gets the value that the box flips to.</param>
    public static DebugMenuItem Check(string label, Func<bool> get, Action<bool> set) =>
        new(label, () => set(!get())) { check = get };

    public void Activate()
    {
        if (!IsSelectable) return;
        expanded = !expanded;
        callback?.Invoke();
    }

    public void ListChildren(List<(DebugMenuItem, int)> lines, int level)
    {
        foreach (var item in subMenu)
        {
            lines.Add((item, level));
            if (item.expanded) item.ListChildren(lines, level + 1);
        }
    }
}
