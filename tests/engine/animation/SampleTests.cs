/*
 * Reads the sample content in world/samples with the engine's own readers and compares the results
 * with the names and lengths expected here. Each test loads its text through Sample and hands it
 * to one reader along with the file name. Sprite names that the hero and explosion data ask for
 * are also looked up in the matching drawing file.
 */
using Vantrel.Effects;
using Vantrel.Skeletal;

namespace Vantrel.Tests;

/// <summary>The example files are read as they stand.</summary>
public class SampleTests
{
    static string Sample(string name)
    {
        // Climbs from the output folder to the first ancestor that holds "world"; if there is
        // none, the folder becomes null at the root and Path.Combine throws.
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "world"))) folder = Path.GetDirectoryName(folder)!;
        return File.ReadAllText(Path.Combine(folder, "world", "samples", name));
    }

    [Fact]
    public void ButtonClips()
    {
        var text = Sample("button.clip");
        string[] names = ["Default", "Highlighted", "Pressed", "Released", "Disabled"];
        Assert.Equal(names, AnimationClipReader.Read(text, "button.clip").Select(clip => clip.Name));
        var parts = AnimationClipReader.Split(text, "button.clip").ToArray();
        Assert.Equal(names.Select(name => $"button/{name}"), parts.Select(part => part.Name));
        Assert.Equal(names, parts.Select(part => Assert.Single(AnimationClipReader.Read(part.Text, part.Name)).Name));
    }

    [Fact]
    public void HeroSkeleton()
    {
        var data = SkeletonReader.Read(Sample("hero.skeleton"), "hero.skeleton");
        Assert.Equal(["idle_left", "move_left", "atk"], data.Animations.Select(animation => animation.Name));
        // The trailing " size=" keeps a name from matching a longer one that merely starts with
        // it.
        Assert.All(data.SpriteNames, name => Assert.Contains($"{name} size=", Sample("hero.drawing")));
    }

    [Fact]
    public void ExplosionEffect()
    {
        var data = EffectReader.Read(Sample("explosion.effect"), "explosion.effect");
        Assert.InRange(data.Length, 0.5f, 1.5f);
        Assert.All(data.SpriteNames, name => Assert.Contains($"{name} size=", Sample("effects.drawing")));
    }

    [Fact]
    public void OpeningSequence() =>
        Assert.Equal(["view", "hero", "sign"],
            SequenceReader.Read(Sample("opening.sequence"), "opening.sequence").Tracks.Select(track => track.Name));
}
