using SDL;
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
            var width = Screen.Width;
            var height = Screen.Height;
            // Half the pixels in the same window, and a shape that leaves bars at its sides.
            Screen.SetResolution(width / 4, height / 2);
            Tell(Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, width * 0.25f, height * 0.25f));
            loop.Run(1);
            return (Input.Touches[0], new Vector2(Screen.Width, Screen.Height));
        });
        Assert.Equal((0, TouchPhase.Began), (touch.Finger, touch.Phase));
        Assert.True(Vector2.Distance(new Vector2(0, size.Y * 0.75f), touch.Position) < 2, $"{touch.Position}");
    }

    static SDL_Event Finger(SDL_EventType type, ulong id, float x) => new()
    {
        tfinger = new SDL_TouchFingerEvent { type = type, fingerID = (SDL_FingerID)id, x = x, y = 0.5f },
    };

    [Fact]
    public void ANewFingerTakesTheNumberOfALiftedOne()
    {
        var places = Play(loop =>
        {
            Tell(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 71, 0.1f));
            Tell(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 72, 0.5f));
            loop.Run(1);
            Tell(Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 71, 0.1f));
            loop.Run(1);
            Tell(Finger(SDL_EventType.SDL_EVENT_FINGER_MOTION, 72, 0.75f));
            Tell(Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 73, 0.25f));
            loop.Run(1);
            return Input.Touches.ToArray()
                .Select(static touch => (touch.Finger, MathF.Round(touch.Position.X / Screen.Width, 2))).ToArray();
        });
        Assert.Equal([(0, 0.25f), (1, 0.75f)], places.Order());
    }

    [Fact]
    public void AMinimisedGameIsPausedUntilItsWindowIsBack()
    {
        var (pauses, frames) = Play(loop =>
        {
            var counter = new SceneObject("counter").Add<Counter>();
            // The window comes back only once the game has noticed.
            counter.Paused = static () => Tell(new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_RESTORED });
            Tell(new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED });
            loop.Run(1);
            return (counter.Pauses, counter.Frames);
        });
        Assert.Equal([true, false], pauses);
        Assert.Equal(1, frames);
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
        public Action? Paused;
        public List<bool> Pauses { get; } = [];
        protected override void OnUpdate() => Frames++;
        protected override void OnApplicationQuit() => HasQuit = true;

        protected override void OnApplicationPaused(bool paused)
        {
            Pauses.Add(paused);
            if (paused) Paused?.Invoke();
        }
    }
}
