/*
 * Builds an illustration from copies of its layer sources and drives their effects and skeletons
 * together. Initialize makes the copies and enters Loading; OnUpdate then waits until the effects
 * are loaded and moves on to Ready, or to Error at the time limit. Play, Stop, Pause and the
 * setters go over two dictionaries, one for effects and one for skeletons, both keyed by layer
 * number. Release gives up the copies and runs at the start of each build, so Initialize can be
 * called again.
 */
using Vantrel.Effects;
using Vantrel.Skeletal;

namespace Tessary.Common;

/// <summary>The touchable fragments in an ark's illustration.</summary>
public interface IArkFragmentManager
{
    void Initialize(InputAdapter input);
    void Setup(LayerViewObject illustration, int arkId, Camera? camera);

    /// <param name="force">Otherwise each fragment decides for itself.</param>
    void Activate(bool force);
    void Destroy();
}

/// <summary>
/// An illustration: up to five layers from back to front, effects and skeletons in turn, played as one.
/// </summary>
public sealed class LayerViewObject : Component
{
    public enum PlayState { None, Loading, Ready, Play, Error }

    /// <summary>Keeps the effect of one layer on a bone of another. Layers count from 1.</summary>
    [AuthoredRecord]
    public struct AttachInfo
    {
        public string? name, boneName;
        public int sparkLayer, layerNo;
    }

    const string AnimationName = "anim";
    const float LoadLimit = 10;

    /// <summary>
    /// Indexed by layer number less one; its length also caps how many sources are used.
    /// </summary>
    static readonly string[] IndexLayerNames = ["Unit3", "Unit2", "Unit2", "Unit1", "Unit1"];

    [Authored("effect, skeleton, effect, skeleton, effect; none where there is nothing", Optional = true)]
    SceneObject?[] layerObjs = [];
    [Authored(Optional = true)] AttachInfo[] attachInfo = [];

    /// <summary>
    /// Owns the copies; the two dictionaries below refer to components on them.
    /// </summary>
    readonly List<SceneObject> viewObjects = [];
    readonly Dictionary<int, EffectInstance> sparkObjects = [];
    readonly Dictionary<int, SkeletonRenderer> skeletalObjects = [];
    IArkFragmentManager? fragManager;
    PlayState playState;
    float playSpeed = 1, loadElapsed;
    bool loop, playReady;

    public bool IsReady() => playState is PlayState.Ready or PlayState.Play;
    public bool IsError() => playState == PlayState.Error;

    public void Initialize(float playSpeed, bool loop)
    {
        this.playSpeed = playSpeed;
        this.loop = loop;
        // Drops the old layers and the fragment manager too, so SetupFragment has to come after
        // Initialize.
        SettingLayers();
        playState = PlayState.Loading;
        loadElapsed = 0;
    }

    public void SetupFragment(int arkId, Camera? camera)
    {
        fragManager = Owner.GetBelow<IArkFragmentManager>();
        fragManager?.Initialize(CommonUIManager.Instance.InputAdapter);
        fragManager?.Setup(this, arkId, camera);
    }

    public IArkFragmentManager? GetFragmentManager() => fragManager;

    /// <summary>While it loads: as soon as it can.</summary>
    public void Play()
    {
        // Keeps the wish while loading. OnUpdate calls Play again once the state is Ready, and
        // that call clears it.
        playReady = playState == PlayState.Loading;
        if (!IsReady()) return;
        // Even layers have been off since AddLayer, and all of them are off after a Stop.
        foreach (var layer in viewObjects) layer.Active = true;
        SetTimeScale(playSpeed);
        foreach (var effect in sparkObjects.Values) effect.Play();
        foreach (var skeleton in skeletalObjects.Values) skeleton.Figure.Play(AnimationName, loop);
        // Ends a pause from before; an effect that is still paused would otherwise stay held.
        Hold(false);
        fragManager?.Activate(false);
    }

    public void Stop()
    {
        foreach (var effect in sparkObjects.Values) effect.Stop();
        foreach (var skeleton in skeletalObjects.Values) skeleton.Figure.Tracks?.Clear(0);
        // The state stays as it is, so a later Play starts again without loading.
        foreach (var layer in viewObjects) layer.Active = false;
    }

    public void Pause() => Hold(true);
    public void Resume() => Hold(false);

    public void SetTimeScale(float speed)
    {
        foreach (var effect in sparkObjects.Values) effect.Speed = speed;
        foreach (var skeleton in skeletalObjects.Values) skeleton.Figure.TimeScale = speed;
    }

    public void SetAlpha(float alpha)
    {
        foreach (var effect in sparkObjects.Values) effect.Opacity = alpha;
        foreach (var skeleton in skeletalObjects.Values) skeleton.Color = skeleton.Color.WithAlpha(alpha);
    }

    public void KickTrigger(int layerNo, int triggerNo)
    {
        // The number of a skeleton's layer, or of an empty one, is ignored.
        if (sparkObjects.TryGetValue(layerNo, out var effect)) effect.KickTrigger(triggerNo);
    }

    public void SetScale(float scale) => Transform.LocalScale = new Vector3(scale);

    /// <summary>Around all layers, counted from the illustration's own place.</summary>
    public Bounds GetBound() => sparkObjects.Values.Select(static effect => effect.LocalBounds)
        .Concat(skeletalObjects.Values.Select(skeleton => skeleton.Bounds with
        {
            Center = skeleton.Bounds.Center - Transform.Position,
        }))
        .DefaultIfEmpty()
        .Aggregate(static (all, one) => all.Include(one));

    public void Release()
    {
        fragManager?.Destroy();
        fragManager = null;
        sparkObjects.Clear();
        skeletalObjects.Clear();
        // The followers hang below the effects' objects and go with them.
        foreach (var layer in viewObjects) Destroy(layer);
        viewObjects.Clear();
    }

    protected override void OnUpdate()
    {
        if (playState != PlayState.Loading) return;
        // Also true without effects, so an illustration of skeletons alone is ready at its first
        // update. It is asked before the time is counted, so effects that finish on the last
        // update still make it.
        if (sparkObjects.Values.All(static effect => effect.IsLoaded))
        {
            playState = PlayState.Ready;
            if (playReady) Play();
        }
        else if ((loadElapsed += Time.Delta) >= LoadLimit) playState = PlayState.Error;
    }

    void SettingLayers()
    {
        Release();
        // An empty place keeps its number: with nothing at index 1, the source at index 2 is still
        // layer 3, so drawing order and attachments hold.
        for (var i = 0; i < Math.Min(layerObjs.Length, IndexLayerNames.Length); i++)
            if (layerObjs[i] is var source && source != null) AddLayer(source, i + 1);
        // Waits until all layers exist, as an effect in layer 1 may follow a skeleton in layer 2.
        // An entry that lacks its bone name, its effect or its skeleton is skipped.
        foreach (var info in attachInfo)
        {
            if (info.boneName is not { Length: > 0 } bone || !sparkObjects.TryGetValue(info.sparkLayer, out var effect))
                continue;
            if (!skeletalObjects.TryGetValue(info.layerNo, out var skeleton)) continue;
            var follower = new SceneObject("follower", effect.Owner);
            follower.Add<BoneFollower>();
            follower.Add<SSTargetFollower>().Setup(effect, skeleton, bone, follower.Transform.LocalScale);
        }
    }

    void AddLayer(SceneObject source, int number)
    {
        // A source that lies in the illustration itself would show twice.
        if (source.IsLive) source.Active = false;
        var layer = source.Copy(Transform);
        layer.SetLayer(Layers.Find(IndexLayerNames[number - 1]), recursive: true);
        // Layers 1, 3 and 5, the places for effects, stay on during loading, while 2 and 4 wait
        // for Play. It is set outright because the source may just have been switched off.
        layer.Active = number % 2 == 1;
        viewObjects.Add(layer);
        // Higher numbers are drawn in front, which gives the order from back to front.
        if (layer.Get<Renderer>() is var renderer && renderer != null) renderer.SortingOrder = number;
        // The renderer found decides the kind, not the place in the list. A layer with neither
        // kind is still switched on and off, but has nothing to play.
        if (renderer is SkeletonRenderer skeleton) skeletalObjects[number] = skeleton;
        if (renderer is not EffectInstance effect) return;
        // Set before loading, so that Play, Stop and Release here decide when the effect runs and
        // goes.
        effect.RunsByItself = effect.ReleasesItself = false;
        effect.Load();
        sparkObjects[number] = effect;
    }

    void Hold(bool holds)
    {
        // Pause toggles, so it is called just where the effect's state differs from the one
        // wanted; holding twice changes nothing.
        foreach (var effect in sparkObjects.Values)
            if (effect.IsPaused != holds) effect.Pause();
        // Skeletons are held through their time scale: with a playSpeed of 2 it goes to 0 and back
        // to 2.
        foreach (var skeleton in skeletalObjects.Values) skeleton.Figure.TimeScale = holds ? 0 : playSpeed;
    }
}
