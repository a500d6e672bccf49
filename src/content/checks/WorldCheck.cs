using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>What a source promises of another one, beyond the assets that archives need.</summary>
static class WorldCheck
{
    public static void Run(World world, MistakeList mistakes)
    {
        // Rules may be built without the art that they speak of, for tests.
        var hasArt = world.Files.Any(static file => file.Archive.Length > 0);
        mistakes.Try(() =>
        {
            var master = new MasterTables(world.Master.Rows);
            ContentException[] found =
            [
                .. MapCheck.Run(world, master), .. ScriptCheck.Run(world, master), .. CampaignCheck.Run(world, master),
                .. ScheduleCheck.Run(world, master), .. PageCheck.Run(world, master),
            ];
            Array.ForEach(found, mistakes.Add);
        });
        IEnumerable<ContentException>[] checks =
        [
            hasArt ? PageCheck.Run(world) : [], hasArt ? TipsCheck.Run(world) : [], BoardCheck.CheckBackground(world),
            ScriptCheck.Run(world), TwinCheck.Run(world), MessageCheck.Run(world), LanguageCheck.Run(world),
            LetterCheck.Run(world),
        ];
        foreach (var check in checks)
            mistakes.Try(() =>
            {
                foreach (var mistake in check) mistakes.Add(mistake);
            });
    }
}
