namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct TutorialMst
{
    public int TUTORIAL_ID;
    public uint NAME;
    public int TUTORIAL_TYPE;
    public uint IMG_INFO; // tip image ids joined by ","
    public uint PARAM; // switch list that the step waits for
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? IMG_INFOValue(IAccessHelper helper) => helper.GetString(IMG_INFO);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
