/*
 * Checks timelines written as text by sending them through the whole chain: TimelineSource parses,
 * TimelineWriter writes the bytes, DataAsset reads them and ToClip gives the clip tree that the
 * tests look into. Build does all this, so a mistake in any stage can show up in any test. The
 * shared forms stand in a source of their own, and the skeleton "cat" supplies motion lengths and
 * hit times. Frames are sixtieths of a second.
 */
using Ovrane.Timeline;
using Vantrel.Content.Timelines;
using Vantrel.Skeletal;

namespace Vantrel.Tests;

public class TimelineSourceTests
{
    const string Forms = """
        form melee
          0 bullet hasCollision len=3
          2 bullet hasEffect
          2 sound 0
        form loop
          0 loop
        """;

    static readonly SkeletonData cat = SkeletonReader.Read("""
        bones
          root
        animation atk length=1
          event 0.2=hit 0.5=hit
        """, "cat.skeleton");

    /// <summary>
    /// In the text "|" starts a new line indented by two, which makes it a child of the first. A
    /// plain \n starts another top-level line. Only "cat" finds a skeleton; other names give null.
    /// </summary>
    static TLData Build(string text) =>
        ((TLSaveData)DataAsset.Read(TimelineWriter.Write(TimelineSource.Read(
            [(Forms, "forms.timeline"), (text.Replace("|", "\n  "), "a.timeline")],
            name => name == "cat" ? cat : null)[0].Timeline), "a", null)).ToClip();

    /// <summary>
    /// The motion starts at 5 and lasts 60 frames, so its hits at 0.2 and 0.5 seconds fall on 5 +
    /// 12 = 17 and 5 + 30 = 35, and its end on 65. Plain numbers ignore the motion. A range
    /// includes its last frame only when a step lands on it: 10..35/10 stops at 30.
    /// </summary>
    [Theory]
    [InlineData("7,9", new[] { 7, 9 })]
    [InlineData("10..35/10", new[] { 10, 20, 30 })]
    [InlineData("hit", new[] { 17, 35 })]
    [InlineData("hit2-3,end", new[] { 32, 65 })]
    [InlineData("hit1..hit2/9", new[] { 17, 26, 35 })]
    public void FramesFollowTheMotion(string frames, int[] expected) =>
        Assert.Equal(expected, Build($"skill a figure=cat|5 motion atk|{frames} bullet hasEffect").GetChildById(2)!
            .childs.OfType<TLBulletClip>().Select(clip => clip.start));

    [Fact]
    public void WordsBehindAFormGoToAllItsLinesThatKnowThem()
    {
        var clips = Build(
            "skill a|10 melee until=20 hitInterval=4 muzzle=TargetTop muzzle.ofs=1,2,3 speed=\"0:0 60:6\"")
            .childs[0].childs;
        var bullets = clips.OfType<TLBulletClip>().ToList();
        // The form's lines at 0 and 2 move to 10 and 12, and until=20 leaves them 10 and 8 frames,
        // overriding the len=3 of the first.
        Assert.Equal([(10, 10), (12, 8)], bullets.Select(clip => (clip.start, clip.len)));
        // Speed keys are in frames but evaluated in seconds: 0.5 seconds is frame 30, halfway to
        // 6.
        Assert.All(bullets, clip => Assert.Equal((true, 4, 1000, new Vector3(1, 2, 3), 3f),
            (clip.indexMode, clip.hitInterval, clip.muzzle.type, clip.muzzle.ofs, clip.speed!.Evaluate(0.5f, 0))));
        // The sound takes "until" and passes over words such as hitInterval that only bullets
        // know.
        var sound = Assert.Single(clips.OfType<TLEventClip>().Single().events!);
        Assert.Equal((12, 8, true), (sound.start, sound.length, sound.indexMode));
        Assert.Distinct(clips.Select(clip => clip.guid));
    }

    [Fact]
    public void AFigureHasACapsuleInEachMotion()
    {
        var motion = Build("figure cat radius=0.5 height=2").GetChildByName("atk")!;
        var capsule = Assert.IsType<TLColliderClip>(Assert.Single(motion.childs));
        Assert.Equal((60, 60), (motion.len, capsule.len));
        // The capsule stands on the ground, so its centre is at half the height of 2.
        Assert.Equal((new Vector3(0, 1, 0), new Vector3(0.5f, 2, 1)),
            (capsule.pos!.Evaluate(0), capsule.siz!.Evaluate(0)));
    }

    /// <summary>
    /// A word is refused only if no line of the form knows it, as with "lenn". "waltz" is unknown
    /// to the game itself, while "etc1" is known but missing from this figure. hit-20 fails because
    /// 12 - 20 lies before frame 0.
    /// </summary>
    [Theory]
    [InlineData("spell a", "a.timeline(1): expected skill")]
    [InlineData("skill a figure=dog", "a.timeline(1): there is no skeleton")]
    [InlineData("skill a\nskill a", "a.timeline(2): there is a timeline")]
    [InlineData("figure cat", "a.timeline(1): a figure needs")]
    [InlineData("skill a|0 dance", "a.timeline(2): \"dance\" is neither")]
    [InlineData("skill a|0 melee lenn=3", "a.timeline(2): unknown word \"lenn\"")]
    [InlineData("skill a|0 melee muzzle=Nose", "a.timeline(2): muzzle: expected")]
    [InlineData("skill a|0 attach muzzle=Nose", "a.timeline(2): muzzle: expected")]
    [InlineData("skill a|0 melee speed=\"9:1 3:1\"", "a.timeline(2): speed: the key 3:1")]
    [InlineData("skill a|0 motion", "a.timeline(2): expected a word")]
    [InlineData("skill a|0 motion waltz", "a.timeline(2): the game knows no motion")]
    [InlineData("skill a figure=cat|0 motion etc1", "a.timeline(2): the figure has no motion")]
    [InlineData("skill a figure=cat|0 motion atk|hit3 melee", "a.timeline(3): the motion above has no \"hit3\"")]
    [InlineData("skill a figure=cat|0 motion atk|hit-20 melee", "a.timeline(3): \"hit-20\" lies before")]
    [InlineData("skill a|0 bullet len=3", "a.timeline(2): a bullet needs")]
    [InlineData("skill a|0 cue 1|  0 cue 2", "a.timeline(3): only a layer")]
    [InlineData("skill a|0 loop", "forms.timeline(6): the form \"loop\" uses itself")]
    public void MistakesAreToldWithTheirLine(string text, string told) =>
        Assert.StartsWith(told, Assert.Throws<ContentException>(() => Build(text)).Message);
}
