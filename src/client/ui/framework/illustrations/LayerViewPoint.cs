using System.Numerics;
using Vantrel;
using Vantrel.Rendering;

namespace Tessary.Common;

/// <summary>Shows the illustration of a unit or an ark with cameras of its own.</summary>
public class LayerViewPoint : Component
{
    [Authored("holds the cameras", Optional = true)] protected Transform? viewCameraRoot;
    [Authored("art behind the illustration goes below it", Optional = true)] protected Transform? uiPlane;

    protected Vector3 position;
    protected float scale = 1;

    /// <summary>Plays as soon as it is loaded.</summary>
    public bool IsAutoPlay { get; set; }
    public bool IsLoop { get; set; } = true;
    public bool IsInitialized { get; private set; }

    /// <summary>For the owner: an illustration is there, and a fade has ended.</summary>
    public Action? OnLoadComplete { get; set; }
    public Action? OnFadeComplete { get; set; }

    /// <param name="useRenderTexture">Draws into the texture instead of the screen.</param>
    public virtual void Initialize(RenderTexture? refTexture, bool useRenderTexture) => IsInitialized = true;

    /// <summary>Nothing is on its way.</summary>
    public virtual bool IsDone() => true;

    /// <summary>A load waits for the end of a fade.</summary>
    public virtual bool IsLoadEngage() => false;

    public virtual void LoadUnitDetail(int characterId, float alpha, float fadeTime) { }
    public virtual void LoadArk(int arkId, float alpha, float fadeTime) { }
    public virtual void Play() { }
    public virtual void Stop() { }
    public virtual void Pause() { }
    public virtual void Resume() { }
    public virtual void Destroy() { }

    /// <summary>Lets the illustration go, also one that is still being loaded.</summary>
    public virtual void Clear() { }

    public virtual void ShowCamera(bool show)
    {
        if (viewCameraRoot != null) viewCameraRoot.Owner.Active = show;
    }

    public Camera? GetCamera() => viewCameraRoot != null ? viewCameraRoot.Owner.GetBelow<Camera>() : null;

    public virtual Bounds GetBound() => default;

    public void SetLocation(Vector3 position, float scale) => (this.position, this.scale) = (position, scale);
    public void SetPosition(Vector3 position) => this.position = position;
    public void SetScale(float scale) => this.scale = scale;

    public virtual void AnimLocation(Vector3 position, float scale, float time) => SetLocation(position, scale);
    public virtual void AppearLocation(float time, float delay) { }
    public virtual void ShakeLocation(float time, float magnitude) { }
    public virtual void WipeIn(int side, float time) { }
    public virtual void WipeOut(int side, float time) { }

    /// <param name="clear">Lets the illustration go at the end.</param>
    public virtual void ShowFade(bool show, float time, bool clear) { }

    public void AttachBackUI(Transform transform)
    {
        if (uiPlane != null) transform.SetParent(uiPlane);
    }

    public virtual void DetachBackUI() { }
}
