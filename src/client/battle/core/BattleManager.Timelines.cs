/*
 * Answers what skill timelines ask of the battle: camera and shake, background, bullets, time
 * stops and notes for the replay. Nearly all of it is passed on to the manager concerned, and the
 * puid ties together what one play has started, so that it can be ended as a whole. A play's
 * finish or stop gives back its camera and reports to SkillTurns. StartTimeStop and EndTimeStop
 * belong together as a pair with the same puid.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;

namespace Tessary.Battle;

/// <summary>What the timelines of skills ask of the battle.</summary>
public sealed partial class BattleManager
{
    public TimelineProcessor CreateNewTimeline(int ruid, int puid) => TimeLineMng.GetPlayer(ruid, puid);

    public Camera GetMainCamera() => CameraMng.GetMainCamera();

    public void ShowBg(int puid, bool show, bool isGround, bool isSky, bool isEffect) =>
        BgMng.ShowBgByGroup(puid, show, isGround, isSky, isEffect);

    public void ResetBg(int puid) => BgMng.ResetBg(puid);

    /// <summary>An ordinary enemy gets the camera only when its clip insists.</summary>
    public void SetTimelineCamera(ITLUnit owner, TLCameraClip data, int funcNo, TLCameraParam option)
    {
        // With this debug flag set no timeline gets the camera, a forced one included.
        if (BattleDebug.IsSet(BattleDebug.DebugFlg.SkillCamera)) return;
        var unit = (BattleUnit)owner;
        var isForced = option.cameraCtrl == TLCameraCtrl.Forced;
        // The function number is tested first, so a finish or an opening gets its own usage
        // whoever the owner is. After that the side decides, then whether it is a boss. An
        // ordinary enemy's clip gives ForcedUnit when it is Forced and null otherwise, and null
        // leaves the camera as it was.
        TLCameraUsage? usage = funcNo switch
        {
            CameraMoves.FinishFunc => TLCameraUsage.CameraTL,
            CameraMoves.OpeningFunc => TLCameraUsage.BossCameraTL,
            _ when unit.IsPlayers => isForced ? TLCameraUsage.ForcedPlayerUnit : TLCameraUsage.PlayerUnit,
            _ when unit.IsBoss() => isForced ? TLCameraUsage.ForcedBossUnit : TLCameraUsage.BossUnit,
            _ => isForced ? TLCameraUsage.ForcedUnit : null,
        };
        if (usage is { } use) CameraMng.SetTimelineCamera(unit, data, use, option);
    }

    public void SetTimelineShake(ITLUnit owner, int puid, TLGeneralClip data)
    {
        var unit = (BattleUnit)owner;
        // Unless the clip forces it, a shake comes only from the player's operation unit or from
        // an enemy boss; those of other units are dropped.
        if (data.isForcedVibe || (unit.IsPlayers ? unit.IsOperationUnit : unit.IsBoss()))
            CameraMng.SetTimelineShake(puid, data);
    }

    public BulletController? OnEventBullet(int iid, TLBulletClip data, ITLUnit owner, BulletCreateParam param)
    {
        var bullet = Bullets.PlayBulletEvent(data, owner, param);
        // The caller gets the bullet in any case. Only the record depends on the conditions: there
        // is none for a direct bullet, nor when no bullet came into being.
        if (!IsRecording || bullet == null || param.direct) return bullet;
        // The id goes into the parameters before they are handed to the log, so that the record
        // can name this bullet.
        param.buid = bullet.buid;
        LogMng.CreateGenerateBulletLog(iid, data.guid, (BattleUnit)owner, param.subUnit as BattleUnit,
            param.target as BattleUnit, param);
        return bullet;
    }

    public void OnTriggerAction(int puid, int iid, int clipGuid, ITLUnit? targUnit)
    {
        // The unit is looked up again by its number. If no party has it any more, or no player
        // runs under this puid, nothing is triggered.
        if (targUnit is BattleUnit unit && FindUnit(IdOf(unit)) is { } target)
            TimeLineMng.FindPlayerByPUID(puid)?.DoTriggerAction(iid, clipGuid, target);
    }

    public void CreateAttractLog(int puid, ITLUnit attacker, ITLUnit target, int clipGuid, int buid,
        Vector3 lastBulletPos) =>
        LogMng.CreateAttractLog((BattleUnit)attacker, (BattleUnit)target, puid, clipGuid, buid, lastBulletPos);

    // A timeline's changes of layer are noted for the replay.

    public void TLCreateChildPlayer(int puid, int parentIid, int iid, int guid, int startFrame, int skipFrame,
        LayerInfo li, ITLUnit? unit, ITLUnit? targUnit)
    {
        // A replay writes no such notes, as it is itself fed from a record.
        if (!IsPlayback)
            LogMng.CreateTLPlayerLog(puid, parentIid, iid, guid, startFrame, skipFrame, li, unit as BattleUnit,
                targUnit as BattleUnit);
    }

    public void TLStopLayer(int puid, int iid, bool waitForMotion)
    {
        if (!IsPlayback) LogMng.CreateTLStopLayerLog(puid, iid, waitForMotion);
    }

    public void TLStopTimeline(int puid, bool waitForMotion)
    {
        if (!IsPlayback) LogMng.CreateTLStopLog(puid, waitForMotion);
    }

    /// <returns>The play id of the layer: a new one, or in a replay the recorded one.</returns>
    public int TLStartConditionalLayer(int puid, int iid, string layerName, bool resetFrame, ITLUnit? targUnit,
        int childPuid)
    {
        // A replay hands back the id it was given. In the fight that argument is overwritten with
        // a new id, which is logged before it is returned, so that both runs name the layer alike.
        if (IsPlayback) return childPuid;
        childPuid = TimeLineMng.GetNewPUID();
        LogMng.CreateTLStartConditionalLayerLog(puid, iid, childPuid, layerName, resetFrame, targUnit as BattleUnit);
        return childPuid;
    }

    public void TLStopConditionalLayer(int puid, string layerName, bool waitForMotion)
    {
        if (!IsPlayback) LogMng.CreateTLStopConditionalLayerLog(puid, layerName, waitForMotion);
    }

    public void OnTimelineEvent(TimelineProcessor player, TimelineEvent ev)
    {
        // Other events pass without effect. Both of these report to SkillTurns, and only Finish
        // tells the camera so with true. OnStopTimeline reports the same puid too, so OnEndPlay
        // may hear of one play more than once.
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd)) return;
        if (player.hasCamera) CameraMng.EndTimelineCamera(player.puid, ev == TimelineEvent.Finish);
        SkillTurns.OnEndPlay(player.puid);
    }

    public void OnStopTimeline(TimelineProcessor player)
    {
        Bullets.DisableByTimelineGUID(player.puid);
        Effects.DisableByGUID(player.puid);
        // For puid 0 only bullets and effects are switched off; parties, camera and skill turns
        // are not told.
        if (player.puid == 0) return;
        foreach (var party in PartyList) party.OnStopTimeline(player.puid, player.IsCutOff);
        CameraMng.EndTimelineCamera(player.puid, true);
        SkillTurns.OnEndPlay(player.puid);
    }

    /// <summary>Blocks all that isn't of this play. Such stops nest.</summary>
    /// <param name="hideOpponents">But for the owner's target.</param>
    /// <param name="includeOwner">The owner stands still, too.</param>
    public void StartTimeStop(int puid, ITLUnit owner, bool hideEffect, bool hideOpponents, bool hideAllOpponents,
        bool hideAllys, bool includeOwner)
    {
        var unit = (BattleUnit)owner;
        Bullets.SetBlock(puid, hideEffect);
        Effects.SetBlock(puid, hideEffect);
        TimeLineMng.SetBlock(puid);
        TimeStops.BeginPlay(puid);
        // With includeOwner no unit is exempt, so the owner is blocked like the rest.
        var exempt = includeOwner ? null : unit;
        unit.Party.SetBlock(puid, exempt, hideAllys, false);
        // Either flag hides the opponents, and the last argument says whether the target goes with
        // them. With hideOpponents alone the party gets true and false, so the target stays in
        // view.
        GetOpponentParty(unit.PartyType).SetBlock(puid, exempt, hideOpponents || hideAllOpponents, hideAllOpponents);
    }

    /// <summary>
    /// Lifts the block in each place where StartTimeStop set it, by the same puid. A place left out
    /// here would stay blocked after the play.
    /// </summary>
    public void EndTimeStop(int puid)
    {
        Bullets.ResetBlock(puid);
        Effects.ResetBlock(puid);
        TimeLineMng.ResetBlock(puid);
        TimeStops.EndPlay(puid);
        foreach (var party in PartyList) party.ResetBlock(puid);
    }
}
