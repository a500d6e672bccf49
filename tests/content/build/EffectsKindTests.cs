/*
 * Checks how patterns of effects are unfolded where they are used, and which mistakes are told.
 * Build writes a world with the shared Patterns and the effects of the test, runs the builder and
 * returns its messages; the sound case then reads the emitters from the archive.
 */
using Vantrel.Content.Build;
using Vantrel.Effects;

namespace Vantrel.Tests;

public sealed class EffectsKindTests : IDisposable
{
    const string Patterns = """
        pattern dots
          emitter sprite=dot burst=2 speed=1,2 until=0.5
            size 0=1
            color 0=hue
        pattern twice
          dots scale=2 at=1,0
          dots hue=ink delay=0.25
        """;

    readonly string root = Directory.CreateTempSubdirectory("world").FullName;

    public void Dispose() => Directory.Delete(root, recursive: true);

    [Fact]
    public void PatternsTakeTheColourSizeTimeAndWordsOfTheirUse()
    {
        Assert.Empty(Build("effect pop\n  twice hue=red scale=3 delay=1 burst=7"));
        var effect = Archives.TryOpen(Path.Combine(root, "out/archives/fx"))!.Get<SceneObject>(
            "pop")!.Get<EffectInstance>()!.Data!;
        // Scales multiply and delays add up. The first dots have size 1 * 2 * 3 = 6, top speed 2 *
        // 2 * 3 = 12, offset 1 * 3 = 3 and end at 1 + 0.5. The second keep their own hue=ink
        // against the outer red, so their red channel is 0, and start at 1 + 0.25.
        Assert.Equal([(7, 6, 12, 3, 1, 1.5f, 1), (7, 3, 6, 0, 1.25f, 1.75f, 0)], effect.Emitters.Select(static dots =>
            (dots.Burst, dots.Size.Evaluate(0), dots.Speed.Max, dots.Offset.X, dots.From, dots.Until,
                dots.Color[0].Evaluate(0))));
        Assert.True(effect.IsWhole);
    }

    [Theory]
    [InlineData("effect pop\n  thrice", "no pattern \"thrice\"")]
    [InlineData("effect pop\n  dots", "no colour \"hue\"")]
    [InlineData("pattern ever\n  ever\neffect pop\n  ever", "uses itself")]
    public void MistakesAreTold(string text, string told) => Assert.Contains(told, Assert.Single(Build(text)));

    string[] Build(string effects)
    {
        Engine.Start();
        Directory.CreateDirectory(Path.Combine(root, "world/archives/fx"));
        (string, string)[] files =
        [
            ("palette.txt", "ink #000000\nred #ff0000"),
            ("archives/fx/dot.drawing", "dot size=4,4\n  box at=2,2 size=4,4 fill=red line=none"),
            ("archives/fx/patterns.effects", Patterns),
            ("archives/fx/own.effects", effects),
        ];
        foreach (var (name, text) in files) File.WriteAllText(Path.Combine(root, "world", name), text);
        var builder = new ContentBuilder(Path.Combine(root, "world"), Path.Combine(root, "out"));
        builder.Run();
        return [.. builder.Mistakes.Select(static mistake => mistake.Message)];
    }
}
