/*
 * Runs byte arrays through AES in CBC mode: Encrypt and Decrypt differ only in the lambda they
 * hand to Transform, which sets up the key and IV.
 */
using System.Security.Cryptography;

namespace Irvo;

/// <summary>Enciphers whole texts of bytes. Whatever goes wrong gives none.</summary>
public static class Cipher
{
    public enum Method
    {
        AES256CBC = 0,
    }

    public static byte[]? Encrypt(byte[]? data, Method method, byte[] key, byte[] iv) =>
        Transform(data, method, key, iv, static (aes, data) => aes.EncryptCbc(data, aes.IV));

    public static byte[]? Decrypt(byte[]? data, Method method, byte[] key, byte[] iv) =>
        Transform(data, method, key, iv, static (aes, data) => aes.DecryptCbc(data, aes.IV));

    /// <summary>
    /// A key or IV of invalid length and, when decrypting, bad padding throw
    /// CryptographicException, which becomes null here. Default padding adds 1 to 16 bytes: 16 go
    /// in, 32 come out.
    /// </summary>
    static byte[]? Transform(byte[]? data, Method method, byte[] key, byte[] iv, Func<Aes, byte[], byte[]> transform)
    {
        if (data == null || method != Method.AES256CBC) return null;
        try
        {
            using var aes = Aes.Create();
            aes.Key = key;
            aes.IV = iv;
            return transform(aes, data);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }
}
