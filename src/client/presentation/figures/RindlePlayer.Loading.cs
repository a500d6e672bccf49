using Ovrane.Timeline;
using Vantrel.Effects;
using Vantrel.Skeletal;

namespace Tessary.Common.Rindle;

/// <summary>The figures that a player holds, one for battles and one for stories, and how they come to it.</summary>
public sealed partial class RindlePlayer
{
    public enum InfoStatus { None, Loading, Loaded }

    /// <summary>An effect that follows a bone and shows while a slot shows something.</summary>
    readonly record struct SlotEffect(int EffectId, string BoneName, string SlotName);

    sealed class FigureSlot
    {
        public int Hash;
        public InfoStatus Status;
        public RindleSkeletalController? Controller;
        public TLData? Timeline;
        public TimelineProcessor? Processor;
        public readonly List<SlotEffect> Effects = [];
        public float EffectScale = 1;
        public SceneObject? AttachRoot;
    }

    readonly FigureSlot[] slots = [new(), new()];
    ControllerTypes controllerIndex;
    bool controllerInit, isReady, isPlayDefaultAnime = true;

    /// <summary>Something is still awaited. One figure may be ready meanwhile.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>Null until the player is ready.</summary>
    public RindleSkeletalController Controller => Current.Controller!;
    public TLData? Timeline => Current.Timeline;
    public TimelineProcessor? Processor => Current.Processor;

    FigureSlot Current => slots[(int)controllerIndex];

    public bool IsReady() => isReady;

    /// <param name="flg">A figure begins with its idle motion.</param>
    public void Init(bool flg)
    {
        owner = null;
        isPlayDefaultAnime = flg;
        Color = Color.White;
        rim = Color.Clear;
        Opacity = 1;
        fader = default;
        Clear();
    }

    public void LoadResourceHash(ControllerTypes type, int hash)
    {
        var slot = slots[(int)type];
        slot.Hash = hash;
        slot.Status = InfoStatus.Loading;
        isReady = false;
        IsLoading = true;
    }

    /// <param name="forceLoaded">Only notes which figures they are.</param>
    public void LoadResourceHash(RindlePlayer src, bool forceLoaded)
    {
        for (var i = 0; i < slots.Length; i++)
        {
            if (src.slots[i].Status != InfoStatus.Loaded) continue;
            if (forceLoaded) slots[i].Hash = src.slots[i].Hash;
            else LoadResourceHash((ControllerTypes)i, src.slots[i].Hash);
        }
    }

    /// <param name="scale">In percent, for all effects of the figure.</param>
    /// <param name="hash">The effect's id.</param>
    public void LoadEffectHash(ControllerTypes type, int scale, int hash, string boneName, string slotName)
    {
        var slot = slots[(int)type];
        slot.EffectScale = scale / 100f;
        slot.Effects.Add(new SlotEffect(hash, boneName, slotName));
        isReady = false;
        IsLoading = true;
    }

    /// <summary>Sets up what has arrived; true when that is all.</summary>
    public bool LoadCheck()
    {
        var manager = RindleManager.Instance;
        foreach (var slot in slots)
            foreach (var effect in slot.Effects)
                if (!manager.IsLoadedEffectResource(effect.EffectId)) return false;
        var isWhole = true;
        for (var i = 0; i < slots.Length; i++)
        {
            if (slots[i].Status != InfoStatus.Loading) continue;
            if (manager.IsLoadedResource(slots[i].Hash))
            {
                Setup((ControllerTypes)i);
                OnUpdate();
            }
            else isWhole = false;
        }
        IsLoading = !isWhole;
        return isWhole;
    }

    public void Setup(ControllerTypes type)
    {
        var resource = RindleManager.Instance.GetAssets(slots[(int)type].Hash);
        Setup(type, resource.Object.Copy(Transform), resource.Timeline);
        DirectionToSetScale();
        PlayAnimDefault(true);
    }

    public void Setup(ControllerTypes type, SceneObject obj, TLData? timeline)
    {
        Adopt(type, obj.Get<RindleSkeletalController>()!, timeline);
        slots[(int)type].Status = InfoStatus.Loaded;
        AttachSkeletalEffect(slots[(int)type]);
        isReady = true;
    }

    /// <summary>Takes on another player's figure.</summary>
    public void CloneController(RindlePlayer srcRindle, ControllerTypes type)
    {
        if (type >= ControllerTypes.Max) return;
        var slot = slots[(int)type];
        var source = srcRindle.slots[(int)type];
        if (source.Controller == null) return;
        LoadResourceHash(srcRindle, true);
        rim = srcRindle.rim;
        var copy = SceneObject.Copy(source.Controller, Transform);
        if (slot.Controller != null) Destroy(slot.Controller.Owner);
        Adopt(type, copy, source.Timeline);
        DirectionToSetScale();
        PlayAnimDefault(true);
    }

    public void Clear()
    {
        controllerInit = false;
        foreach (var slot in slots)
        {
            slot.Timeline = null;
            slot.Processor?.Dispose();
        }
    }

    public void Remove()
    {
        Clear();
        foreach (var slot in slots)
        {
            if (slot.Controller != null) Destroy(slot.Controller.Owner);
            slot.Controller = null;
        }
    }

    public void StartAttachedEffects(ControllerTypes type)
    {
        var root = slots[(int)type].AttachRoot;
        if (root == null) return;
        foreach (var effect in root.GetAllBelow<EffectInstance>(includeInactive: true))
            if (!effect.IsPlaying) Switch(effect, true);
    }

    protected override void OnDestroyed() => Clear();

    void Adopt(ControllerTypes type, RindleSkeletalController controller, TLData? timeline)
    {
        var slot = slots[(int)type];
        slot.Controller = controller;
        slot.Timeline = timeline;
        controller.Owner.SetLayer(Owner.Layer, recursive: true);
        controller.Init();
        controller.SetUnitScale(unitScale);
        controller.GetSkeletal().Rim = rim;
        SetControllerIndex(type);
    }

    void SetControllerIndex(ControllerTypes index)
    {
        if (controllerInit && controllerIndex == index) return;
        Controller.IfExists?.Owner.Active = false;
        controllerIndex = index;
        controllerInit = true;
        Controller.IfExists?.Owner.Active = true;
        SetShadowScale();
    }

    void AttachSkeletalEffect(FigureSlot slot)
    {
        if (slot.Effects.Count == 0) return;
        if (slot.AttachRoot == null) slot.AttachRoot = new SceneObject("attachRoot", Owner);
        slot.AttachRoot.Transform.LocalScale = new Vector3(slot.EffectScale);
        var skeleton = slot.Controller!.GetSkeletal();
        foreach (var (effectId, boneName, slotName) in slot.Effects)
        {
            var template = RindleManager.Instance.GetEffectAssets(effectId);
            if (template == null) continue;
            var holder = template.Copy(slot.AttachRoot.Transform);
            var effect = holder.GetBelow<EffectInstance>(includeInactive: true);
            if (effect == null) continue;
            effect.Enabled = false;
            effect.Loops = true;
            var follower = holder.Add<BoneFollower>();
            follower.Figure = skeleton;
            follower.BoneName = boneName;
            var picker = holder.Add<SkeletalSlotPicker>();
            picker.SlotName = slotName;
            picker.SkeletalRenderer = skeleton;
            picker.OnUpdateCallback = shown =>
            {
                if (shown.Attachment is not null != effect.Enabled) Switch(effect, !effect.Enabled);
            };
        }
    }

    static void Switch(EffectInstance effect, bool on)
    {
        effect.Enabled = on;
        if (on) effect.Play();
        else effect.Stop();
    }
}
