/*
 * Creates the application, waits for its resources and copies four panels from a bundle under this
 * object. Build runs as a routine that waits in turn for the application, the bundle manager and
 * the group load, since each step needs the one before.
 */
namespace Tessary.UI;

/// <summary>Starts the application in a scene of its own and puts up the bars and the title.</summary>
public class UIRoot : Component
{
    const string GroupName = nameof(UIRoot), Archive = "ui";

    static readonly string[] panels = ["Header", "Footer", "LogoPanel", "TitlePanel"];

    SceneObject? header, footer, logoPanel, titlePanel;

    protected override void OnCreated() => AppManager.Create();

    protected override void OnStart() => StartRoutine(Build());

    IEnumerator Build()
    {
        // The component stays disabled until the panels are up.
        Enabled = false;
        while (!AppManager.Instance.IsInitialized) yield return null;
        AppManager.Instance.SetupResources();
        while (!AppManager.Instance.IsAssetBundleManagerInitialized) yield return null;
        var groups = AppManager.Instance.ResourceGroupManager;
        foreach (var name in panels) groups.Add(GroupName, Archive, name, typeof(SceneObject));
        var load = groups.LoadGroupAsync(GroupName);
        while (load is { IsDone: false }) yield return null;
        footer = Put("Footer");
        titlePanel = Put("TitlePanel");
        logoPanel = Put("LogoPanel");
        header = Put("Header");
        titlePanel.IfExists?.Active = false;
        // The group goes only after the last Put, which reads its templates from the load.
        groups.RemoveGroup(GroupName);
        Enabled = true;

        // Gives null when the load or the template is missing, so one absent panel does not stop
        // the others.
        SceneObject? Put(string name) =>
            load?.GetAsset<SceneObject>(Archive, name) is { Exists: true } template ? template.Copy(Transform) : null;
    }
}
