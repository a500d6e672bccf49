/*
 * Open builds a camera, an event system and a canvas, puts the viewer on the canvas and shows the
 * template there. Where the world's sources are at hand, a file watcher then marks the picture as
 * old, and the next update rebuilds the world and shows it anew. The watcher's handlers only set a
 * flag, so all work on the scene stays in OnUpdate.
 */
using Tessary.UI.Sample;
using Vantrel.Assets;
using Vantrel.Platform;
using Vantrel.Rendering;
using Vantrel.UI;

namespace Vantrel.Program;

/// <summary>Shows one template on an empty screen, and again whenever its sources change.</summary>
sealed class TemplateViewer : Component
{
    FileSystemWatcher? watcher;
    SceneObject? shown;
    /// <summary>
    /// The watcher raises its events on other threads, while OnUpdate reads and clears this.
    /// </summary>
    volatile bool isOld;

    public string TemplateName { get; private set; } = "";

    /// <exception cref="FormatException">There is no such template.</exception>
    public static void Open(string templateName)
    {
        var root = new SceneObject("Viewer");
        root.Add<EventSystem>();
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Orthographic = true;
        camera.ClearColor = new Color(0.42f, 0.55f, 0.6f);
        var viewer = new SceneObject("Canvas", rect: true).Add<Canvas>().Owner.Add<TemplateViewer>();
        viewer.TemplateName = templateName;
        // A wrong name ends the start; after a later rebuild it is only logged, and the watcher
        // goes on.
        if (!viewer.Show()) throw new FormatException(viewer.Missing);
        if (WorldSources.Folder is { } folder) viewer.Watch(folder);
    }

    void Watch(string folder)
    {
        watcher = new FileSystemWatcher(folder) { IncludeSubdirectories = true, EnableRaisingEvents = true };
        watcher.Changed += (_, _) => isOld = true;
        watcher.Created += (_, _) => isOld = true;
        watcher.Deleted += (_, _) => isOld = true;
        watcher.Renamed += (_, _) => isOld = true;
    }

    protected override void OnUpdate()
    {
        if (!isOld) return;
        // Cleared before the build, so a file saved meanwhile asks for another round. Many events
        // between two updates cost one build.
        isOld = false;
        if (WorldSources.Build() && !Show()) Log.Error(Missing);
    }

    protected override void OnDestroyed() => watcher?.Dispose();

    string Missing => $"There is no template \"{TemplateName}\".";

    /// <returns>False when there is no such template.</returns>
    bool Show()
    {
        Destroy(shown);
        while (Archives.Open.Count > 0) Archives.Open[^1].Unload(withAssets: false);
        foreach (var path in Directory.EnumerateFiles(Path.Combine(Folders.Data, "archives"))) Archives.TryOpen(path);
        // Both languages name their assets alike, and the archive opened last is asked first.
        Archives.TryOpen(Path.Combine(Folders.Data, "archives", $"lang_{TemplateStage.Language}"));
        BuiltIn.Source = Archives.TryOpen(Path.Combine(Folders.Data, "builtin"));
        if (TemplateName == MapChart.Name)
        {
            shown = MapChart.Draw(Transform);
            return true;
        }
        // Null for an unknown name and for an asset of another type alike.
        var template = Archives.Get(TemplateName, typeof(SceneObject)) as SceneObject;
        if (template == null) return false;
        shown = template.Copy(Transform);
        // GetOrAdd, because Show runs again after each rebuild and the canvas should keep a single
        // stage.
        if (TemplateStage.IsFor(shown)) Owner.GetOrAdd<TemplateStage>().Show(shown);
        else shown.Active = true;
        return true;
    }
}
