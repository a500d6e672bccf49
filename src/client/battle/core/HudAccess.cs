namespace Tessary.Battle;

/// <summary>What of the display answers to a touch.</summary>
[Flags]
public enum HudTouches
{
    None = 0,

    /// <summary>The attack's button.</summary>
    Commands = 1,

    /// <summary>The units' panels, a replay's controls, or the screen of a result.</summary>
    Panels = 2,

    Menu = 4,
    Auto = 8,

    /// <summary>The whole screen, over all others: a touch skips.</summary>
    Skip = 16,

    /// <summary>Skills, special and magic, and the choices of a target and a leader.</summary>
    Skills = 32,

    /// <summary>What is tapped during a short show is kept for when the fight goes on.</summary>
    Later = Skills | Panels,
}

/// <param name="IsCovered">The panel is dim: a skill has the battle for itself, or no wave is fought.</param>
/// <param name="HasMenu">The menu's button is there, whether or not it answers.</param>
/// <param name="HasTray">The field's picture leaves room below it.</param>
/// <param name="IsFullAuto">The operated unit fights by itself, and its buttons rest.</param>
public readonly record struct HudAccess(HudTouches Touches, bool IsCovered, bool HasMenu, bool HasTray,
    bool IsFullAuto);
