/*
 * Checks the checksum classes against known values and the ways of feeding them: text or bytes, at
 * once or in pieces.
 */
using System.Text;
using Ovrane;

namespace Vantrel.Tests.Framework;

public class ChecksumTests
{
    const string Digits = "123456789";

    /// <summary>The published check values of the four standards.</summary>
    [Fact]
    public void CheckValuesOfTheStandards()
    {
        Assert.Equal(0x29B1, CRC16.compute(Digits));
        Assert.Equal(0xCBF43926, CRC32.Compute(Digits));
        Assert.Equal(0x995DC9BBDF1939FA, CRC64.Compute(Digits));
        Assert.Equal(0xB90956C775A41001, CRC64.ComputeIso(Digits));

        var bytes = Encoding.ASCII.GetBytes(Digits);
        Assert.Equal(0xCBF43926, CRC32.Compute(bytes));
        Assert.Equal(0x995DC9BBDF1939FA, CRC64.ComputeEcma(bytes));
        Assert.Equal(0u, CRC32.Compute(""));
    }

    /// <summary>
    /// The character's code is 0x3042, whose low byte 0x42 is "B".
    /// </summary>
    [Fact]
    public void OnlyTheLowByteOfACharacterCounts() => Assert.Equal(CRC32.Compute("B"), CRC32.Compute("\u3042"));

    [Fact]
    public void AFinishedChecksumCanBeContinued()
    {
        // The finished value is inverted, so inverting it again restores the running state that
        // the second call continues from.
        Assert.Equal(0xCBF43926, CRC32.Compute("56789", ~CRC32.Compute("1234")));

        var crc = new CRC32();
        // Leaves old state behind on purpose: Begin must discard it, or the digits would give
        // another value.
        crc.InputData("old").End();
        Assert.Equal(0xCBF43926, crc.Begin().InputData("1234").InputData("56789"u8).End().Value);
    }
}
