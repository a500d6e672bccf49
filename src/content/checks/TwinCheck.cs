using Vantrel.Content.Art;
using Vantrel.Content.Build;

namespace Vantrel.Content.Checks;

/// <summary>
/// The game finds an icon by its name alone, in whatever archive it lies: of two, one would never be seen. Only
/// languages share their names.
/// </summary>
static class TwinCheck
{
    const string Language = "lang_";

    public static IEnumerable<ContentException> Run(World world)
    {
        var icons =
            from file in world.Files
            where file.Extension == ".icons"
            from icon in Drawing.Read(file.Text, file.Place)
            let language = file.Archive.StartsWith(Language, StringComparison.Ordinal) ? file.Archive : ""
            group icon.Source by (icon.Name, language);
        return
            from twins in icons
            from icon in twins.Skip(1)
            select icon.Mistake($"{twins.First().File}({twins.First().Line}) has an icon {twins.Key.Name}, too");
    }
}
