/*
 * Derives a salted PBKDF2 hash for storage and checks a password by deriving again with the stored
 * salt.
 */
using System.Security.Cryptography;

namespace Vantrel.Server.Players;

/// <summary>Keeps passwords as salted hashes.</summary>
static class Password
{
    /// <summary>
    /// None of these is stored with the hash, so changing any makes existing passwords fail.
    /// </summary>
    const int SaltBytes = 16, HashBytes = 32, Rounds = 100_000;

    public static string Protect(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltBytes);
        // The salt comes first, 32 hex digits, then 64 for the hash; IsRight splits at SaltBytes.
        return Convert.ToHexString(salt) + Convert.ToHexString(Derive(password, salt));
    }

    /// <summary>False as long as no password is set.</summary>
    public static bool IsRight(string password, string kept)
    {
        if (string.IsNullOrEmpty(kept)) return false;
        var bytes = Convert.FromHexString(kept);
        return CryptographicOperations.FixedTimeEquals(
            Derive(password, bytes.AsSpan(0, SaltBytes)), bytes.AsSpan(SaltBytes));
    }

    static byte[] Derive(string password, ReadOnlySpan<byte> salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, HashBytes);
}
