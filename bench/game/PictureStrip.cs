/*
 * Makes one JPEG of four game screens. Write owns the surface and the game, and Walk plays from
 * place to place and calls Take at each, which scales the screen into that place's column. The
 * game may be gone before the strip is encoded, because Take has already drawn its pixels into the
 * surface.
 */
using Ovrane.Localization;
using SkiaSharp;
using Tessary.Battle.UI;
using Tessary.Scene;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>Plays to home, the map, a board and a battle, and lays their pictures side by side.</summary>
sealed class PictureStrip(RealGame game, SKCanvas strip)
{
    /// <summary>With a file behind it, writes the strip there as JPEG.</summary>
    public const string Option = "--pictures";

    /// <summary>
    /// The value is the column in the strip, and Count gives their number, so it must stay last.
    /// Walk may visit the places in another order, as it does with the board and the battle.
    /// </summary>
    enum Place { Home, Map, Battle, Board, Count }

    const int Width = 450, Height = 800, Gap = 12, Quality = 85;
    const int FramesToSettle = 120, FramesOfBattle = 280;
    const int ClockQuest = 4, GreatClock = 6, Level = 12;
    const string AllOutfits = "27", AllQuests = "40";

    Player Play => game.Play;

    public static int Write(string path)
    {
        // No gap follows the last picture: 4 × (450 + 12) - 12 = 1836 pixels.
        using var surface = SKSurface.Create(new SKImageInfo((int)Place.Count * (Width + Gap) - Gap, Height));
        // JPEG has no transparency, so the gaps need a colour of their own.
        surface.Canvas.Clear(SKColors.White);
        using (var game = new RealGame(keepsPicture: true)) new PictureStrip(game, surface.Canvas).Walk();
        using var picture = surface.Snapshot();
        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        File.WriteAllBytes(path, data.ToArray());
        return 0;
    }

    void Walk()
    {
        ArriveInEnglish();
        Take(Place.Home, FramesToSettle);

        game.Tap("quest");
        // The scene is looked up only once TapThrough has returned true, and the condition relies
        // on it being there by then.
        game.Until(() => Play.TapThrough("OK", "souls") && SceneObject.FindComponent<AreaMapScene>()!.IsIdle());
        var map = SceneObject.FindComponent<AreaMapScene>()!;
        var windmill = map.Owner.FindBelow("iconUI/dungeonRoot/dungeon1")!.Transform.Position;
        // The map lies in X and Z, so the windmill's height is dropped.
        map.LookAt(new(windmill.X, windmill.Z));
        Take(Place.Map, 2 * FramesToSettle);

        BoardBenchmark.Open(game);
        Take(Place.Board, FramesToSettle);
        Play.Press(Key.Escape);
        Play.Step(FramesToSettle);

        // The with expression makes copies, so the sample's own units keep their level.
        var trial = new TrialBattle
        {
            Quest = ClockQuest, Auto = false, Waves = [[GreatClock]],
            Party = [.. BattleDisplaySample.MakeTrial().Party!.Select(static unit => unit with { Level = Level })],
        };
        trial.Start();
        // The frames before the picture count from the battle's main state, not from its start, so
        // that loading time does not shift the moment shown.
        game.Until(() => trial.Manager is { Exists: true } battle && battle.IsNowState(BattleManager.StateType.Main));
        Take(Place.Battle, FramesOfBattle);
    }

    /// <summary>As a player who has walked the whole road.</summary>
    void ArriveInEnglish()
    {
        game.SignUp();
        // Ask sends each request only after the one before it is done, so they take effect in this
        // order.
        game.Ask(new DebugToolRequest(AllOutfits), new DebugToolRequest(AllQuests),
            new UserProfileUpdateRequest("", DataManager.Instance.UserTeamInfo.GiftID, "Wren"));
        // Has to be saved before the reboot, which starts the game anew in this language.
        SaveUtil.SaveLanguage(Language.en);
        AppManager.Instance.SceneController.RebootGame();
        Play.LeaveTitle();
        // The English pictures have to be downloaded.
        game.Tap("Yes");
        game.Until(() => Play.TapThrough("OK", "quest"));
    }

    void Take(Place place, int framesBefore)
    {
        Play.Step(framesBefore);
        var pixels = Graphics.Device!.ReadScreen();
        using var picture = SKImage.FromPixelCopy(new(Screen.Width, Screen.Height, SKColorType.Rgba8888), pixels);
        // The screen's first row is its lowest.
        strip.SetMatrix(SKMatrix.CreateScaleTranslation(1, -1, (int)place * (Width + Gap), Height));
        // Shrinks 720 × 1280 to 450 × 800, the same factor of 0.625 both ways. The matrix turns y
        // into 800 - y and moves x to the column, 924 for the third place.
        strip.DrawImage(picture, SKRect.Create(Width, Height), new SKSamplingOptions(SKCubicResampler.Mitchell));
    }
}
