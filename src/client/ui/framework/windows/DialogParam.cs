namespace Tessary.UI.Common;

/// <summary>What a message box shows, and where.</summary>
public struct DialogParam
{
    public string? content;
    public string? title;
    /// <summary>Labels: of the only button, of yes on the right, of no on the left.</summary>
    public string? cbutton, rbutton, lbutton;
    public LayerTypes layer;
    public bool noBackdrop;
    /// <summary>The buttons answer, but the box stays.</summary>
    public bool noClose;
    /// <summary>Opens in a halted game, too.</summary>
    public bool unscaledTime;
    /// <summary>Takes the place of the layer.</summary>
    public Transform? parent;
}
