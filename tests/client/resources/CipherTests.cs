/*
 * Checks that Cipher gives back what it enciphered, and answers with null rather than an exception
 * where it can't work.
 */
using Irvo;

namespace Vantrel.Tests.Resources;

public class CipherTests
{
    static readonly byte[] iv = new byte[16];

    /// <summary>
    /// Padding is added even to whole blocks: 16 bytes become 32, and none become 16. The 24-byte
    /// key shows that the method's name doesn't limit keys to 32 bytes.
    /// </summary>
    [Theory]
    [InlineData(32, 16, 32)]
    [InlineData(24, 0, 16)]
    public void WhatWasEncipheredIsReadAgain(int keyLength, int length, int expected)
    {
        var key = new byte[keyLength];
        var data = new byte[length];
        var enciphered = Cipher.Encrypt(data, Cipher.Method.AES256CBC, key, iv)!;
        Assert.Equal(expected, enciphered.Length);
        Assert.Equal(data, Cipher.Decrypt(enciphered, Cipher.Method.AES256CBC, key, iv));
        // Without its first byte the text has 31 or 15 bytes, which isn't a whole number of
        // blocks.
        Assert.Null(Cipher.Decrypt(enciphered[1..], Cipher.Method.AES256CBC, key, iv));
        Assert.Null(Cipher.Decrypt(enciphered, Cipher.Method.AES256CBC, [.. key[1..], 1], iv));
    }

    [Fact]
    public void WhatAesDoesntTakeGivesNone()
    {
        Assert.Null(Cipher.Encrypt(null, Cipher.Method.AES256CBC, new byte[32], iv));
        Assert.Null(Cipher.Encrypt([1], (Cipher.Method)1, new byte[32], iv));
        Assert.Null(Cipher.Encrypt([1], Cipher.Method.AES256CBC, new byte[20], iv));
        Assert.Null(Cipher.Encrypt([1], Cipher.Method.AES256CBC, new byte[32], new byte[8]));
    }
}
