namespace Tessary.Master;

[Table]
public partial struct TutorialMst
{
    [Key] public int TUTORIAL_ID;
    [Text] public uint NAME;
    [Number(0, 3)] public int TUTORIAL_TYPE;
    [Numbers(ApartBy = ','), OrNone] public uint IMG_INFO; // the tips' images
    [Switches] public uint PARAM; // the step waits for them
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
