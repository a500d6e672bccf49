/*
 * Turns a name or shown text into a scene object, and the object into a screen point to press.
 * Search looks through the graphics of all canvases; TryAt casts rays at several spots of the
 * object and accepts one where the topmost hit belongs to it. At does the same but throws a
 * PlayException with the reason, which WhyInactive and WhyUntouched work out only after a failure.
 */
using System.Text;

namespace Vantrel.Tests;

/// <summary>Finds a screen point where a finger reaches an object, or says why there is none.</summary>
static class Aim
{
    /// <summary>
    /// Left out of shown text, so that a script can write a label without knowing where it may
    /// break.
    /// </summary>
    const char ZeroWidthSpace = '\u200b';

    // The middle first, then towards the edges.
    static readonly Vector2[] spots =
    [
        new(0.5f), new(0.25f, 0.5f), new(0.75f, 0.5f), new(0.5f, 0.25f), new(0.5f, 0.75f),
        new(0.05f), new(0.95f), new(0.05f, 0.95f), new(0.95f, 0.05f),
    ];

    /// <summary>By object name or the end of its path, else by shown text.</summary>
    public static SceneObject? Search(string nameOrText)
    {
        // Climbs from a graphic to its ancestors, so a button is found by the name of its root
        // although the graphic sits below. Names are tried on all graphics before any text is
        // compared.
        foreach (var graphic in Graphics)
            for (var at = graphic.Owner; at is not null; at = at.Parent)
                if (IsCalled(at, nameOrText)) return at;
        return Graphics.OfType<TextGraphic>().FirstOrDefault(text => ShownText(text) == nameOrText)?.Owner;
    }

    public static SceneObject Find(string nameOrText) => Search(nameOrText)
        ?? throw new PlayException($"Nothing on screen is named \"{nameOrText}\" or shows it. It shows: {Texts}");

    /// <summary>All that can be read on the screen.</summary>
    public static string Texts =>
        string.Join(", ", Graphics.OfType<TextGraphic>().Select(static text => $"\"{ShownText(text)}\"").Distinct());

    static IEnumerable<Graphic> Graphics => Canvas.All.SelectMany(static canvas => canvas.Graphics);

    /// <summary>
    /// "Menu/Close" fits an object Close whose path ends in "/Menu/Close", but not one under
    /// "SideMenu", because the slash in front must match too.
    /// </summary>
    static bool IsCalled(SceneObject target, string name) => target.Name == name
        || (name.Contains('/') && name.EndsWith(target.Name, StringComparison.Ordinal)
            && target.Path.EndsWith($"/{name}", StringComparison.Ordinal));

    static string ShownText(TextGraphic text)
    {
        var shown = new StringBuilder();
        foreach (ref readonly var character in text.Characters)
            if (character.Character != ZeroWidthSpace) shown.Append(character.Character);
        return shown.ToString();
    }

    /// <summary>
    /// Says nothing about whether a finger reaches that point; Drag uses it for its goal, which may
    /// be covered.
    /// </summary>
    public static Vector2 CenterOf(SceneObject target) => PointOn(target, spots[0]);

    /// <summary>
    /// The checks run from the plainest cause to the subtlest, so the message names the first thing
    /// that has to change.
    /// </summary>
    public static Vector2 At(SceneObject target)
    {
        if (target == null) throw new PlayException($"{target} is destroyed.");
        if (WhyInactive(target) is { } reason) throw Refuse(target, reason);
        if (EventSystem.Current is null) throw Refuse(target, "no event system is on");
        return TryAt(target, out var cover)
            ?? throw Refuse(target, cover is null ? WhyUntouched(target) : $"{cover.Path} lies over it");
    }

    /// <param name="cover">What a finger would touch in its place.</param>
    public static Vector2? TryAt(SceneObject target, out SceneObject? cover)
    {
        // Stays null if no ray hits anything; then At asks WhyUntouched instead of naming a cover.
        cover = null;
        if (!target.ActiveInHierarchy || EventSystem.Current is not { } system) return null;
        if (target.GetAbove<Canvas>()?.Camera is null) return null;
        var hits = new List<UIHit>();
        foreach (var spot in spots)
        {
            var point = PointOn(target, spot);
            system.Raycast(point, hits);
            if (hits.Count == 0) continue;
            // Only the topmost hit counts. It may be a part of the target or share its press
            // handler.
            if (hits[0].Object.Transform.IsChildOf(target.Transform) || LeadsTo(hits[0].Object, target)) return point;
            // Keeps the cover of the earliest spot that was hit, while later spots may still
            // succeed.
            cover ??= hits[0].Object;
        }
        return null;
    }

    static PlayException Refuse(SceneObject target, string reason) => new($"{target.Path} can't be pressed: {reason}.");

    /// <summary>A label on a button is pressed through the button.</summary>
    static bool LeadsTo(SceneObject hit, SceneObject target) =>
        target.GetAbove<IPointerDown>() is { } handler && ReferenceEquals(handler, hit.GetAbove<IPointerDown>());

    /// <summary>
    /// A share of 0 is the rect's minimum and 1 its maximum: with a minimum of -100 and a width of
    /// 200, 0.25 gives -100 + 50 = -50.
    /// </summary>
    static Vector2 PointOn(SceneObject target, Vector2 share)
    {
        var camera = target.GetAbove<Canvas>()?.Camera
            ?? throw new PlayException($"{target.Path} is on no canvas, or its canvas has no camera.");
        var rect = target.Rect.Rect;
        return camera.WorldToScreen(target.Rect.ToWorld(new Vector3(rect.Min + rect.Size * share, 0))).AsVector2();
    }

    static string? WhyInactive(SceneObject target)
    {
        if (target.ActiveInHierarchy) return null;
        // Ends at the nearest object that is itself off, the target included; one further up may
        // be off as well.
        var off = target;
        while (off.Active && off.Parent is { } parent) off = parent;
        return $"{(ReferenceEquals(off, target) ? "it" : off.Path)} is switched off";
    }

    static string WhyUntouched(SceneObject target)
    {
        // Throws its own message if there is no canvas or camera, a case that TryAt only answers
        // with null.
        var point = CenterOf(target);
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        if (!screen.Contains(point)) return $"it lies off the screen at {point}";
        if (!target.GetAllBelow<Graphic>().Exists(static graphic => graphic.RaycastTarget))
            return "no graphic of it catches touches";
        if (!CanvasGroup.BlocksRaycastsAt(target.Transform)) return "a canvas group above lets touches through";
        // What is left once the other causes are ruled out, so a guess between two.
        return "a mask cuts it off, or its camera doesn't see it";
    }
}
