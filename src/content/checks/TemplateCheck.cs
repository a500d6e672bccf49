/*
 * Loads the templates and scenes of all open archives and gathers two kinds of faults in one list:
 * what gets logged meanwhile above or beside Info, and authored members that refer to nothing. Run
 * opens the archives and listens to the log, while the Check methods walk each object with its
 * children.
 */
using System.Collections;
using Tessary;
using Vantrel.Assets;

namespace Vantrel.Content.Checks;

/// <summary>Makes every template and scene of a built world, as the game would, and lists what they lack.</summary>
public static class TemplateCheck
{
    /// <summary>Opens all archives in the folder for that; the engine must be started.</summary>
    public static List<string> Run(string target)
    {
        var faults = new List<string>();
        void Hear(LogLevel level, string text)
        {
            if (level != LogLevel.Info) faults.Add(text);
        }

        GameLayers.Define();
        BuiltIn.Source = Archives.TryOpen(Path.Combine(target, "builtin"));
        // Only files without an extension are taken for archives.
        foreach (var path in Directory.EnumerateFiles(Path.Combine(target, "archives")))
            if (Path.GetExtension(path).Length == 0) Archives.TryOpen(path);
        // Listening starts after the archives are opened, so the list holds what making their
        // contents logs.
        Log.Written += Hear;
        try
        {
            foreach (var archive in Archives.Open)
                foreach (var entry in archive.Entries) Check(archive, entry, faults);
        }
        finally
        {
            // Log.Written is static: without this, the handler would stay on and go on filling a
            // list that has been returned.
            Log.Written -= Hear;
        }
        return faults;
    }

    static void Check(Archive archive, ArchiveEntry entry, List<string> faults)
    {
        // When Get yields nothing, no fault is added here; only the log can tell of it.
        if (entry.Kind == "template" && archive.Get<SceneObject>(entry.Name) is { } template)
            Check(template, $"{archive.Name}/{entry.Name}", faults);
        if (entry.Kind == "scene" && archive.Get<SceneTemplate>(entry.Name) is { } scene)
            foreach (var root in scene.Roots) Check(root, $"{archive.Name}/{entry.Name}", faults);
    }

    static void Check(SceneObject at, string where, List<string> faults)
    {
        foreach (var component in at.Components)
            foreach (var member in AuthoredMembers.Of(component.GetType()))
                if (!member.Optional && IsUnset(member.Get(component))
                    && typeof(EngineObject).IsAssignableFrom(member.Type))
                    faults.Add($"{where}: {at.Path}: {component.GetType().Name}.{member.Name} is not set");
        foreach (var child in at.Transform.Children) Check(child.Owner, where, faults);
    }

    /// <summary>
    /// A reference can be there while its object no longer exists to the engine, so a test for null
    /// isn't enough.
    /// </summary>
    static bool IsUnset(object? value) =>
        value is null or ICollection { Count: 0 } || (value is EngineObject target && !EngineObject.DoesExist(target));
}
