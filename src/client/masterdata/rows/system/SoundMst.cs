/*
 * Sounds and how to play them: each row points to its file through ResourceMst and sets volume,
 * pitch, timing and spatial values. Fractions are stored as scaled whole numbers, so a reader must
 * divide by the unit given at the column.
 */
namespace Tessary.Master;

[Table]
public partial struct SoundMst
{
    [Key] public int SOUND_ID;
    [Text] public uint NAME;
    [Unused] public int SOUND_TYPE;
    [Number(0, 10)] public int LOAD_TYPE;
    [Unused] public uint PARAM;
    [Row<ResourceMst>] public int RESOURCE_ID;
    [Number] public int GLOBALID;
    [Number] public int ID1;
    [Number] public int ID2;
    [Number] public int ID3;
    [Unused] public uint COMMAND;
    // BGM, SE, SYSTEM, VOICE, EVENT, AMBIENT or MOVIE
    [OneOf("BGM", "SE", "SYSTEM", "VOICE", "EVENT", "AMBIENT", "MOVIE")] public uint CATEGORY;
    [Number] public int LINKREQNO;
    /// <summary>
    /// 255 is full volume and 51 is a fifth of it.
    /// </summary>
    [Number(0, 255)] public int VOLUME; // 1/255
    /// <summary>
    /// The lower bound is opened to int.MinValue, so negative values are allowed.
    /// </summary>
    [Number(int.MinValue)] public int PITCH;
    /// <summary>
    /// -127 becomes -1, 0 stays in the middle and 127 becomes 1.
    /// </summary>
    [Number(-127, 127)] public int PAN; // 1/127
    [Number] public int LIMITS;
    [Number] public int PRIORITY;
    [Number] public int PRIOMODE;
    [Number] public int FADETIME; // milliseconds, like the next two
    [Number] public int DELAYTIME;
    [Number] public int BOOKINGTIME;
    [Number] public int SPATIALBLEND; // 1/255
    [Unused] public int REVERBZONEMIX;
    [Number] public int DISTANCECURVE;
    [Number] public int MAXDISTANCE;
    /// <summary>
    /// 1000 stands for 1.0, 250 for 0.25.
    /// </summary>
    [Number] public int DOPPLERLEVEL; // 1/1000
    [Number] public int SPREAD;
    [YesNo] public int ISLOOP;
    [YesNo] public int ISRANDOMPITCH;
    /// <summary>
    /// Both ends of the random range may be negative, as PITCH may.
    /// </summary>
    [Number(int.MinValue)] public int RANDOMPITCHMIN;
    [Number(int.MinValue)] public int RANDOMPITCHMAX;
    public uint crc32;
}
