/*
 * Checks the path from template text to scene objects. TemplateText.Read parses the text into
 * nodes, TemplateMerge.Flatten lays a template over the base it names, and TemplateBuilder makes
 * objects and components from nodes. Build joins the first and last of these steps for one
 * template without a base and collects the builder's faults in a list instead of stopping at them.
 * Text that can't be parsed or merged throws instead.
 */
using Vantrel.Templates;

namespace Vantrel.Tests;

public class TemplateTests : EngineTest
{
    /// <summary>
    /// In a raw string the backslashes reach the reader as they stand: there \n becomes a line
    /// break, and \\n a backslash followed by n. The more deeply indented Targets line goes on with
    /// the members of Probe.
    /// </summary>
    const string Dialog = """
        # A small dialog.
        dialog off fill=10,20,30,40 pivot=0,1
          + Probe Label="Are you sure?\nReally?\\n" Target=window/ok
              Targets=[. ok none]
          window size=640,420 at=0,-80
            + FieldSample Color=#ff8000 Place=1,2.5 Kind=Sunday Numbers=[1 2 3] Spots=[{Name=a Place=1,2,3} {Name="b c" Place=0,0,0}]
            ok dock=bottom size=200,80
        """;

    static SceneObject Build(string text, List<string> mistakes) =>
        new TemplateBuilder((_, _) => null, fault => mistakes.Add(fault.Message))
            .Build(TemplateText.Read(text, "d.ui")[0]);

    [Fact]
    public void TextBecomesATree()
    {
        var mistakes = new List<string>();
        var dialog = Build(Dialog, mistakes);
        Assert.Empty(mistakes);
        Assert.False(dialog.Active);
        // The four numbers of fill are insets from left, bottom, right and top, so the last two
        // turn negative as offsets.
        Assert.Equal((new Vector2(10, 20), new Vector2(-30, -40)), (dialog.Rect.OffsetMin, dialog.Rect.OffsetMax));
        var ok = dialog.FindBelow("window/ok")!;
        // Docking at the bottom also moves the pivot to the middle of the lower edge.
        Assert.Equal(new Vector2(0.5f, 0), ok.Rect.Pivot);
        var probe = dialog.Get<Probe>()!;
        Assert.Equal("Are you sure?\nReally?\\n", probe.Label);
        // The dot is the object that holds the component, "ok" is found by name although it lies
        // deeper, and "none" gives null.
        Assert.Equal([dialog.Transform, ok.Transform, null], probe.Targets);
        var sample = ok.Parent!.Get<FieldSample>()!;
        Assert.Equal((new Color(1, 128 / 255f, 0), DayOfWeek.Sunday, new Vector2(1, 2.5f)),
            (sample.Color, sample.Kind, sample.Place));
        Assert.Equal([1, 2, 3], sample.Numbers);
        Assert.Equal(("b c", Vector3.Zero), (sample.Spots[1].Name, sample.Spots[1].Place));
        var copied = SceneObject.Copy(sample);
        // A copy gets records of its own, so changing one object's spots leaves the other's alone.
        Assert.NotSame(copied.Spots[0], sample.Spots[0]);
        Assert.Equal(new Vector3(1, 2, 3), copied.Spots[0].Place);
    }

    [Theory]
    [InlineData("a\n  + Nothing", "d.ui(2): no Component is named Nothing")]
    [InlineData("a\n  + Probe Label=x Targetz=a", "d.ui(2): Targetz: Probe has no member Targetz for content")]
    [InlineData("a\n  + Probe\n      Target=b", "d.ui(3): Target: no object \"b\" in this template")]
    [InlineData("a\n  + FieldSample Kind=Someday", "Sunday, Monday")]
    [InlineData("a size=1,x", "d.ui(1): size: expected a number, found \"x\"")]
    public void MistakesAreToldWithTheirPlace(string text, string expected)
    {
        var mistakes = new List<string>();
        Build(text, mistakes);
        // Exactly one fault may be reported, so a mistake must not cause others after it.
        Assert.Contains(expected, Assert.Single(mistakes));
    }

    [Fact]
    public void LinesChangeWhatTheBaseHas()
    {
        var button = TemplateText.Read("button size=200,80\n  + Probe Label=base\n  label at=0,0\n  icon", "b.ui")[0];
        var page = TemplateText.Read(
            "page\n  ok : button at=5,5 size=300,80\n    + Probe Label=OK\n    label at=9,9\n    more", "p.ui")[0];
        var flat = TemplateMerge.Flatten(page, name => name == "button" ? button : null);
        // Writing and reading the merged template once more checks that the text form keeps
        // everything.
        var again = TemplateText.Read(TemplateText.Write([flat]), "again")[0].Children[0];
        // Words the base has keep their place and take the new value; new words follow at the end.
        // Children go by the same rule: label is changed in place, and more is appended.
        Assert.Equal(["size=300,80", "at=5,5"], again.Words.Select(w => $"{w.Name}={w.Value}"));
        Assert.Equal("OK", Assert.Single(again.Parts).Members[0].Value);
        Assert.Equal(["label", "icon", "more"], again.Children.Select(c => c.Name));
        Assert.Equal("9,9", again.Children[0].Words[0].Value);
        var list = TemplateText.Read("list : page\n  ok : row off", "l.ui")[0];
        var row = TemplateText.Read("row size=1,1", "r.ui")[0];
        // Here ok names another base than in page. It then replaces the inherited ok entirely, so
        // label, icon and more are gone.
        var own = Assert.Single(
            TemplateMerge.Flatten(list, name => name switch { "page" => page, "button" => button, _ => row }).Children);
        Assert.Equal((2, 0), (own.Words.Count, own.Children.Count));
        var endless = TemplateText.Read("a : a", "a.ui")[0];
        // A template that is its own base must end in an error, not in endless recursion.
        Assert.Throws<ContentException>(() => TemplateMerge.Flatten(endless, _ => endless));
    }
}
