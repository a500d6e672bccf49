namespace Tessary.Scene;

/// <summary>A button that shows and hides what developers have put into a screen.</summary>
public sealed class HomeDebug : Component
{
    [Authored] UIProxyButton button;
    [Authored] SceneObject tools;

    public void OnClickDebugOpen(SceneObject obj) => obj.Active = !obj.Active;

    protected override void OnStart() => button.SetClickCallback(() => OnClickDebugOpen(tools));
}
