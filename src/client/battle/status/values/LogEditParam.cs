namespace Tessary.Battle.Common;

/// <summary>What one buff or process does to one status value: (value + add) × (1 + mul / 10000) + postAdd.</summary>
public struct LogEditParam
{
    /// <summary>An edit of this type with an <see cref="Add"/> fixes the speed at its <see cref="PostAdd"/>.</summary>
    public const StatusType SpeedOverride = (StatusType)1006;
    public const int SpdIdx = 6, OverWriteSpdIdx = 12;

    public static readonly StatusType[] tmpAddMulStatuses =
    [
        StatusType.Hp, StatusType.Mp, StatusType.Atk, StatusType.Def, StatusType.Mag, StatusType.Mdef, StatusType.Spd,
        StatusType.Vit, StatusType.Critical, StatusType.SuperArmor, StatusType.Ether, StatusType.CastSuperArmor,
        SpeedOverride,
    ];

    /// <summary>The last list that was folded, an edit a type. To be read before the next fold.</summary>
    public static readonly LogEditParam[] tmpAddMuls =
        Array.ConvertAll(tmpAddMulStatuses, type => new LogEditParam { StatType = type });

    public BuffInfo Info;
    public int BuffID;
    public int BuffCategory;
    /// <summary>Of a group only the strongest buff and the strongest debuff count. 0 is no group.</summary>
    public int BuffGroup;
    public StatusType StatType;
    public int Add;
    public int Mul;
    public int PostAdd;
    /// <summary>What the edit gave when it was last evaluated.</summary>
    public int LastValue;

    /// <summary>For a buff that lasts until a trigger fires, which has no use for a factor.</summary>
    public int ContinuousTrigger
    {
        readonly get => Mul;
        set => Mul = value;
    }

    public static int CalcValue(int baseValue, int add, int mul, int postAdd) =>
        BuffAddMul.Calc(baseValue, add, mul, postAdd);

    public readonly int CalcValue(int baseValue) => CalcValue(baseValue, Add, Mul, PostAdd);

    public readonly int CalcValueClipped(int baseValue, int min) => Math.Max(CalcValue(baseValue), min);

    public void FromProcParam(in ProcessParam param)
    {
        Info.Affiliation = param.Affiliation;
        Info.LocalID = param.LocalID;
        Info.PassiveID = param.HasPassiveLine ? param.PassiveID : 0;
    }

    public void SetValue(in LogEditParam src)
    {
        Add = src.Add;
        Mul = src.Mul;
        PostAdd = src.PostAdd;
        LastValue = src.LastValue;
    }

    /// <summary>Takes the other edit's numbers unless this one is stronger.</summary>
    public bool SetValueConditional(int baseValue, bool isDebuff, in LogEditParam src, int srcValue)
    {
        var own = CalcValue(baseValue);
        if (isDebuff ? own < srcValue : srcValue < own) return false;
        SetValue(src);
        LastValue = srcValue;
        return true;
    }

    /// <summary>The value is stronger than what this edit gave.</summary>
    public readonly bool CompareLastValue(bool isDebuff, int srcValue) =>
        isDebuff ? srcValue < LastValue : LastValue < srcValue;

    public void AddValue(in LogEditParam src)
    {
        Add += src.Add;
        Mul += src.Mul;
        PostAdd += src.PostAdd;
    }

    public void CompareReplaceValue(int baseValue, in LogEditParam src)
    {
        if (src.CalcValue(baseValue) <= CalcValue(baseValue)) return;
        Add = src.Add;
        Mul = src.Mul;
        PostAdd = src.PostAdd;
    }

    /// <summary>Adds an edit to a list.</summary>
    /// <param name="considerGroup">Of two edits of one group and sign only the stronger one stays.</param>
    public static void ModifyAddMuls(
        List<LogEditParam> addMuls, LogEditParam param, in StatusParam baseParam, bool considerGroup)
    {
        param.LastValue = param.CalcValue(baseParam.GetValue(param.StatType));
        if (considerGroup && param.BuffGroup != 0)
        {
            foreach (ref var listed in CollectionsMarshal.AsSpan(addMuls))
            {
                if (listed.StatType != param.StatType || listed.BuffGroup != param.BuffGroup) continue;
                if (listed.Info.IsDebuff != param.Info.IsDebuff) continue;
                if (listed.CompareLastValue(param.Info.IsDebuff, param.LastValue)) listed.SetValue(param);
                return;
            }
        }
        addMuls.Add(param);
    }

    public static void ModifyAddMuls(
        List<LogEditParam> dst, List<LogEditParam> src, in StatusParam baseParam, bool considerGroup)
    {
        foreach (var param in src) ModifyAddMuls(dst, param, baseParam, considerGroup);
    }

    /// <summary>Folds a list into <see cref="tmpAddMuls"/>: the strongest super armour, the sum of the rest.</summary>
    public static void CombineAddMuls(List<LogEditParam> addMuls)
    {
        foreach (ref var slot in tmpAddMuls.AsSpan()) slot.Add = slot.Mul = slot.PostAdd = 0;
        foreach (ref var edit in CollectionsMarshal.AsSpan(addMuls))
        {
            var index = SlotOf(edit.StatType);
            if (index < 0) continue;
            var isArmor = edit.StatType is StatusType.SuperArmor or StatusType.CastSuperArmor;
            if (isArmor) tmpAddMuls[index].CompareReplaceValue(0, edit);
            else tmpAddMuls[index].AddValue(edit);
        }
        if (tmpAddMuls[OverWriteSpdIdx].Add == 0) return;
        ref var speed = ref tmpAddMuls[SpdIdx];
        speed.Add = 0;
        speed.Mul = -BuffAddMul.Whole;
        speed.PostAdd = tmpAddMuls[OverWriteSpdIdx].PostAdd;
    }

    /// <summary>Sums the edits of a type that lower it in any way, or those that don't.</summary>
    public static void CombineAddMuls2(List<LogEditParam> addMuls, StatusType type, bool isDebuff,
        ref BuffAddMul addMul)
    {
        foreach (ref var edit in CollectionsMarshal.AsSpan(addMuls))
        {
            if (edit.StatType != type || (edit.Add < 0 || edit.Mul < 0 || edit.PostAdd < 0) != isDebuff) continue;
            addMul.add += edit.Add;
            addMul.mul += edit.Mul;
            addMul.postAdd += edit.PostAdd;
        }
    }

    static int SlotOf(StatusType type) => tmpAddMulStatuses.AsSpan().IndexOf(type);
}
