namespace Vantrel;

/// <summary>
/// Marks a field or property that content fills. Loading, copying, clips and the content check all go by this mark;
/// the note is the member's one-line description.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AuthoredAttribute(string note = "") : Attribute
{
    public string Note { get; } = note;

    /// <summary>The content check lets it stay empty.</summary>
    public bool Optional { get; init; }
}
