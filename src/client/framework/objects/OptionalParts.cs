namespace Tessary;

/// <summary>Switches the object of a part that a template may leave out.</summary>
public static class OptionalParts
{
    public static void SetShown(this Component? part, bool shown)
    {
        if (part != null) part.Owner.Active = shown;
    }

    public static void SetShown(this Transform? part, bool shown)
    {
        if (part != null) part.Owner.Active = shown;
    }
}
