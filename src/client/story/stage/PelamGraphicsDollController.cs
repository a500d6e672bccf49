using Tessary.Common.Rindle;

namespace Ovrane.Pelam;

/// <summary>The battles' small figures in a story, by the ids that the scenario gives them.</summary>
public sealed class PelamGraphicsDollController : Component
{
    const string StoryPrefix = "ADV_";

    /// <summary>What a doll was last told. It outlasts the doll.</summary>
    sealed class DollInfo
    {
        public PelamMoveType moveType = PelamMoveType.Speed;
        public float moveValue = 1;
        public Vector3 moveGoalPos;
        public string? actionId;
        public bool actionLoop;
    }

    [Authored] PelamHeadquarters headquarters;

    readonly Dictionary<int, RindlePlayer> characterMap = [];
    readonly Dictionary<int, DollInfo> characterInfoMap = [];

    /// <summary>Without an id, but still to be seen.</summary>
    readonly List<RindlePlayer> leaving = [];
    float elapsedTime;

    /// <summary>A motion's name in the figure. All are drawn facing left.</summary>
    public static string ConvertAction(string action) => (action switch
    {
        "IDLE_RIGHT" or "MOVE_RIGHT" or "RUN_RIGHT" => action.Replace("RIGHT", "LEFT"),
        _ => action.StartsWith(StoryPrefix, StringComparison.Ordinal) ? action.Replace(StoryPrefix, "") : action,
    }).ToLowerInvariant();

    /// <summary>What battles don't know is a motion of the figure for stories.</summary>
    public static RindlePlayer.ControllerTypes GetControllerTypes(string action) =>
        RindleAnimeUtil.GetAnimationType(action.ToLowerInvariant()) == AnimationType.NONE
            ? RindlePlayer.ControllerTypes.Adv
            : RindlePlayer.ControllerTypes.Battle;

    /// <summary>Dolls move sixty times a second, whatever the screen does.</summary>
    public void Step(float seconds)
    {
        for (elapsedTime += seconds; elapsedTime > PelamConstants.FrameRate; elapsedTime -= PelamConstants.FrameRate)
            foreach (var doll in characterMap.Values.Concat(leaving))
                doll.IfExists?.OnUpdate();
    }

    /// <summary>Places the doll of an id, and makes it where there is none.</summary>
    public void DispDoll(int id, int dollId, Vector3 pos, Vector3 scale, PelamDirection direction)
    {
        var doll = IsExist(id) ? GetRindlePlayer(id) : CreateRindlePlayer(id, dollId);
        if (doll == null) return;
        doll.Transform.LocalScale = scale;
        InfoOf(id).actionLoop = false;
        DispDoll(id, pos, direction);
    }

    public void DispDoll(int id, Vector3 pos, PelamDirection direction)
    {
        if (GetRindlePlayer(id) is not { Exists: true } doll) return;
        doll.Transform.LocalPosition = pos;
        doll.SetDirection(ConvertDirectionType(direction));
    }

    public RindlePlayer? GetRindlePlayer(int id) => characterMap.GetValueOrDefault(id);
    public bool IsExist(int id) => GetRindlePlayer(id) != null;

    /// <summary>Nothing of this id is loading. A figure that is missing has a stand-in.</summary>
    public bool IsWaitDisp(int id) => GetRindlePlayer(id) is not { Exists: true, IsLoading: true };

    /// <summary>A motion that is playing goes on.</summary>
    public void PlayAnimation(int id, string actionId, PelamDirection direction, bool loop, bool randomStart,
        bool pause)
    {
        var doll = GetRindlePlayer(id);
        if (doll == null) return;
        var motion = ConvertAction(actionId);
        var type = GetControllerTypes(actionId);
        if (doll.IsPlayEnd || doll.GetCurrentAnimName() != motion)
            doll.PlayAnim(motion, loop, randomStart ? Rng.Range(0, Math.Max(doll.GetMaxFrame(motion, type), 1)) : 0,
                type);
        var info = InfoOf(id);
        info.actionId = actionId;
        info.actionLoop = loop;
        doll.IsPause = pause;
        if (pause) doll.UpdateAnimation();
        doll.SetDirection(ConvertDirectionType(direction));
    }

    /// <summary>A motion that has an end is on its way there.</summary>
    public bool IsWaitAction(int id) =>
        GetRindlePlayer(id) is { Exists: true, IsPlayEnd: false } && !InfoOf(id).actionLoop;

    /// <summary>Plays the last motion once more, from its beginning.</summary>
    public void DoSameAction(int id)
    {
        if (GetRindlePlayer(id) is not { Exists: true } doll || InfoOf(id) is not { actionId: { } action } info) return;
        doll.PlayAnimDefault(loop: false);
        info.actionLoop = false;
        doll.PlayAnim(ConvertAction(action), loop: false, 0, GetControllerTypes(action));
    }

    /// <param name="value">Seconds, or units a frame.</param>
    public void SetMoveInfo(int id, Vector3 goalPos, PelamMoveType moveType, float value)
    {
        var info = InfoOf(id);
        info.moveGoalPos = goalPos;
        info.moveType = moveType;
        info.moveValue = value;
        info.actionLoop = false;
    }

    /// <summary>The doll goes by itself where <see cref="SetMoveInfo"/> has said.</summary>
    public void MoveDoll(int id, PelamEase ease)
    {
        if (GetRindlePlayer(id) is not { Exists: true } doll) return;
        var info = InfoOf(id);
        var interp = PelamUtility.ConvertInterpType(ease);
        if (info.moveType == PelamMoveType.Time) doll.MoveToTargetBySec(info.moveGoalPos, info.moveValue, interp);
        else doll.MoveToTargetByVelocity(info.moveGoalPos, info.moveValue, interp);
    }

    public bool IsWaitMove(int id) => GetRindlePlayer(id) is { Exists: true } doll && doll.IsMoving();

    public void MoveComplete(int id)
    {
        if (GetRindlePlayer(id) is { Exists: true } doll) doll.MoveComplete();
    }

    public void RemoveDoll(int id) => RemoveDoll(Release(id));

    /// <summary>Another doll may have the id now; this one goes with the next call.</summary>
    public RindlePlayer? Release(int id)
    {
        if (characterMap.Remove(id, out var doll)) leaving.Add(doll);
        return doll;
    }

    public void RemoveDoll(RindlePlayer? doll)
    {
        if (doll != null && leaving.Remove(doll)) Destroy(doll.Owner);
    }

    public void RemoveAll()
    {
        foreach (var id in characterMap.Keys) Release(id);
        while (leaving is [.., var last])
        {
            leaving.RemoveAt(leaving.Count - 1);
            if (last != null) Destroy(last.Owner);
        }
    }

    static DirectionType ConvertDirectionType(PelamDirection direction) =>
        direction == PelamDirection.Right ? DirectionType.Right : DirectionType.Left;

    DollInfo InfoOf(int id) => characterInfoMap.TryGetValue(id, out var info) ? info : characterInfoMap[id] = new();

    RindlePlayer? CreateRindlePlayer(int id, int dollId)
    {
        if (headquarters.Settings.GetDollMasterById(dollId) is not { } row || row is { charaId: 0, advId: 0 })
        {
            Log.Once($"Stories have no doll {dollId}.");
            return null;
        }
        var doll = characterMap[id] = RindleManager.Instance.CreateRindleAdv(row.charaId, row.advId, Transform);
        doll.InitShadow(sticker: false);
        doll.Owner.SetLayer(PelamConstants.ObjectLayer, recursive: true);
        return doll;
    }
}
