namespace Tessary.UI;

/// <summary>Marks the layouts in which formations are tried out.</summary>
public sealed class FormationEditor : Component;
