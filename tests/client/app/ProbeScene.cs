/*
 * Records each start, back key and end as a line in the static list Told, which outlives a test
 * and so has to be cleared before the next one reads it.
 */
using System.Collections;

namespace Vantrel.Tests;

/// <summary>A scene that writes down what happens to it.</summary>
public sealed class ProbeScene : BaseScene
{
    public static List<string> Told { get; } = [];

    [Authored] public SceneTypes Kind;

    public int Updates { get; private set; }

    public override SceneTypes GetSceneType() => Kind;

    protected override void OnAwake() => faderParam.fadeInDuration = 0;

    protected override IEnumerator OnSceneStart()
    {
        yield return null;
        // Without an anchor the text would end in a space; TrimEnd leaves "Home by Push".
        Told.Add($"{Kind} by {SceneArgs.TransitionType} {SceneArgs.Parameters?.Anchor}".TrimEnd());
    }

    protected override void OnUpdate(float elapsedTime) => Updates++;

    public override void OnBackKey() => Told.Add($"{Kind} back");

    protected override void OnDispose() => Told.Add($"{Kind} ends");
}
