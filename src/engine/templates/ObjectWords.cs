/*
 * Applies the words of a template line to the object made for it. TemplateBuilder first asks
 * IsRect which kind of transform the object gets, then sorts the words by Turn and hands them to
 * Apply one at a time. Values that can't be read throw a FormatException, which the builder
 * reports at the word before it goes on with the next.
 */
using System.Globalization;

namespace Vantrel.Templates;

/// <summary>The words that place and switch an object.</summary>
static class ObjectWords
{
    /// <summary>
    /// Fractions of the parent, from 0 at the left and bottom to 1 at the right and top. Where Min
    /// and Max are equal the anchor is a point; where they differ it spans that axis, as "wide"
    /// does from 0 to 1 in x.
    /// </summary>
    static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> anchors = new()
    {
        ["center"] = (new(0.5f), new(0.5f)),
        ["left"] = (new(0, 0.5f), new(0, 0.5f)),
        ["right"] = (new(1, 0.5f), new(1, 0.5f)),
        ["top"] = (new(0.5f, 1), new(0.5f, 1)),
        ["bottom"] = (new(0.5f, 0), new(0.5f, 0)),
        ["top-left"] = (new(0, 1), new(0, 1)),
        ["top-right"] = (new(1, 1), new(1, 1)),
        ["bottom-left"] = (new(0, 0), new(0, 0)),
        ["bottom-right"] = (new(1, 0), new(1, 0)),
        ["wide"] = (new(0, 0.5f), new(1, 0.5f)),
        ["wide-top"] = (new(0, 1), new(1, 1)),
        ["wide-bottom"] = (new(0, 0), new(1, 0)),
        ["tall"] = (new(0.5f, 0), new(0.5f, 1)),
        ["tall-left"] = (new(0, 0), new(0, 1)),
        ["tall-right"] = (new(1, 0), new(1, 1)),
        ["fill"] = (new(0), new(1)),
    };

    /// <summary>
    /// Any one of these makes a rectangle even without a parent that is one. "at", "scale" and
    /// "rotate" aren't among them, as they suit both kinds of transform.
    /// </summary>
    static readonly string[] rectWords = ["rect", "fill", "size", "anchor", "dock", "pivot"];

    /// <summary>Below a rectangle everything is one, unless the line says "plain".</summary>
    public static bool IsRect(TemplateNode node, SceneObject? parent)
    {
        // Asked first, so "plain" wins over a parent rectangle and over the words above.
        if (node.Words.Exists(static w => w.Name == "plain")) return false;
        return parent?.Transform is UIRect || node.Words.Exists(static w => Array.IndexOf(rectWords, w.Name) >= 0);
    }

    /// <summary>
    /// Margins and positions count from anchors and pivot, so these come first, however the line is written.
    /// </summary>
    public static int Turn(TemplateWord word) => word.Name switch { "anchor" or "dock" => 0, "pivot" => 1, _ => 2 };

    public static void Apply(TemplateWord word, SceneObject target)
    {
        var value = word.Value;
        switch (word.Name)
        {
            case "off": target.Active = false; break;
            case "on": target.Active = true; break;
            // IsRect has used these before the object was made; they stand here only so that they
            // don't count as unknown.
            case "plain" or "rect": break;
            case "layer": target.Layer = ParseLayer(value); break;
            case "tag": target.Tag = TextValue.Unquote(value); break;
            case "scale": target.Transform.LocalScale = ParseScale(value); break;
            case "rotate": target.Transform.LocalAngles = ParseAngles(value); break;
            case "at": SetPosition(target.Transform, TextValue.Numbers(value, 2, 3)); break;
            // A bare "fill" means no margins.
            case "fill": Fill(target.Rect, value.Length == 0 ? [0, 0, 0, 0] : TextValue.Numbers(value, 4, 4)); break;
            case "size": target.Rect.SizeDelta = new Vector2(TextValue.Numbers(value, 2, 2)); break;
            case "pivot": target.Rect.Pivot = new Vector2(TextValue.Numbers(value, 2, 2)); break;
            case "anchor": (target.Rect.AnchorMin, target.Rect.AnchorMax) = ParseAnchor(value); break;
            case "dock":
                (target.Rect.AnchorMin, target.Rect.AnchorMax) = ParseAnchor(value);
                // The pivot goes to the middle of the anchors: "top-right" gives (1, 1),
                // "wide-top" (0.5, 1). A "pivot" word on the same line still wins, since Turn puts
                // it later.
                target.Rect.Pivot = (target.Rect.AnchorMin + target.Rect.AnchorMax) / 2;
                break;
            default: throw new FormatException("unknown word for an object");
        }
    }

    static void SetPosition(Transform target, float[] n)
    {
        var z = n.Length > 2 ? n[2] : 0;
        if (target is UIRect rect) rect.AnchoredPosition3D = new Vector3(n[0], n[1], z);
        else target.LocalPosition = new Vector3(n[0], n[1], z);
    }

    /// <summary>Margins to the parent: left, bottom, right, top.</summary>
    static void Fill(UIRect rect, float[] margins)
    {
        // This replaces anchors set by "anchor" or "dock", which Turn puts before "fill".
        rect.AnchorMin = Vector2.Zero;
        rect.AnchorMax = Vector2.One;
        rect.OffsetMin = new Vector2(margins[0], margins[1]);
        // Right and top margins point inwards, hence the minus: "10,20,30,40" gives OffsetMin (10,
        // 20) and OffsetMax (-30, -40).
        rect.OffsetMax = new Vector2(-margins[2], -margins[3]);
    }

    static (Vector2, Vector2) ParseAnchor(string value)
    {
        if (anchors.TryGetValue(value, out var named)) return named;
        // A value without a comma is taken for a misspelt name, so the message lists the known
        // ones. With commas it holds min and then max: "0,0,1,0.5" spans the lower half.
        if (!value.Contains(','))
            throw new FormatException($"expected {string.Join(", ", anchors.Keys)} or four numbers");
        var n = TextValue.Numbers(value, 4, 4);
        return (new Vector2(n[0], n[1]), new Vector2(n[2], n[3]));
    }

    static int ParseLayer(string value)
    {
        // Only 0 to 31 count as numbers; "32" is looked up as a name like any other text.
        if (int.TryParse(value, CultureInfo.InvariantCulture, out var number) && number is >= 0 and < 32) return number;
        return Layers.Find(value) is >= 0 and var layer ? layer : throw new FormatException($"no layer \"{value}\"");
    }

    /// <summary>
    /// One number scales all axes, two leave z at 1: "2" gives (2, 2, 2), "2,3" gives (2, 3, 1).
    /// </summary>
    static Vector3 ParseScale(string value) => TextValue.Numbers(value, 1, 3) switch
    {
        [var all] => new Vector3(all),
        [var x, var y] => new Vector3(x, y, 1),
        var n => new Vector3(n),
    };

    /// <summary>
    /// One number turns about z alone. Otherwise the value is read again with three as the least,
    /// so that two numbers are refused.
    /// </summary>
    static Vector3 ParseAngles(string value) =>
        TextValue.Numbers(value, 1, 3) is [var z] ? new Vector3(0, 0, z) : new Vector3(TextValue.Numbers(value, 3, 3));
}
