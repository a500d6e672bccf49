/*
 * Takes one simulated button through press, hold and release, and checks after every frame which
 * of those states Mouse reports.
 */
using Ovrane;
using static Ovrane.Mouse.ButtonType;

namespace Vantrel.Tests.Framework;

public class MouseTests : GameTest
{
    [Fact]
    public void AButtonIsHeldAfterASecond()
    {
        var mouse = new Mouse();
        void Frame()
        {
            Step(seconds: 0.1f);
            // The mouse gets 0.5 s per frame, whatever Step advanced, so the second frame brings
            // the press to a full second.
            mouse.UpdateLogic(0.5f);
        }

        Input.ButtonDown(1);
        Frame();
        Assert.Equal((true, false), (mouse.IsButtonTrigger(Right), mouse.IsButtonHold(Right)));
        Frame();
        Assert.Equal((false, true), (mouse.IsButtonTrigger(Right), mouse.IsButtonHold(Right)));
        Input.ButtonUp(1);
        Frame();
        Assert.Equal((true, false), (mouse.IsButtonRelease(Right), mouse.IsButtonHold(Right)));
        Assert.False(mouse.IsButtonDown(Right));
    }
}
