namespace Tessary;

public sealed partial class ConstConfig
{
    /// <summary>The settings of one server; what an entry leaves out stays empty or 0. Times are in seconds.</summary>
    public sealed class Body
    {
        public string? Name;
        public string? User;
        /// <summary>Goes directly before a request's path.</summary>
        public string? AppURI;
        public string? ResourceURI;
        public string? NoticeURI;
        public string? InquiryURI;
        public string? AgreementURI;
        /// <summary>How long a transfer may stand still.</summary>
        public float WebApiTimeout;
        /// <summary>The pause before a request is sent again.</summary>
        public float WebApiTimeoutInterval;
        public int WebApiRetryCount;
        public float DownloadConnectionTimeout;
        public float DownloadTimeout;
        public float DownloadTimeoutInterval;
        public int DownloadRetryCount;
        /// <summary>Archives that are not downloaded.</summary>
        public string[]? ExcludeAssetBundles;

        /// <summary>Takes every member that the other entry sets.</summary>
        public void Overwrite(Body other)
        {
            Take(ref Name, other.Name);
            Take(ref User, other.User);
            Take(ref AppURI, other.AppURI);
            Take(ref ResourceURI, other.ResourceURI);
            Take(ref NoticeURI, other.NoticeURI);
            Take(ref InquiryURI, other.InquiryURI);
            Take(ref AgreementURI, other.AgreementURI);
            Take(ref WebApiTimeout, other.WebApiTimeout);
            Take(ref WebApiTimeoutInterval, other.WebApiTimeoutInterval);
            Take(ref WebApiRetryCount, other.WebApiRetryCount);
            Take(ref DownloadConnectionTimeout, other.DownloadConnectionTimeout);
            Take(ref DownloadTimeout, other.DownloadTimeout);
            Take(ref DownloadTimeoutInterval, other.DownloadTimeoutInterval);
            Take(ref DownloadRetryCount, other.DownloadRetryCount);
            ExcludeAssetBundles = other.ExcludeAssetBundles ?? ExcludeAssetBundles;
        }

        static void Take(ref string? mine, string? other)
        {
            if (!string.IsNullOrEmpty(other)) mine = other;
        }

        static void Take(ref float mine, float other)
        {
            if (other != 0) mine = other;
        }

        static void Take(ref int mine, int other)
        {
            if (other != 0) mine = other;
        }
    }
}
