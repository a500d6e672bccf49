/*
 * Drives SkeletalOperateAnimation through its number fields, which name an animation by hash and a
 * pose by frame. The chosen pose is read back from the translation of the first bone.
 */
using Ovrane;
using Vantrel.Skeletal;

namespace Vantrel.Tests.Framework;

public class SkeletalOperateAnimationTests : GameTest
{
    const string Source = """
        bones
          root
        animation idle_left
        animation walk
          root
            move 0=0,0 1=100,0
        """;

    [Fact]
    public void NumbersChooseAnimationAndFrame()
    {
        Assert.Equal(1099313834, SkeletalOperateAnimation.NameHash("abc"));

        var driver = new SceneObject("driver").Add<SkeletalOperateAnimation>();
        driver.Owner.Add<ClipPlayer>();
        var figure = new SceneObject("figure", driver.Owner).Add<SkeletonRenderer>().Figure;
        figure.Data = SkeletonReader.Read(Source, "a.skeleton");
        Step();

        var hash = SkeletalOperateAnimation.NameHash("walk");
        // The hash is handed over as two 16-bit halves.
        driver.nameHashHigh = hash >> 16;
        driver.nameHashLow = hash & 0xFFFF;
        // Frame 30 is halfway through the move: 50 of 100 units, which the skeleton reports as
        // 0.5.
        driver.frame = 30;
        Step();
        Assert.Equal(new Vector2(0.5f, 0), figure.Skeleton!.Bones[0].ToSkeleton.Translation);

        // Without its high half the hash no longer spells walk, yet walk goes on playing: frame 15
        // gives a quarter of its move, 0.25.
        driver.nameHashHigh = 0;
        driver.frame = 15;
        Step(3);
        Assert.Equal(new Vector2(0.25f, 0), figure.Skeleton.Bones[0].ToSkeleton.Translation);
    }
}
