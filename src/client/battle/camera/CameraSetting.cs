using Vantrel.Rig;

namespace Tessary.Battle;

/// <summary>The ways to frame a unit, by name.</summary>
public sealed class CameraSetting : Component
{
    /// <summary>The same numbers as a unit's points in <see cref="BulletMuzzleAim"/>.</summary>
    public enum SettingMuzzle
    {
        None = 0,
        Top = 150,
        Center = 151,
        Bottom = 152,
    }

    [AuthoredRecord]
    public struct Setting
    {
        public string label;
        public CameraTargetType targType;
        public SettingMuzzle muzzle;
        public Vector3 bodyOfs, bossBodyOfs;
        public bool noFollowBody;
        public Vector3 aimOfs, bossAimOfs;
        public Vector2 aimDamping;
        public bool aimGroundY;
        public Vector3 bodyDamping;
        public Vector2 deadZone;

        /// <summary>1 aims at the unit, 0 halfway, −1 at its opponent.</summary>
        public float balance;

        /// <summary>How far the body turns towards the opponent.</summary>
        public float towardToTarg;

        public BlendStyle blendMode;
        public float blendTime;

        /// <summary>The aim point travels, too, instead of jumping.</summary>
        public bool smoothBlend;
        public float smoothBlendTime;

        /// <summary>Short ways take less than the blend time.</summary>
        public bool adjBlendTime;
        public float adjBTminDist, adjBTmaxDist, adjBTminTime, adjBTtimeIndex;
    }

    [Authored("camera updates from a skill's end until the camera comes back")] public int resetTimer = 1;
    [Authored("from this far on a blend takes longer")] public float interpMinDist = 12;
    [Authored("by so many seconds")] public float interpAddTime = 0.1f;
    [Authored("where the aim point stands, from the top")] public float screenY = 0.5f;
    [Authored("seconds that the camera stays close to a newly operated unit")] public float zoomTime = 1.5f;
    [Authored] public float zoomOutDuration = 2;
    [Authored(Optional = true)] public Setting[] cameraSettings = [];
    [Authored("for names that aren't listed")] public Setting DefaultCameraSetting;

    public Setting GetSetting(string? label)
    {
        foreach (ref readonly var setting in cameraSettings.AsSpan())
            if (setting.label == label) return setting;
        return DefaultCameraSetting;
    }
}

/// <summary>How far a camera may swing and back away in a boss's battle.</summary>
[AuthoredRecord]
public struct CameraLimitSetting
{
    /// <summary>Scales the height of a camera that has zoomed out.</summary>
    public float HeightRatio;

    /// <summary>In degrees.</summary>
    public float MaxPan, MaxPitch;

    public float MaxDistance;
}
