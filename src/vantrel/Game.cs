/*
 * Takes the program from its arguments to an exit code: 0 for success, 1 for a failure, 2 for
 * misuse. Options first decide between a shortcut, a bare template and the normal game; then come
 * the folder's lock, the log, the world's data, the window, the engine, sound and server, and at
 * last the loop. The order matters, since each step leans on those before it. What was opened with
 * using closes in reverse, so the folder stays locked until the server has stopped.
 */
using Tessary;
using Tessary.Scene;
using Tessary.UI.Sample;
using Tessary.Util;
using Vantrel;
using Vantrel.Assets;
using Vantrel.Audio;
using Vantrel.Platform;
using Vantrel.Rendering;
using Vantrel.Window;

namespace Vantrel.Program;

/// <summary>The whole run, from the options to the last words.</summary>
static class Game
{
    /// <returns>The program's exit code.</returns>
    public static int Run(string[] arguments, LastWords lastWords)
    {
        Log.Written += (level, text) =>
        {
            (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
            // The log opens only once the folder is locked; lines before that reach the console
            // alone.
            lastWords.Log?.Write(text);
        };
        // Exceptions on other threads don't pass through the catch blocks below.
        AppDomain.CurrentDomain.UnhandledException += (_, told) => lastWords.Tell((Exception)told.ExceptionObject);
        try
        {
            var options = Options.Read(arguments);
            if (options.BuildsOnly) return WorldSources.Build() ? 0 : 1;
            SystemFacts.IsDebugBuild = options.Debugs;
            // A scene wins over a template. Find gives null for names it doesn't know, and for no
            // name.
            LoginScene.Shortcut = options.Scene is { } scene
                ? () => TestScene.Open(scene)
                : BattleViewer.Find(options.Template);
            // What is left is a template that needs no login: it runs without lock, log, server or
            // saved settings.
            var template = LoginScene.Shortcut is null ? options.Template : null;
            if (options.DataFolder is { } data) Folders.UseOwn(data);
            else if (LoginScene.Shortcut is not null && !options.Debugs)
            {
                Folders.UseOwn(Path.Combine(Folders.Temporary, "trial"));
                LoginScene.IsShortcutForNewcomers = true;
            }
            // Stands after the other choices because it goes by the persistent folder that they
            // have settled.
            if (options.Debugs) Folders.UseOwn(Path.Combine(Folders.Persistent, "..", "debug"));
            // The lock comes before the log: opening a log puts the former one aside, which must
            // not happen to a program that is still running here.
            using var folder = template is null ? TakeFolder() : null;
            if (template is null) lastWords.Log = LogFile.TryOpen(Folders.Persistent);
            // First, since it takes a while on a new machine: better no window than a dead one.
            if (!WorldSources.Build()) return 1;
            if (!ArchiveReader.IsWhole(Path.Combine(Folders.Data, "builtin"))) throw StartException.Incomplete;
            using var window =
                new GameWindow("Vantrel", keepsPicture: options.Screenshot is not null, size: options.Size);
            Engine.Start();
            GameLayers.Define();
            using var sound = SoundDevice.Open();
            var lessons = !options.SkipsLessons && LoginScene.Shortcut is null;
            using var server = template is null ? LocalServer.Start(options.Server, options.Port, lessons) : null;
            // An unknown quest or story throws a FormatException, which ends in exit code 2 before
            // the loop begins.
            BattleViewer.Check(options.Template);
            if (options.Language is { } language)
            {
                TemplateStage.Language = language;
                // A template holds no lock on the folder, so its language is used but not saved.
                if (template is null) SaveUtil.SaveLanguage(language);
            }
            if (template is not null) TemplateViewer.Open(template);
            else Scenes.Load("Splash");
            new GameLoop(window).Run(options.Frames, BattleViewer.BeginningOf(options.Template));
            if (options.Screenshot is not { } path) return 0;
            // Must happen while the window is still open; it was told to keep its picture for
            // this.
            Png.Write(path, Screen.Width, Screen.Height, Graphics.Device!.ReadScreen());
            var shown = BattleViewer.IsFighting() ? "a fight" : $"the scene {Scenes.Active.Name}";
            Log.Info($"The picture shows {shown}.");
            return 0;
        }
        catch (FormatException fault)
        {
            // Every FormatException that leaves the run counts as misuse, so its message has to
            // make sense to whoever typed the options.
            lastWords.TellMisuse(fault.Message);
            return 2;
        }
        catch (Exception fault)
        {
            lastWords.Tell(fault);
            return 1;
        }
    }

    /// <summary>
    /// Null from the lock means that another program holds the folder; an error means that it can't
    /// be used. Both messages take the folder as {0}.
    /// </summary>
    static IDisposable TakeFolder()
    {
        const string Taken = "Vantrel はこのフォルダーですでに動いています。\n{0}\n二人目のプレイヤーには --data が必要です。"
            + "|Vantrel is running already, on this folder:\n{0}\nA second player needs --data.";
        const string Closed = "このフォルダーに書き込めません。\n{0}\n--data で別のフォルダーを選べます。"
            + "|Nothing can be written to this folder:\n{0}\nAnother one can be chosen with --data.";
        try
        {
            return FolderLock.TryTake(Folders.Persistent) ?? throw new StartException(Taken, Folders.Persistent);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            throw new StartException(Closed, Folders.Persistent);
        }
    }
}
