using Tessary.Battle.Bullet;
using Tessary.Common.Collision;

namespace Ovrane.Timeline;

public enum TLUnitEvent { Arrived = 1, Ground = 2, EndNotArrived = 3, End = 4 }

/// <param name="eventId">The id of the move clip.</param>
public delegate void TLUnitCallback(ITLUnit unit, int eventId, TLUnitEvent evt);

public enum SkillCancelType { Ground, Sky }

/// <summary>A unit as timelines and bullets see it. A "puid" is the play id of a timeline's run.</summary>
public interface ITLUnit : IDyingUnit
{
    bool IsOperationUnit { get; set; }
    float UnitScale { get; set; }
    bool HideFlg { get; }

    void ChangeMotion(int motionId, bool loop, int skip, int loopFrame, int endFrame, TLFloatCurve? speedCv);
    int GetMotionMaxFrame(int motionId);
    /// <summary>A collider, anchor, muzzle or shadow clip, in every frame that it lasts.</summary>
    void ProcessTimelineClip(TLBaseClip clip, int absFrame, float localTime);

    void SetSkillCancelReceptionTime(SkillCancelType type, int time);
    void SetDirection(TLBaseEvent.DirType dirMode, bool applyToSubUnit);
    void SetMoveEvent(TLMoveClip data, TLUnitCallback? callback, ITLUnit? ownerUnit, BulletMuzzleAim muzzleAim,
        int skipFrame);
    void StopMoveEvent();
    void SetScaleEvent(TLGeneralClip data, int puid, int skip);
    void SetColorFadeEvent(TLColorFadeClip data, int puid);
    void SetAttachEvent(TLGeneralClip data);

    FiredBullets Bullets { get; }
    bool IsAvailableCollision(int puid);
    Presence Presence { get; }
    Rest Rest { get; }
    Visibility Visibility { get; }
    bool CanHitBullet(int puid, bool sameParty);
    bool ProcBulletHit(BulletController bullet);

    IntVector GetPosition();
    Transform? GetMuzzleTransform(BulletMuzzleAim muzzle);

    BattleUnitStatus GetStatus();
    PartyType GetPartyType();
    ITLUnit? GetTarget();
    BattleUnit.CacheTarget GetTargetCache();
    IReadOnlyList<ITLUnit> GetAllyUnits();
    IReadOnlyList<ITLUnit> GetOpponentUnits();
    ITLUnit? GetSubUnit(int subUnitId);
    int GetSubUnitCount();
    ITLUnit? GetSubUnitByIndex(int index);
}
