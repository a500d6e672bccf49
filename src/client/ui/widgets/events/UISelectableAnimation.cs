using Ovrane;
using Vantrel;

namespace Tessary.UI;

/// <summary>Plays a widget's animations by name; its owner steps it.</summary>
public abstract class UISelectableAnimation : Component
{
    public abstract bool IsPlaying { get; }

    /// <summary>0 for an empty name.</summary>
    public static uint GetID(string name) => name.Length > 0 ? CRC32.Compute(name) : 0;

    /// <summary>False when there is no such animation.</summary>
    public abstract bool StartAnime(uint id, Action? endCallback);

    public abstract void StopAnime(uint id);

    public abstract void update(float deltaTime);
}
