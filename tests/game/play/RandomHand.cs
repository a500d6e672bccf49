/*
 * Each Move draws one kind of input, gives it through the Player and then lets up to 19 frames
 * pass. AControl looks for a target among the graphics that catch touches; where it finds none,
 * Anywhere takes its place. Noted keeps the latest moves, which RandomPlay adds to its report of a
 * fault.
 */
namespace Vantrel.Tests;

/// <summary>
/// Taps, drags and presses keys without a plan, mostly where something can be touched, and rather what it has touched
/// least.
/// </summary>
public sealed class RandomHand(Player play, Random dice)
{
    const int TriesForAControl = 40, RememberedMoves = 12;

    static readonly string[] typed = ["a", "200000001", "<b>ほし", "0", "'\"\\{0}"];

    readonly Queue<string> moves = [];

    /// <summary>
    /// Counts by the last four parts of a control's path, so controls that share these, such as the
    /// rows of a list, may share a count.
    /// </summary>
    readonly Dictionary<string, int> touches = [];

    /// <summary>
    /// The outcome of the latest search, which may belong to an earlier move: Back and the taps
    /// anywhere don't search themselves.
    /// </summary>
    bool reachedAControl;

    /// <summary>The last ones that met a screen with something to touch, for the report of a fault.</summary>
    public IEnumerable<string> Moves => moves;

    public void Move()
    {
        switch (dice.Next(100))
        {
            case < 72: TapAControl(); break;
            case < 80: play.Tap(Noted("tap", Anywhere())); break;
            case < 88: play.Drag(Noted("drag", Anywhere()), Anywhere(), dice.Next(2, 12)); break;
            case < 91: Hold(AControl() ?? Anywhere()); break;
            case < 93: TapWithTwoFingers(); break;
            default: Back(); break;
        }
        // Some moves come while the last one is still being answered.
        play.Step(dice.Next(4) == 0 ? 0 : dice.Next(20));
    }

    public void TapAControl()
    {
        if (EventSystem.Current?.Selected?.Get<InputField>() is { Exists: true } field && dice.Next(2) == 0)
            Retype(field);
        else play.Tap(AControl() ?? Anywhere());
    }

    public void Back() => play.Press(Noted("key", Key.Escape));

    void Retype(InputField field)
    {
        play.Press(Key.End);
        // Backspace deletes to the left, hence the End key first; a text of three characters takes
        // three presses.
        for (var left = field.Text.Length; left > 0; left--) play.Press(Key.Backspace);
        play.Type(Noted("type", typed[dice.Next(typed.Length)]));
    }

    void Hold(Vector2 at)
    {
        play.Land(Noted("hold", at));
        play.Step(dice.Next(20, 70));
        play.Lift(at);
    }

    void TapWithTwoFingers()
    {
        var first = AControl() ?? Anywhere();
        var second = AControl() ?? Anywhere();
        // Finger 0 goes down first and up first, so that both are down for a while. Both may meet
        // the same control.
        Input.PointerDown(0, Noted("two fingers", first));
        play.Land(second, finger: 1);
        Input.PointerUp(0, first);
        play.Lift(second, finger: 1);
    }

    Vector2 Anywhere() => new(dice.Next(Screen.Width), dice.Next(Screen.Height));

    Vector2? AControl()
    {
        // Several graphics can lead up to the same control, which should be tried only once.
        var catchers = Canvas.All.SelectMany(static canvas => canvas.Graphics)
            .Where(static graphic => graphic.RaycastTarget)
            .Select(static graphic => graphic.Owner.GetAbove<IPointerDown>()).OfType<Component>().Distinct();
        // The smallest number comes first. An untouched control draws from 0 to 1, one touched
        // nine times from 0 to 10, so the untouched one leads in 19 of 20 cases.
        var known = catchers.Select(control => (control, Name: NameOf(control)))
            .OrderBy(one => dice.NextDouble() * (1 + touches.GetValueOrDefault(one.Name)));
        foreach (var (control, name) in known.Take(TriesForAControl))
        {
            // A control that can't be hit is passed over without being counted as touched.
            if (Aim.TryAt(control.Owner, out _) is not { } at) continue;
            reachedAControl = true;
            touches[name] = touches.GetValueOrDefault(name) + 1;
            Noted("aim", name);
            return at;
        }
        reachedAControl = false;
        return null;

        static string NameOf(Component control) => string.Join('/', control.Owner.Path.Split('/').TakeLast(4));
    }

    /// <summary>
    /// Hands the target back, so that a call can note it and use it in one go. The thirteenth entry
    /// pushes out the oldest.
    /// </summary>
    T Noted<T>(string move, T target)
    {
        if (!reachedAControl) return target;
        moves.Enqueue($"{Time.Frame} {Scenes.Active.Name}: {move} {target}");
        if (moves.Count > RememberedMoves) moves.Dequeue();
        return target;
    }
}
