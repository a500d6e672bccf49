/*
 * Collects the effects below its owner at the start and lets three buttons step through them and
 * play the chosen one. Both arrows go through Choose, which keeps index and caption in step.
 */
using Vantrel.Effects;

namespace Tessary.UI;

/// <summary>Leads through the effects below it.</summary>
public sealed class EffectTest : Component
{
    [Authored("plays")] Button button;
    [Authored("to the effect before")] Button buttonL;
    [Authored("to the next effect")] Button buttonR;
    [Authored("the effect's name")] PlainText buttonText;

    List<EffectInstance> effects = [];
    int curId;

    protected override void OnStart()
    {
        effects = Owner.GetAllBelow<EffectInstance>();
        button.Clicked.Add(() => effects[curId].Play());
        buttonL.Clicked.Add(() => Choose(curId - 1));
        buttonR.Clicked.Add(() => Choose(curId + 1));
        Choose(0);
    }

    void Choose(int id)
    {
        // Steps past either end change nothing, so there is no wrap-around; an empty list leaves
        // the caption alone.
        if (id < 0 || id >= effects.Count) return;
        curId = id;
        buttonText.Text = effects[id].Owner.Name;
    }
}
