using Tessary.UI.Calc;
using SkillSaveInfo = Tessary.Data.BattleSaveInfo.SkillSaveInfo;
using UnitSaveInfo = Tessary.Data.BattleSaveInfo.UnitSaveInfo;

namespace Tessary.UI.Unit;

/// <summary>A unit with its level, its values and the magic that it is learning from its ark.</summary>
public sealed partial class UIUnitPanel : UIBase
{
    const int NpcNextExp = 99999;

    static readonly Color32 GrayedFrameColor = new(120, 120, 120, 255), GrayedRibbonColor = new(72, 72, 72, 255);
    static readonly Color32 NormalFrameColor = new(106, 117, 186, 255), NormalRibbonColor = new(35, 84, 178, 255);

    [Authored] Image Icon;
    [Authored] UIUnitDetailCharType TypeIcon;
    [Authored] Image Frame1;
    [Authored] Image Frame2;
    [Authored] Image Ribbon;
    [Authored] Label UnitName;
    [Authored] Label Level;
    [Authored] Label Exp;
    [Authored] Label NextExp;
    [Authored] UISliceBar ExpGauge;
    [Authored] Label DressText;
    [Authored("HP, MP, strength, defence, intelligence")] Label[] Params = [];
    [Authored] Image SkillIcon;
    [Authored] Label SkillName;
    [Authored] UISliceBar ApGauge;
    [Authored] Label ApValue;
    [Authored] SceneObject ApGroup;
    [Authored] Label GotAp;
    [Authored] Label ApRate;
    [Authored("takes the icon's place once the skill is mastered")] Label Star;
    [Authored("announces a mastered skill")] SceneObject LearnGroup;
    [Authored] Label LearnedText;
    [Authored] SceneObject Mastered;
    [Authored] UIRect LevelUp;

    UnitSaveInfo Before, After;
    UnitDressInfo DressInfo;
    StatusPreview? status;
    int[] expMap = [];
    int curLevel, curExp, maxLv, currentAP, afterAP, maxAP;
    bool animAP, skillMastered;

    /// <summary>What the shown level takes to fill.</summary>
    int Requirement => Before.isNpc ? NpcNextExp : expMap.ElementAtOrDefault(curLevel - 1);

    /// <summary>Until its limit is broken.</summary>
    bool IsFullyGrown => !Before.isNpc && curLevel >= maxLv;

    public void SetFrameColor(bool grayed)
    {
        Frame1.Color = Frame2.Color = grayed ? GrayedFrameColor : NormalFrameColor;
        Ribbon.Color = grayed ? GrayedRibbonColor : NormalRibbonColor;
    }

    /// <summary>As it is now, without a gain to show.</summary>
    /// <param name="forArena">Has no effect.</param>
    public void SetUnit(UIUnitData unit, int arkId)
    {
        Bind(unit);
        curLevel = DressInfo.Lv;
        SetLevel(curLevel, false);
        SetupExp(DressInfo.Exp, DressInfo.NextExp);
        ShowStatus(DressInfo.Param);
        Exp.Owner.Active = false;
        SetupSkill(arkId, magic =>
        {
            var own = unit.learningSkills.Find(own => own.skillId == magic && !own.IsPassive());
            return new(own.skillId, own.curAP, own.mastered);
        });
    }

    /// <summary>As it was before the battle.</summary>
    public void SetupBattleResult(UnitSaveInfo before, UnitSaveInfo after)
    {
        Before = before;
        After = after;
        curLevel = before.lv;
        curExp = before.exp;
        Bind(before.isNpc ? UnitDataHolder.GetNpcUnit(before.unitID) : UnitDataHolder.GetUnit(before.unitID));
        expMap = before.isNpc ? [] : UnitUtil.GetUnitExpMap(before.unitDressID);
        SetLevel(curLevel, false);
        SetupExp(curExp, Requirement);
        if (before.isNpc)
        {
            UnitUtil.CalcNpcStatus(ref DressInfo, MasterUtil.GetNpcMstAccessor(), MasterUtil.GetNpcMst(before.unitID));
            ShowStatus(DressInfo.Param);
        }
        else
        {
            status = new(before.arkID, before.arkLv);
            CompareStatus();
        }
        Exp.Owner.Active = true;
        var lesson = SetupSkill(before.arkID, magic => RecordOf(before, magic));
        var learned = RecordOf(after, lesson.skillId);
        animAP = lesson.skillId != 0;
        skillMastered = learned.mastered;
        // The server keeps no points for what is mastered.
        afterAP = learned.mastered ? maxAP : learned.ap;

        static SkillSaveInfo RecordOf(in UnitSaveInfo unit, int magic) =>
            unit.skills?.Find(own => own.skillID == magic) ?? default;
    }

    void Bind(UIUnitData unit)
    {
        UserData = unit;
        DressInfo = unit.GetNowDressInfo();
        maxLv = DressInfo.MaxLv;
        animAP = false;
        LevelUp.Owner.Active = LearnGroup.Active = false;
        UnitName.Text = unit.name;
        TypeIcon.Setup(DressInfo);
        DressText.Text = Wording.Of(QuestMsg.Outfit, DressInfo.Name);
        UIPageManager.Instance.LoadIcon(IconCollectionType.unit, DressInfo.SerialNum, 0, Icon.Expect());
    }

    /// <summary>The numbers come with one of the next frames.</summary>
    void CompareStatus() => status?.Compare(DressInfo with { Lv = Before.lv }, DressInfo with { Lv = curLevel });

    void SetLevel(int lv, bool levelUp) => Level.Text =
        $"<color=#{(levelUp ? UIConst.UpColorStr : UIConst.NormalColorStr)}>{lv}</color>/<size=20>{maxLv}</size>";

    /// <param name="exp">Within the shown level.</param>
    void SetupExp(float exp, int whole)
    {
        var filled = expMap.Take(curLevel - 1).Skip(Before.lv - 1).Sum();
        Exp.Text = Wording.Of(QuestMsg.GainedExp, filled + (int)exp - Before.exp);
        NextExp.Text = IsFullyGrown ? "MAX" : $"Next {Math.Max(whole - (int)exp, 0)}";
        ExpGauge.fillAmount = IsFullyGrown ? 1 : Share(exp, whole);
    }

    void ShowStatus(in StatusParam param) =>
        SetupParam([param.Hp, param.Mp, param.Atk, param.Def, param.Matk], new int[Params.Length]);

    void SetupParam(int[] values, int[] gains)
    {
        for (var i = 0; i < Params.Length; i++)
        {
            var color = gains[i] > 0 ? UIConst.UpColorStr : UIConst.NormalColorStr;
            Params[i].Text = $"●{UIConst.GetParamName((StatusIndex)i)} <color=#{color}>{values[i] + gains[i]}</color>";
        }
    }

    /// <summary>Shows the magic that the ark teaches next.</summary>
    /// <returns>Id 0 for none.</returns>
    ArkSkillData SetupSkill(int arkId, Func<int, SkillSaveInfo> recordOf)
    {
        var lesson = ArkDataHolder.GetData(arkId)?.NextLesson(magic => recordOf(magic).mastered) ?? default;
        SkillName.Text = lesson.skillId != 0 ? lesson.name : Wording.Of(QuestMsg.Nobody);
        SkillIcon.Owner.Active = ApGroup.Active = ApValue.Owner.Active = lesson.skillId != 0;
        Mastered.Active = Star.Owner.Active = false;
        ApRate.Owner.Active = lesson.learningAP != 0;
        ApRate.Text = string.Create(CultureInfo.InvariantCulture, $"x {lesson.learningAP:F2}");
        GotAp.Text = "0";
        currentAP = recordOf(lesson.skillId).ap;
        maxAP = lesson.requireAP;
        SetAp(currentAP);
        return lesson;
    }

    void SetAp(float ap)
    {
        ApGauge.fillAmount = Share(ap, maxAP);
        ApValue.Text = $"{(int)ap}/{maxAP}";
    }

    static float Share(float part, int whole) => whole > 0 ? Math.Clamp(part / whole, 0, 1) : 0;
}
