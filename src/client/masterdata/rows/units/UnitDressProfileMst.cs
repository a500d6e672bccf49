/*
 * Profile texts of a unit dress. Age, height and weight are texts as well, so they can hold units
 * or words and are not fit for arithmetic.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitDressProfileMst
{
    [Row<UnitDressMst>] public int UNIT_DRESS_ID;
    [Text] public uint CHARACTER_VOICE;
    [Text] public uint AGE;
    [Text] public uint SEX;
    [Text] public uint BIRTH;
    [Text] public uint HEIGHT;
    [Text] public uint WEIGHT;
    [Text] public uint THREESIZE;
    [Text] public uint GRADUATE;
    [Text] public uint TRIBE;
    [Text] public uint JOB;
    [Text] public uint HOBBY;
    /// <summary>
    /// Text to show, not a reference to SkillMst.
    /// </summary>
    [Text] public uint SKILL;
    [Text] public uint HABIT;
    [Text] public uint MERIT;
    [Text] public uint DEMERIT;
    [Text] public uint WEAPON;
    [Unused] public uint DEEP_RELATION;
    public uint crc32;
}
