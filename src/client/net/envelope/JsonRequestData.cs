namespace Tessary.Connect;

/// <summary>
/// The envelope of every request and reply. Its members hold encoded tables: one table as a request's header, an array
/// of them as a reply's header and as a server message.
/// </summary>
public sealed class JsonRequestData
{
    public byte[]? T_HEADER;
    public byte[]? T_MESSAGE;
    public T_BODY? T_BODY;
}
