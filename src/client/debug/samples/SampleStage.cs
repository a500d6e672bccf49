/*
 * Lists the templates of the open sample archive and shows one at a time in place of the menu.
 * OnStart hides the menu until Begin has brought up the shared interface and loaded the sample
 * page; then the list is filled. Open copies the chosen template and swaps the menu for the back
 * button, and Back destroys the copy and swaps them again. Back is also handed to StartInterface
 * for the back key.
 */
using Vantrel.Assets;

namespace Tessary.UI.Sample;

/// <summary>
/// The developers' way to all samples: a list of what the sample archive holds, and each of them to try, with the
/// shared interface around it. It also runs without the rest of the game.
/// </summary>
public class SampleStage : Component
{
    const string ArchiveName = "samples", Prefix = "sample-", Ground = "sample-ground";

    [Authored] SceneObject menu;
    [Authored("the names of the samples")] UIItemGrid list;
    [Authored("holds the sample that is shown")] UIRect place;
    [Authored("leads back to the list")] UIProxyButton backButton;

    SceneObject? shown;

    protected override void OnStart()
    {
        menu.Active = false;
        backButton.SetClickCallback(Back);
        StartRoutine(Begin());
    }

    IEnumerator Begin()
    {
        yield return TemplateStage.StartInterface(Back);
        UIPageManager.Instance.PageLayer = place;
        yield return UIPageManager.Instance.LoadCommonPages(SceneTypes.Test, [nameof(UISamplePage)]);
        menu.Active = true;
        backButton.Owner.Active = false;
        list.TouchEvent = new TouchEventDelegator(list);
        list.TouchEvent.Handler += (_, e) => Open((string)e.item.UserData!);
        list.CreateItems([.. FindSamples()], static (renderer, _, data) =>
        {
            renderer.UserData = data;
            // The label drops the prefix, so "sample-window" reads "window", while UserData keeps
            // the full name that Open looks up.
            renderer.Owner.GetBelow<PlainText>(includeInactive: true)!.Text = ((string)data!)[Prefix.Length..];
            renderer.Activate(true);
        });
    }

    /// <summary>
    /// The test for the prefix also makes sure that the label can be cut from the name. The ground
    /// bears the prefix too and has to be left out by name.
    /// </summary>
    static IEnumerable<string> FindSamples() => Archives.Open
        .Where(static archive => archive.Name == ArchiveName)
        .SelectMany(static archive => archive.Entries)
        .Where(static entry => entry.Kind == "template" && entry.Name.StartsWith(Prefix, StringComparison.Ordinal)
            && entry.Name != Ground)
        .Select(static entry => entry.Name)
        .Order(StringComparer.Ordinal);

    void Open(string name)
    {
        // A name that leads to no template leaves the menu as it is.
        if (Archives.Get(name, typeof(SceneObject)) is not SceneObject template) return;
        shown = template.Copy(place);
        shown.Active = true;
        menu.Active = false;
        backButton.Owner.Active = true;
    }

    void Back()
    {
        Destroy(shown);
        shown = null;
        menu.Active = true;
        backButton.Owner.Active = false;
    }
}
