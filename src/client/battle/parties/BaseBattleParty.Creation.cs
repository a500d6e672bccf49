/*
 * Creates the units of a battle party and prepares what they need: figures, auras, sub-units,
 * scripts and skill timelines. CommonCreateUnit makes a figure with a bare unit on it, and the
 * caller then has to set that unit up, as LoadSubUnits does. Sub-units are also entered in
 * LoadingUnits, which IsCompCreateUnit checks to tell whether all figures are ready.
 * AnalysisTimeLine reads the skills from the unit's status, so they have to be in place before it
 * is called.
 */
using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

// What both kinds of party do to make their units.
public abstract partial class BaseBattleParty
{
    /// <summary>Units and sub-units whose figures are on their way.</summary>
    public readonly List<BattleUnit> LoadingUnits = [];

    public bool shouldBeLoadUnit;

    public abstract void ParseUnitSkills();
    public abstract void CompletedCreateUnit(bool init, bool restart);
    public abstract BattleUnit CloneUnit(BattleUnit srcUnit);
    public abstract void SetUnitMoveCurve();

    /// <summary>
    /// An empty list counts as complete.
    /// </summary>
    public bool IsCompCreateUnit() => LoadingUnits.TrueForAll(static unit => unit.Rindle.IsReady());

    public void SampleUnitStatus() => ForEach(UnitList, static unit => unit.Status.InitSampleStatus());

    public static string GetCharacterFilename(int characterId) =>
        MasterUtil.GetCharacterMst(characterId).RINDLE_FILE_NAMEValue() ?? "";

    public static string GetRindleEffect(int characterId) =>
        MasterUtil.GetCharacterMst(characterId).RINDLE_EFFECTValue() ?? "";

    /// <summary>
    /// The dress goes in front unless the name already contains it: "Red" and "Knight" give
    /// "RedKnight", while "RedKnight" stays as it is.
    /// </summary>
    public static string MakeUnitDressName(string unitName, string? dressName) =>
        string.IsNullOrEmpty(dressName) || unitName.Contains(dressName) ? unitName : dressName + unitName;

    /// <summary>Makes a character's figure with a unit on it, which is yet to be set up.</summary>
    protected T CommonCreateUnit<T>(int characterId, out RindlePlayer player) where T : BattleUnit, new()
    {
        player = RindleManager.Instance.CreateRindle(GetCharacterFilename(characterId), GetRindleEffect(characterId),
            RootObj.Transform, true);
        var unit = player.Owner.Add<T>();
        // Unit and figure sit on the same object; this lets the figure find its unit.
        player.owner = unit;
        return unit;
    }

    /// <param name="auraText">"switch:colour:base effect:particle effect"; what is missing counts as 0.</param>
    public static void SetAuraParam(BattleUnit unit, string? auraText, bool isSupport, bool ignoreSwitch)
    {
        // Without a text the unit's aura keeps the settings it has.
        if (string.IsNullOrEmpty(auraText)) return;
        var fields = auraText.Split(':');
        var switchId = Field(0);
        var color = Field(1);
        var baseId = Field(2);
        var particleId = Field(3);
        // ignoreSwitch overrides all the rest. Otherwise a support unit has no aura, and others
        // need a switch id above 0 whose switch is on.
        unit.Aura.IsAvailable = ignoreSwitch || !isSupport && switchId > 0 && MasterUtil.GetSwitch(switchId);
        unit.Aura.Trigger = BattleConstants.GetAuraTrigger(color);
        // "5:2" has no third or fourth field, so both effects fall back to the common ones.
        unit.Aura.BaseEffectID = baseId > 0 ? baseId : BattleConstants.UnitAuraEffectID;
        unit.Aura.ParticleEffectID = particleId > 0 ? particleId : BattleConstants.UnitAuraParticleEffectID;

        int Field(int index) => index < fields.Length && int.TryParse(fields[index], out var value) ? value : 0;
    }

    /// <param name="subUnitText">Characters joined by ":". Each one's place is its id, so a 0 leaves a gap.</param>
    public void LoadSubUnits(BattleUnit mainUnit, string? subUnitText, in SubUnitBehaviour behaviour)
    {
        // A missing text becomes a single empty entry, which fails to parse below, so no sub-unit
        // is made.
        var characters = (subUnitText ?? "").Split(':');
        for (var i = 0; i < characters.Length && mainUnit.GetSubUnitCount() < BattleUnit.MaxSubUnits; i++)
        {
            // "101:0:103" makes two sub-units with the ids 1 and 3. The gap does not count towards
            // MaxSubUnits, as the loop asks for the number of units made and not for the place.
            if (!int.TryParse(characters[i], out var characterId) || characterId == 0) continue;
            BattleUnit unit = mainUnit.PartyType == PartyType.Enemy
                ? CommonCreateUnit<EnemyUnit>(characterId, out var player)
                : CommonCreateUnit<PlayerUnit>(characterId, out player);
            unit.Init(manager, this);
            unit.SetMstData(behaviour.unitScale, ForcedMoveType.FullSuperArmor, 1);
            // The sub-unit is set up with the main unit's status.
            unit.SetUp(mainUnit.Status, player, 0);
            unit.subUnitId = i + 1;
            unit.independentState = behaviour.independentState;
            unit.subUnitDieBehaviour = behaviour.dieBehaviour;
            mainUnit.SetSubUnit(unit);
            SubUnitList.Add(unit);
            // From here on IsCompCreateUnit also waits for this figure.
            LoadingUnits.Add(unit);
            shouldBeLoadUnit = true;
            if (behaviour.independentAI) LoadAI(unit, behaviour.aiResourceID, behaviour.aiParam);
        }
    }

    /// <summary>Without a script it never acts by itself.</summary>
    public static void LoadAI(BattleUnit unit, int resourceId, string? param)
    {
        // An id of 0 stands for no script and is not looked up.
        if (resourceId == 0) return;
        var name = MasterUtil.GetResourceMst(resourceId).FILE_NAMEValue();
        if (!string.IsNullOrEmpty(name)) unit.Mind.Load(name, param);
    }

    public void SetNormalAttack(BattleUnitStatus status, int skillId)
    {
        var mst = MstManager.Instance.GetSkillMst(skillId);
        status.NormalAttack = new BattleSkill(mst, 1, 0);
        // Registers the skill just made under the unit's id, so it has to follow the assignment.
        manager.SkillIds.Register(status.UniqueID, status.NormalAttack, 0);
        AssetManager.Instance.LoadRegistTimeLine(mst);
    }

    /// <summary>Finds the effects and timelines that a unit's skills and passives will need.</summary>
    public void AnalysisTimeLine(BattleUnit unit, bool loadIcon)
    {
        var status = unit.Status;
        var assets = AssetManager.Instance;
        // The attack or the special skill may be missing; OfType drops the nulls in the loop
        // below.
        BattleSkill?[] skills = [status.NormalAttack, .. status.SkillList, status.SpecialSkill];
        foreach (var skill in skills.OfType<BattleSkill>())
        {
            assets.AnalysisTimeLine(skill);
            // The normal attack gets its timeline analysed but no icon.
            if (loadIcon && skill != status.NormalAttack) manager.Hud.RegisterSkillIcon(skill);
        }
        foreach (var magic in status.MagicList.Concat(status.PrecastList))
            assets.AnalysisTimeLine(magic);
        status.AnalysisProcessTimelines();
    }
}
