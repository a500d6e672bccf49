/*
 * Holds the strings by which rows of UrlMst are looked up, each spelled like its constant. The
 * string must match the key in the table, so renaming one side alone breaks the lookup; the
 * addresses themselves stay in the table.
 */
namespace Tessary.Master;

/// <summary>The keys of <see cref="UrlMst"/>.</summary>
public static class UrlMstConst
{
    public const string APP_DL_URL = "APP_DL_URL";
    public const string APP_REVIEW_URL = "APP_REVIEW_URL";
    public const string ACT_ON_SETTLEMENT_URL = "ACT_ON_SETTLEMENT_URL";
    public const string ACT_ON_SCT_URL = "ACT_ON_SCT_URL";
    public const string CONTACT_URL = "CONTACT_URL";
    public const string CREDIT_URL = "CREDIT_URL";
    public const string HELP_URL = "HELP_URL";
    public const string TERMS_OF_USE_URL = "TERMS_OF_USE_URL";
    public const string COPYRIGHT_URL = "COPYRIGHT_URL";
    public const string PRIVACY_POLICY_URL = "PRIVACY_POLICY_URL";
}
