namespace Tessary.Master;

[Table]
public partial struct VibrationMst
{
    public int VIBRATION_ID;
    public uint NAME;
    public uint PARAM; // "type:width in 1/1000:time:speed in 1/1000"
    public uint crc32;
}
