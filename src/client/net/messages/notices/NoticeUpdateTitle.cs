/*
 * Sends the NOTICE_UPDATE_TITLE action, adding no body of its own.
 */
namespace Tessary.Connect;

[ServerAction("NOTICE_UPDATE_TITLE", "Ty79gRj5", "eXUDnB6UHHIoyvMo", "wdfXGYvTUQW0jd3c", Error = "0109")]
public sealed class NoticeUpdateTitle : UserRequest;
