using Vantrel.Platform;

namespace Vantrel.Assets;

/// <summary>Resources shipped with the program, by path ("Sound/BGM/ot001"), whatever the case.</summary>
public static class BuiltIn
{
    static Archive? archive;
    static bool isSet;

    /// <summary>The archive "builtin" in the data folder, unless another one was given.</summary>
    public static Archive? Source
    {
        get
        {
            if (isSet) return archive;
            isSet = true;
            var path = Path.Combine(Folders.Data, "builtin");
            try
            {
                archive = new Archive("builtin", ArchiveReader.Open(path));
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
            {
                Log.Once($"The built-in resources can't be read: {fault.Message}");
            }
            return archive;
        }
        set
        {
            archive = value;
            isSet = true;
        }
    }

    public static AssetLoad Load<T>(string path) where T : class => Load(path, typeof(T));

    public static AssetLoad Load(string path, Type type) =>
        Source is { } source ? source.Load(path, type) : new AssetLoad(null, type);

    /// <summary>Within the call. None for an unknown path or another type.</summary>
    public static T? Get<T>(string path) where T : class => Source?.Get<T>(path);

    internal static void Reset()
    {
        archive?.Unload(withAssets: false);
        archive = null;
        isSet = false;
    }
}
