/*
 * Measures the frames of an ability board while its camera swings. Open prepares the player
 * through requests to the server, shows the board and returns once its transition is over; Run
 * then moves the camera.
 */
using Tessary.UI.Unit;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>The largest ability board, all in sight and moving.</summary>
public static class BoardBenchmark
{
    const int Ren = 101, Courier = 101001;
    const string AllPieces = "52", LimitBreaks = "53", SeenOpenings = "19002,19003,19004,19005";

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.Play.WaitForTitle();
        game.SignUp();
        var board = Open(game);
        // The sine swings the view 200 to either side and comes round in about 126 frames (2π ·
        // 20).
        yield return game.Frame("frame-board",
            frame => board.RequestMoveCamera(new Vector2(200 * MathF.Sin(frame / 20f), 0), 0, 0, null, null));
    }

    internal static UIUnitAbilityBoard Open(RealGame game)
    {
        // These come before the board is made, so that it opens on the changed state.
        game.Ask(new DebugToolRequest(AllPieces), new DebugToolRequest(LimitBreaks),
            new UpdateSwitchInfoRequest([SeenOpenings]));
        var board = UIUnitAbilityBoard.CreateInstance()!;
        board.EnterModal(UnitDataHolder.GetUnit(Ren), Courier, null, true);
        game.Until(() => !board.IsTransitionBusy());
        return board;
    }
}
