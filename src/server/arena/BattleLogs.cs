using Vantrel.Platform;

namespace Vantrel.Server.Arena;

/// <summary>Recorded battles, as the game uploads them and downloads them again to show them.</summary>
public sealed class BattleLogs(string folder)
{
    /// <summary>Nobody can guess it, so who knows it may see the battle.</summary>
    public static string MakeId() => $"{Guid.NewGuid():N}";

    public void Save(string id, string log)
    {
        Directory.CreateDirectory(folder);
        WholeFile.Write(PathOf(id), System.Text.Encoding.ASCII.GetBytes(log));
    }

    /// <summary>Most battles never had a recording. One that stays takes up some room, and no more.</summary>
    public void Delete(string id)
    {
        try
        {
            if (File.Exists(PathOf(id))) File.Delete(PathOf(id));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"An old battle can't be deleted: {fault.Message}");
        }
    }

    public string? Find(Guid id) => File.Exists(PathOf($"{id:N}")) ? PathOf($"{id:N}") : null;

    string PathOf(string id) => Path.Combine(folder, id + ".log");
}
