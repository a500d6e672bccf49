namespace Tessary.Util;

/// <summary>Receives a row, its accessor and what the caller wants along.</summary>
public delegate object? MstCallback<in TRow, in TAccessor, in TData>(TRow row, TAccessor accessor, TData data);
