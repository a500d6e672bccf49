/*
 * Names the slots of intv, so that one plain array can serve all kinds of record. Which names hold
 * depends on the record's Type, and nothing here checks it: the same slot has several names.
 * Getters give 0 beyond the end and setters write nothing there, so an Init method has to make the
 * array in its full length first. Copies of the struct share the array, so setting a number in one
 * shows in the others, while the properties kept in flag belong to each copy.
 */
namespace Tessary.Battle.Log;

/// <summary>What the numbers of a record mean, by the kind of record.</summary>
public partial struct BattleLog
{
    /// <summary>
    /// Each vector takes two slots, 6 and 7 for the knock-back, 8 and 9 for the position. BuffUID,
    /// Interval and FadeTime use 6 to 8 in other kinds of record.
    /// </summary>
    const int KnockBackSlot = 6, PositionSlot = 8;

    // Skills
    public int SkillRuid { readonly get => GetInt(0); set => SetInt(0, value); }
    public int SkillPuid { readonly get => GetInt(1); set => SetInt(1, value); }
    /// <summary>
    /// Damage records keep their seed and action in slots 2 and 3 too, which is why the damage
    /// names below leave those out.
    /// </summary>
    public int ActionRandSeed { readonly get => GetInt(2); set => SetInt(2, value); }
    public int ActionID { readonly get => GetInt(3); set => SetInt(3, value); }
    public int SkillSkipFrame { readonly get => GetInt(4); set => SetInt(4, value); }

    // Moves
    public MoveType MoveType { readonly get => (MoveType)GetInt(0); set => SetInt(0, (int)value); }
    /// <summary>
    /// Slots 1 and 2 follow MoveType: access and distance for Type, x and z for Free, speed and the
    /// number of nodes for Path.
    /// </summary>
    public int MoveAccess { readonly get => GetInt(1); set => SetInt(1, value); }
    public int MoveDistance { readonly get => GetInt(2); set => SetInt(2, value); }
    public int MoveX { readonly get => GetInt(1); set => SetInt(1, value); }
    public int MoveZ { readonly get => GetInt(2); set => SetInt(2, value); }

    // Removed buffs

    // Damage and healing
    public int Value { readonly get => GetInt(0); set => SetInt(0, value); }
    public int Se { readonly get => GetInt(1); set => SetInt(1, value); }
    public int HitCount { readonly get => GetInt(4); set => SetInt(4, value); }
    public int PopDelay { readonly get => GetInt(5); set => SetInt(5, value); }

    // Resurrection
    public int BuffUID { readonly get => GetInt(6); set => SetInt(6, value); }
    public int Interval { readonly get => GetInt(7); set => SetInt(7, value); }
    public int FadeTime { readonly get => GetInt(8); set => SetInt(8, value); }

    // Damage
    public int HitStop { readonly get => GetInt(10); set => SetInt(10, value); }
    public int DamageTime { readonly get => GetInt(11); set => SetInt(11, value); }
    public int Vibration { readonly get => GetInt(12); set => SetInt(12, value); }
    public int HitStopLevel { readonly get => GetInt(13); set => SetInt(13, value); }
    public int Ether { readonly get => GetInt(14); set => SetInt(14, value); }
    public int VitDamage { readonly get => GetInt(15); set => SetInt(15, value); }
    public int GSDamage { readonly get => GetInt(16); set => SetInt(16, value); }
    public int skillGuid { readonly get => GetInt(17); set => SetInt(17, value); }
    public bool Doubled { readonly get => GetInt(18) != 0; set => SetInt(18, value ? 1 : 0); }
    public int WeakType { readonly get => GetInt(19); set => SetInt(19, value); }
    public IntVector KnockBack { readonly get => GetVector(KnockBackSlot); set => SetVector(KnockBackSlot, value); }
    /// <summary>Where the hit touched the unit.</summary>
    public IntVector Position { readonly get => GetVector(PositionSlot); set => SetVector(PositionSlot, value); }

    /// <summary>The parameters of a buff or flag.</summary>
    public int[]? procParams { readonly get => effs; set => effs = value; }

    /// <summary>
    /// Alias0 depends on the kind of record: in the position records it says that a second vector
    /// follows the place.
    /// </summary>
    public bool IgnoreCost { readonly get => GetFlag(LogFlag.Alias0); set => SetFlag(LogFlag.Alias0, value); }

    public DirectionType HitDir
    {
        // A direction other than Right clears the flag and so comes back as Left.
        readonly get => GetFlag(LogFlag.IsRight) ? DirectionType.Right : DirectionType.Left;
        set => SetFlag(LogFlag.IsRight, value == DirectionType.Right);
    }

    /// <summary>Twenty bits and a sign for each component.</summary>
    public static void IntVectorTo2Int(int[] ints, int ofs, IntVector v)
    {
        // y is split, as each word has only ten bits left beside x or z: 1500 is 1 * 1024 + 476,
        // so 476 goes into the first word and 1 into the second. Bits 30 and 31 of the first word
        // are the signs of x and y, bit 30 of the second that of z. Magnitudes above 1048575 lose
        // their upper bits.
        var y = Math.Abs(v.y);
        ints[ofs] = Math.Abs(v.x) & 0xFFFFF | (y & 0x3FF) << 20 | Bits.Pack(v.x < 0, v.y < 0) << 30;
        ints[ofs + 1] = Math.Abs(v.z) & 0xFFFFF | (y >> 10 & 0x3FF) << 20 | Bits.Pack(v.z < 0) << 30;
    }

    public static IntVector IntVectorFrom2Int(int[] ints, int ofs)
    {
        var low = ints[ofs];
        var high = ints[ofs + 1];
        // A negative y makes the first word negative, and shifting it drags ones in from the left;
        // the mask removes them along with the sign bits.
        var y = low >> 20 & 0x3FF | (high >> 20 & 0x3FF) << 10;
        return new(Signed(low & 0xFFFFF, low, 30), Signed(y, low, 31), Signed(high & 0xFFFFF, high, 30));

        static int Signed(int magnitude, int word, int bit) => new Bits(word)[bit] ? -magnitude : magnitude;
    }

    /// <summary>
    /// Both slots have to exist, or the vector is zero. A healing record has 9 numbers, so
    /// Position, which needs slot 9, is zero there.
    /// </summary>
    readonly IntVector GetVector(int slot) => Length > slot + 1 ? IntVectorFrom2Int(intv!, slot) : default;

    readonly void SetVector(int slot, IntVector value)
    {
        if (Length > slot + 1) IntVectorTo2Int(intv!, slot, value);
    }
}
