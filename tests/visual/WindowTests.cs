using System.Numerics;
using SDL;
using Vantrel.Rendering;
using Vantrel.UI;
using Vantrel.Window;
using static SDL.SDL3;

namespace Vantrel.Tests.Visual;

/// <summary>What the window system tells arrives as the game's input. Needs a display, like the pictures.</summary>
public unsafe class WindowTests(Studio studio) : IClassFixture<Studio>
{
    /// <summary>Tells the events, runs frames and hands out what the game sees after each.</summary>
    T Play<T>(Func<GameLoop, T> play)
    {
        if (studio.Obstacle is { } obstacle) Assert.Skip(obstacle);
        return studio.Do(window =>
        {
            Engine.Start();
            var loop = new GameLoop(window);
            // The window's own opening events don't count.
            loop.Run(2);
            return play(loop);
        });
    }

    static void Tell(SDL_Event told) => SDL_PushEvent(&told);

    static SDL_Event Button(SDL_EventType type, float x, float y) => new()
    {
        button = new SDL_MouseButtonEvent
        {
            type = type, button = 1, down = type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, x = x, y = y,
        },
    };

    [Fact]
    public void TheMouseIsAFingerInThePicture()
    {
        var (touch, size) = Play(loop =>
        {
            var (width, height) = (Screen.Width, Screen.Height);
            // Half the pixels in the same window, and a shape that leaves bars at its sides.
            Screen.SetResolution(width / 4, height / 2);
            Tell(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, width * 0.25f, height * 0.25f));
            loop.Run(1);
            return (Input.Touches[0], new Vector2(Screen.Width, Screen.Height));
        });
        Assert.Equal((0, TouchPhase.Began), (touch.Finger, touch.Phase));
        Assert.True(Vector2.Distance(new Vector2(0, size.Y * 0.75f), touch.Position) < 2, $"{touch.Position}");
    }

    [Fact]
    public void JapaneseTextReachesTheFocusedField()
    {
        var text = Play(loop =>
        {
            new Scenes.Controls().Build();
            loop.Run(1);
            var field = SceneObject.FindComponents<InputField>()[^1];
            field.Focus();
            field.SelectAll();
            loop.Run(2);
            Assert.True(SDL_TextInputActive(SDL_GL_GetCurrentWindow()));
            fixed (byte* composed = "にほ\0"u8, typed = "日本\0"u8)
            {
                Tell(new SDL_Event
                {
                    edit = new SDL_TextEditingEvent
                    {
                        type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = composed, start = 2,
                    },
                });
                loop.Run(1);
                Tell(new SDL_Event
                {
                    text = new SDL_TextInputEvent { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = typed },
                });
                loop.Run(1);
            }
            return field.Text;
        });
        Assert.Equal("日本", text);
    }

    [Fact]
    public void ClosingTheWindowQuits()
    {
        var frames = Play(loop =>
        {
            var counter = new SceneObject("counter").Add<Counter>();
            Tell(new SDL_Event { quit = new SDL_QuitEvent { type = SDL_EventType.SDL_EVENT_QUIT } });
            loop.Run(10);
            return (counter.Frames, counter.HasQuit);
        });
        Assert.Equal((1, true), frames);
    }

    sealed class Counter : Component
    {
        public int Frames;
        public bool HasQuit;
        protected override void OnUpdate() => Frames++;
        protected override void OnApplicationQuit() => HasQuit = true;
    }
}
