/*
 * Finds the highest league whose LOW_TROPHY the trophies reach, and refuses with NotNow when there
 * is none.
 */
namespace Vantrel.Server.Arena;

static class Leagues
{
    /// <summary>The league for so many trophies.</summary>
    public static ArenaLeagueMst Of(MasterRules rules, int trophies) =>
        rules.All<ArenaLeagueMst>().OrderBy(static league => league.LOW_TROPHY)
            .LastOrDefault(league => league.LOW_TROPHY <= trophies) is { ARENA_LEAGUE_ID: not 0 } league
            ? league
            : throw Refusal.NotNow;
}
