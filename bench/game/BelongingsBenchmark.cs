/*
 * Measures the item list with thousands of materials, first scrolling and then sorting, and after
 * that the page of an ark. It goes through the game's own pages by taps, so the steps depend on
 * the page that the one before them left open.
 */
using System.Diagnostics;
using Vantrel.Tests;

namespace Vantrel.Bench;

/// <summary>A hoard of items, and an ark's weather.</summary>
public static class BelongingsBenchmark
{
    const int Items = 5000;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var game = new RealGame();
        game.Play.WaitForTitle();
        game.SignUp();
        game.Tap("メニュー");
        game.Tap("belongings");
        game.Play.Step(60);

        var list = SceneObject.FindComponent<UIItemList2>()!;
        list.Setup(ItemCategory.Material, Enumerable.Range(0, Items).Select(Material));
        // The list moves down by 1/5000 of its height a frame: frame 500 stands at 0.9.
        yield return game.Frame("frame-belongings", frame => list.ScrollRect.VerticalPosition = 1 - frame / 5000f);
        // One sort goes untimed, so that work done just the first time stays out of the result.
        list.ApplySortFilter(false);
        var start = Stopwatch.GetTimestamp();
        list.ApplySortFilter(false);
        yield return ("sort-belongings", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms");

        game.Tap("アーク");
        game.Play.Step(60);
        game.Play.Tap(SceneObject.FindComponent<UIArkList2>()!.GetRendererByOrder(0)!.Owner);
        game.Play.Step(120);
        yield return game.Frame("frame-ark");
    }

    static UIItemData Material(int index)
    {
        // Ids go round from 101 to 105 and counts from 1 to 999, so neighbours differ and the sort
        // has something to do.
        var item = new UIItemData
        {
            id = 101 + index % 5, itemType = CmnItemType.CmnItemTypeItemMaterial, possession = index % 999 + 1,
        };
        ItemDataHolder.InitFromMaster(ref item);
        return item;
    }
}
