/*
 * Checks by reflection that the hand-kept tables agree with the row structs they describe: ids and
 * names in MasterConst, checksum constants for sounds, and the memory layout that lets rows be
 * read straight from file bytes. The last test covers AccessorManager, which maps those ids to
 * accessors.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Ovrane;
using Ovrane.BinarySheet;

namespace Vantrel.Tests;

public class MasterRegistryTests
{
    [Fact]
    public void EveryRowTypeIsRegisteredUnderItsOwnNames()
    {
        var rowTypes = typeof(MasterConst).Assembly.GetTypes()
            .Where(type => type is { IsValueType: true, Namespace: "Tessary.Master" } && type.Name.EndsWith("Mst"));
        // Compared as sets in both directions, so an unregistered struct fails as well as an entry
        // whose type is not such a struct.
        Assert.Equal(rowTypes.ToHashSet(), MasterConst.masterInfos.Select(info => info.Type).ToHashSet());
        foreach (var info in MasterConst.masterInfos)
        {
            Assert.Equal(CRC32.Compute(info.Type.Name), info.ID);
            // Rebuilds the type's name from the sheet's: "AREA_MST" becomes "Area" and "Mst", then
            // "AreaMst".
            var words = info.Name.Split('_').Select(word => word[0] + word[1..].ToLower());
            Assert.Equal(info.Type.Name, string.Concat(words));
        }
        var names = MasterConst.masterInfos.Select(info => info.Name).ToArray();
        Assert.Equal(names.Order(StringComparer.Ordinal), names);
        // A fixed number pins the checksum itself; the loop above would still pass if Compute and
        // the ids changed together.
        Assert.Equal(3948494426u, MasterConst.AdvCharacterMstCrc32);
    }

    [Fact]
    public void SoundWordsAreTheChecksumsOfTheirNames()
    {
        var words = typeof(SoundRequestEnumerate).GetNestedTypes().SelectMany(holder => holder.GetFields()).ToArray();
        // The count keeps the check below from passing on an empty list.
        Assert.Equal(15, words.Length);
        Assert.All(words, word => Assert.Equal(CRC32.Compute(word.Name), word.GetRawConstantValue()));
    }

    [Fact]
    public void RowsAreReadAsTheyLieInTheFile()
    {
        foreach (var type in MasterConst.masterInfos.Select(info => info.Type))
        {
            var fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public);
            // The offset each field has if nothing lies between them. Default alignment would move
            // a ulong behind one int from 4 to 8, and every later cell would then be read from the
            // wrong place.
            var offset = 0;
            foreach (var field in fields)
            {
                Assert.Equal((nint)offset, Marshal.OffsetOf(type, field.Name));
                offset += field.Name == "COMPOSITE_KEY" ? sizeof(ulong) : sizeof(int);
            }
            // Also rules out padding at the end, which would shift each row after the first.
            Assert.Equal(offset, Marshal.SizeOf(type));
            Assert.Equal("crc32", fields[^1].Name);
        }
    }

    [Fact]
    public void AnIdKeepsItsFirstAccessor()
    {
        var manager = new AccessorManager(2);
        var empty = HandSheet.Keyed(DataType.Int32, "");
        var areas = AccessorManager.CreateAccessorInstance(empty, typeof(AreaMst));
        Assert.True(manager.RegisterAccessor(MasterConst.AreaMstCrc32, areas));
        Assert.False(manager.RegisterAccessor(MasterConst.AreaMstCrc32, new Accessor<AreaMst>(empty)));
        Assert.Same(areas, manager.GetAccessor<AreaMst>(MasterConst.AreaMstCrc32));
        // An accessor of another row type gives null, not a cast error.
        Assert.Null(manager.GetAccessor<QuestMst>(MasterConst.AreaMstCrc32));
        Assert.Null(manager.GetAccessor(MasterConst.QuestMstCrc32));
        Assert.True(manager.UnregisterAccessor(MasterConst.AreaMstCrc32));
        Assert.False(manager.UnregisterAccessor(MasterConst.AreaMstCrc32));
    }
}
