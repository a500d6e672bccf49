/*
 * Plays a popup word and a spark effect together on a unit, as one reusable object.
 * StatePlayManager calls Setup once for each copy, passes on the resolvers through OnLoaded, and
 * hands the copy out for Play. OnUpdate then watches both parts and calls Hide when neither is
 * busy, which returns the copy to the manager.
 */
using Ovrane.Localization;
using Tessary.Battle.Effect;
using Vantrel.Effects;

namespace Tessary.Battle;

/// <summary>A word that the display pops up over a unit.</summary>
public interface IStatePopup
{
    /// <summary>
    /// While true, it keeps its StatePlay from hiding.
    /// </summary>
    bool IsEnabled { get; }

    void Init();

    void OnLoaded(LocalizeResolvers resolvers);

    void Draw(Vector3 position);
}

/// <summary>Shows the popup below it and an effect on a unit, and goes back into its pool when both are over.</summary>
public class StatePlay : Billboard
{
    [Authored] BulletMuzzleAim popupMuzzle = BulletMuzzleAim.OwnerTop;
    [Authored("is copied", Optional = true)] EffectInstance? effect;
    [Authored] BulletMuzzleAim effectMuzzle = BulletMuzzleAim.OwnerCenter;
    [Authored("0 for none")] int colorTrigger;

    public Action<Transform>? hideCallback;

    StatePlayManager manager;
    IStatePopup? popup;
    EffectInstance? effInst;
    SparkController? spark;
    bool isLoading;

    public StatePlayManager.StateType StateType { get; private set; }

    public void Setup(StatePlayManager manager, StatePlayManager.StateType stateType)
    {
        this.manager = manager;
        StateType = stateType;
        // Setup leaves the object active so that OnUpdate runs while the effect loads; the first
        // Hide comes once it has loaded or failed.
        isLoading = true;
        Transform.SetParent(manager.worldCanvas);
        Owner.Active = true;
        popup = Owner.GetBelow<IStatePopup>(includeInactive: true);
        popup?.Init();
        // Without an effect, spark stays null and the popup alone decides how long the show lasts.
        if (effect == null) return;
        effInst = SceneObject.Copy(effect, manager.effectRoot);
        spark = effInst.Owner.Add<SparkController>();
        spark.InitDirect(effInst);
        spark.SceneObject.Active = true;
    }

    public void OnLoaded(LocalizeResolvers resolvers) => popup?.OnLoaded(resolvers);

    public void Play(BattleUnit owner)
    {
        Owner.Active = true;
        popup?.Draw(owner.GetMuzzlePosition(popupMuzzle, BillboardLinkage.Linked));
        if (spark == null) return;
        EffectManager.Instance.AddActive(spark);
        spark.PlayAttachEffect(owner, Vector3.One, effectMuzzle, Vector3.Zero, 0);
        if (colorTrigger != 0) spark.SetColorTrigger(colorTrigger);
    }

    public void Hide()
    {
        // Lets a second call pass without effect, so that the return and the callback happen once
        // per showing.
        if (!Owner.Active) return;
        Owner.Active = isLoading = false;
        spark.IfExists?.SceneObject.Active = false;
        manager.ReturnFree(this);
        hideCallback?.Invoke(Transform);
    }

    protected override void OnUpdate()
    {
        spark.IfExists?.CommandUpdate();
        var isBusy = spark != null && spark.IsPlayOrWillPlay() || popup is { IsEnabled: true };
        // A load error also ends the waiting, or the object would stay active for good.
        var isWaiting = isLoading && effInst != null && !effInst.IsLoaded && !effInst.HasLoadError;
        if (!isBusy && !isWaiting) Hide();
    }

    /// <summary>The popup turns to the camera by itself.</summary>
    protected override void OnLateUpdate() { }
}
