namespace Tessary.Util;

/// <summary>Where a row stands that an index found by a column other than the key.</summary>
public readonly record struct SecondaryKeyEntry(int index, int secondaryPK);
