namespace Tessary.UI.Calc;

/// <summary>
/// A share of an outfit's values: what its level, awakening, equipment or abilities give. Plain copies share their
/// arrays and lists.
/// </summary>
public struct UIUnitDressEnhanceParameter
{
    /// <param name="Id">Entries with the same one merge.</param>
    /// <param name="ActualId">The skill that is shown and used.</param>
    public record struct Skill(int Id, int Lv, int ActualId);

    public const int StatusCount = 6;
    const int ElementCount = 7, BadStatusCount = 21;

    /// <summary>HP, MP, attack, defence, magic, magic defence.</summary>
    public int[] Status;

    /// <summary>By <see cref="ElementType"/>.</summary>
    public int[] ResistElements;

    /// <summary>By <see cref="BadStatusType"/>.</summary>
    public int[] ResistBadstatus;

    public int MagicCostMaxLimit, SkillCostMaxLimit;
    public List<Skill>? Skills, Personals, Magics, Passives;

    public UIUnitDressEnhanceParameter()
    {
        Status = new int[StatusCount];
        ResistElements = new int[ElementCount];
        ResistBadstatus = new int[BadStatusCount];
    }

    public static void FromPassiveUnit(UIPassiveUnit unit, out UIUnitDressEnhanceParameter parameter) =>
        parameter = From(unit.GetFinalStatus());

    public static UIUnitDressEnhanceParameter From(in StatusParam status)
    {
        var share = new UIUnitDressEnhanceParameter { Status = UIUnitDressStatusCalculator.StatusParamToInts(status) };
        for (var type = ElementType.Fire; type <= ElementType.Darkness; type++)
            share.ResistElements[(int)type] = status.ResistElem.GetValue(type);
        foreach (var pair in BattleConstants.BadStatusKeys)
            share.ResistBadstatus[pair.key] = status.ResistStat.GetValue((BadStatusType)pair.key);
        return share;
    }

    public void Clear() => this = new();

    public void CopyFrom(UIUnitDressEnhanceParameter other)
    {
        Clear();
        Add(other);
    }

    public void Add(UIUnitDressEnhanceParameter other)
    {
        Add(Status ??= new int[StatusCount], other.Status);
        Add(ResistElements ??= new int[ElementCount], other.ResistElements);
        Add(ResistBadstatus ??= new int[BadStatusCount], other.ResistBadstatus);
        MagicCostMaxLimit += other.MagicCostMaxLimit;
        SkillCostMaxLimit += other.SkillCostMaxLimit;
        if (other.Skills is not null) ReplaseSkillList(Skills ??= [], other.Skills);
        if (other.Personals is not null) ReplaseSkillList(Personals ??= [], other.Personals);
        if (other.Magics is not null) ReplaseSkillList(Magics ??= [], other.Magics);
        if (other.Passives is not null) ReplaseSkillList(Passives ??= [], other.Passives);
    }

    public static void Add(int[] sums, int[]? values)
    {
        for (var i = 0; i < sums.Length && i < values?.Length; i++) sums[i] += values[i];
    }

    public static void ReplaseSkillList(List<Skill> targets, List<Skill> replaces)
    {
        foreach (var skill in replaces) ReplaseSkill(targets, skill);
    }

    /// <summary>A skill that is there keeps the higher level.</summary>
    public static void ReplaseSkill(List<Skill> targets, Skill replace)
    {
        var index = targets.FindIndex(skill => skill.Id == replace.Id);
        if (index < 0) targets.Add(replace);
        else targets[index] = replace with { Lv = Math.Max(targets[index].Lv, replace.Lv) };
    }

    /// <summary>Null behind the list's end.</summary>
    public static Skill? At(List<Skill>? skills, int index) => index < skills?.Count ? skills[index] : null;

    /// <summary>Null when the list lacks it.</summary>
    public static Skill? Find(List<Skill>? skills, int id) =>
        skills?.FindIndex(skill => skill.Id == id) is >= 0 and var index ? skills[index] : null;
}
