using SkiaSharp;
using Tessary;
using Tessary.Battle;
using Tessary.Battle.UI;
using Tessary.Connect;
using Tessary.Util;
using Vantrel.Rendering;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>Plays to home, the map, a battle and a board, and lays their pictures side by side.</summary>
sealed class PictureStrip(RealGame game, SKCanvas strip)
{
    /// <summary>With a file behind it, writes the strip there as JPEG.</summary>
    public const string Option = "--pictures";

    const int Count = 4, Width = 450, Height = 800, Gap = 12, Quality = 85, Second = 60;
    const string AllOutfits = "27", AllQuests = "40";

    int taken;

    Player Play => game.Play;

    public static int Write(string path)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Count * (Width + Gap) - Gap, Height));
        surface.Canvas.Clear(SKColors.White);
        using (var game = new RealGame(keepsPicture: true)) new PictureStrip(game, surface.Canvas).Walk();
        using var picture = surface.Snapshot();
        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        File.WriteAllBytes(path, data.ToArray());
        return 0;
    }

    void Walk()
    {
        game.SignUp();
        game.Ask(new DebugToolRequest(AllOutfits), new DebugToolRequest(AllQuests));
        SaveUtil.SaveLanguage(Ovrane.Localization.Language.en);
        AppManager.Instance.SceneController.RebootGame();
        Play.LeaveTitle();
        game.Tap("Yes");
        game.Until(() => Play.TapThrough("OK", "quest"));
        Take(0, after: 2 * Second);

        game.Tap("quest");
        game.Until(() => Play.TapThrough("OK", "souls")
            && SceneObject.FindComponent<Tessary.Scene.AreaMapScene>()!.IsIdle());
        Take(1, after: 2 * Second);

        var board = BoardBenchmark.Open(game);
        Take(3, after: 2 * Second);
        Play.Press(Key.Escape);
        Play.Step(2 * Second);

        var trial = new TrialBattle
        {
            Quest = 11, Party = BattleDisplaySample.MakeTrial().Party!.Select(u => u with { Level = 8 }).ToArray(),
            Waves = [[6, 2, 3, 4]],
        };
        trial.Start();
        game.Until(() => trial.Manager is { Exists: true } battle && battle.IsNowState(BattleManager.StateType.Main));
        for (var i = 0; i < 40; i++) Take(2, after: 20);
    }

    void Take(int place, int after)
    {
        Play.Step(after);
        var pixels = Graphics.Device!.ReadScreen();
        Png.Write($"/tmp/docs-pics/{taken++:00}.png", Screen.Width, Screen.Height, pixels);
        using var picture = SKImage.FromPixelCopy(new(Screen.Width, Screen.Height, SKColorType.Rgba8888), pixels);
        // The screen's first row is its lowest.
        strip.SetMatrix(SKMatrix.CreateScaleTranslation(1, -1, place * (Width + Gap), Height));
        strip.DrawImage(picture, SKRect.Create(Width, Height), new SKSamplingOptions(SKCubicResampler.Mitchell));
    }
}
