/*
 * Runs one of the content tools, build, check or preview, chosen by matching the command line. The
 * exit code is 0 for success, 1 for faults or a failed run, and 2 for a command line that fits no
 * case.
 */
using Vantrel.Content.Art;
using Vantrel;
using Vantrel.Content.Build;
using Vantrel.Content.Checks;
using Vantrel.Content.Sound;

// Hooked up before the command runs, so that its messages are not lost; levels other than Info go
// to the error stream.
Log.Written += static (level, text) => (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
try
{
    switch (args)
    {
        case ["build", var worldFolder, var target]:
            return WorldBuild.Run(worldFolder, target) ? 0 : 1;
        case ["check", var target]:
            Engine.Start();
            var faults = TemplateCheck.Run(target);
            foreach (var fault in faults) Console.Error.WriteLine(fault);
            Console.WriteLine(faults.Count == 0 ? "Every template is whole." : $"{faults.Count} faults.");
            return faults.Count == 0 ? 0 : 1;
        // Must stand before the next case, which would match the same four arguments and take the
        // score for drawings. With a fifth argument it does go there.
        case ["preview", var worldFolder, var file, var folder] when Path.GetExtension(file) == SoundKind.FileExtension:
            SoundPreview.Write(file, new BuildScope(World.Open(worldFolder)), folder);
            return 0;
        case ["preview", var worldFolder, var file, var picture, .. var motions]:
            Preview.Write(World.Open(worldFolder), file, picture, motions);
            return 0;
        default:
            Console.Error.WriteLine("""
                usage: build WORLD TARGET              make archives and master sheets
                       check TARGET                    make every template as the game does, and list what is missing
                       preview WORLD FILE PICTURE.png  draw all drawings of a file, or the motions of a skeleton
                                                       (all of them, or those named behind the picture)
                       preview WORLD FILE.score FOLDER write what a file sounds like
                """);
            return 2;
    }
}
catch (Exception fault) when (fault is ContentException or FormatException or IOException)
{
    // Expected faults end with their message alone; other exceptions are not caught here and keep
    // their stack trace.
    Console.Error.WriteLine(fault.Message);
    return 1;
}
