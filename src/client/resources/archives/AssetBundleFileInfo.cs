namespace Tessary.Resources;

/// <summary>What the server's list, or the name of a cached file, tells of one archive file.</summary>
/// <param name="directory">The server's folder, and the cache's.</param>
/// <param name="size">Of the file as it lies in the cache.</param>
/// <param name="cipherMode">0 for a plain file; any other is scrambled with the salt.</param>
/// <param name="cipherSalt">The key, two hexadecimal digits a byte.</param>
/// <param name="compression">0 for downloads that are the file itself; any other is packed with LZMA.</param>
public sealed class AssetBundleFileInfo(
    AssetBundleFileInfo.State state, string directory, int directoryVersion, string hash, uint size,
    string? detail = null, uint cipherMode = 0, string? cipherSalt = null, string? cipherIV = null,
    uint compression = 0)
{
    const string nullHash = "00000000000000000000000000000000";

    public enum State
    {
        None = 0,
        /// <summary>Delivered with the program.</summary>
        StreamingAssets = 1,
        /// <summary>Belongs in the cache: downloaded when it isn't there.</summary>
        StoreLocalStorage = 2,
        /// <summary>Known, not wanted yet.</summary>
        RegisterOnly = 3,
    }

    public State StateValue { get; private set; } = state;
    public string Directory { get; private set; } = directory;
    public int DirectoryVersion { get; private set; } = directoryVersion;
    public string Hash { get; } = hash.Length == 0 ? nullHash : hash;
    public uint Size { get; } = size;
    public string? Detail { get; private set; } = detail;
    public uint CipherMode { get; private set; } = cipherMode;
    public string? CipherSalt { get; private set; } = cipherSalt;
    public string? CipherIV { get; private set; } = cipherIV;
    public uint Compression { get; private set; } = compression;

    public bool HasHash => Hash != nullHash;

    public string DirectoryWithVersion => $"{Directory}{DirectoryVersion}";

    public bool IsSameFile(AssetBundleFileInfo other) =>
        Size == other.Size && Hash.Equals(other.Hash, StringComparison.OrdinalIgnoreCase);

    /// <summary>Takes over what a newer record of the same file says.</summary>
    public void MergeFrom(AssetBundleFileInfo other)
    {
        if (StateValue == State.StreamingAssets) return;
        if (StateValue != State.StoreLocalStorage) StateValue = other.StateValue;
        Directory = other.Directory;
        DirectoryVersion = other.DirectoryVersion;
        Detail = other.Detail;
        CipherMode = other.CipherMode;
        CipherSalt = other.CipherSalt;
        CipherIV = other.CipherIV;
        Compression = other.Compression;
    }

    public void StateStoreLocalStorage() => Change(State.StoreLocalStorage);

    public void StateResetForClearCache() => Change(State.RegisterOnly);

    void Change(State state)
    {
        if (StateValue != State.StreamingAssets) StateValue = state;
    }
}
