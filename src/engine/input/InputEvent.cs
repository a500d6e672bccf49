using System.Numerics;

namespace Vantrel;

enum InputKind
{
    PointerDown, PointerMove, PointerUp, ButtonDown, ButtonUp, KeyDown, KeyUp, Text, Composition, Wheel, FocusLost,
}

/// <summary>Something the window told.</summary>
/// <param name="Code">The finger, button, key or cursor.</param>
readonly record struct InputEvent(InputKind Kind, int Code = 0, Vector2 Position = default, string Text = "")
{
    /// <summary>For keys: what was held with them.</summary>
    public bool Shift { get; init; }
    public bool Control { get; init; }

    public bool IsTyping => Kind is InputKind.KeyDown or InputKind.Text or InputKind.Composition;
}
