/*
 * Walks through the list of samples by touch, without the game around it. It opens every archive
 * in the folder, copies the stage onto the canvas, scrolls to the end, and goes through a dialog
 * and a page before it returns to the list. SortAndFilter goes on from that list, so it needs the
 * stage as the walk left it, and Destroy clears up last.
 */
using Tessary.Resources;
using Tessary.UI.Sample;

namespace Vantrel.Tests;

/// <summary>The list of all samples, on its own as developers open it.</summary>
public class SampleStageTests : ScreenTest
{
    [Fact]
    public void SamplesRunWithoutTheGame()
    {
        SampleWorld.Open();
        foreach (var path in Directory.GetFiles(Path.Combine(SampleWorld.Folder, "archives")))
            SampleWorld.Open(Path.GetFileName(path));
        var stage = ((SceneObject)Archives.Get("samples", typeof(SceneObject))!).Copy(Canvas.Transform);
        Play.Until(() => Play.Sees("buttons"), "the list of samples");
        Play.Drag(Middle, Middle + new System.Numerics.Vector2(0, 2500), 20);
        Play.Until(() => Play.Sees("windows"), "the end of the list");
        Play.Step(60);
        Play.Tap("windows");
        Play.Step(10);
        Play.Tap("ダイアログ");
        Play.Step(60);
        Play.Tap("とじる");
        Play.Step(60);
        Play.Tap("ページ");
        Play.Step(60);
        Assert.Equal(1, UIPageManager.Instance.GetPageStackCount());
        // Back takes the page off the stack, from 1 to 0, but the windows sample stays open until
        // its own button is tapped.
        CommonUIManager.Instance.OnClickBackButton();
        Play.Step(60);
        Assert.Equal(0, UIPageManager.Instance.GetPageStackCount());
        Play.Tap("もどる");
        Play.Step(5);
        Assert.True(Play.Sees("windows"));
        SortAndFilter();
        Destroy(stage);
    }

    void SortAndFilter()
    {
        // Short drags, at most 20, since the entry lies somewhere further up or down and a long
        // drag could pass it.
        for (var i = 0; i < 20 && !Play.Sees("screen"); i++)
            Play.Drag(Middle, Middle - new System.Numerics.Vector2(0, 150), 10);
        Play.Step(60);
        Play.Tap("screen");
        Play.Step(10);
        Play.Tap("並びかえ");
        Play.Step(60);
        Play.Tap("OK");
        Play.Step(60);
        Assert.True(Play.Sees("29") && !Play.Sees("5"), "it descends");
        Play.Tap("しぼりこみ");
        Play.Step(60);
        Play.Tap("奇数なし");
        Play.Step(5);
        Play.Tap("OK");
        Play.Step(60);
        // Without the odd numbers 15 entries are left.
        Assert.Equal(15, SceneObject.FindComponent<UISampleList>()!.NumItems);
    }

    /// <summary>
    /// The managers are reached through statics and are not part of the stage, so they are
    /// destroyed by hand after it.
    /// </summary>
    static void Destroy(SceneObject stage)
    {
        EngineObject.Destroy(stage);
        UIPageManager.Destroy();
        CommonUIManager.Destroy();
        Ovrane.Localization.LanguageManager.Destroy();
    }
}
