namespace Tessary.Scene;

/// <summary>Base of the developers' scenes: they wait for the resources, show no bars, and lead back.</summary>
public abstract class DebugScene : BaseScene
{
    [Authored(Optional = true)] UIProxyButton? returnButton;

    protected static SceneController Controller => AppManager.Instance.SceneController;

    public override void OnBackKey() => ScenePop();

    protected override void OnAwake() => AppManager.Instance.SetupResources();

    /// <summary>Lets the home's pages open in this scene.</summary>
    /// <param name="ground">The bars to show while none is open.</param>
    public static IEnumerator PreparePages(UIRect layer, PageContext? ground = null)
    {
        var pages = UIPageManager.Instance;
        pages.PageLayer = layer;
        pages.PageCanvas = layer.Owner.GetAbove<Canvas>()!;
        yield return pages.LoadHomeScenePages();
        pages.ClearPageStack(false, false);
        pages.Setup(null, ground, ground is not null);
    }

    protected virtual IEnumerator Prepare()
    {
        yield break;
    }

    protected sealed override IEnumerator OnSceneStart()
    {
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        CommonUIManager.Instance.HideCommonUI(true, CommonUIManager.ShowMode.All);
        returnButton.IfExists?.SetClickCallback(OnBackKey);
        EnsureFade(GameConst.SceneFadeTime);
        yield return Prepare();
    }
}

/// <summary>A row of a developer's list.</summary>
public sealed class DebugNodeUI : CustomComponent
{
    [Authored] Label IDLabel, CaptionLabel;
    [Authored] UIProxyButton btn;

    /// <summary>Puts a copy of this row at the end of a list.</summary>
    /// <param name="tapped">None for a row that only informs.</param>
    public void AddTo(Transform list, string id, string caption, Action? tapped)
    {
        var row = Ovrane.Util.Instantiate(this, list);
        row.Owner.Active = true;
        row.IDLabel.Text = id;
        row.CaptionLabel.Text = caption;
        if (tapped is null) row.btn.SetSelectable(false, true);
        else row.btn.SetClickCallback(tapped);
    }
}

/// <summary>Holds the developers' battles.</summary>
public sealed class DebugViewerScene : DebugScene
{
    public override SceneTypes GetSceneType() => SceneTypes.DebugViewer;
}

/// <summary>A battle in their list.</summary>
public sealed class DebugViewerNodeUI : CustomComponent
{
    [Authored] public Label CaptionLabel;
    [Authored] public UIProxyButton btn;
}

/// <summary>The pull-down that all combo boxes of a scene share.</summary>
static class DebugChoice
{
    /// <param name="chosen">Told another entry than the present one, which the box shows by then.</param>
    public static void Open(this UICombo combo, string[] names, int present, Action<int> chosen)
    {
        var pulldown = UIPulldown.GetInstance();
        var place = combo.Owner.Rect;
        pulldown.Transform.SetParent(combo.Owner.GetAbove<Canvas>()!.Transform);
        pulldown.Owner.SetLayerRecursively(combo.Owner.Layer);
        pulldown.Create(names);
        pulldown.StartSelect(place.ToWorld(new Vector3(place.Rect.Center, 0)).AsVector2(), (int)place.Width, present,
            index =>
        {
            pulldown.EndSelect();
            if (index < 0 || index == present) return;
            combo.Text.Text = names[index];
            chosen(index);
        });
    }
}
