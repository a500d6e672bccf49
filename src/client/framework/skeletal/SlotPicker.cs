using Vantrel.Skeletal;

namespace Tessary.Common;

/// <summary>Shows one slot of a figure to whoever follows it, after each frame's movements.</summary>
public abstract class SlotPicker : Component
{
    Skeleton? skeleton;
    Slot? slot;

    /// <summary>To be set before the figure.</summary>
    [Authored("the slot to follow", Optional = true)] public string SlotName { get; set; } = "";

    public Action<Slot>? OnUpdateCallback { get; set; }

    protected abstract Figure? Figure { get; }

    /// <summary>Looks the slot up.</summary>
    public void Initialize()
    {
        skeleton = Figure is { IsValid: true } figure ? figure.Skeleton : null;
        slot = skeleton?.FindSlot(SlotName);
    }

    protected override void OnCreated() => Initialize();

    protected override void OnLateUpdate()
    {
        if (skeleton == null || skeleton != Figure?.Skeleton) Initialize();
        else if (slot != null) OnUpdateCallback?.Invoke(slot);
    }
}
