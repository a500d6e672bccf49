using System.Text;

namespace Tessary.Util;

public static partial class CommonUtil
{
    /// <summary>Key and initial vector have 32 bytes each. Zeros fill the last block.</summary>
    public static byte[] Encryptor(byte[] bytes, string key, string IV)
    {
        var padded = new byte[(bytes.Length + Rijndael.BlockSize - 1) / Rijndael.BlockSize * Rijndael.BlockSize];
        bytes.CopyTo(padded, 0);
        new Rijndael(Encoding.UTF8.GetBytes(key)).EncryptCbc(padded, Encoding.UTF8.GetBytes(IV));
        return padded;
    }

    /// <summary>The zeros of the last block stay.</summary>
    public static byte[] Decryptor(byte[] bytes, string key, string IV)
    {
        var plain = (byte[])bytes.Clone();
        new Rijndael(Encoding.UTF8.GetBytes(key)).DecryptCbc(plain, Encoding.UTF8.GetBytes(IV));
        return plain;
    }
}
