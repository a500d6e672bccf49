using Vantrel.Rig;

namespace Tessary.Battle;

/// <summary>Passing from one camera of the ring to the next.</summary>
public sealed partial class BattleCameraManager
{
    /// <summary>For a blend's time and style: as the new camera's setting has it.</summary>
    public const float SettingBlendTime = 10;
    public const int SettingBlendType = -1;

    const string AnimeCameraName = "AnimeVcam";

    /// <summary>From here on a time means the setting's.</summary>
    const float LongestBlendTime = 5;

    static readonly BlendRule[] DefaultCustomBlend = [new(BlendRule.AnyCamera, AnimeCameraName, BlendStyle.Cut, 0)];

    readonly List<BlendRule> customBlend = [];

    /// <summary>The camera that a new view leaves.</summary>
    readonly record struct Previous(int Index, Vector3 Target, Vector3 Body);

    /// <summary>While the manual camera shows, the one that will come after it.</summary>
    public VirtualCamera GetMainVcam() => virtualCameras[Math.Max(mainVcamIndex, 0)];

    public void UpdateMainVcamIndex() => mainVcamIndex = (mainVcamIndex + 1) % virtualCameras.Length;

    /// <returns>Its index.</returns>
    public int DisablePrevCamera(out Vector3 curPos, out Vector3 curBodyPos)
    {
        (_, curPos, curBodyPos) = ReadCamera();
        if (mainVcamIndex >= 0) GetMainVcam().Disable();
        return mainVcamIndex;
    }

    public void ResetBlendSetting() => director.Blends = DefaultCustomBlend;

    /// <summary>
    /// Tells the rig how to pass between two cameras. A running blend ends no later than the new one.
    /// </summary>
    /// <returns>The seconds that it will take.</returns>
    public float SetBlendSetting(int from, int to, BlendStyle style, float time, CameraSetting.Setting? setting = null,
        float distance = 0)
    {
        if (setting is { adjBlendTime: true } adjusted) time = BlendTimeFor(adjusted, distance);
        if (time <= 0)
        {
            style = BlendStyle.Cut;
            time = 0;
        }
        var rule = new BlendRule(from < 0 ? AnimeCameraName : virtualCameras[from].Name, virtualCameras[to].Name, style,
            time);
        customBlend.Clear();
        customBlend.AddRange(DefaultCustomBlend);
        // After two changes in one frame the rig comes from a camera before the last.
        customBlend.Add(rule with { From = BlendRule.AnyCamera });
        customBlend.Add(rule);
        if (director.Blend is { } running) running.Duration = Math.Min(running.Duration, running.Elapsed + time);
        director.Blends = customBlend;
        return time;
    }

    static float BlendTimeFor(in CameraSetting.Setting setting, float distance)
    {
        if (distance <= 0) return setting.adjBTminTime;
        if (setting.adjBTmaxDist <= setting.adjBTminDist) return setting.blendTime;
        var share = MathF.Pow(BoxStep(setting.adjBTminDist, setting.adjBTmaxDist, distance), setting.adjBTtimeIndex);
        return float.Lerp(setting.adjBTminTime, setting.blendTime, Smooth(share));
    }

    public static float BoxStep(float min, float max, float t) =>
        max == min ? 0 : Math.Clamp((t - min) / (max - min), 0, 1);

    static float Smooth(float share) => share * share * (3 - 2 * share);

    Previous ReadCamera() => mainVcamIndex >= 0
        ? new(mainVcamIndex, GetMainVcam().TargetPosition, GetMainVcam().GetBodyPosition())
        : new(mainVcamIndex, VirtualAnimeCamera.LookAt != null ? VirtualAnimeCamera.LookAt.Position : Vector3.Zero,
            VirtualAnimeCamera.Transform.LocalPosition);

    VirtualCamera NextCamera(out Previous previous)
    {
        previous = new(DisablePrevCamera(out var target, out var body), target, body);
        UpdateMainVcamIndex();
        return GetMainVcam();
    }

    float DistanceFrom(in Previous previous) => Vector3.Distance(previous.Body, GetMainVcam().GetBodyPosition());

    /// <summary>
    /// Blends to the camera that was just set up; with <paramref name="smooth"/> its aim travels, too.
    /// </summary>
    void BlendFrom(in Previous previous, BlendStyle style, float time, float distance, bool smooth)
    {
        var vcam = GetMainVcam();
        time = SetBlendSetting(previous.Index, mainVcamIndex, style, time, vcam.setting, distance);
        if (!smooth) return;
        var aimTime = vcam.setting.smoothBlendTime;
        vcam.SetTargetBlend(style, aimTime > 0 && aimTime <= time ? aimTime : time, previous.Target);
    }

    void BlendAsSet(in Previous previous, float distance)
    {
        ref readonly var setting = ref GetMainVcam().setting;
        BlendFrom(previous, setting.blendMode, setting.blendTime, distance, setting.smoothBlend);
    }

    /// <summary>Lets the new camera show what the last one did.</summary>
    void FreezeAs(in Previous previous)
    {
        if (previous.Index >= 0) GetMainVcam().SetFixedType(virtualCameras[previous.Index]);
        else
        {
            GetMainVcam().SetFreePosition(previous.Body, previous.Target);
            GetMainVcam().SetFixedType(null);
        }
    }
}
