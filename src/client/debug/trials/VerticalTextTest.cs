using Tessary.UI;
using Tessary.UI.Base;
using Vantrel;
using Vantrel.Assets;

namespace Tessary;

/// <summary>Sets a reading over some characters of a text, lying or standing, as the books do it.</summary>
public sealed class VerticalTextTest : Component
{
    [Authored] UITextViewer viewer;
    [Authored] string textBody, rubyTextBody;
    [Authored("the first and the last character below the reading")] int startIndex, endIndex;
    [Authored] UIProxyButton button;

    protected override void OnStart()
    {
        viewer.Setup(textBody);
        button.SetClickCallback(() => viewer.Setup(
            textBody.Insert(endIndex + 1, "[/ruby]").Insert(startIndex, $"[ruby={rubyTextBody}]")));
    }
}

/// <summary>Knows the stages that a figure could be tried on.</summary>
public sealed class UnitAnimeEditor : Component
{
    public static string[] StageList { get; private set; } = [];

    protected override void OnStart() => StageList =
    [
        .. Archives.Open.SelectMany(static archive => archive.Entries)
            .Where(static entry => entry.Kind == "scene" && entry.Name.Contains("stage"))
            .Select(static entry => entry.Name),
    ];
}
