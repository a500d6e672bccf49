/*
 * Opens page after page in one game and reports only the slowest, by name. Run hands each page to
 * Visit, which times the opening with Measure, then does the same for the dialogs behind the
 * page's buttons, and clears everything away before the next page. All times gather in one
 * dictionary, keyed by page name or by the dialog's type.
 */
using System.Diagnostics;
using Tessary.UI.Common;
using Tessary.UI.Unit;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>
/// What costs the most to open: of all pages that footer, menu and banners lead to, a unit's page, and the dialogs
/// behind their buttons. Each opens for the first time in this run; what counts is the time that its first frames take
/// beyond those in which it only stands there.
/// </summary>
public static class OpenBenchmark
{
    const int Frames = 16, Settling = 12;

    /// <summary>By the page whose buttons they are.</summary>
    static readonly Dictionary<string, string[]> dialogButtons = new()
    {
        ["Unit"] = ["sort", "filter"],
        ["Ark"] = ["sort", "filter"],
        ["Gacha"] = ["detail", "bt_gacha"],
        ["Belongings"] = ["sort", "filter"],
        ["Shop"] = ["friends", "trade"],
        [nameof(UIUnitDetail)] = ["level/plus", "limit", "awaken", "learning", "bt_equipment"],
    };

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.SignUp();
        DataManager.Instance.SetProfileDataFromMySelf(UIProfileData.UIProfileType.MySelf);
        Dictionary<string, double> opened = [];
        foreach (var page in Enum.GetValues<UIPageManager.Page>().Except([UIPageManager.Page.Home]))
            Visit(game, $"{page}", () => UIPageManager.Instance.ShowPage(page, true), opened);
        // The unit's page is not among the enum's pages, so it is visited by itself. Creating it
        // is part of the measured time.
        Visit(game, nameof(UIUnitDetail), static () => UIUnitDetail.CreateInstance()!.EnterModal(
            UnitDataHolder.All[0], UIUnitDetail.ViewMode.Standard), opened);
        var (slowest, time) = opened.MaxBy(static pair => pair.Value);
        yield return ("open-slowest", time, $"ms ({slowest}, of {opened.Count})");
    }

    static UICommonWindow? OpenWindow => SceneObject.FindComponents<UICommonWindow>()
        .Find(static window => window.IsActiveAndEnabled);

    static void Visit(RealGame game, string name, Action open, Dictionary<string, double> opened)
    {
        var time = Measure(game, open);
        // A page that put nothing on the stack and opened no window is left out, so the count in
        // the result covers only what did open.
        if (UIPageManager.Instance.GetPageStackCount() > 0 || OpenWindow is not null) opened.Add(name, time);
        // Windows that came up with the page would lie over the buttons that are aimed at next.
        game.Hurry(() => CloseWindows(game));
        foreach (var button in dialogButtons.GetValueOrDefault(name, []))
        {
            var at = Aim.At(Aim.Find(button));
            game.Play.Land(at);
            // The finger is already down, so only its release, which opens the dialog, falls into
            // the measured time.
            time = Measure(game, () => Input.PointerUp(0, at));
            var dialog = OpenWindow ?? throw new PlayException($"{button} of {name} opens no dialog.");
            // Several buttons may open the same type of window. The first time stays, since later
            // ones are no longer first openings.
            opened.TryAdd(dialog.GetType().Name, time);
            game.Hurry(() => CloseWindows(game));
        }
        UIPageManager.Instance.ClearPageStack(true, true);
        game.Hurry(() => game.Play.Step(Settling));
    }

    static void CloseWindows(RealGame game)
    {
        // Steps before the first look too, so that a window still on its way in is found.
        game.Play.Step(Settling);
        while (OpenWindow is not null)
        {
            game.Play.Press(Key.Escape);
            game.Play.Step(Settling);
        }
    }

    static double Measure(RealGame game, Action open)
    {
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            if (i == 0) open();
            game.Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        // The usual frame is the median of the last eight, and 16 of it are taken off the sum.
        // With frames of 90, 30 and fourteen times 5 ms that is 190 - 80 = 110 ms.
        return times.Sum() - Frames * times[(Frames / 2)..].Order().ElementAt(Frames / 4);
    }
}
