/*
 * Checks when TempStorage writes its file and what it then holds, using a clock moved by hand.
 */
using Tessary.Common;

namespace Vantrel.Tests.App;

public class TempStorageTests : GameTest
{
    public sealed class Progress : TempData
    {
        [Authored] public int step;
    }

    [Fact]
    public void ChangesAreSavedOnceAfterTheLastOfThem()
    {
        var storage = TempStorage.Create(0x12345678);
        var progress = new Progress { step = 1 };
        storage.EnterScene("Home", progress, delay: 1);
        for (progress.step = 2; progress.step < 5; progress.step++)
        {
            // Each call restarts the delay of 1 second, so three changes 0.9 apart save nothing;
            // after 0.2 more, 1.1 have passed since the last.
            storage.SetModify();
            Machine.Clock.Advance(0.9);
        }
        Assert.False(File.Exists(SavedFile));
        Machine.Clock.Advance(0.2);
        // Scrambling again with the same key gives back the plain bytes, which begin with the
        // type's name.
        Assert.Equal("Progress"u8, TempStorage.MakeScramble(File.ReadAllBytes(SavedFile), 0x12345678).AsSpan(0, 8));
        Assert.Null(storage.GetData<TempDataOfOthers>());
        Assert.Equal(5, storage.GetData<Progress>()!.step);
    }

    static string SavedFile => Path.Combine(Platform.Folders.Persistent, "temp.bytes");

    sealed class TempDataOfOthers : TempData;
}
