/*
 * Checks how a server's entry in the JSON configuration is filled up from the entry named Default,
 * and that an enciphered configuration can be read back.
 */
using System.Security.Cryptography;

namespace Vantrel.Tests;

public class ConstConfigTests
{
    /// <summary>
    /// "stage" comes first and so gives the default server name. It has no NoticeURI, and its
    /// timeout of 0 counts as left out, so 8.5 is taken from "Default".
    /// </summary>
    const string Json = """
        { "Servers": [
          { "Name": "stage", "AppURI": "b", "WebApiTimeout": 0, "ExcludeAssetBundles": ["x"] },
          { "Name": "Default", "AppURI": "a", "WebApiTimeout": 8.5, "NoticeURI": "n", "Unknown": {} }
        ] }
        """;

    [Fact]
    public void AServerTakesFromTheDefaultWhatItLeavesOut()
    {
        var config = new ConstConfig(Json);
        Assert.Equal(("stage", "a"), (config.DefaultServerName, config.Current.AppURI));

        config.Apply("stage");
        Assert.Equal(("b", 8.5f, "n", "x"),
            (config.Current.AppURI, config.Current.WebApiTimeout, config.Current.NoticeURI,
                config.Current.ExcludeAssetBundles![0]));

        // An empty name selects "Default". Its bundle list is still null, so filling up "stage"
        // has written nothing into the default entry.
        config.Apply("");
        Assert.Equal(("a", null), (config.Current.AppURI, config.Current.ExcludeAssetBundles));
        Assert.False(config.OverwriteCurrent("default"));
    }

    [Fact]
    public void AServedConfigurationIsDeciphered()
    {
        EnvConst.ConstConfigKey = "0123456789abcdef0123456789ABCDEF";
        // Made with "openssl enc -aes-256-cbc" over {"Servers":[]}.
        const string served = "3q2+7wABAgMEBQYHCAkKCwwNDg/VI/KJ0rVADJYTIQ0vfme9";
        Assert.Equal("""{"Servers":[]}""", EnvConst.DecodeData(served));
        Assert.Equal(Json, EnvConst.DecodeData(EnvConst.EncodeData(Json)));
        // The last 12 Base64 characters hold 9 bytes and their replacement only 8, so the
        // ciphertext is no longer a whole number of AES blocks.
        Assert.ThrowsAny<CryptographicException>(() => EnvConst.DecodeData(served[..^12] + "AAAAAAAAAAA="));
    }
}
