/*
 * Holds the player's arena standing; def_battle_time and shield_time are text, while active_time
 * is a number.
 */
namespace Tessary.Data;

public struct UserArenaInfo
{
    public int arena_league_id;
    public int trophy;
    public int active_time;
    public string def_battle_time;
    public string shield_time;
    public int arena_point;
    public int arena_battle_state;
}
