namespace Tessary.UI.Sample;

/// <summary>A lesson of one step: it points at a button, and lets it act when it was pressed.</summary>
public class SampleGuide : Component
{
    [Authored] ButtonFocusGuide guide;
    [Authored] UIProxyButton startButton, target;
    [Authored("counts what the target does")] Label count;

    int presses;

    protected override void OnStart()
    {
        guide.Close();
        startButton.SetClickCallback(Begin);
        target.SetClickCallback(() => count.Text = $"{++presses}");
    }

    void Begin() =>
        guide.FocusButton(target.Owner, new() { callback = End }, new() { maskEnable = true },
            new() { offset = new Vector2(0, 90) });

    void End()
    {
        guide.ForceClickFocusButton();
        guide.Close();
    }
}
