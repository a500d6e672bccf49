using Vantrel.Assets;

namespace Tessary.Common;

/// <summary>Covers the whole screen in a colour and uncovers it again.</summary>
public class FadeController
{
    public enum Types
    {
        In = 0,
        Out = 1,
    }

    public enum MaskTypes
    {
        Normal = 0,
    }

    const string MaskFolder = "Common/UI/Fade/Textures/";

    static readonly string[] maskTextureNames = ["mask_default"];
    static readonly Color defaultColor = Color.Black;

    readonly List<Texture?> maskTextures = [];
    SceneObject? fadeObject;
    FadeImage image;
    Fade fade;
    Color fadeColor = defaultColor;
    MaskTypes fadeMask = MaskTypes.Normal;
    int fadeCount;

    /// <summary>True until the latest fade has ended.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Told right after the screen begins to uncover.</summary>
    public event Action? FadeOutStarted;

    /// <param name="fadeObject">Holds the image and the fade, itself or below it.</param>
    public void Initialize(SceneObject fadeObject)
    {
        this.fadeObject = fadeObject;
        IsActive = false;
        image = Find<FadeImage>(fadeObject);
        fade = Find<Fade>(fadeObject);
    }

    /// <summary>Loads the masks, one after the other.</summary>
    public IEnumerator SetupMaskTextures()
    {
        foreach (var name in maskTextureNames)
        {
            var load = BuiltIn.Load<Texture>(MaskFolder + name);
            yield return load;
            maskTextures.Add(load.Get<Texture>());
        }
    }

    public Texture? GetMaskTexture(MaskTypes type)
        => type == MaskTypes.Normal && maskTextures.Count > 0 ? maskTextures[0] : null;

    /// <param name="time">Seconds; 0 covers at once.</param>
    public void FadeIn(float time, Action? endAction) => FadeIn(time, defaultColor, MaskTypes.Normal, endAction);

    public void FadeIn(float time, Color color, Action? endAction) => FadeIn(time, color, MaskTypes.Normal, endAction);

    public void FadeIn(float time, MaskTypes mask, Action? endAction) => FadeIn(time, defaultColor, mask, endAction);

    public void FadeIn(float time, Color color, MaskTypes mask, Action? endAction)
    {
        fadeColor = color;
        fadeMask = mask;
        Start(Types.In, time, endAction);
    }

    /// <summary>In the colour and through the mask used last.</summary>
    public void FadeOut(float time, Action? endAction)
    {
        Start(Types.Out, time, endAction);
        FadeOutStarted?.Invoke();
    }

    /// <summary>For the next fade-out.</summary>
    public void SetFadeColor(Color color) => fadeColor = color;

    public bool IsShowFader() => fade.CutoutRange > 0f;

    /// <summary>Nothing of the screen can be seen.</summary>
    public bool HidesAll => fade.CutoutRange >= 1;

    public void FadeTerminate() => fade.Terminate();

    public void FadeUnscaledTime() => fade.Unscaledtime();

    public void Destroy()
    {
        maskTextures.Clear();
        EngineObject.Destroy(fadeObject);
        fadeObject = null;
    }

    void Start(Types type, float time, Action? endAction)
    {
        IsActive = true;
        var number = ++fadeCount;
        image.Color = fadeColor;
        var mask = GetMaskTexture(fadeMask);
        image.ChangeMaskTexture(mask);
        image.UpdateMaskTexture(mask);

        if (type == Types.Out) fade.FadeOut(time, End);
        else if (time == 0f) fade.FadeInInstant(End);
        else fade.FadeIn(time, End);

        void End()
        {
            endAction?.Invoke();
            // The action may have started the next fade.
            if (number == fadeCount) IsActive = false;
        }
    }

    static T Find<T>(SceneObject fadeObject) where T : Component
        => fadeObject.GetBelow<T>(includeInactive: true)
            ?? throw new ArgumentException($"{fadeObject.Path} has no {typeof(T).Name}.", nameof(fadeObject));
}
