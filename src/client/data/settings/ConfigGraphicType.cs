/*
 * Numbers the keys that GraphicSetting stores and writes into its text, as in "3:1" for
 * LowFrameRate.
 */
namespace Tessary.Data;

public enum ConfigGraphicType
{
    Resolution = 0,
    LowSpecSparkEffect = 1,
    EnablePostEffect = 2,
    LowFrameRate = 3,
    LowBattleCameraLayer = 4,
}
