namespace Tessary.Battle.Unit;

/// <summary>A full set of a unit's status values.</summary>
public struct StatusParam
{
    public const string Separator = "&";

    public int UniqueID;
    public int Hp;
    public int Mp;
    public int Atk;
    public int Def;
    public int Matk;
    public int Mdef;
    public int Spd;
    public int Vit;
    public int Critical;
    public int SuperArmor;
    public int Ether;
    public int CastSuperArmor;
    public UnitResistElem ResistElem;
    public UnitResistStatus ResistStat;

    /// <summary>Keeps whose status it is.</summary>
    public void Init() => this = new() { UniqueID = UniqueID };

    public void Clear() => Init();

    /// <summary>Adds what equipment and arks can give: not the break gauge, ether or super armour.</summary>
    public void Add(in StatusParam src)
    {
        Hp += src.Hp;
        Mp += src.Mp;
        Atk += src.Atk;
        Def += src.Def;
        Matk += src.Matk;
        Mdef += src.Mdef;
        Spd += src.Spd;
        Critical += src.Critical;
        ResistElem.Add(src.ResistElem);
        ResistStat.Add(src.ResistStat);
    }

    public readonly int GetValue(StatusType type) => type switch
    {
        StatusType.Hp => Hp,
        StatusType.Mp => Mp,
        StatusType.Atk => Atk,
        StatusType.Def => Def,
        StatusType.Mag => Matk,
        StatusType.Mdef => Mdef,
        StatusType.Spd => Spd,
        StatusType.Vit => Vit,
        StatusType.Critical => Critical,
        StatusType.SuperArmor => SuperArmor,
        StatusType.Ether => Ether,
        StatusType.CastSuperArmor => CastSuperArmor,
        _ => 0,
    };

    public void SetValue(StatusType type, int value)
    {
        switch (type)
        {
            case StatusType.Hp: Hp = value; break;
            case StatusType.Mp: Mp = value; break;
            case StatusType.Atk: Atk = value; break;
            case StatusType.Def: Def = value; break;
            case StatusType.Mag: Matk = value; break;
            case StatusType.Mdef: Mdef = value; break;
            case StatusType.Spd: Spd = value; break;
            case StatusType.Vit: Vit = value; break;
            case StatusType.Critical: Critical = value; break;
            case StatusType.SuperArmor: SuperArmor = value; break;
            case StatusType.Ether: Ether = value; break;
            case StatusType.CastSuperArmor: CastSuperArmor = value; break;
        }
    }

    /// <summary>Super armour and resistances don't count.</summary>
    public readonly bool IsEmpty()
    {
        foreach (var pair in BattleConstants.StatusParamKeys)
            if (GetValue((StatusType)pair.key) != 0) return false;
        return true;
    }

    /// <summary>For saves; without the break gauge, ether and resistances.</summary>
    public readonly string StringifyParam() =>
        IsEmpty() ? "" : StatusText.Join(Hp, Mp, Atk, Def, Matk, Mdef, Spd, Critical, SuperArmor, CastSuperArmor);

    /// <summary>Clears the resistances, too: they are to be read afterwards.</summary>
    public void FromString(string? src)
    {
        Init();
        var v = StatusText.Split(src, 10);
        Hp = v[0];
        Mp = v[1];
        Atk = v[2];
        Def = v[3];
        Matk = v[4];
        Mdef = v[5];
        Spd = v[6];
        Critical = v[7];
        SuperArmor = v[8];
        CastSuperArmor = v[9];
    }
}

/// <summary>What is left of a unit's gauges.</summary>
public struct CurrentStatus
{
    public int Hp;
    /// <summary>In thousandths of a point.</summary>
    public int Mp;
    public int Vit;
    public int Ether;

    public void Clear() => this = default;
}

/// <summary>Status values as saves hold them: "120&amp;0&amp;48".</summary>
static class StatusText
{
    public static string Join(params int[] values) => string.Join(StatusParam.Separator, values);

    /// <summary>What is missing or no number reads as 0.</summary>
    public static int[] Split(string? text, int count)
    {
        var values = new int[count];
        var parts = text?.Split(StatusParam.Separator) ?? [];
        for (var i = 0; i < Math.Min(count, parts.Length); i++) _ = int.TryParse(parts[i], out values[i]);
        return values;
    }
}
