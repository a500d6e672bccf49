/*
 * Gives names to the numbered slots in which a general clip keeps its integers, strings, vectors
 * and curves. The slots are reused between kinds of clip: integer slot 0 is a layer's type, a
 * trigger's action, a movement type or a pause length. Only the names that fit the clip's kind
 * make sense on it, and writing through one name changes what the others on that slot read.
 * LayerInfo separately describes on whom a layer plays and can condense its three enums into one
 * number.
 */
namespace Ovrane.Timeline;

/// <summary>
/// Stored as a number in slot 0 of a layer, so the order matters; Normal is 0, which is also what
/// an all-zero LayerInfo has.
/// </summary>
public enum LayerType { Normal, Appear, Disappear }

public enum AppearTarget { Enemy, Target, Bullet, Older, Newer, Random }

public enum AppearRange { Allys, Opponents, SomeOnesDone }

/// <summary>On whom a layer plays. All zero for the main timeline and its segments.</summary>
public record struct LayerInfo
{
    public LayerType layerType;
    public AppearTarget appearTarg;
    public AppearRange appearRange;
    public int id;
    public int index;
    public string? scriptName;

    /// <summary>
    /// Four bits each for type and target, with the range above them: Disappear, Bullet and
    /// SomeOnesDone give 2 + 32 + 512 = 546. The id, index and script name are left out, so layers
    /// that differ only in those share a number, although the record's own equality tells them
    /// apart.
    /// </summary>
    public readonly int MakeHash() => (int)layerType | (int)appearTarg << 4 | (int)appearRange << 8;
}

public sealed partial class TLGeneralClip
{
    // Layer

    [Flags]
    public enum LayerFlg { makeClone = 1, removeParty = 2 }

    /// <summary>
    /// The place in the list is what a clip stores, not the enum's number: Bullet is absent here,
    /// so place 2 is Older, whose enum number is 3. Reordering would change the meaning of stored
    /// places.
    /// </summary>
    static readonly AppearTarget[] AppearTargetList =
        [AppearTarget.Enemy, AppearTarget.Target, AppearTarget.Older, AppearTarget.Newer, AppearTarget.Random];
    /// <summary>
    /// Place 2 means Bullet here but Older in the list above, so changing a layer's type can change
    /// its target without touching appearTarget.
    /// </summary>
    static readonly AppearTarget[] DisappearTargetList = [AppearTarget.Enemy, AppearTarget.Target, AppearTarget.Bullet];

    public LayerType layerType { get => (LayerType)GetIntValue(0); set => SetIntValue(0, (int)value); }
    /// <summary>A place in the list of the layer's type; see <see cref="GetAppearTarget"/>.</summary>
    public int appearTarget { get => GetIntValue(1); set => SetIntValue(1, value); }
    public AppearRange appearRange { get => (AppearRange)GetIntValue(2); set => SetIntValue(2, (int)value); }
    public int appearIndex { get => GetIntValue(3); set => SetIntValue(3, value); }
    public int appearBulletID { get => GetIntValue(4); set => SetIntValue(4, value); }
    /// <summary>
    /// Uses the clip's own id, so setting it also changes what GetChildById finds the layer by.
    /// </summary>
    public int layerMonsterID { get => id; set => id = value; }
    public bool makeClone => HasFlag(LayerFlg.makeClone);
    public bool removeParty => HasFlag(LayerFlg.removeParty);

    /// <summary>
    /// Falls back to Enemy for a place outside the list and for a normal layer. Place 4 is Random
    /// when appearing, but lies past the three entries for disappearing and gives Enemy.
    /// </summary>
    public AppearTarget GetAppearTarget() => layerType switch
    {
        LayerType.Appear => Packed.At(AppearTargetList, appearTarget, AppearTarget.Enemy),
        LayerType.Disappear => Packed.At(DisappearTargetList, appearTarget, AppearTarget.Enemy),
        _ => AppearTarget.Enemy,
    };

    // Trigger and stop

    public enum Action { StartLayer, StopTimeline }

    public enum BulletCond { OnHit, OnMiss, OnActive, OnKill }

    public enum MoveCond { OnArrived, OnMiss, OnGround }

    public enum Target { Owner, Target, Bullet }

    /// <summary>
    /// Allies and Opponents are separate bits, so Both is 1 + 2 = 3 and a side can be tested with a
    /// mask.
    /// </summary>
    [Flags]
    public enum PreCondType { None = 0, Allies = 1, Opponents = 2, Both = Allies | Opponents }

    public enum PickupOrder { None, ScreenLeft, ScreenRight }

    public enum CondFuncRetType { None, AsTargetID }

    public enum StopAction { StopLayer, StopTimeline }

    public enum StopMode { ThisLayer, OtherLayer, ThisAndOther }

    [Flags]
    public enum TriggerFlags
    {
        Dependent = 1, TrueIfDependFail = 2, Bullet = 4, TrueIfCondFail = 8, ResetFrame = 16, WaitForMotion = 32,
        CondParam = 64, DelayUntilThis = 128, Move = 256, CondToTarg = 512, OwnerToFirst = 1024,
    }

    public const int NumCondParams = 5;
    /// <summary>
    /// The parameters fill slots 6 to 10, between target in slot 5 and preCondType in slot 11.
    /// Raising NumCondParams would run into the latter, so the slots behind would have to move as
    /// well.
    /// </summary>
    const int FirstCondParam = 6;

    public Action action { get => (Action)GetIntValue(0); set => SetIntValue(0, (int)value); }
    /// <summary>
    /// The same slot as action: 1 is StopTimeline under both names, but 0 is StartLayer there and
    /// StopLayer here, so the clip's type decides which to use.
    /// </summary>
    public StopAction stopAction { get => (StopAction)GetIntValue(0); set => SetIntValue(0, (int)value); }
    public int dependentTrigID { get => GetIntValue(1); set => SetIntValue(1, value); }
    /// <summary>
    /// Shares slot 1 with dependentTrigID; a trigger that depends on id 2 would read here as
    /// ThisAndOther.
    /// </summary>
    public StopMode stopMode { get => (StopMode)GetIntValue(1); set => SetIntValue(1, (int)value); }
    public int targBulletID { get => GetIntValue(2); set => SetIntValue(2, value); }
    /// <summary>
    /// One slot holds either a bullet's or a move's id, just as slot 3 holds the condition for
    /// either, so a trigger can watch only one of them.
    /// </summary>
    public int targMoveID { get => GetIntValue(2); set => SetIntValue(2, value); }
    public BulletCond bulletCond { get => (BulletCond)GetIntValue(3); set => SetIntValue(3, (int)value); }
    public MoveCond moveCond { get => (MoveCond)GetIntValue(3); set => SetIntValue(3, (int)value); }
    public int conditionID { get => GetIntValue(4); set => SetIntValue(4, value); }
    public Target target { get => (Target)GetIntValue(5); set => SetIntValue(5, (int)value); }
    public PreCondType preCondType { get => (PreCondType)GetIntValue(11); set => SetIntValue(11, (int)value); }
    /// <summary>Which of the picked units, from 1; 0 takes one at random that was not taken yet.</summary>
    public int condIndex { get => GetIntValue(12); set => SetIntValue(12, value); }
    public PickupOrder pickupOrder { get => (PickupOrder)GetIntValue(13); set => SetIntValue(13, (int)value); }
    public CondFuncRetType condFuncRetType
    {
        get => (CondFuncRetType)GetIntValue(14);
        set => SetIntValue(14, (int)value);
    }
    public string layerName { get => GetStrValue(0); set => SetStrValue(0, value); }

    public int GetCondParam(int index) => GetIntValue(FirstCondParam + index);

    /// <summary>
    /// The index must be 0 to 4. An index of 5 would land in slot 11 and overwrite preCondType.
    /// </summary>
    public void SetCondParam(int index, int value) => SetIntValue(FirstCondParam + index, value);

    // Attract, hang and attach

    public enum MoveType { Normal, Fixed, MaxSpeed, MinSpeed }

    [Flags]
    public enum AttractFlags { UseSpeed = 1, MuzzleFixedHeight = 2, AimFixedHeight = 4 }

    /// <summary>
    /// Flag enums of the different kinds reuse the same low values, 1 being Bullet here, UseSpeed
    /// for attract and IndependentDir for attach. Test a clip only with the enum of its own kind.
    /// </summary>
    [Flags]
    public enum HangFlags { Bullet = 1 }

    [Flags]
    public enum AttachFlags { IndependentDir = 1, IndependentScale = 2 }

    public MoveType moveType { get => (MoveType)GetIntValue(0); set => SetIntValue(0, (int)value); }
    public int speed { get => GetIntValue(1); set => SetIntValue(1, value); }
    /// <summary>
    /// Slot 1 again, which is also speed, so a clip can use one of the two but not both.
    /// </summary>
    public int muzzleLinkage { get => GetIntValue(1); set => SetIntValue(1, value); }
    public int aimLinkage { get => GetIntValue(2); set => SetIntValue(2, value); }
    public int muzzle { get => GetIntValue(3); set => SetIntValue(3, value); }
    public int aim { get => GetIntValue(4); set => SetIntValue(4, value); }
    public int muzzleBulletID { get => GetIntValue(5); set => SetIntValue(5, value); }
    public Vector3 muzzleOfs { get => GetVecValue(0); set => SetVecValue(0, value); }
    public Vector3 aimOfs { get => GetVecValue(1); set => SetVecValue(1, value); }
    /// <summary>
    /// Both fixed heights live in vector 2, the muzzle's in channel 0 and the aim's in channel 1,
    /// beside the two offsets in vectors 0 and 1.
    /// </summary>
    public float attractMuzzleFixedHeight { get => GetVecValueCh(2, 0); set => SetVecValueCh(2, 0, value); }
    public float attractAimFixedHeight { get => GetVecValueCh(2, 1); set => SetVecValueCh(2, 1, value); }
    /// <summary>
    /// Reads null when there is no curve array. Setting passes the array by reference because Put
    /// may replace it with a longer one; even a null curve makes the entry exist.
    /// </summary>
    public TLVectorCurve? move { get => Packed.At(cvs, 0, null); set => Packed.Put(ref cvs, 0, value); }
    public bool isAttractMuzzleFixedHeight => HasFlag(AttractFlags.MuzzleFixedHeight);
    public bool isAttractAimFixedHeight => HasFlag(AttractFlags.AimFixedHeight);
    public bool independentDir => HasFlag(AttachFlags.IndependentDir);
    public bool independentScale => HasFlag(AttachFlags.IndependentScale);

    // Time stop, background, pause, scale and shake

    [Flags]
    public enum TimeStopFlags
    {
        HideEffect = 1, HideOpponents = 2, HideAllys = 4, EnableOnlyOpeUnit = 8, HideAllOpponents = 16,
    }

    [Flags]
    public enum ShowBgFlags { Ground = 1, Sky = 2, Effect = 4, StopAtEndTimeline = 1 << 15 }

    [Flags]
    public enum ShakeFlags { IsForced = 1 }

    public bool isGround => HasFlag(ShowBgFlags.Ground);
    public bool isSky => HasFlag(ShowBgFlags.Sky);
    public bool isEffect => HasFlag(ShowBgFlags.Effect);
    public bool stopAtEndTimeline => HasFlag(ShowBgFlags.StopAtEndTimeline);
    public int pauseFrame { get => GetIntValue(0); set => SetIntValue(0, value); }
    /// <summary>
    /// Another name for curve slot 0, as is shakeAmplitude, so whatever handles move also covers
    /// these two.
    /// </summary>
    public TLVectorCurve? unitScale { get => move; set => move = value; }
    public TLVectorCurve? shakeAmplitude { get => move; set => move = value; }
    /// <summary>
    /// A float curve, held in an array of its own, so its slot 0 does not clash with the
    /// amplitude's.
    /// </summary>
    public TLFloatCurve? shakeSpeed { get => Packed.At(fcvs, 0, null); set => Packed.Put(ref fcvs, 0, value); }
    public bool isForcedVibe => HasFlag(ShakeFlags.IsForced);
}
