/*
 * Shows one character as a skeletal figure and controls its pose, face, brightness and opacity.
 * SetCharacterData has to come first: it copies the template, gives the copy its own material and
 * leaves it invisible until DispCharacter or a fade shows it. Setting Alpha also decides whether
 * the figure is drawn and with which shader. Two kinds of fade drive it: the tween of
 * StartCharacterFade, and OnFadeOut, which the base class steps while the figure is leaving.
 */
using Vantrel.Skeletal;

namespace Ovrane.Pelam;

/// <summary>Somebody's large figure: it breathes on one track and makes faces on another.</summary>
public sealed class PelamGraphicCharacter : PelamGraphicObjectBase
{
    const string IdleAnimation = "anim", fadeShader = "Story/Figure Fade";
    const int idleTrackId = 0, faceTrackId = 1, NoFace = -1;
    const float defaultScale = 0.85f;

    /// <summary>Between the parts of a figure that fades, so that those in front hide those behind.</summary>
    const float FadeSpacing = -0.0001f;

    static readonly Color SpeakerColor = Color.White, ListenerColor = new(0.4f, 0.4f, 0.4f);

    PelamMasterCharacter character;
    SkeletonGraphic skeletalGraphic;
    SkeletalAnimationController? skeletalController;
    Material material;
    Shader defaultShader;
    Tween? alphaTween;
    /// <summary>
    /// Holds the seconds that a full fade-out takes, so a larger value is slower.
    /// </summary>
    float fadeSpeed;
    int nowFaceId = NoFace;
    bool isAnimPlay = true;

    float Alpha
    {
        // The material's colour is the only store of the opacity, so whoever replaces that colour
        // has to carry the alpha over.
        get => material.Color.A;
        set
        {
            material.Color = material.Color.WithAlpha(value);
            skeletalGraphic.Enabled = value > 0;
            // Only a half-visible figure needs the fade shader: 0.5 takes it, while 0 and 1 return
            // to the default one.
            ChangeFadeShader(value is > 0 and < 1);
        }
    }

    public void SetCharacterData(GraphicCommandImageParams imageParams, SceneObject charaData)
    {
        character = imageParams.character!;
        var figureObj = charaData.Copy(Transform);
        figureObj.SetLayer(Owner.Layer, recursive: true);
        figureObj.Transform.LocalPosition = new Vector3(imageParams.originX, imageParams.originY, 0);
        // Multiplies the template's own scale: 2 becomes 1.7.
        figureObj.Transform.LocalScale *= defaultScale;
        skeletalGraphic = figureObj.GetBelow<SkeletonGraphic>(includeInactive: true)!;
        skeletalController = figureObj.GetBelow<SkeletalAnimationController>();
        // A copy for this figure alone, so that dimming or fading it leaves others as they are.
        // OnDestroyed destroys it.
        skeletalGraphic.Material = material = new Material(skeletalGraphic.MaterialForDrawing);
        // Has to be remembered before Alpha is first set, since the setter may go back to this
        // shader.
        defaultShader = material.Shader;
        skeletalGraphic.Figure.Tracks?.Set(idleTrackId, IdleAnimation, loops: true);
        Alpha = 0;
    }

    /// <param name="animPlay">Without it they stand frozen.</param>
    public void DispCharacter(Vector2 pos, float imageScale, PelamDirection direction, int faceId, bool animPlay)
    {
        Transform.LocalPosition = new Vector3(pos, 0);
        Transform.LocalScale = new Vector3(imageScale);
        GraphicState = GraphicObjectDispState.Displaying;
        isAnimPlay = animPlay;
        // Forgets the face, so that SetFaceData below sets it again even if it is the same, now
        // with the new time scale.
        nowFaceId = NoFace;
        material.Color = SpeakerColor;
        Alpha = 1;
        if (skeletalGraphic.Figure.Tracks?[idleTrackId] is { } idleTrack) idleTrack.TimeScale = animPlay ? 1 : 0;
        // Has to follow the new scale above, because the direction is kept in the sign of its X.
        SetDirection(direction);
        SetFaceData(faceId, skipStartFrame: true);
    }

    /// <summary>Figures are drawn facing left, unless the settings say otherwise.</summary>
    public void SetDirection(PelamDirection direction)
    {
        var scale = Transform.LocalScale;
        // Reads as (direction is Left) != (reverse is 1). Left with reverse 0 keeps the drawing,
        // Left with reverse 1 mirrors it. CopySign sets the sign outright, so repeating a call
        // doesn't flip the figure back.
        var isAsDrawn = direction == PelamDirection.Left != (character.reverse == 1);
        Transform.LocalScale = scale with { X = MathF.CopySign(scale.X, isAsDrawn ? 1 : -1) };
    }

    /// <summary>A face that they don't have changes nothing.</summary>
    public void SetFaceData(int faceId, bool skipStartFrame)
    {
        if (faceId == nowFaceId || Array.Find(character.faces, face => face.id == faceId) is not { } found) return;
        var figure = skeletalGraphic.Figure;
        if (figure.Tracks is null || figure.Skeleton!.Data.FindAnimation(found.path) is null) return;
        var faceTrack = figure.Tracks.Set(faceTrackId, found.path, loops: true);
        // Starts at the loop and passes over the lead-in. A frozen figure does so too, or it would
        // stand still at the start of the lead-in. Negative answers count as 0.
        if ((skipStartFrame || !isAnimPlay) && skeletalController != null)
            faceTrack.Time = Math.Max(skeletalController.GetLoopStFrame(found.path), 0);
        faceTrack.TimeScale = isAnimPlay ? 1 : 0;
        nowFaceId = faceId;
    }

    public void StartCharacterFade(PelamFade fade, float duration)
    {
        if (fade is not (PelamFade.In or PelamFade.Out)) return;
        // Finishes an earlier fade, so that two tweens don't write Alpha at once.
        alphaTween?.Complete();
        var end = fade == PelamFade.In ? 1f : 0f;
        // A timed fade starts at the opposite end, whatever the present opacity: In goes from 0 to
        // 1. Without a duration the end value is set at once.
        Alpha = duration > 0 ? 1 - end : end;
        if (duration > 0) alphaTween = Tweens.To(() => Alpha, alpha => Alpha = alpha, end, duration).OwnedBy(this);
    }

    public bool IsCharacterFade() => alphaTween is { IsOver: false };

    public void EndCharacterFade()
    {
        alphaTween?.Complete();
        // Drain answers 0 for zero seconds, so a figure that is leaving vanishes on its next step.
        fadeSpeed = 0;
    }

    public override void DeleteWithFadeOut(float seconds)
    {
        alphaTween?.Complete();
        fadeSpeed = seconds;
        GraphicState = GraphicObjectDispState.FadeOut;
    }

    protected override bool OnFadeOut()
    {
        Alpha = Drain(Alpha, fadeSpeed);
        return Alpha <= 0;
    }

    protected override void OnHighlight(bool on) =>
        material.Color = (on ? SpeakerColor : ListenerColor).WithAlpha(Alpha);

    protected override void OnDestroyed() => Destroy(material);

    void ChangeFadeShader(bool fades)
    {
        var shader = fades ? Shader.Get(fadeShader) : defaultShader;
        // Setting Alpha on each frame of a fade comes through here, so the work below is done only
        // when the shader really changes.
        if (material.Shader == shader) return;
        material.Shader = shader;
        skeletalGraphic.Figure.SlotSpacing = fades ? FadeSpacing : 0;
        skeletalGraphic.MarkAll();
    }
}
