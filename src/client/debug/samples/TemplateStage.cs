using Ovrane.Localization;

namespace Tessary.UI.Sample;

/// <summary>
/// Shows one template without the rest of the game: a page as it is entered, with its bars; a window as it pops up.
/// Their lists stay empty, as there is no player.
/// </summary>
public sealed class TemplateStage : Component
{
    /// <summary>What the stage's interface speaks.</summary>
    public static Language Language { get; set; } = Language.ja;

    /// <summary>Whether the template needs the shared interface around it.</summary>
    public static bool IsFor(SceneObject template) =>
        template.Get<IUIPage>() is not null || template.Get<UICommonWindow>() != null;

    /// <summary>Starts the shared interface, unless the game has; ends when it can be used.</summary>
    /// <param name="backKey">Gets the back key when no window took it.</param>
    public static IEnumerator StartInterface(Action backKey)
    {
        if (!CommonUIManager.IsInstance())
        {
            // The scene that the stage lies in gives way to the interface's own events and background.
            foreach (var events in SceneObject.FindComponents<EventSystem>()) events.Enabled = false;
            Camera.Main.IfExists?.ClearMode = ClearMode.Depth;
            DataManager.Instance.Initialize();
            _ = new SampleHost(backKey, Language);
            CommonUIManager.Create();
        }
        while (!CommonUIManager.Instance.IsInitialized) yield return null;
        CommonUIManager.Instance.CreateCommonUI();
        while (!CommonUIManager.Instance.IsDone()) yield return null;
        CommonUIManager.Instance.BgScreen.Enable = true;
    }

    /// <param name="shown">A fresh copy, still switched off.</param>
    public void Show(SceneObject shown) => StartRoutine(Enter(shown));

    static IEnumerator Enter(SceneObject shown)
    {
        yield return StartInterface(static () => { });
        if (shown == null) yield break;
        if (shown.Get<UICommonWindow>() is { } window) window.StartModal(null, LayerTypes.High, true);
        else if (shown.Get<IUIPage>() is { } page)
        {
            UIPageManager.Instance.ClearPageStack(false, false);
            page.ShowAlone();
        }
    }
}
