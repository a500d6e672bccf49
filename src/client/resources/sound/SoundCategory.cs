/*
 * The numbers index SoundManager's tables of groups and volumes, so both must keep the same order.
 */
namespace Ovrane.Sound;

public enum SoundCategory
{
    /// <summary>All sound.</summary>
    None = 0,
    Bgm = 1,
    Se = 2,
    System = 3,
    Voice = 4,
    Event = 5,
    Ambient = 6,
    Movie = 7,
}
