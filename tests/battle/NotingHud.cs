/*
 * Stands in for the battle's display and draws nothing: calls are counted or kept for a test to
 * read, and the last access granted answers what may be touched.
 */
namespace Vantrel.Tests;

/// <summary>Says what the battle asked its display for, and what it lets the player touch.</summary>
sealed class NotingHud : IBattleHud
{
    public readonly List<string> Banners = [];
    public int CutIns, Films;
    /// <summary>
    /// Set by a test; while true, a film counts as still playing.
    /// </summary>
    public bool HasLongFilm;
    public int? BreakSum;

    HudAccess access;

    public bool IsEnable => (access.Touches & HudTouches.Commands) != 0;

    public bool HasMenu => (access.Touches & HudTouches.Menu) != 0;

    public bool IsDim => access.IsCovered;

    public void Allow(HudAccess access) => this.access = access;
    public void PlayCutIn(int unitDressID, int characterIndex) => CutIns++;
    public void PlayMovie() => Films++;
    public bool IsPlayingMovie() => HasLongFilm;
    public void ShowBreakDamage(int value) => BreakSum = value;
    public void ShowMissionBanner(string text, float delay) => Banners.Add(text);
}
