namespace Tessary.Master;

[Table]
public partial struct TutorialMst
{
    public int TUTORIAL_ID;
    public uint NAME;
    public int TUTORIAL_TYPE;
    public uint IMG_INFO; // tip image ids joined by ","
    public uint PARAM; // switch list that the step waits for
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
