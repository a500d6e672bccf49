/*
 * Drives MovieController with a VideoPlayer and a film packed into an in-memory archive. The
 * constructor writes the archive, offers it as "movie" and opens the store, so each test can ask
 * for "trailer" at once. The tests then move on through the Run helpers, which call movie.Update
 * by hand along with the engine's steps.
 */
using Vantrel.Tests.Resources;
using Vantrel.Video;

namespace Vantrel.Tests.App;

public class MovieControllerTests : ArchiveTest
{
    readonly VideoPlayer player;
    readonly MovieController movie;
    int finished;

    public MovieControllerTests()
    {
        player = new SceneObject("screen").Add<VideoPlayer>();
        movie = new MovieController(player, finishCallback: () => finished++);
        var films = new ArchiveWriter();
        films.Add("trailer", "film", new VideoClip(1, 1, 30, [.. Enumerable.Repeat(new byte[1], 15)]).Write(""));
        var file = new MemoryStream();
        films.Write(file);
        Offer("movie", file.ToArray());
        OpenFilledStore();
    }

    [Fact]
    public void AFilmPlaysOnceItIsLoaded()
    {
        movie.PlayOnLoadFromAssetBundle("movie", "trailer");
        // The second request arrives during the load and must not lead to a second showing:
        // finished is 1 at the end.
        movie.PlayOnLoadFromAssetBundle("movie", "trailer");
        Assert.True(movie is { IsPlaying: true, IsLoading: true } && !player.IsPlaying);
        Run(() => player.IsPlaying);
        Run(() => !movie.IsPlaying);
        Assert.Equal(1, finished);
        Assert.Empty(OpenArchives);

        // This time the player starts within the call, with no Update or step in between.
        movie.PlayOnLoadFromAssetBundle("movie", "trailer");
        Assert.True(player.IsPlaying);
    }

    [Fact]
    public void APauseHoldsAFilmThatStillLoads()
    {
        movie.PlayOnLoadFromAssetBundle("movie", "trailer");
        movie.Pause();
        Run(() => !movie.IsLoading);
        // Three more frames give a wrongly started film the time to show itself.
        Run(3);
        Assert.False(player.IsPlaying);
        movie.Resume();
        Run(1);
        Assert.True(player.IsPlaying);
    }

    [Fact]
    public void AFilmThatIsMissingIsOverAtOnce()
    {
        movie.PlayOnLoadFromAssetBundle("movie", "nothing");
        Run(() => !movie.IsPlaying);
        Assert.Equal(1, finished);
    }

    [Fact]
    public void ALoopTellsEachTurn()
    {
        player.Loops = true;
        movie.PlayOnLoadFromAssetBundle("movie", "trailer");
        Run(() => player.IsPlaying);
        // 65 steps hold two ends of the 15-picture clip; finished counts both while IsPlaying
        // stays true.
        Run(65);
        Assert.Equal((2, true), (finished, movie.IsPlaying));
    }

    void Run(Func<bool> isOver) => StepUntil(() =>
    {
        movie.Update();
        return isOver();
    });

    void Run(int frames)
    {
        for (; frames > 0; frames--)
        {
            movie.Update();
            Step();
        }
    }
}
