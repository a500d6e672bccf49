namespace Vantrel.Tests;

/// <summary>
/// Plays by script: feeds fingers and keys as a window would and lets the frames run. What is to be pressed is found
/// by object, by name or by shown text; when it can't be pressed, the fault says why.
/// </summary>
/// <param name="step">Runs one frame of a sixtieth of a second.</param>
public sealed class Player(Action step)
{
    /// <summary>The frames that <see cref="Until"/> and <see cref="TapWhenReady"/> wait.</summary>
    public int Patience { get; init; } = 180 * 60;

    public void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++) step();
    }

    /// <summary>Runs frames until something holds; the fault tells what the screen shows instead.</summary>
    public void Until(Func<bool> condition, string what = "It")
    {
        for (var left = Patience; !condition(); step())
            if (left-- == 0) throw new PlayException($"{what} didn't happen in {Scenes.Active.Name}: {Aim.Texts}");
    }

    /// <summary>Whether something of that name or with that text is on screen, covered or not.</summary>
    public bool Sees(string nameOrText) => Aim.Search(nameOrText) is not null;

    /// <summary>For a row of windows: taps the answer if it can, and tells whether the goal is within reach.</summary>
    public bool TapThrough(string answer, string goal)
    {
        if (!CanTap(answer)) return CanTap(goal);
        Tap(answer);
        return false;
    }

    /// <summary>Whether it is on screen and a finger reaches it.</summary>
    public bool CanTap(string nameOrText) => Aim.Search(nameOrText) is { } target && Aim.TryAt(target, out _) != null;

    /// <summary>As soon as it can be pressed, and no faster than a hand.</summary>
    public void TapWhenReady(string target)
    {
        Step(2);
        for (var left = Patience; left > 0 && !CanTap(target); left--) step();
        Tap(target);
    }

    public void Tap(float x, float y) => Tap(new Vector2(x, y));

    public void Tap(Vector2 at, int finger = 0)
    {
        Land(at, finger);
        Lift(at, finger);
    }

    public void Tap(SceneObject target) => Tap(Aim.At(target));

    /// <summary>By object name or by shown text.</summary>
    public void Tap(string target) => Tap(Aim.Find(target));

    public void Hold(SceneObject target, float seconds)
    {
        var at = Aim.At(target);
        Land(at);
        Step((int)MathF.Ceiling(seconds * 60));
        Lift(at);
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 10)
    {
        Land(from);
        Move(from, to, frames);
        Lift(to);
    }

    public void Drag(SceneObject from, SceneObject to, int frames = 10) => Drag(Aim.At(from), Aim.CenterOf(to), frames);

    /// <summary>Puts a finger down and leaves it there.</summary>
    public void Land(Vector2 at, int finger = 0)
    {
        Input.PointerDown(finger, at);
        Step();
    }

    public void Move(Vector2 from, Vector2 to, int frames, int finger = 0)
    {
        for (var i = 1; i <= frames; i++)
        {
            Input.PointerMove(finger, Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }
    }

    /// <summary>
    /// One finger rests; the other goes from one distance above it to another. The zoom gets its time.
    /// </summary>
    public void Pinch(float from, float to)
    {
        var held = new Vector2(360, 500);
        Land(held);
        Land(held + new Vector2(0, from), 1);
        Move(held + new Vector2(0, from), held + new Vector2(0, to), 10, 1);
        Lift(held + new Vector2(0, to), 1);
        Lift(held);
        Step(40);
    }

    public void Lift(Vector2 at, int finger = 0)
    {
        Input.PointerUp(finger, at);
        Step();
    }

    /// <summary>Enters text into what has the focus, a character a frame.</summary>
    public void Type(string text)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            Input.TextTyped(rune.ToString());
            Step();
        }
    }

    /// <summary>Presses keys together, the last one while the others are held.</summary>
    public void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys) Input.KeyDown(key);
        Step();
        for (var i = keys.Length - 1; i >= 0; i--) Input.KeyUp(keys[i]);
        Step();
    }
}
