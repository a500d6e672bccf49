/*
 * Sends the NOTICE_UPDATE action, adding no body of its own.
 */
namespace Tessary.Connect;

[ServerAction("NOTICE_UPDATE", "FwS69PDb", "AiTCvllrWO0s3JRF", "WHMvlx2eeBcz4FZm", Error = "0906")]
public sealed class NoticeUpdate : UserRequest;
