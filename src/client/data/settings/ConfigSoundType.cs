/*
 * Numbers the volumes; SoundSetting's text puts this number before each volume.
 */
namespace Tessary.Data;

public enum ConfigSoundType
{
    Master = 0,
    Bgm = 1,
    Se = 2,
    Voice = 3,
}
