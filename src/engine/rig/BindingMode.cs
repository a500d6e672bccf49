namespace Vantrel.Rig;

/// <summary>Whose axes the follow offset is measured in.</summary>
public enum BindingMode
{
    /// <summary>The target's as they stood when it was assigned.</summary>
    AsAssigned,
    /// <summary>The target's, turning with it.</summary>
    WithTarget,
}
