namespace Tessary;

/// <summary>Moods of a scene, each with its own full-screen effects.</summary>
public enum PostProcessTypes
{
    /// <summary>The scene keeps its own.</summary>
    AsIs = -1,
    Battle = 0,
    Adv = 1,
}
