/*
 * Lists the player's arks as rows, each with a line per skill showing how far one unit has learnt
 * it. Setup only stores the unit; OnActivate sets a flag and the next update builds the rows, so
 * Setup has to come before that update. Filtering rewrites Orders, a list of positions in Datas,
 * and leaves the data alone. Each panel hands its skills to the lines in order, since an earlier
 * skill can keep a later one from counting as being learnt.
 */
namespace Tessary.UI;

/// <summary>The player's arks, each with what it would teach one unit.</summary>
public class UIArkSkillList : UIIconGrid
{
    public enum FilterType { All = 0, Learning = 1, Mastered = 2, Unequipped = 3 }

    const int MostCounted = 999;

    [Authored] Label Count;

    UIUnitData? unitData;
    bool shouldBeUpdate, unselectable;

    public void Setup(UIArkSelectPage.SelectParam param)
    {
        unitData = param.unitData;
        unselectable = param.unselectable;
    }

    public void OnActivate() => shouldBeUpdate = true;

    public void StartSelect()
    {
        shouldBeUpdate = false;
        CreateItems([.. ArkDataHolder.All]);
        ApplyFilter(FilterType.All);
        Count.Text = $"{Math.Min(Datas.Count, MostCounted)}";
    }

    public void ApplyFilter(FilterType type)
    {
        if (!Enum.IsDefined(type)) return;
        Orders.Clear();
        // Learning keeps the arks that still teach the unit something and Mastered keeps the rest,
        // which includes arks without skills and, where no unit is set, every ark.
        Orders.AddRange(Enumerable.Range(0, Datas.Count)
            .Where(i => type is FilterType.All or FilterType.Unequipped
                || UIArkPanel.Teaches((UIArkData)Datas[i]!, unitData) == (type == FilterType.Learning))
            .OrderBy(i => ((UIArkData)Datas[i]!).order));
        LayoutItems();
    }

    protected override void SetupItem(int index, IntVector3 cell, IGridRenderer renderer, object? data)
    {
        var panel = (UIArkPanel)renderer;
        panel.TouchEvent = TouchEvent;
        panel.selectable = !unselectable;
        panel.Create((UIArkData)data!, unitData);
    }

    protected override void OnUpdate()
    {
        if (shouldBeUpdate) StartSelect();
        base.OnUpdate();
    }
}

/// <summary>An ark as a row of that list.</summary>
public class UIArkPanel : UIButtonBase
{
    const float SKILL_Y = 59;

    static readonly string[] rarities =
    [
        "<color=#6295BAFF>N</color>", "<color=#B07433FF>R</color>", "<color=#EEEEDBFF>SR</color>",
        "<color=#FFF12DFF>SSR</color>",
    ];

    [Authored] Label ArkName, Rarity, Level;
    [Authored("copied for each skill")] UIArkSkill ArkSkill;

    readonly List<UIArkSkill> skills = [];

    /// <summary>Whether it has a skill that the unit hasn't mastered.</summary>
    public bool HasLearningSkill { get; private set; }

    /// <summary>
    /// A negative index means the unit has no record of the skill, which counts as still to learn.
    /// Purity isn't looked at, so a skill the ark hasn't opened yet counts too.
    /// </summary>
    public static bool Teaches(UIArkData ark, UIUnitData? unit) => unit is not null && (ark.skills ?? []).Any(skill =>
        unit.FindLearningSkillIndex(skill.type, skill.skillId) is var place
            && (place < 0 || !unit.learningSkills[place].mastered));

    public void Create(UIArkData data, UIUnitData? unitData)
    {
        UserData = data;
        HasLearningSkill = Teaches(data, unitData);
        // The table is indexed by the rarity's number, so its order must follow the enum; a value
        // above 3 would throw.
        Rarity.Text = rarities[(int)data.rare];
        ArkName.Text = data.name;
        Level.Text = $"Lv{data.lv}";
        ShowSkills(data, unitData);
    }

    public void ShowSkills(UIArkData? arkData, UIUnitData? unitData)
    {
        var taught = arkData is { empty: false } ? arkData.skills ?? [] : [];
        while (skills.Count < taught.Length) skills.Add(SceneObject.Copy(ArkSkill, ArkSkill.Transform.Parent));
        var learnsPassive = false;
        var learnsOther = false;
        // Goes over the copied lines rather than the skills, so that lines left from an ark with
        // more skills get hidden.
        for (var i = 0; i < skills.Count; i++)
        {
            skills[i].Show(i < taught.Length);
            if (i >= taught.Length) continue;
            skills[i].Owner.Rect.AnchoredPosition = new Vector2(0, SKILL_Y - UIArkSkill.HEIGHT * i);
            // Passive and other skills each have their own flag, and the ref lets one call read
            // and set the right one. Of two open passives without a record, the first is being
            // learnt and the second is told that another is.
            ref var learns = ref taught[i].IsTypePassive ? ref learnsPassive : ref learnsOther;
            learns |= skills[i].Create(arkData!, taught[i], learns, unitData);
        }
    }
}

/// <summary>A line of that row.</summary>
public class UIArkSkill : UIBase
{
    public const float HEIGHT = 32;
    const int IsLearning = 30200131, NeedsPurity = 30200132;
    const float BlinkTime = 2.6f, BlinkRise = 0.3f, BlinkFloor = 0.05f;
    static readonly Color SkillLockedColor = new Color32(234, 17, 17), SkillLearningColor = new Color32(241, 223, 102);

    [Authored] Label terms, skillName, apBonus, ap;
    [Authored("locked, learnable")] ChangeSpriteImage icon;
    [Authored] SceneObject apFrame, mastered;
    [Authored] Image apGauge;

    bool learning;

    /// <param name="isOtherLearning">Another skill of its kind is being learnt from this ark.</param>
    /// <returns>Whether it is being learnt.</returns>
    public bool Create(UIArkData data, ArkSkillData skill, bool isOtherLearning, UIUnitData? ownerUnit)
    {
        var isOpen = ownerUnit is not null && data.purity >= skill.openPurity;
        var place = isOpen ? ownerUnit!.FindLearningSkillIndex(skill.type, skill.skillId) : -1;
        var record = place >= 0 ? ownerUnit!.learningSkills[place] : default;
        // A recorded skill is being learnt until mastered, whatever the other lines say; an
        // unrecorded one only if it is open and no earlier one of its kind is. A skill that isn't
        // open was never looked up, so it shows as locked even where the unit has a record.
        learning = place >= 0 ? !record.mastered : isOpen && !isOtherLearning;

        UserData = skill;
        skillName.Text = skill.name;
        apBonus.Text = $"x{skill.learningAP}";
        mastered.Active = record.mastered;
        apFrame.Active = !record.mastered;
        terms.Owner.Active = !record.mastered;
        ap.Owner.Active = learning;
        ap.Text = $"{record.curAP}/{skill.requireAP}";
        terms.Text = learning ? Wording.Of(IsLearning) : Wording.Of(NeedsPurity, skill.openPurity);
        terms.Color = learning ? SkillLearningColor : SkillLockedColor;
        // Math.Max keeps a requirement of 0 from dividing by zero; 150 of 300 AP fills half.
        apGauge.FillAmount = record.mastered ? 1 : Math.Clamp((float)record.curAP / Math.Max(skill.requireAP, 1), 0, 1);
        icon.SetImageSprite(learning || record.mastered ? 1 : 0);
        return learning;
    }

    /// <summary>All lines blink by one clock.</summary>
    protected override void OnUpdate()
    {
        if (!learning) return;
        // x runs from 0 to 1 over 2.6 seconds. The light rises along a quarter sine until x = 0.3
        // and falls along a half cosine, and both give 1 where they meet. At x = 0.65 it is 0.5,
        // an alpha of 0.525.
        var x = (float)(Time.Now % BlinkTime / BlinkTime);
        var light = x < BlinkRise
            ? MathF.Sin(x / BlinkRise * MathF.PI / 2)
            : 0.5f + 0.5f * MathF.Cos((x - BlinkRise) / (1 - BlinkRise) * MathF.PI);
        terms.Color = SkillLearningColor.WithAlpha(float.Lerp(BlinkFloor, 1, light));
    }
}
