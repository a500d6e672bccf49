namespace Tessary;

/// <summary>Switches the object of a part that a template may leave out.</summary>
public static class OptionalParts
{
    public static void SetShown(this Component? part, bool shown) => part.IfExists?.Owner.Active = shown;

    public static void SetShown(this Transform? part, bool shown) => part.IfExists?.Owner.Active = shown;
}
