/*
 * Measures the numbered texts of the sample pages and windows in the labels that show them.
 * CopyAll makes copies of the templates that hold a text binder, ReadWordings reads the wordings
 * from the tables, and the test puts one after the other into a label and asks Fits. Texts too
 * large are gathered with their path, so one run names them all.
 */
using Tessary.UI.Common;

namespace Vantrel.Tests;

/// <summary>Texts that the sample world's pages and windows name by number.</summary>
public class FixedTextTests : SharedUITest
{
    const float Tolerance = 4;

    [Fact]
    public void TextsKeepToTheirPlacesInBothLanguages()
    {
        // The shelf is inactive, so the copies below it stay inactive too; that is why CopyAll has
        // to ask for inactive binders.
        var shelf = new SceneObject("shelf", UI.GetLayer(LayerTypes.High).Owner, rect: true) { Active = false };
        shelf.Rect.SizeDelta = new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight);
        var wordings = ReadWordings();
        List<string> faults = [];
        // Counts the texts that fit, so that a run that measured nothing does not pass.
        var fitting = 0;
        foreach (var place in CopyAll(shelf.Transform).SelectMany(static binder => binder.bindTextParameters))
            foreach (var text in wordings.GetValueOrDefault(place.MsgNo, []))
            {
                // A text with a {0 gets its real length only when it is filled in, so it cannot be
                // measured here.
                if (place.TargetText is not { } label || text.Contains("{0")) continue;
                label.Text = text;
                if (Fits(label)) fitting++;
                else faults.Add($"{label.Owner.Path}: \"{text}\"");
            }
        Assert.Empty(faults);
        Assert.NotEqual(0, fitting);
    }

    static bool Fits(Label label)
    {
        var room = label.Owner.Rect;
        // A wrapping label grows downwards, so its height decides. One that narrows squeezes its
        // line and fits at once; others must keep to their width.
        return label.Wrap
            ? label.PreferredHeight <= room.Height + Tolerance
            : label.Narrows || label.PreferredWidth <= room.Width + Tolerance;
    }

    static IEnumerable<UIMsgTextBinder> CopyAll(Transform shelf)
    {
        var archive = SampleWorld.Open("ui");
        return archive.Entries.Select(entry => archive.Get<SceneObject>(entry.Name)).OfType<SceneObject>()
            .Where(static template => template.GetBelow<UIMsgTextBinder>(includeInactive: true) is not null)
            .SelectMany(template => template.Copy(shelf).GetAllBelow<UIMsgTextBinder>(includeInactive: true));
    }

    /// <summary>The Japanese and the English, by number.</summary>
    static Dictionary<int, string[]> ReadWordings() =>
        Directory.EnumerateFiles(SampleWorld.FindSources(), "UI_MSG_MST.tsv", SearchOption.AllDirectories)
            .SelectMany(File.ReadLines)
            .Select(static line => line.Replace(@"\n", "\n").Split('\t'))
            .Where(static cells => int.TryParse(cells[0], out _))
            .ToDictionary(static cells => int.Parse(cells[0]), static cells => cells[1..]);
}
