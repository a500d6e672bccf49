/*
 * Asks the server for MAIL_LIST, adding no body of its own.
 */
namespace Tessary.Connect;

[ServerAction("MAIL_LIST", "sF37dR5x", "QdpGrTjz29MkQnbE", "fcPjxiG7f6Uyc6kV", Error = "0902")]
public sealed class MailListRequest : UserRequest;
