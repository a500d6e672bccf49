namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitDressProfileMst
{
    public int UNIT_DRESS_ID;
    public uint CHARACTER_VOICE;
    public uint AGE;
    public uint SEX;
    public uint BIRTH;
    public uint HEIGHT;
    public uint WEIGHT;
    public uint THREESIZE;
    public uint GRADUATE;
    public uint TRIBE;
    public uint JOB;
    public uint HOBBY;
    public uint SKILL;
    public uint HABIT;
    public uint MERIT;
    public uint DEMERIT;
    public uint WEAPON;
    public uint DEEP_RELATION;
    public uint crc32;

    public readonly string? CHARACTER_VOICEValue(IAccessHelper helper) => helper.GetString(CHARACTER_VOICE);
    public readonly string? AGEValue(IAccessHelper helper) => helper.GetString(AGE);
    public readonly string? SEXValue(IAccessHelper helper) => helper.GetString(SEX);
    public readonly string? BIRTHValue(IAccessHelper helper) => helper.GetString(BIRTH);
    public readonly string? HEIGHTValue(IAccessHelper helper) => helper.GetString(HEIGHT);
    public readonly string? WEIGHTValue(IAccessHelper helper) => helper.GetString(WEIGHT);
    public readonly string? THREESIZEValue(IAccessHelper helper) => helper.GetString(THREESIZE);
    public readonly string? GRADUATEValue(IAccessHelper helper) => helper.GetString(GRADUATE);
    public readonly string? TRIBEValue(IAccessHelper helper) => helper.GetString(TRIBE);
    public readonly string? JOBValue(IAccessHelper helper) => helper.GetString(JOB);
    public readonly string? HOBBYValue(IAccessHelper helper) => helper.GetString(HOBBY);
    public readonly string? SKILLValue(IAccessHelper helper) => helper.GetString(SKILL);
    public readonly string? HABITValue(IAccessHelper helper) => helper.GetString(HABIT);
    public readonly string? MERITValue(IAccessHelper helper) => helper.GetString(MERIT);
    public readonly string? DEMERITValue(IAccessHelper helper) => helper.GetString(DEMERIT);
    public readonly string? WEAPONValue(IAccessHelper helper) => helper.GetString(WEAPON);
    public readonly string? DEEP_RELATIONValue(IAccessHelper helper) => helper.GetString(DEEP_RELATION);
}
