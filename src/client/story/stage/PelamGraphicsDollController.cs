using System.Numerics;
using Tessary;
using Tessary.Battle.Constants;
using Tessary.Common.Rindle;
using Vantrel;

namespace Ovrane.Pelam;

/// <summary>The battles' small figures in a story, by the ids that the scenario gives them.</summary>
public sealed class PelamGraphicsDollController : Component
{
    const string StoryPrefix = "ADV_";

    [Authored] PelamHeadquarters headquarters;

    readonly Dictionary<int, RindlePlayer> characterMap = [];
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
            foreach (var doll in characterMap.Values)
                if (doll != null) doll.OnUpdate();
    }

    /// <summary>Places the doll of an id, and makes it where there is none.</summary>
    public void DispDoll(int id, int dollId, Vector3 pos, Vector3 scale, PelamDirection direction)
    {
        var doll = IsExist(id) ? GetRindlePlayer(id) : CreateRindlePlayer(id, dollId);
        if (doll == null) return;
        (doll.Transform.LocalPosition, doll.Transform.LocalScale) = (pos, scale);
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
        var (motion, type) = (ConvertAction(actionId), GetControllerTypes(actionId));
        if (doll.IsPlayEnd || doll.GetCurrentAnimName() != motion)
            doll.PlayAnim(motion, loop, randomStart ? Rng.Range(0, Math.Max(doll.GetMaxFrame(motion, type), 1)) : 0,
                type);
        doll.IsPause = pause;
        if (pause) doll.UpdateAnimation();
        doll.SetDirection(ConvertDirectionType(direction));
    }

    public void RemoveDoll(int id)
    {
        if (characterMap.Remove(id, out var doll) && doll != null) Destroy(doll.Owner);
    }

    public void RemoveAll()
    {
        foreach (var id in characterMap.Keys) RemoveDoll(id);
    }

    static DirectionType ConvertDirectionType(PelamDirection direction) =>
        direction == PelamDirection.Right ? DirectionType.Right : DirectionType.Left;

    RindlePlayer? CreateRindlePlayer(int id, int dollId)
    {
        if (headquarters.Settings.GetDollMasterById(dollId) is not { } row || row is { charaId: 0, advId: 0 })
        {
            Log.Once($"Stories have no doll {dollId}.");
            return null;
        }
        var doll = characterMap[id] = RindleManager.Instance.CreateRindleAdv(row.charaId, row.advId, Transform);
        doll.InitShadow(1, sticker: false);
        doll.Owner.SetLayer(PelamConstants.ObjectLayer, recursive: true);
        return doll;
    }
}
