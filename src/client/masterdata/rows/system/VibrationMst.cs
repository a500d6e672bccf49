/*
 * Vibration patterns, each packed as four numbers into one text.
 */
namespace Tessary.Master;

[Table]
public partial struct VibrationMst
{
    [Key] public int VIBRATION_ID;
    [Note] public uint NAME;
    /// <summary>
    /// "1:500:20:2000" has type 1, width 0.5, time 20 and speed 2.
    /// </summary>
    [Numbers(4)] public uint PARAM; // "type:width in 1/1000:time:speed in 1/1000"
    public uint crc32;
}
