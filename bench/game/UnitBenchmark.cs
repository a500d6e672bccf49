/*
 * Fills the player's units up to 500 with copies, then times how long a tap on the first unit
 * takes to show its page with its status, and how long a frame of the scrolling list takes. The
 * copies must be in place before the footer button opens the list.
 */
using System.Diagnostics;
using Tessary.UI.Unit;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>A long list of units, and the way from it to one of them.</summary>
public static class UnitBenchmark
{
    const int Units = 500, FirstCopy = 900_000;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.Play.WaitForTitle();
        game.SignUp();
        var own = UnitDataHolder.All;
        for (var i = own.Length; i < Units; i++)
        {
            // Takes the own units in turn as models. With three of them, copy 3 gets the id 900003
            // and the dress of the first.
            var model = own[i % own.Length];
            UnitDataHolder.datas[FirstCopy + i] = new()
            {
                id = FirstCopy + i, order = FirstCopy + i, name = "copy",
                nowDressID = model.nowDressID, dressInfo = model.dressInfo,
            };
        }
        game.Tap("footer_bt_03_off");
        game.Until(() => game.Play.CanTap(own[0].name));

        var watch = Stopwatch.StartNew();
        game.Play.Tap(own[0].name);
        game.Until(() => UIUnitDetail.Instance is { Exists: true } page
            && page.TryGetStatusParameter(out _, out _, out _));
        yield return ("open-unit-detail", watch.Elapsed.TotalMilliseconds, "ms");

        // Escape counts only once the page lets itself be closed, which may be later than its
        // status is there.
        game.Until(() => UIUnitDetail.Instance!.CanHideByBackButton(default));
        game.Play.Press(Key.Escape);
        game.Until(() => !UIUnitDetail.Instance!.Owner.Active);
        var view = UIUnitDressConbinedSelectPage.Instance!.Owner.GetBelow<ScrollView>()!;
        // The 300 measured frames move the position from 1 to about 0.5, half of the list.
        yield return game.Frame("frame-unit-list", frame => view.VerticalPosition = 1 - frame % 600 / 600f);
    }
}
