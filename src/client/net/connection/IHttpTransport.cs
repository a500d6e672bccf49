namespace Tessary.Connect;

public interface IHttpTransport
{
    /// <summary>Starts to post the body; the transfer goes on in the background.</summary>
    IHttpTransfer Post(string url, string contentType, byte[] body);
}
