/*
 * Builds figures from short texts and checks them by posing a skeleton and reading its bones. Read
 * turns a text into a figure, with Walker at hand as a base to start from and a list of drawings
 * that are said to exist. Most tests then make a Skeleton, call Pose with a motion and a time, and
 * only after that read the bones, which hold the latest pose. Lengths in the texts are hundredths
 * of the skeleton's unit, so 40 becomes 0.4.
 */
using Vantrel.Content.Figures;
using Vantrel.Skeletal;
using Vantrel.Templates;

namespace Vantrel.Tests;

public class FigureTests
{
    /// <summary>
    /// The base of the inheritance tests. The * in a sprite's name is filled by parts, so *-arm
    /// becomes cat-arm, and a sprite marked maybe can be missing. The pattern slash isn't a motion
    /// itself but can be taken over with like.
    /// </summary>
    const string Walker = """
        bones
          root
            body at=0,40
              head at=0,50
              arm at=10,40 rotate=20
        slots
          arm sprite=*-arm maybe
          body sprite=*-body
          head sprite=*-head
            closed sprite=*-closed maybe
        animation idle length=2 loops
          head
            show 0=head 1=closed
            move 0=0,0 1=0,4 2=0,0
        pattern slash length=0.5
          arm
            rotate 0=0 0.4=90
          body
            move 0=0,0 0.2=30,0 0.4=0,0
          event 0.4=hit
        """;

    [Fact]
    public void AFigureTakesWhatItsBaseHasAndChangesWhatItNames()
    {
        // The figure moves the head, adds an ear and changes two motions; what it doesn't name,
        // such as the arm's turn, comes from walker. There is no cat-closed among the drawings, so
        // that slot's sprite, a maybe, is dropped.
        var figure = Read("""
            from walker parts=cat
            bones
              head at=0,30
                ear at=5,20
            slots
              ear sprite=*-ear behind=head
            animation atk like=slash stretch=2
              body
                move 0=9,9
            animation idle like=idle
              body
                scale 0=2
            """, "cat-body", "cat-head", "cat-ear", "cat-arm");

        // The ear is written last but has behind=head, so it stands before the head in the order
        // of slots.
        Assert.Equal(["arm", "body", "ear", "head"], figure.Slots.Select(static slot => slot.Name));
        Assert.Equal(["cat-arm", "cat-body", "cat-ear", "cat-head"], figure.SpriteNames.Order());
        // idle keeps the place it has in walker, although the figure writes atk first; slash isn't
        // listed, being a pattern.
        Assert.Equal(["idle", "atk"], figure.Animations.Select(static motion => motion.Name));
        var skeleton = Skeleton.Of(figure);
        var attack = figure.FindAnimation("atk")!;
        skeleton.Pose(figure.FindAnimation("idle")!, 1);
        // At time 1 idle lifts the head by 4, to 30 + 4 = 34. The body at 40 is scaled by 2, so
        // the head stands at 2 * 0.34 + 0.4 = 1.08.
        Assert.Equal((2, 2 * 0.34f + 0.4f),
            (skeleton.FindBone("body")!.LocalScale.Y, skeleton.FindBone("head")!.ToSkeleton.M32));
        // stretch=2 doubles the times of slash, so the event and the end of the arm's turn move
        // from 0.4 to 0.8.
        skeleton.Pose(attack, 0.8f);
        Assert.Equal((0.8f, "hit"), (attack.Events.Single().Time, attack.Events.Single().Name));
        // The arm's 20 degrees at rest and the 90 of the motion add up.
        Assert.Equal(110, AngleOf(skeleton.FindBone("arm")!), 0.1f);
        // The figure's own move of the body replaces the one from slash: 40 + 9 + 30 = 79. With
        // the old move, back at 0 by then, it would be 70.
        Assert.Equal(0.79f, skeleton.FindBone("head")!.ToSkeleton.M32, 0.001f);
    }

    [Fact]
    public void WhatAFigureLacksIsLeftOutWhereItMay()
    {
        // No egg-arm is among the drawings, and walker marks the arm's sprite as maybe, so the
        // slot goes without a mistake.
        var figure = Read("from walker parts=egg", "egg-body", "egg-head");
        Assert.Equal(["body", "head"], figure.Slots.Select(static slot => slot.Name));
        Assert.Contains("egg-head", figure.SpriteNames);
    }

    [Fact]
    public void WhatAlwaysGoesOnFillsEveryMotionInWholeRounds()
    {
        var figure = Read("""
            bones
              root
                body
                  wing
            pattern always length=0.25
              wing
                rotate 0=0 0.125=40 0.25=0
            animation fly length=1.1
            animation fold length=1
              wing
                rotate 0=90
            """);
        var skeleton = Skeleton.Of(figure);
        var wing = skeleton.FindBone("wing")!;
        // 1.1 / 0.25 is 4.4, so four rounds are fitted into the motion, each stretched to 0.275.
        // The wing reaches its 40 degrees in the middle of each round, first at 0.5 * 0.275 =
        // 0.1375.
        foreach (var round in new[] { 0.5f, 1.5f, 2.5f, 3.5f })
        {
            skeleton.Pose(figure.FindAnimation("fly")!, round * 1.1f / 4);
            Assert.Equal(40, AngleOf(wing), 0.1f);
        }
        // At 0.5 two rounds of the pattern are over and it stands at 0, so the 90 degrees are
        // those of fold itself.
        skeleton.Pose(figure.FindAnimation("fold")!, 0.5f);
        Assert.Equal(90, AngleOf(wing), 0.1f);
    }

    [Fact]
    public void LooseBonesSwingAfterWhatHoldsThemAndComeToRest()
    {
        var figure = Read("""
            bones
              root
                body
                  hair at=0,50 loose=0.6
            animation dash length=1
              body
                move 0=0,0 0.1=-80,0 1=-80,0
            animation sway length=1 loops
              body
                rotate smooth 0=-20 0.5=20 1=-20
            """);
        var skeleton = Skeleton.Of(figure);
        var hair = skeleton.FindBone("hair")!;
        // All calls share one skeleton, so the angle is read right after its own pose.
        float At(string motion, float time)
        {
            skeleton.Pose(figure.FindAnimation(motion)!, time);
            return AngleOf(hair);
        }

        // It moves to the left, so what hangs stays behind on the right.
        Assert.True(At("dash", 0.1f) > 5, $"{At("dash", 0.1f)}");
        Assert.Equal(0, At("dash", 1), 0.1f);
        // A loop mustn't jump, so the swing at its end has to meet the one at its start. The body
        // is turned by 20 degrees there, and a smaller angle shows that the hair lags behind it.
        Assert.Equal(At("sway", 0), At("sway", 1), 0.2f);
        Assert.True(Math.Abs(At("sway", 0)) < 20);
    }

    [Theory]
    [InlineData("from nobody", "no skeleton \"nobody\"")]
    [InlineData("from walker\nbones\n  wing at=1,1", "no bone \"wing\"")]
    [InlineData("from walker\nanimation atk like=dance", "no motion \"dance\"")]
    [InlineData("from self", "starts from itself")]
    [InlineData("bones\n  a loose=1\nanimation x length=1\n  a\n    rotate 0=1", "turns by itself")]
    public void MistakesAreTold(string text, string message) =>
        Assert.Contains(message, Assert.Throws<ContentException>(() => Read(text)).Message);

    /// <summary>
    /// The turn in the skeleton's space, with that of all parents in it, from -180 to 180 degrees.
    /// </summary>
    static float AngleOf(Bone bone) => MathF.Atan2(bone.ToSkeleton.M12, bone.ToSkeleton.M11) * Angles.ToDegrees;

    /// <summary>
    /// The name "self" yields the very text being read, which lets a case start from itself; names
    /// other than the two give null, the sign that no such skeleton exists.
    /// </summary>
    static SkeletonData Read(string text, params string[] drawings)
    {
        List<TemplateNode>? Find(string name) => name switch
        {
            "walker" => TemplateText.Read(Walker, "walker"),
            "self" => TemplateText.Read(text, "self"),
            _ => null,
        };
        return FigureBuilder.Build(TemplateText.Read(text, "figure"), Find, drawings.Contains).Data;
    }
}
