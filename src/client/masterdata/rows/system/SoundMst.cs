namespace Tessary.Master;

[Table]
public partial struct SoundMst
{
    public int SOUND_ID;
    public uint NAME;
    public int SOUND_TYPE;
    public int LOAD_TYPE;
    public uint PARAM;
    public int RESOURCE_ID;
    public int GLOBALID;
    public int ID1;
    public int ID2;
    public int ID3;
    public uint COMMAND;
    public uint CATEGORY; // BGM, SE, SYSTEM, VOICE, EVENT, AMBIENT or MOVIE
    public int LINKREQNO;
    public int VOLUME; // 1/255
    public int PITCH;
    public int PAN; // 1/127
    public int LIMITS;
    public int PRIORITY;
    public int PRIOMODE;
    public int FADETIME; // milliseconds, like the next two
    public int DELAYTIME;
    public int BOOKINGTIME;
    public int SPATIALBLEND; // 1/255
    public int REVERBZONEMIX;
    public int DISTANCECURVE;
    public int MAXDISTANCE;
    public int DOPPLERLEVEL; // 1/1000
    public int SPREAD;
    public int ISLOOP;
    public int ISRANDOMPITCH;
    public int RANDOMPITCHMIN;
    public int RANDOMPITCHMAX;
    public uint crc32;
}
