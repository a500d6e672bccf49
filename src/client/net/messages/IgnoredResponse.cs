namespace Tessary.Connect;

/// <summary>A table that is known but from which the client takes nothing.</summary>
public abstract class IgnoredResponse<TTable> : BaseResponse where TTable : WireTable<TTable>, new()
{
    public sealed override string[] Keys() => WireTable<TTable>.Columns();

    public sealed override void ParseResponse(JsonKeyValue table) { }

    public sealed override void Receive() { }
}
