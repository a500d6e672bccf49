namespace Tessary.Master;

/// <summary>The dust that moving units raise.</summary>
[Table]
public partial struct DustMst
{
    public int DUST_ID;
    public int SCALE_TYPE;
    public uint NAME;
    public int RUN_BEFORE;
    public int JUMP;
    public int BACKSTEP_START;
    public int BACKSTEP_END;
    public int LANDING;
    public int SHOCK_WAVE;
    public int SUDDEN_STOP;
    public uint crc32;
}
