/*
 * Works out what level, awakening, equipment and ability board each give an outfit, and adds the
 * wanted shares up. The static methods return one share at once. RequestCalculate instead queues
 * an iterator that OnUpdate advances a little each frame; its null steps are pauses, and its last
 * step is an Action that passes the sum to the caller's callback. Requests are neither merged nor
 * cancelled, and a short one may finish before an older long one.
 */
using System.Diagnostics;
using Tessary.Master;
using static Tessary.UI.Calc.UIUnitDressEnhanceParameter;

namespace Tessary.UI.Calc;

/// <summary>Sums shares of an outfit's values, over several frames if it takes long.</summary>
public sealed class UIUnitDressStatusCalculator : Component
{
    public record struct Context(bool ContainBasic, bool ContainAwaken, bool ContainEquipment,
        bool ContainAbilityPiece);

    public delegate void EndCalculate(UIUnitDressEnhanceParameter result);

    /// <summary>
    /// Counts for each calculation, not for all together: three that are waiting may take about 6
    /// ms of one frame.
    /// </summary>
    static readonly TimeSpan shareOfAFrame = TimeSpan.FromMilliseconds(2);

    /// <summary>Not routines, which would end when another page covers this one.</summary>
    readonly List<IEnumerator> calculations = [];

    public bool IsBusy => calculations.Count > 0;

    public void RequestCalculate(int unitId, int unitDressId, Context context, EndCalculate? endCalculate) =>
        RequestCalculate(UnitDataHolder.GetUnit(unitId), unitDressId, context, endCalculate);

    /// <summary>
    /// The dress info is fetched now, but the body of Calculate first runs in OnUpdate, so the
    /// callback never comes from within this call.
    /// </summary>
    public void RequestCalculate(UIUnitData unitData, int unitDressId, Context context, EndCalculate? endCalculate) =>
        calculations.Add(Calculate(unitData.GetDressInfo(unitDressId), unitData.isNpc, context, endCalculate));

    /// <summary>
    /// The order must match UIUnitDressEnhanceParameter.Status, where values are found by index.
    /// </summary>
    public static int[] StatusParamToInts(in StatusParam status) =>
        [status.Hp, status.Mp, status.Atk, status.Def, status.Matk, status.Mdef];

    public static void GetUnitDressBasicParameter(int unitDressId, int unitDressLv,
        out UIUnitDressEnhanceParameter share)
    {
        // Adding into new arrays keeps later sums from changing the arrays that UnitUtil returns.
        // A null or shorter array leaves the remaining values at 0.
        share = new();
        Add(share.Status, UnitUtil.GetUnitBasicStatus(unitDressId, unitDressLv));
        Add(share.ResistElements, UnitUtil.GetUnitBasicResistElements(unitDressId));
        Add(share.ResistBadstatus, UnitUtil.GetUnitBasicResistBadstatus(unitDressId));
    }

    public static void GetUnitDressAwakeParameter(int unitDressId, int awakeLv, out UIUnitDressEnhanceParameter share)
    {
        share = new();
        Add(share.Status, UnitUtil.GetUnitAwakenStatus(unitDressId, awakeLv));
    }

    /// <param name="passiveUnit">Its passives may raise kinds of equipment.</param>
    public static void GetUnitDressEquipmentParameter(
        UnitDressInfo dressInfo, out UIUnitDressEnhanceParameter share, UIPassiveUnit? passiveUnit = null)
    {
        // EquipEdits is complete only after the passive unit's first step of CalcStatus; without a
        // unit the items count with their plain values.
        var sum = new StatusParam();
        for (var pos = EquipPos.EquipPosWeapon; pos <= EquipPos.EquipPosAccessory2; pos++)
            UnitUtil.AddEquipParameter(
                ref sum, null, dressInfo.equipInfo.EquippedId.GetItemId(pos), passiveUnit?.EquipEdits);
        share = From(sum);
    }

    public static void GetUnitDressAbilityParameter(UnitDressInfo dressInfo, out UIUnitDressEnhanceParameter share)
    {
        share = new();
        foreach (var piece in PiecesOf(dressInfo))
            AddActivatedAbilityEnhanceParameter(ref share, dressInfo.AbilityPieceInfo, piece);
    }

    /// <returns>The piece is mastered.</returns>
    public static bool AddActivatedAbilityEnhanceParameter(
        ref UIUnitDressEnhanceParameter share, string? pieceFlags, UnitDressAbilityPieceMst piece)
    {
        // A piece that isn't mastered gives nothing. The result tells only that it is mastered: a
        // kind without a case below also returns true.
        if (!Board.IsMastered(pieceFlags, piece.SWITCH_INDEXValue())) return false;

        // What the three numbers mean depends on the kind of piece: an amount in x for values and
        // cost limits, an id in x and a level in y for skills.
        var param = new PackedText(piece.PARAMValue());
        var x = param.Number(0);
        var y = param.Number(1);
        var z = param.Number(2);
        switch ((AbilityPieceType)piece.ABILITY_PIECE_TYPE)
        {
            // The distance from the first kind is the index into Status, so a piece of kind
            // AbilityPieceTypeHp with x = 50 adds 50 to Status[0]. The kinds in this range must
            // keep the order of that array.
            case >= AbilityPieceType.AbilityPieceTypeHp and <= AbilityPieceType.AbilityPieceTypeMnd and var type:
                share.Status[type - AbilityPieceType.AbilityPieceTypeHp] += x;
                break;
            case AbilityPieceType.AbilityPieceTypePassiveSkillCostLb: share.SkillCostMaxLimit += x; break;
            case AbilityPieceType.AbilityPieceTypeMagicCostLb: share.MagicCostMaxLimit += x; break;
            // The cast turns a negative x into a huge number, so one comparison refuses both -1
            // and 7.
            case AbilityPieceType.AbilityPieceTypeResistElem when (uint)x < share.ResistElements.Length:
                share.ResistElements[x] = y;
                break;
            // Learning and enhancing can share a case because ReplaseSkill keeps the higher level:
            // level 1 and then 3 leaves one entry at 3.
            case AbilityPieceType.AbilityPieceTypeSkillLearn or AbilityPieceType.AbilityPieceTypeSkillEnhance:
                ReplaseSkill(share.Skills ??= [], new(x, y, x));
                break;
            // z names the skill whose place is taken. 12, 1, 0 gives an entry with Id 12; 15, 2,
            // 12 then merges into it, which leaves Id 12, level 2 and ActualId 15.
            case AbilityPieceType.AbilityPieceTypePersonalLearn or AbilityPieceType.AbilityPieceTypePersonalEnhance:
                // Without a skill to take the place of, it stands for itself.
                ReplaseSkill(share.Personals ??= [], new(z != 0 ? z : x, y, x));
                break;
            case AbilityPieceType.AbilityPieceTypeMagicLearn: ReplaseSkill(share.Magics ??= [], new(x, y, x)); break;
            case AbilityPieceType.AbilityPieceTypePassiveSkillLearn:
                ReplaseSkill(share.Passives ??= [], new(x, y, x));
                break;
        }
        return true;
    }

    public static void SetNpcSkill(UnitDressInfo dressInfo, out UIUnitDressEnhanceParameter share)
    {
        // Both lists exist even if the NPC has no skills. Passives go to Personals at level 1, the
        // others to Skills at their own level.
        share = new() { Skills = [], Personals = [] };
        foreach (var skill in dressInfo.skills ?? [])
        {
            if (skill.skillType == SkillType.SkillTypePassive)
                ReplaseSkill(share.Personals, new(skill.id, 1, skill.id));
            else ReplaseSkill(share.Skills, new(skill.id, skill.level, skill.id));
        }
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < calculations.Count; i++)
        {
            var calculation = calculations[i];
            var start = Stopwatch.GetTimestamp();
            // Takes at least one step a frame, however slow, so that each calculation gets on;
            // further steps follow while there is only a pause and time is left.
            do calculation.MoveNext();
            while (calculation.Current is null && Stopwatch.GetElapsedTime(start) < shareOfAFrame);
            if (calculation.Current is not Action deliver) continue;
            // Removed before the call, so the callback sees IsBusy without this calculation and
            // may request another, which this same loop still reaches. Stepping i back keeps the
            // next entry from being skipped.
            calculations.RemoveAt(i--);
            deliver();
        }
    }

    static List<UnitDressAbilityPieceMst> PiecesOf(UnitDressInfo dress) =>
        MasterUtil.GetUnitDressAbilityPieceMstList(dress.UnitDressID) ?? [];

    /// <summary>Its last step is the call that hands the sum over.</summary>
    static IEnumerator Calculate(UnitDressInfo dress, bool isNpc, Context context, EndCalculate? end)
    {
        var sum = new UIUnitDressEnhanceParameter();
        UIUnitDressEnhanceParameter share;
        if (context.ContainBasic)
        {
            GetUnitDressBasicParameter(dress.UnitDressID, dress.Lv, out share);
            sum.Add(share);
        }
        if (context.ContainAwaken)
        {
            GetUnitDressAwakeParameter(dress.UnitDressID, dress.AwakeLv, out share);
            sum.Add(share);
        }
        if (context.ContainEquipment)
        {
            GetUnitDressEquipmentParameter(dress, out share);
            sum.Add(share);
        }
        yield return null;

        // Starts empty again because the sum is added below in any case; otherwise the last share
        // from above would count twice.
        share = new();
        if (context.ContainAbilityPiece && isNpc) SetNpcSkill(dress, out share);
        else if (context.ContainAbilityPiece)
        {
            foreach (var piece in PiecesOf(dress))
            {
                AddActivatedAbilityEnhanceParameter(ref share, dress.AbilityPieceInfo, piece);
                // A pause after each piece lets OnUpdate spread a large board over several frames.
                yield return null;
            }
        }
        sum.Add(share);
        // The lambda is an Action, by which OnUpdate tells the end from a pause.
        yield return () => end?.Invoke(sum);
    }
}
