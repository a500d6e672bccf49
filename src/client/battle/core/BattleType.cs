/*
 * Numbers the kinds of battle, with both arena kinds from 100.
 */
namespace Tessary.Battle;

public enum BattleType
{
    Quest = 0,
    Arena = 100,
    PlaybackArena = 101,
}
