namespace Tessary.Master;

[Table]
public partial struct UnitDressProfileMst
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
}
