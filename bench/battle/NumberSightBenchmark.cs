using Tessary.Battle.UI;
using Vantrel.Tests;
using Vantrel.UI;

namespace Vantrel.Bench;

/// <summary>
/// How many of the numbers over the fighters can be read from their first frame to their last, with four against three
/// in the places of all quests: they lie whole in the picture and touch no other number, no count, no sign and no bar.
/// </summary>
public static class NumberSightBenchmark
{
    const int Seconds = 40, Seeds = 3;
    const float Faint = 0.3f;

    /// <summary>In shares of the screen: what is larger lies behind all, or hides all.</summary>
    const float LargestSign = 0.3f;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        using var rig = Battles.Open();
        int read = 0, all = 0;
        var shown = new Dictionary<DamageUI, bool>();
        foreach (var battle in Battles.Crowds(rig, Seeds, isShown: true))
        {
            for (var i = 0; i < Seconds * 60; i++)
            {
                Battles.StepUnharmed(rig);
                Look((BattleUIManager)battle.Hud);
            }
            shown.Clear();
        }
        yield return ("fight-numbers", 100.0 * read / all, "% can be read");

        void Look(BattleUIManager display)
        {
            var numbers = display.worldCanvas.Owner.GetAllBelow<DamageUI>()
                .Where(static number => number.text.Color.A > Faint)
                .Select(static number => (Number: number, Area: AreaOf(number.text, Camera.Main!)))
                .Where(static one => one.Area.Overlaps(Rect.Unit)).ToArray();
            foreach (var gone in shown.Keys.Except(numbers.Select(static one => one.Number)).ToArray())
            {
                all++;
                if (shown[gone]) read++;
                shown.Remove(gone);
            }
            if (numbers.Length == 0) return;
            var signs = SignsOf(display).ToArray();
            foreach (var (number, area) in numbers)
                shown[number] = shown.GetValueOrDefault(number, true)
                    && Rect.Unit.Contains(area.Min) && Rect.Unit.Contains(area.Max)
                    && !signs.Any(area.Overlaps)
                    && !numbers.Any(other => other.Number != number && area.Overlaps(other.Area));
        }
    }

    /// <summary>All that is drawn over the field.</summary>
    static IEnumerable<Rect> SignsOf(BattleUIManager display) =>
        from canvas in Canvas.All
        where canvas.Camera == display.GetCanvas().Camera
        from graphic in canvas.Graphics
        where graphic.Color.A * CanvasGroup.AlphaAt(graphic.Transform) > Faint
        let area = AreaOf(graphic, canvas.Camera!)
        where area.Width * area.Height is > 0 and < LargestSign
        select area;

    /// <summary>In shares of the screen.</summary>
    static Rect AreaOf(Graphic graphic, Camera camera)
    {
        var place = graphic.Owner.Rect;
        var a = PointAt(place.Rect.Min);
        var b = PointAt(place.Rect.Max);
        return new Rect(Vector2.Min(a, b), Vector2.Abs(b - a));

        Vector2 PointAt(Vector2 point) => camera.WorldToScreen(place.ToWorld(new Vector3(point, 0))).AsVector2()
            / new Vector2(Screen.Width, Screen.Height);
    }
}
