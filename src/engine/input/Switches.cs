namespace Vantrel;

/// <summary>Keys or buttons: which are down, and which went down or up in this frame.</summary>
sealed class Switches(int count)
{
    readonly bool[] held = new bool[count], pressed = new bool[count], released = new bool[count];

    public bool IsHeld(int index) => held[index];
    public bool WasPressed(int index) => pressed[index];
    public bool WasReleased(int index) => released[index];

    public void BeginFrame()
    {
        Array.Clear(pressed);
        Array.Clear(released);
    }

    public void Set(int index, bool down)
    {
        if (held[index] == down) return;
        held[index] = down;
        (down ? pressed : released)[index] = true;
    }

    /// <summary>As if it hadn't gone down.</summary>
    public void Forget(int index) => held[index] = pressed[index] = false;

    public void ReleaseAll()
    {
        for (var i = 0; i < held.Length; i++) Set(i, false);
    }
}
