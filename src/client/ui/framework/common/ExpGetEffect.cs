using Vantrel;
using Vantrel.Animation;

namespace Tessary.UI;

/// <summary>A light that flies into the header's experience bar.</summary>
public class ExpGetEffect : Component
{
    const float Seconds = 1.33f;

    public void Spawn(Action? callback) => Tweens.After(Seconds, () => callback?.Invoke(), scaled: true);
}
