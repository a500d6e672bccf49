namespace Tessary;

/// <summary>The player's orbs of one kind: keys that open event dungeons.</summary>
/// <param name="UseOrbTime">When the last one was used; the earliest date when that isn't known.</param>
/// <param name="UseTime">The same as the server wrote it.</param>
public readonly record struct OrbInfo(int OrbID, int OrbCnt, DateTime UseOrbTime, string UseTime);
