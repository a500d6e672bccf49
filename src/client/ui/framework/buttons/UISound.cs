namespace Tessary.UI.Base;

/// <summary>The way of the interface's sounds to whatever plays them.</summary>
public static class UISound
{
    public static Action<SeId>? Player { get; set; }

    public static void Play(SeId se)
    {
        if (se != SeId.None) Player?.Invoke(se);
    }
}
