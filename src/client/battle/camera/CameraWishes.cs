using Ovrane.Timeline;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>A timeline's wish for the camera.</summary>
public struct TLCameraStackEntry
{
    public int puid;
    public TLCameraUsage usage;

    /// <summary>Counts the wishes.</summary>
    public int seq;

    /// <summary>Frames left of the clip; goes on below 0.</summary>
    public int limitTime;

    public UnitState lastOwnerState;

    /// <summary>The owner was operated when it asked.</summary>
    public bool isImportant;

    public bool deleteOnStateChange;

    /// <summary>It ends with its clip: from the start, or since its owner has asked again.</summary>
    public bool hasLimit, canExpire;

    public ICameraUnit? owner;
    public TLCameraClip data;
    public TLCameraParam param;

    /// <summary>The lowest wins.</summary>
    public int priority;

    public readonly bool isForced => param.cameraCtrl == TLCameraCtrl.Forced;
}

/// <summary>Skills run side by side and all want the camera: the first wish of this list shows.</summary>
sealed class CameraWishes(BattleCameraManager cameras)
{
    public const int NeverShown = 99;

    readonly List<TLCameraStackEntry> wishes = [];
    int lastSeq;

    public bool AreNone => wishes.Count == 0;
    public ref readonly TLCameraStackEntry First => ref CollectionsMarshal.AsSpan(wishes)[0];
    public int FirstSeq => AreNone ? -1 : First.seq;

    /// <summary>In battles with skill cameras those of units rank higher.</summary>
    bool ShowsSkills => cameras.EnableUnitSkillCamera;

    public void Clear() => wishes.Clear();

    /// <returns>It is the first.</returns>
    public bool Add(ICameraUnit? unit, TLCameraClip clip, TLCameraUsage usage, TLCameraParam param, int puid)
    {
        Remove(puid, all: true);
        wishes.Add(new()
        {
            puid = puid,
            usage = usage,
            seq = ++lastSeq,
            limitTime = clip.len,
            lastOwnerState = clip.deleteOnStateChange ? StateOf(unit) : UnitState.None,
            isImportant = unit is { IsOperationUnit: true },
            deleteOnStateChange = clip.deleteOnStateChange,
            hasLimit = clip.deleteOnStateChange || IsForced(usage),
            owner = unit,
            data = clip,
            param = param,
        });
        LimitOlder(unit, puid);
        return Sort() == lastSeq;
    }

    /// <summary>The unit's older wishes without an end get one: their clip's.</summary>
    void LimitOlder(ICameraUnit? unit, int puid)
    {
        for (var i = wishes.Count - 1; i >= 0; i--)
        {
            ref var wish = ref CollectionsMarshal.AsSpan(wishes)[i];
            if (wish.puid >= puid || wish.hasLimit || wish.owner != unit) continue;
            if (wish.limitTime <= 0) wishes.RemoveAt(i);
            else wish.canExpire = true;
        }
    }

    /// <param name="all">Or else the timeline keeps its strongest.</param>
    public void Remove(int puid, bool all)
    {
        var keepsOne = !all;
        for (var i = 0; i < wishes.Count; i++)
        {
            if (wishes[i].puid != puid) continue;
            if (!keepsOne) wishes.RemoveAt(i--);
            keepsOne = false;
        }
    }

    /// <summary>That unit is operated from now on. Its own wishes, and that skill's, are over.</summary>
    public void OnNewLeader(ICameraUnit? unit, int puid)
    {
        wishes.RemoveAll(wish => wish.owner == unit || puid != 0 && wish.puid == puid);
        foreach (ref var wish in CollectionsMarshal.AsSpan(wishes)) wish.isImportant = false;
    }

    /// <summary>One step of their clips.</summary>
    public void Step()
    {
        for (var i = wishes.Count - 1; i >= 0; i--)
        {
            ref var wish = ref CollectionsMarshal.AsSpan(wishes)[i];
            var isLeft = wish is { deleteOnStateChange: true, owner: ITLUnit owner }
                && TimelineProcessor.IsOwnerChanged(owner, wish.lastOwnerState);
            if (isLeft || --wish.limitTime <= 0 && (wish.hasLimit || wish.canExpire)) wishes.RemoveAt(i);
        }
    }

    /// <summary>By priority; then the newer timeline, then the newer wish.</summary>
    /// <returns>The first one's number.</returns>
    public int Sort()
    {
        foreach (ref var wish in CollectionsMarshal.AsSpan(wishes))
            wish.priority = PriorityOf(wish.usage, wish.param.cameraCtrl, wish.isImportant);
        wishes.Sort(static (a, b) => (a.priority, b.puid, b.seq).CompareTo((b.priority, a.puid, a.seq)));
        return FirstSeq;
    }

    int PriorityOf(TLCameraUsage usage, TLCameraCtrl cameraCtrl, bool isImportant)
    {
        var isInvalid = cameraCtrl == TLCameraCtrl.Invalid;
        var second = isImportant ? 0 : 1;
        return usage switch
        {
            TLCameraUsage.CameraTL or TLCameraUsage.BossCameraTL => 0,
            TLCameraUsage.ForcedBossUnit => 2,
            TLCameraUsage.ForcedPlayerUnit => (ShowsSkills ? 1 : 3) + second,
            TLCameraUsage.ForcedUnit => 5,
            TLCameraUsage.BossUnit when !isInvalid => 7,
            TLCameraUsage.PlayerUnit when isImportant || !isInvalid => (ShowsSkills ? 6 : 7) + second,
            _ => NeverShown,
        };
    }

    public static bool IsForced(TLCameraUsage usage) =>
        usage is TLCameraUsage.ForcedBossUnit or TLCameraUsage.ForcedPlayerUnit or TLCameraUsage.ForcedUnit;

    public static UnitState StateOf(ICameraUnit? unit) =>
        unit is BattleUnit fighter ? fighter.GetUnitState() : UnitState.None;
}
