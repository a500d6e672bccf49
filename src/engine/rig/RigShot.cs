namespace Vantrel.Rig;

/// <summary>
/// What a sequence shows in place of the director's own choice: one camera, or two of which one gives way.
/// </summary>
/// <param name="Share">Of the second one.</param>
readonly record struct RigShot(RigCamera First, RigCamera? Second, float Share);
