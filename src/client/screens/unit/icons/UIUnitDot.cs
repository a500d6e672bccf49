/*
 * Loads a character's figure from its archive and plays its animations. Create only begins the
 * load; the owner must keep calling UpdateLogic, which copies the loaded figure, hidden, and then
 * calls back. The load operation is kept until the next Create, Destroy or the end of the
 * component, because it holds the archive that the figure uses.
 */
using Tessary.Resources;
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>
/// A character's small moving figure in a menu. It comes hidden; its owner steps, shows and plays it.
/// </summary>
public class UIUnitDot : Component
{
    const float FramesPerSecond = 60;

    SceneObject? dot;
    Action<UIUnitDot>? loadCallback;

    /// <summary>Holds its archive as long as the figure is there.</summary>
    AssetBundleLoadAssetOperation? loadOp;
    bool isLoading;

    public SkeletalAnimationController? AnimationController { get; private set; }
    public SkeletonGraphic? Skeleton { get; private set; }

    /// <summary>The figure stands. One that the archive lacks never does, though its load ends.</summary>
    public bool IsCreate { get; private set; }

    public int CharaId { get; private set; }

    public void Create(int charaId, Action<UIUnitDot>? callback)
    {
        // The earlier load is released only after the new one has begun, so an archive that both
        // use isn't let go in between.
        var earlier = loadOp;
        CharaId = charaId;
        IsCreate = false;
        loadCallback = callback;
        loadOp = null;
        var character = MasterUtil.GetCharacterMst(charaId);
        var file = character.RINDLE_UI_FILE_NAMEValue();
        var archive = MasterUtil.GetAssetBundleFileName(character.RINDLE_AB_ID);
        if (!string.IsNullOrEmpty(file) && !string.IsNullOrEmpty(archive))
            loadOp = AssetBundleManager.LoadAssetAsync(archive, file, typeof(SceneObject));
        // A character without a file or archive name starts no load: IsReady is then true at once,
        // and the callback doesn't come.
        isLoading = loadOp is not null;
        earlier?.Dispose();
    }

    public virtual void UpdateLogic()
    {
        if (!isLoading || loadOp is not { IsDone: true }) return;
        // Cleared first, so a load is handled once, even one that yields no figure.
        isLoading = false;
        if (loadOp.GetAsset<SceneObject>() is not { } template) return;

        if (dot != null) Destroy(dot);
        dot = template.Copy(Transform);
        Skeleton = dot.Get<SkeletonGraphic>();
        AnimationController = dot.Get<SkeletalAnimationController>();
        dot.Active = false;
        IsCreate = true;
        loadCallback?.Invoke(this);
    }

    /// <summary>
    /// Also true before a first Create and after a load without result; IsCreate tells whether
    /// there is a figure.
    /// </summary>
    public bool IsReady() => !isLoading;

    public void Show(bool show) => dot.IfExists?.Active = show;

    /// <summary>
    /// Frame 30 starts at 0.5 s; a negative frame counts as 0.
    /// </summary>
    public void PlayAnime(string anime, bool loop, int startFrame) =>
        AnimationController.IfExists?.Play(0, anime, loop, 0, Math.Max(startFrame, 0) / FramesPerSecond);

    /// <summary>Makes its rectangle as large as the figure's pose, which then begins at its pivot.</summary>
    public void SetSkeletalSizePos(out Vector2 dotPos)
    {
        dotPos = Vector2.Zero;
        if (Skeleton == null || AnimationController == null) return;
        // Brings the pose up to date before it is measured. With a centre of (10, 60) and a size
        // of (80, 100) the corner is (-30, 10), so the figure moves 30 to the right and dotPos is
        // (30, 10); its Y is only reported, not applied.
        AnimationController.ForceUpdate();
        var bounds = Skeleton.Figure.Skeleton!.Bounds;
        var corner = bounds.Center - bounds.Size / 2;
        Owner.Rect.SizeDelta = bounds.Size;
        dotPos = corner with { X = -corner.X };
        Skeleton.Transform.LocalPosition = new(dotPos.X, 0, 0);
    }

    public float GetCenterYPosition() =>
        Skeleton == null ? 0 : Skeleton.Transform.LocalPosition.Y + (Skeleton.Figure.Skeleton?.Bounds.Size.Y ?? 0) / 2;

    public void Destroy()
    {
        if (dot != null) Destroy(dot);
        loadOp?.Dispose();
        dot = null;
        Skeleton = null;
        AnimationController = null;
        loadOp = null;
        isLoading = false;
        IsCreate = false;
    }

    protected override void OnDestroyed() => loadOp?.Dispose();
}
