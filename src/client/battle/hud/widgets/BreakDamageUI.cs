/*
 * Draws a break's total damage as digits attached to a skeletal figure. OnLoaded must supply both
 * graphics before Draw has any effect. The root is hidden when the animation completes, while
 * IsFinished also turns true after a set wait, so the battle need not follow the whole animation.
 */
using Ovrane.Localization;
using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>Sums up what a boss took during its break. The battle waits a moment for it.</summary>
public class BreakDamageUI : CustomComponent
{
    const string SkeletonName = "break_total", SkeletonNumberName = "break_total_number";
    const int MaxDigits = 7, MaxValue = 9_999_999;
    const float MaxWaitSeconds = 1.5f;

    [Authored("shown while it plays")] SceneObject root;

    readonly SkeletalAttachHelper attachHelper = new();
    SkeletonGraphic? skeleton, number;
    float animElapsed;

    public void OnLoaded(LocalizeResolvers resolvers)
    {
        skeleton = resolvers.GetGraphicComponent<SkeletonGraphic>(SkeletonName, root.Transform);
        number = resolvers.GetGraphicComponent<SkeletonGraphic>(SkeletonNumberName, root.Transform);
        if (skeleton != null && skeleton.Figure.Tracks is { } tracks) tracks.Completed += OnCompleteAnim;
    }

    public void Draw(int value)
    {
        if (skeleton == null || number == null) return;
        root.Active = true;
        animElapsed = 0;
        attachHelper.Initialize(MaxDigits);
        // Removes what an earlier total left before the new digits go on.
        attachHelper.Clear(1);
        // The limit matches the seven digit places: 12,345,678 is shown as 9999999, and a negative
        // value as 0.
        attachHelper.Attach(skeleton, "number", number,
            Math.Clamp(value, 0, MaxValue).ToString(CultureInfo.InvariantCulture));
        attachHelper.LayoutCenter(true, 0);
        skeleton.Figure.Skeleton?.SetToRest();
        skeleton.Replay("anim");
    }

    /// <summary>The battle may go on; the figure may still play.</summary>
    public bool IsFinished() => !root.Active || animElapsed >= MaxWaitSeconds;

    void OnCompleteAnim(TrackEntry entry) => root.Active = false;

    /// <summary>
    /// Runs on even while nothing shows; Draw sets it back to 0.
    /// </summary>
    protected override void OnUpdate() => animElapsed += Time.Delta;
}
