/*
 * Answers a starting client with settings, versions and one row per archive.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells what there is to download.</summary>
sealed class Boot() : RequestHandler(URL_BOOT)
{
    const int MasterGroup = 1, StandardGroup = 2;

    public override void Answer(Exchange exchange)
    {
        var world = exchange.World;
        exchange.Tell<T_BOOT_RESULT, BootResult>(new BootResult { IsTutorial = 1 });
        exchange.Tell<T_OPERATION_SETTING, OperationSetting>(new OperationSetting());
        exchange.Tell<T_UNIFIED_VERSION_INFO, UnifiedVersionInfo>(world.Versions);
        // IsPacked drives both the cipher mode and the compression, so an archive has both or
        // neither. The group parts master data from the rest, and name, hash, size and salt come
        // straight from the archive.
        exchange.Tell<T_AB_VER_DATA_MST, ABVersionDataMst>(world.Archives.Select(archive => new ABVersionDataMst
        {
            GroupID = archive.IsMaster ? MasterGroup : StandardGroup,
            Name = archive.Name,
            Hash = archive.Hash,
            Size = archive.Size,
            CipherMode = archive.IsPacked ? 1u : 0,
            CipherSalt = archive.Salt,
            Compression = archive.IsPacked ? 1u : 0,
        }));
    }
}
