/*
 * Answers the calls that running timelines make, by passing them to the battle's managers for
 * sound, camera, background, bullets and effects. A play is known by its puid, which ties together
 * its blocks, its camera and its log entries, so the same puid has to come back when the play
 * ends. Units arrive as ITLUnit and are cast to BattleUnit. What a timeline starts by itself is
 * logged in a live battle; during playback those log calls are skipped.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Tessary.Battle.Effect;

namespace Tessary.Battle;

/// <summary>What the timelines of skills ask of the battle.</summary>
public sealed class TimelineHost(BattleManager battle) : ITimelineControlHost
{
    public bool IsPlayback => battle.IsPlayback;
    public bool IsRecording => battle.IsRecording;

    static BulletManager Bullets => BulletManager.Instance;
    static EffectManager Effects => EffectManager.Instance;

    public uint PlaySeWithPosition(int soundId, IntVector position, bool allowLoop, bool hasTimeStop) =>
        battle.Sounds.PlaySeWithPosition(soundId, position, allowLoop, hasTimeStop);

    public uint PlayVoiceWithPosition(ITLUnit unit, string voiceTag, IntVector position, float volume) =>
        battle.Sounds.PlayVoiceWithPosition(unit, voiceTag, position, volume);

    public void StopSe(uint soundId, float fadeOutTime) => BattleUtils.StopSe(soundId, fadeOutTime);

    public Camera GetMainCamera() => battle.CameraMng.GetMainCamera();

    /// <summary>An ordinary enemy gets the camera only when its clip insists.</summary>
    public void SetTimelineCamera(ITLUnit owner, TLCameraClip data, int funcNo, TLCameraParam option)
    {
        if (BattleDebug.IsSet(BattleDebug.DebugFlg.SkillCamera)) return;
        var unit = (BattleUnit)owner;
        var isForced = option.cameraCtrl == TLCameraCtrl.Forced;
        // The first match counts, so the two function numbers go before the question of whose unit
        // it is. A boss gets BossUnit, or ForcedBossUnit when the clip is Forced; an ordinary
        // enemy without Forced gets null, and the camera stays where it is.
        TLCameraUsage? usage = funcNo switch
        {
            CameraMoves.FinishFunc => TLCameraUsage.CameraTL,
            CameraMoves.OpeningFunc => TLCameraUsage.BossCameraTL,
            _ when unit.IsPlayers => isForced ? TLCameraUsage.ForcedPlayerUnit : TLCameraUsage.PlayerUnit,
            _ when unit.IsBoss() => isForced ? TLCameraUsage.ForcedBossUnit : TLCameraUsage.BossUnit,
            _ => isForced ? TLCameraUsage.ForcedUnit : null,
        };
        if (usage is { } use) battle.CameraMng.SetTimelineCamera(unit, data, use, option);
    }

    public void SetTimelineShake(ITLUnit owner, int puid, TLGeneralClip data)
    {
        var unit = (BattleUnit)owner;
        // Unless the clip forces it, the camera shakes for the operated unit and for bosses, but
        // not for the player's other units or for ordinary enemies.
        if (data.isForcedVibe || (unit.IsPlayers ? unit.IsOperationUnit : unit.IsBoss()))
            battle.CameraMng.SetTimelineShake(puid, data);
    }

    public void ShowBg(int puid, bool show, bool isGround, bool isSky, bool isEffect) =>
        battle.BgMng.ShowBgByGroup(puid, show, isGround, isSky, isEffect);

    public void ResetBg(int puid) => battle.BgMng.ResetBg(puid);

    /// <summary>Blocks all that isn't of this play. Such stops nest.</summary>
    /// <param name="hideOpponents">But for the owner's target.</param>
    /// <param name="includeOwner">The owner stands still, too.</param>
    public void StartTimeStop(int puid, ITLUnit owner, bool hideEffect, bool hideOpponents, bool hideAllOpponents,
        bool hideAllys, bool includeOwner)
    {
        var unit = (BattleUnit)owner;
        // Each manager is blocked under the same puid, which is the one key EndTimeStop has to
        // undo it.
        Bullets.SetBlock(puid, hideEffect);
        Effects.SetBlock(puid, hideEffect);
        battle.TimeLineMng.SetBlock(puid);
        battle.TimeStops.BeginPlay(puid);
        // With null nobody is exempt, so the owner is blocked with the rest.
        var exempt = includeOwner ? null : unit;
        unit.Party.SetBlock(puid, exempt, hideAllys, false);
        // The last argument extends the hiding to the target. hideOpponents alone gives (true,
        // false) and spares it; hideAllOpponents gives (true, true), whatever hideOpponents says.
        // The owner's own party has no such target, hence the plain false above.
        unit.GetOpponentParty().SetBlock(puid, exempt, hideOpponents || hideAllOpponents, hideAllOpponents);
    }

    public void EndTimeStop(int puid)
    {
        Bullets.ResetBlock(puid);
        Effects.ResetBlock(puid);
        battle.TimeLineMng.ResetBlock(puid);
        battle.TimeStops.EndPlay(puid);
        // The owner isn't passed in here, so each party is asked to drop what it holds under this
        // puid.
        foreach (var party in battle.PartyList) party.ResetBlock(puid);
    }

    public BulletController? OnEventBullet(int iid, TLBulletClip data, ITLUnit owner, BulletCreateParam param)
    {
        var bullet = Bullets.PlayBulletEvent(data, owner, param);
        // The bullet is returned in any case; what follows is for the log alone. Direct bullets
        // aren't logged.
        if (!IsRecording || bullet == null || param.direct) return bullet;
        // The log entry is made from param, so the bullet's id has to be in it before.
        param.buid = bullet.buid;
        battle.LogMng.CreateGenerateBulletLog(iid, data.guid, (BattleUnit)owner, param.subUnit as BattleUnit,
            param.target as BattleUnit, param);
        return bullet;
    }

    public void CreateAttractLog(int puid, ITLUnit attacker, ITLUnit target, int clipGuid, int buid,
        Vector3 lastPos) =>
        battle.LogMng.CreateAttractLog((BattleUnit)attacker, (BattleUnit)target, puid, clipGuid, buid, lastPos);

    public void OnTriggerAction(int puid, int iid, int clipGuid, ITLUnit? targUnit)
    {
        // The target is looked up again by its id, so one that the battle no longer finds triggers
        // nothing. The same goes for a puid without a player.
        if (targUnit is BattleUnit unit && unit != null && battle.FindUnit(unit.GetUniqueID()) is { } target)
            battle.TimeLineMng.FindPlayerByPUID(puid)?.DoTriggerAction(iid, clipGuid, target);
    }

    public ITLUnit? FindUnit(int uniqueId) => battle.FindUnit(uniqueId);

    /// <summary>
    /// A subject or target that is no BattleUnit reaches the check as null.
    /// </summary>
    public bool CheckCondition(int conditionID, int unitId, ITLUnit? subject, ITLUnit? target,
        BulletController? bullet, int[] parameters, out int answer) =>
        ProcessUtils.CheckTimelineCondition(battle, conditionID, unitId, subject as BattleUnit, target as BattleUnit,
            bullet, parameters, out answer);

    public void OnFinishAppearUnit(ITLUnit appeared)
    {
        var unit = (BattleUnit)appeared;
        unit.Presence.IsLeaving = false;
        // A unit may have died while it was still appearing; it then stays out of view, though it
        // no longer counts as leaving.
        if (unit.IsAlive()) unit.Visibility.ComeIntoView();
        if (!battle.waveStarted) return;
        var isFirstWave = battle.WaveCount == 1;
        // Terrain works on the player's units; enemies start with no processes and type None.
        if (unit.IsPlayers) unit.OnActionStart(isFirstWave, battle.Terrain.Procs, battle.Terrain.Type);
        else unit.OnActionStart(isFirstWave, null, TerrainEffectType.None);
    }

    public void OnFinishDisappearUnit(ITLUnit gone, bool removeFromParty)
    {
        var unit = (BattleUnit)gone;
        if (removeFromParty)
        {
            // A removed unit needs none of the steps below. One that stays in its party is hidden,
            // loses its display and goes to state None, from where OnFinishAppearUnit can bring it
            // back into view.
            unit.Party.RemoveUnit(unit);
            return;
        }
        unit.Visibility.GoAway();
        unit.Hud.HidePlayerUI();
        unit.ReserveNextState(BattleUnit.UnitState.None);
    }

    public TimelineProcessor CreateNewTimeline(int ruid, int puid) => battle.TimeLineMng.GetPlayer(ruid, puid);

    public void OnTimelineEvent(TimelineProcessor player, TimelineEvent ev)
    {
        if (ev is not (TimelineEvent.Finish or TimelineEvent.MotionEnd)) return;
        // Finish passes true, MotionEnd false. A play can send both and then be stopped as well,
        // so OnEndPlay may hear of the same puid more than once.
        if (player.hasCamera) battle.CameraMng.EndTimelineCamera(player.puid, ev == TimelineEvent.Finish);
        battle.SkillTurns.OnEndPlay(player.puid);
    }

    public void OnStopTimeline(TimelineProcessor player)
    {
        Bullets.DisableByTimelineGUID(player.puid);
        Effects.DisableByGUID(player.puid);
        // Bullets and effects are disabled even under puid 0, but parties, camera and skill turns
        // are told of other puids only.
        if (player.puid == 0) return;
        foreach (var party in battle.PartyList) party.OnStopTimeline(player.puid, player.IsCutOff);
        battle.CameraMng.EndTimelineCamera(player.puid, true);
        battle.SkillTurns.OnEndPlay(player.puid);
    }

    public void TLCreateChildPlayer(int puid, int parentIid, int iid, int guid, int startFrame, int skipFrame,
        LayerInfo li, ITLUnit? unit, ITLUnit? targUnit)
    {
        if (!IsPlayback)
            battle.LogMng.CreateTLPlayerLog(puid, parentIid, iid, guid, startFrame, skipFrame, li, unit as BattleUnit,
                targUnit as BattleUnit);
    }

    public void TLStopLayer(int puid, int iid, bool waitForMotion)
    {
        if (!IsPlayback) battle.LogMng.CreateTLStopLayerLog(puid, iid, waitForMotion);
    }

    public void TLStopTimeline(int puid, bool waitForMotion)
    {
        if (!IsPlayback) battle.LogMng.CreateTLStopLog(puid, waitForMotion);
    }

    public int TLStartConditionalLayer(int puid, int iid, string layerName, bool resetFrame, ITLUnit? targUnit,
        int childPuid)
    {
        // In playback the caller brings the child's puid, and it is handed back unchanged. In a
        // live battle that argument is ignored: a new puid is drawn, logged and returned, so that
        // log and caller name the same child.
        if (IsPlayback) return childPuid;
        childPuid = battle.TimeLineMng.GetNewPUID();
        battle.LogMng.CreateTLStartConditionalLayerLog(puid, iid, childPuid, layerName, resetFrame,
            targUnit as BattleUnit);
        return childPuid;
    }

    public void TLStopConditionalLayer(int puid, string layerName, bool waitForMotion)
    {
        if (!IsPlayback) battle.LogMng.CreateTLStopConditionalLayerLog(puid, layerName, waitForMotion);
    }
}
