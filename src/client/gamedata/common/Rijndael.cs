/*
 * Encrypts and decrypts whole blocks in place, chaining each block with the encrypted one before
 * it. The static constructor computes the substitution tables once, and the constructor stretches
 * the key into 15 round keys of 32 bytes, which Encrypt uses from first to last and Decrypt from
 * last to first. Shift and Mix share the work buffer, so calls on one instance must not overlap.
 */
namespace Tessary.Util;

/// <summary>The Rijndael cipher with 32 bytes a block and a key of 32 bytes. .NET only has the smaller block.</summary>
public sealed class Rijndael
{
    public const int BlockSize = 32;

    const int KeySize = 32;
    const int Rounds = 14;

    static readonly byte[] box = new byte[256];
    static readonly byte[] inverseBox = new byte[256];

    /// <summary>By how many columns each row of a block moves.</summary>
    static readonly int[] shifts = [0, 1, 3, 4];

    /// <summary>
    /// Factors for the top row of a column; Mix rotates them by one place for each row further
    /// down. The second set undoes the first.
    /// </summary>
    static readonly byte[] mixing = [2, 3, 1, 1];
    static readonly byte[] unmixing = [14, 11, 13, 9];

    readonly byte[] roundKeys = new byte[BlockSize * (Rounds + 1)];
    readonly byte[] work = new byte[BlockSize];

    static Rijndael()
    {
        // 3 generates the field: p runs through all its members but 0, q through their inverses.
        byte p = 1, q = 1;
        // 0xF6 is the inverse of 3, so p times q stays 1. The first pass gives p = 3, q = 0xF6 and
        // box[3] = 0x7B; the last comes back to p = 1.
        do
        {
            p = Multiply(p, 3);
            q = Multiply(q, 0xF6);
            SetBox(p, (byte)(q ^ Rotate(q, 1) ^ Rotate(q, 2) ^ Rotate(q, 3) ^ Rotate(q, 4) ^ 0x63));
        }
        while (p != 1);
        // 0 has no inverse and the loop never reaches it, so only the constant remains.
        SetBox(0, 0x63);
    }

    public Rijndael(byte[] key)
    {
        if (key.Length != KeySize) throw new ArgumentException($"The key has {key.Length} bytes, not {KeySize}.");
        key.CopyTo(roundKeys, 0);
        Span<byte> word = stackalloc byte[4];
        byte constant = 1;
        // Each new word is the one 32 bytes earlier XORed with the word just before it. That word
        // is rotated, substituted and given the constant at i = 32, 64 and so on, only substituted
        // at 48, 80 and so on, and otherwise used as it is.
        for (var i = KeySize; i < roundKeys.Length; i += 4)
        {
            roundKeys.AsSpan(i - 4, 4).CopyTo(word);
            if (i % KeySize == 0)
            {
                var first = box[word[0]];
                word[0] = (byte)(box[word[1]] ^ constant);
                word[1] = box[word[2]];
                word[2] = box[word[3]];
                word[3] = first;
                constant = Multiply(constant, 2);
            }
            else if (i % KeySize == KeySize / 2)
            {
                Substitute(word, box);
            }
            for (var k = 0; k < 4; k++)
                roundKeys[i + k] = (byte)(roundKeys[i + k - KeySize] ^ word[k]);
        }
    }

    /// <summary>
    /// Bytes after the last full block stay as they are. The initial vector needs at least 32 bytes
    /// as soon as there is a block.
    /// </summary>
    public void EncryptCbc(Span<byte> data, ReadOnlySpan<byte> initialVector)
    {
        var last = initialVector;
        for (; data.Length >= BlockSize; data = data[BlockSize..])
        {
            var block = data[..BlockSize];
            Add(block, last);
            Encrypt(block);
            last = block;
        }
    }

    public void DecryptCbc(Span<byte> data, ReadOnlySpan<byte> initialVector)
    {
        // A copy, because the two buffers swap roles after each block and the caller's vector
        // would be overwritten.
        var last = initialVector.ToArray();
        var current = new byte[BlockSize];
        for (; data.Length >= BlockSize; data = data[BlockSize..])
        {
            var block = data[..BlockSize];
            // Decrypt overwrites the block, but the next block still needs its encrypted bytes.
            block.CopyTo(current);
            Decrypt(block);
            Add(block, last);
            (last, current) = (current, last);
        }
    }

    void Encrypt(Span<byte> block)
    {
        Add(block, roundKeys);
        for (var round = 1; round <= Rounds; round++)
        {
            Substitute(block, box);
            Shift(block, 1);
            if (round < Rounds) Mix(block, mixing);
            Add(block, roundKeys.AsSpan(round * BlockSize));
        }
    }

    void Decrypt(Span<byte> block)
    {
        // Undoes the rounds backwards. Round 14 was not mixed, so it is not unmixed either.
        for (var round = Rounds; round > 0; round--)
        {
            Add(block, roundKeys.AsSpan(round * BlockSize));
            if (round < Rounds) Mix(block, unmixing);
            Shift(block, -1);
            Substitute(block, inverseBox);
        }
        Add(block, roundKeys);
    }

    static void Add(Span<byte> block, ReadOnlySpan<byte> other)
    {
        for (var i = 0; i < BlockSize; i++)
            block[i] ^= other[i];
    }

    static void Substitute(Span<byte> bytes, byte[] by)
    {
        foreach (ref var value in bytes)
            value = by[value];
    }

    /// <summary>A block has four rows; its bytes go down the columns.</summary>
    void Shift(Span<byte> block, int direction)
    {
        // Reads from a copy, since bytes move within the block: when encrypting, byte 1 comes from
        // 5 and byte 31 wraps round to 15.
        block.CopyTo(work);
        for (var i = 0; i < BlockSize; i++)
            block[i] = work[(i + 4 * direction * shifts[i % 4] + BlockSize) % BlockSize];
    }

    void Mix(Span<byte> block, byte[] factors)
    {
        block.CopyTo(work);
        for (var i = 0; i < BlockSize; i++)
        {
            block[i] = 0;
            for (var k = 0; k < 4; k++)
                block[i] ^= Multiply(work[i / 4 * 4 + k], factors[(k - i % 4 + 4) % 4]);
        }
    }

    /// <summary>In the field of 256 members that the cipher calculates in.</summary>
    static byte Multiply(int a, int b)
    {
        var product = 0;
        for (; b > 0; b >>= 1)
        {
            if ((b & 1) != 0) product ^= a;
            // Doubles a and brings it back below 256: 0x80 becomes 0x100, then 0x1B.
            a = a << 1 ^ ((a & 0x80) != 0 ? 0x11B : 0);
        }
        return (byte)product;
    }

    static int Rotate(int value, int bits) => (value << bits | value >> (8 - bits)) & 0xFF;

    static void SetBox(byte value, byte substitute)
    {
        box[value] = substitute;
        inverseBox[substitute] = value;
    }
}
