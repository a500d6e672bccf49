namespace Tessary.Master;

[Table]
public partial struct MusicCorpsMst
{
    public int MUSIC_CORPS_ID;
    public uint NAME;
    public int ADV_CHARACTER_ID;
    public uint MOTION_NORM;
    public uint MOTION_PLAY;
    public uint POSITION; // "x:y"
    public uint SWITCH_NEED; // switch list
    public uint crc32;
}
