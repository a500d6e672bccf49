using Tessary.Battle;
using Tessary.Battle.Bullet;

namespace Ovrane.Timeline;

/// <summary>
/// The battle as timelines see it. A "puid" names a run, an "iid" one of its players, a "buid" a bullet. The host may
/// call back into the run before it returns.
/// </summary>
public interface ITimelineControlHost
{
    /// <summary>A replay carries out what the log says; timelines then decide nothing themselves.</summary>
    bool IsPlayback { get; }
    bool IsRecording { get; }

    /// <returns>The sound's handle, 0 for none.</returns>
    uint PlaySeWithPosition(int soundId, IntVector position, bool allowLoop, bool hasTimeStop);
    uint PlayVoiceWithPosition(ITLUnit unit, string voiceTag, IntVector position, float volume);
    void StopSe(uint soundId, float fadeOutTime);

    Camera? GetMainCamera();
    void SetTimelineCamera(ITLUnit unit, TLCameraClip data, int funcNo, TLCameraParam option);
    void SetTimelineShake(ITLUnit unit, int puid, TLGeneralClip data);
    void ShowBg(int puid, bool show, bool isGround, bool isSky, bool isEffect);
    void ResetBg(int puid);
    void StartTimeStop(int puid, ITLUnit unit, bool hideEffect, bool hideOpponents, bool hideAllOpponents,
        bool hideAllys, bool includeOwner);
    void EndTimeStop(int puid);

    BulletController? OnEventBullet(int iid, TLBulletClip data, ITLUnit owner, BulletCreateParam param);
    void CreateAttractLog(int puid, ITLUnit attacker, ITLUnit target, int clipGuid, int buid, Vector3 lastPos);
    void OnTriggerAction(int puid, int iid, int clipGuid, ITLUnit? targUnit);

    ITLUnit? FindUnit(int uniqueId);

    /// <param name="answer">What the condition's function returns.</param>
    bool CheckCondition(int conditionID, int unitId, ITLUnit? subject, ITLUnit? target, BulletController? bullet,
        int[] parameters, out int answer);

    void OnFinishAppearUnit(ITLUnit unit);
    void OnFinishDisappearUnit(ITLUnit unit, bool removeFromParty);

    TimelineProcessor CreateNewTimeline(int ruid, int puid);
    void OnTimelineEvent(TimelineProcessor player, TimelineEvent ev);
    void OnStopTimeline(TimelineProcessor player);

    // A run's changes of layer are noted for the replay.

    void TLCreateChildPlayer(int puid, int parentIid, int iid, int guid, int startFrame, int skipFrame, LayerInfo li,
        ITLUnit? unit, ITLUnit? targUnit);

    /// <returns>The play id of the layer: a new one, or in a replay the recorded one.</returns>
    int TLStartConditionalLayer(int puid, int iid, string layerName, bool resetFrame, ITLUnit? targUnit,
        int childPuid);

    void TLStopLayer(int puid, int iid, bool waitForMotion);
    void TLStopTimeline(int puid, bool waitForMotion);
    void TLStopConditionalLayer(int puid, string layerName, bool waitForMotion);
}
