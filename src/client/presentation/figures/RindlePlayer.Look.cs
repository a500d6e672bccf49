using Tessary.Battle;

namespace Tessary.Common.Rindle;

/// <summary>Colour, facing, shadow and place.</summary>
public sealed partial class RindlePlayer
{
    [Authored(Optional = true)] public CircleShadow? shadow;

    readonly InterpVector3 moveProc = new();
    HideFader fader;
    float unitScale = 1;
    Color rim;

    public DirectionType Direction { get; private set; }

    /// <summary>Its alpha is the opacity times the fade's.</summary>
    public Color Color { get; private set; } = Color.White;
    public float Opacity { get; private set; } = 1;
    public float FaderAlpha => fader.Alpha;

    public bool shadowHidden
    {
        get => shadow != null && shadow.hidden;
        set
        {
            shadow.IfExists?.hidden = value;
        }
    }

    /// <param name="opacity">The colour's alpha becomes the opacity.</param>
    public void SetColor(Color color, bool opacity)
    {
        if (!isReady) return;
        Color = color;
        SetOpacity(opacity ? color.A : Opacity);
    }

    public void SetColor(float r, float g, float b, float a)
    {
        Color = Color.FromVector(Vector4.Clamp(new Vector4(r, g, b, a), Vector4.Zero, Vector4.One));
        SetOpacity(Color.A);
    }

    /// <summary>Around the whole figure.</summary>
    public void SetRim(Color color)
    {
        rim = color;
        Controller.IfExists?.GetSkeletal().Rim = rim;
    }

    public void SetFlash(Color color) => Controller.IfExists?.GetSkeletal().Flash = color;

    public void SetOpacity(float opacity)
    {
        Opacity = opacity;
        ApplyColor();
    }

    public void ApplyColor()
    {
        Color = Color.WithAlpha(Opacity * FaderAlpha);
        Controller.IfExists?.SetColor(Color);
        shadow.IfExists?.SetOpacity(Color.A);
    }

    public void FadeOut() => fader.FadeOut();
    public void FadeIn() => fader.FadeIn();
    public void EndFadeIn() => fader.EndFadeIn();

    /// <summary>The step of a figure that plays nothing; true once it is out of sight.</summary>
    public bool UpdateWhenHidden() => UpdateFader();

    public void SetDirection(DirectionType type)
    {
        Direction = type;
        if (isReady) DirectionToSetScale();
    }

    /// <summary>Figures are drawn facing left.</summary>
    public void DirectionToSetScale()
    {
        if (Direction is not (DirectionType.Left or DirectionType.Right)) return;
        var scale = Transform.LocalScale;
        Transform.LocalScale = scale with { X = MathF.Abs(scale.X) * GetDirectionVector() };
    }

    public float GetDirectionVector() => Direction == DirectionType.Right ? -1 : 1;

    public void SetFlip(bool flipX, bool flipY)
    {
        foreach (var slot in slots)
        {
            if (slot.Controller == null || slot.Controller.GetSkeletal().Figure.Skeleton is not { } skeleton) continue;
            skeleton.FlipX = flipX;
            skeleton.FlipY = flipY;
        }
    }

    public void AddBillboardRotation(Vector3 eulerAngle)
    {
        foreach (var slot in slots)
            slot.Controller.IfExists?.AddBillboardRotation(eulerAngle);
    }

    /// <summary>In stories figures are sorted by their distance alone.</summary>
    public void AdvSetupLayer()
    {
        foreach (var slot in slots)
        {
            if (slot.Controller == null) continue;
            slot.Controller.ChangeOrderInLayer(0);
            slot.Controller.SetSortingGroupParam(0, 0);
        }
        if (shadow == null) return;
        shadow.Owner.Layer = BattleLayers.Unit;
        shadow.SetRenderLayer(0, -1);
    }

    public void SetUnitScale(float scale)
    {
        unitScale = scale;
        Controller.IfExists?.SetUnitScale(scale);
    }

    public void InitShadow(bool sticker, Color? side = null)
    {
        shadow.IfExists?.Init(Transform, 1, sticker, side);
    }

    public void SetShadowHeight(float height) => shadow.IfExists?.SetHeightOffset(height);

    public void SetShadowMaterial(Material? mat) => shadow.IfExists?.SetShadowMaterial(mat);

    public void SetShadowScale() =>
        shadow.IfExists?.SetShadowScale(HasShadowAnchor ? Controller.shadow!.Transform.LocalScale.X : 1);

    public Vector3 GetShadowPosition() => HasShadowAnchor ? Controller.shadow!.Transform.Position : Vector3.Zero;

    public void MoveToTargetBySec(Vector3 target, float second, InterpVector3.InterpType interpType)
    {
        MoveComplete();
        moveProc.SetParameterBySec(target, Transform.LocalPosition, second, interpType);
    }

    /// <param name="velocity">Units a frame.</param>
    public void MoveToTargetByVelocity(Vector3 target, float velocity, InterpVector3.InterpType interpType)
    {
        MoveComplete();
        moveProc.SetParameterByVelocity(target, Transform.LocalPosition, velocity, interpType);
    }

    public void MoveComplete()
    {
        if (IsMoving()) Transform.LocalPosition = moveProc.Finished();
    }

    public bool IsMoving() => moveProc.IsRunning;

    bool HasShadowAnchor => Controller != null && Controller.shadow != null;

    void MoveProc()
    {
        if (IsMoving()) Transform.LocalPosition = moveProc.Interp(Time.Delta);
    }

    bool UpdateFader()
    {
        if (fader.Step()) ApplyColor();
        return fader.State == FadeState.Hidden;
    }
}
