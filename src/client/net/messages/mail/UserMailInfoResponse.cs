using System.Globalization;
using Tessary.Constants;
using Tessary.Data;
using Tessary.Master;
using Tessary.Util;

namespace Tessary.Connect;

public sealed class UserMailInfoResponse : ListResponse<T_USER_MAIL_INFO, UserMailInfo>
{
    protected override List<UserMailInfo> Target => DataManager.Instance.UserMailInfoList;

    public override void Receive()
    {
        foreach (ref var mail in Rows.AsSpan())
        {
            if (mail.MailMessageId > 0) Compose(ref mail);
        }
        base.Receive();
    }

    /// <summary>Mail may name a text of the master, and give only what goes into it.</summary>
    static void Compose(ref UserMailInfo mail)
    {
        if (!MasterManager.Instance.IsInitialized
            || !MasterUtil.TryGetMailMessageMst(out var template, mail.MailMessageId))
            return;
        var accessor = MasterUtil.GetMailMessageMstAccessor();
        mail.Title = Format(template.TITLEValue(accessor), mail.Title);
        mail.Message = Format(template.MESSAGEValue(accessor), mail.Message);
    }

    /// <summary>The arguments stay as they are when they are too few.</summary>
    static string Format(string? template, string arguments)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, template ?? "", arguments.Split(UtilityConst.Colon));
        }
        catch (FormatException)
        {
            return arguments;
        }
    }
}
