/*
 * Steps a player frame by frame through a clip of fifteen pictures, to check how it prepares,
 * plays, pauses, ends and loops.
 */
using Vantrel.Video;

namespace Vantrel.Tests.Video;

public class VideoPlayerTests : EngineTest
{
    [Fact]
    public void AFilmTakesItsTimeAndTellsItsEnd()
    {
        var player = new SceneObject("film").Add<VideoPlayer>();
        var ends = 0;
        player.Ended += () => ends++;
        player.Clip = new VideoClip(1, 1, 30, new byte[15][]);
        player.Prepare();
        Assert.False(player.IsPrepared);
        Step();
        Assert.True(player.IsPrepared);
        player.Play();
        // At 30 pictures a second, 20 steps of 1/60 s reach picture 10.
        Step(20);
        Assert.Equal((true, 10L, 0), (player.IsPlaying, player.Frame, ends));
        player.Pause();
        Step(20);
        player.Play();
        Step(10);
        Assert.Equal((false, 15L, 1), (player.IsPlaying, player.Frame, ends));

        player.Loops = true;
        player.Play();
        // 70 steps are 35 pictures, so two full rounds of 15 add two ends.
        Step(70);
        Assert.Equal((true, 3), (player.IsPlaying, ends));
    }
}
