namespace Tessary.UI;

/// <summary>Runs the viewer without the screen around it.</summary>
public sealed class FreeLookViewerTest : Component
{
    [Authored] UIFreeLookViewer flViewer;

    protected override void OnStart()
    {
        flViewer.Setup(null);
        flViewer.Start();
    }

    protected override void OnUpdate() => flViewer.UpdateLogic();
}
