/*
 * Lists kinds of dust by id with a note. The columns for scale and for single movements carry the
 * Unused mark, so only the id and the note are described as live data.
 */
namespace Tessary.Master;

/// <summary>The dust that moving units raise.</summary>
[Table]
public partial struct DustMst
{
    [Key] public int DUST_ID;
    [Unused] public int SCALE_TYPE;
    [Note] public uint NAME;
    [Unused] public int RUN_BEFORE;
    [Unused] public int JUMP;
    [Unused] public int BACKSTEP_START;
    [Unused] public int BACKSTEP_END;
    [Unused] public int LANDING;
    [Unused] public int SHOCK_WAVE;
    [Unused] public int SUDDEN_STOP;
    public uint crc32;
}
