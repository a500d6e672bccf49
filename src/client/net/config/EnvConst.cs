using System.Security.Cryptography;
using System.Text;
using Irvo;
using Vantrel.Platform;

namespace Tessary.Constants;

/// <summary>
/// Where the client finds its connection configuration and how it reads it. Host and key belong to the deployment: the
/// program sets them, or the environment does.
/// </summary>
public static class EnvConst
{
    const int IvOffset = 4, IvLength = 16;

    /// <summary>Base address of the resource host, with a slash at the end.</summary>
    public static string ResourceHost { get; set; } = Environment.GetEnvironmentVariable("VANTREL_RESOURCE_HOST") ?? "";

    /// <summary>The 32 characters that the served configuration is enciphered with.</summary>
    public static string ConstConfigKey { get; set; } = Environment.GetEnvironmentVariable("VANTREL_CONFIG_KEY") ?? "";

    public static string ConfUrl => ResourceHost + "general/conf/conn_url_{0}.bin";

    /// <summary>The version as one number: 1.2.3 gives 1002003.</summary>
    public static int GetAppVersion()
    {
        var parts = Array.ConvertAll(SystemFacts.ProgramVersion.Split('.'), int.Parse);
        return parts[0] * 1000000 + parts[1] * 1000 + parts[2];
    }

    /// <summary>The query changes every six seconds, so that no cache on the way serves an old file.</summary>
    public static string GetConfUrl() =>
        string.Format(ConfUrl, SystemFacts.ProgramVersion) + "?date=" + Clock.Now.Ticks / (6 * TimeSpan.TicksPerSecond);

    /// <summary>Deciphers a served configuration; whatever is wrong with it reaches the caller.</summary>
    public static string DecodeData(string text)
    {
        var data = Convert.FromBase64String(text);
        var plain = Cipher.Decrypt(data[(IvOffset + IvLength)..], Cipher.Method.AES256CBC, Key,
            data[IvOffset..(IvOffset + IvLength)]);
        return Encoding.ASCII.GetString(plain
            ?? throw new CryptographicException("The configuration has another key, or is damaged."));
    }

    /// <summary>The form in which a configuration is served.</summary>
    public static string EncodeData(string json)
    {
        var iv = RandomNumberGenerator.GetBytes(IvLength);
        var data = Cipher.Encrypt(Encoding.ASCII.GetBytes(json), Cipher.Method.AES256CBC, Key, iv);
        return Convert.ToBase64String([.. new byte[IvOffset], .. iv,
            .. data ?? throw new CryptographicException("The key has no length that AES takes.")]);
    }

    static byte[] Key => Encoding.UTF8.GetBytes(ConstConfigKey);
}
