/*
 * Checks how a phone's graphics are rated from the names its driver reports, and how the drawn
 * resolution follows from screen density and tier. The ratings and version checks are plain
 * functions of a text, while the resolution goes through the static Screen.
 */
namespace Vantrel.Tests;

public class ScreenDpiTests : GameTest
{
    /// <summary>
    /// A higher series does not suffice: Adreno 506 rates below 418, and Mali-G76 falls from 3 to 0
    /// with few cores. A known family without a readable model gives 0, an unknown one -1.
    /// </summary>
    [Theory]
    [InlineData("Adreno (TM) 640", 3)]
    [InlineData("Adreno (TM) 530", 2)]
    [InlineData("Adreno (TM) 506", 0)]
    [InlineData("Adreno (TM) 418", 1)]
    [InlineData("Adreno (TM) 330", 0)]
    [InlineData("Adreno (TM) 205", 0)]
    [InlineData("Adreno", 0)]
    [InlineData("PowerVR Rogue GE8320", 1)]
    [InlineData("PowerVR SGX 544MP", 0)]
    [InlineData("PowerVR", 0)]
    [InlineData("Mali-G76 MP10", 3)]
    [InlineData("Mali-T760 MP8", 1)]
    [InlineData("Mali-G52 MC2", 0)]
    [InlineData("Mali-G76 MP2", 0)]
    [InlineData("Tegra K1", -1)]
    public void PhonesAreRatedByTheirGraphics(string name, int rate) => Assert.Equal(rate, MobileGpu.Rate(name));

    /// <summary>
    /// With no version number, OpenGL ES passes as modern and Vulkan does not.
    /// </summary>
    [Theory]
    [InlineData("OpenGL ES 3.2 v1.r26", true)]
    [InlineData("OpenGL ES 3.0", false)]
    [InlineData("OpenGL ES", true)]
    [InlineData("Vulkan 1.1", true)]
    [InlineData("Vulkan", false)]
    public void OldGraphicsInterfacesAreToldApart(string version, bool isModern) =>
        Assert.Equal(isModern, MobileGpu.IsModern(version));

    /// <summary>
    /// Tier 2 draws 1080 × 326 / 480 = 733.5, cut to 733, and tier 0 half of that, 366. Tiers
    /// outside 0 to 2 are clamped. On coarse screens, or at a density of 0, the tiers give 0.5, 0.7
    /// and 0.99 of the native size.
    /// </summary>
    [Theory]
    [InlineData(1080, 2160, 480, 2, 733, 1467)] // 326 / 480 = 0.679…
    [InlineData(1080, 2160, 480, 0, 366, 733)]
    [InlineData(1080, 2160, 480, 5, 733, 1467)]
    [InlineData(1080, 2160, 480, -1, 366, 733)]
    [InlineData(720, 1280, 96, 0, 360, 640)]
    [InlineData(720, 1280, 96, 2, 712, 1267)]
    [InlineData(720, 1280, 0, 1, 504, 896)]
    public void FineScreensGetFewerPixels(
        int width, int height, float dpi, int tier, int drawnWidth, int drawnHeight)
    {
        Screen.SetNative(width, height, dpi);
        ScreenDpiController.SetResolution(tier);
        var drawn = (Screen.Width, Screen.Height);
        // The screen is set back before the assertion, so a failure does not carry over to other
        // tests.
        Screen.SetNative(Screen.ReferenceWidth, Screen.ReferenceHeight, 326);

        Assert.Equal((drawnWidth, drawnHeight), drawn);
    }
}
