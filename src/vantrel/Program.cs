using Tessary;
using Tessary.Scene;
using Tessary.UI.Sample;
using Tessary.Util;
using Vantrel;
using Vantrel.Audio;
using Vantrel.Platform;
using Vantrel.Program;
using Vantrel.Rendering;
using Vantrel.Window;

ParentConsole.Join();
Log.Written += static (level, text) => (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
try
{
    var options = Options.Read(args);
    if (options.BuildsOnly) return WorldSources.Build() ? 0 : 1;
    SystemFacts.IsDebugBuild = options.Debugs;
    LoginScene.Shortcut = options.Scene is { } scene
        ? () => TestScene.Open(scene)
        : BattleViewer.Find(options.Template);
    var template = LoginScene.Shortcut is null ? options.Template : null;
    if (options.DataFolder is { } data) Folders.UseOwn(data);
    else if (LoginScene.Shortcut is not null && !options.Debugs)
    {
        Folders.UseOwn(Path.Combine(Folders.Temporary, "trial"));
        LoginScene.IsShortcutForNewcomers = true;
    }
    if (options.Debugs) Folders.UseOwn(Path.Combine(Folders.Persistent, "..", "debug"));
    using var folder = template is null
        ? FolderLock.TryTake(Folders.Persistent) ?? throw new IOException(
            $"Vantrel is running on {Folders.Persistent} already. A second player needs --data.")
        : null;
    // First, since it takes a while on a new machine: better no window than a dead one.
    if (!WorldSources.Build()) return 1;
    using var window = new GameWindow("Vantrel", keepsPicture: options.Screenshot is not null, size: options.Size);
    Engine.Start();
    GameLayers.Define();
    using var sound = SoundDevice.Open();
    var lessons = !options.SkipsLessons && LoginScene.Shortcut is null;
    using var server = template is null ? LocalServer.Start(options.Server, options.Port, lessons) : null;
    if (options.Language is { } language)
    {
        TemplateStage.Language = language;
        if (template is null) SaveUtil.SaveLanguage(language);
    }
    if (template is not null) TemplateViewer.Open(template);
    else Scenes.Load("Splash");
    new GameLoop(window).Run(options.Frames, BattleViewer.BeginningOf(options.Template));
    if (options.Screenshot is not { } path) return 0;
    Png.Write(path, Screen.Width, Screen.Height, Graphics.Device!.ReadScreen());
    Log.Info($"The picture shows {(BattleViewer.IsFighting() ? "a fight" : $"the scene {Scenes.Active.Name}")}.");
    return 0;
}
catch (FormatException fault)
{
    Console.Error.WriteLine($"{fault.Message}\n{Options.Help}");
    return 2;
}
catch (Exception fault) when (fault is WindowException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
