/*
 * Finds the public static lookups of MasterUtil by reflection, so a new one is covered without a
 * test of its own. The constructor fills the tables before each test. One test matches every
 * accessor with the table of its row type; the other calls the lookups with a key that exists and
 * one that does not.
 */
using System.Collections;
using System.Reflection;
using Ovrane.BinarySheet;
using Vantrel.Content.Sheets;

namespace Vantrel.Tests;

/// <summary>Calls the lookups of all tables while each table has one row, whose every cell says 7.</summary>
public class MasterLookupTests
{
    /// <summary>
    /// Generic methods are left out, as they cannot be invoked without type arguments.
    /// </summary>
    static readonly MethodInfo[] lookups = [.. typeof(MasterUtil).GetMethods(BindingFlags.Static | BindingFlags.Public)
        .Where(method => !method.IsGenericMethod)];

    public MasterLookupTests()
    {
        var tables = new MasterTables();
        foreach (var schema in MasterConst.masterInfos.Select(info => new SheetSchema(info)))
        {
            var sheet = tables[schema.SheetName];
            var row = new byte[schema.RowBytes];
            foreach (var column in schema.SourceColumns)
            {
                // A text cell holds the number that Text returns for the string, so rows can be
                // written as plain bytes at the offsets of the schema.
                var cell = column.Type == DataType.String ? sheet.Text("7") : 7;
                BitConverter.TryWriteBytes(row.AsSpan(column.Offset), cell);
            }
            sheet.Add(row);
        }
        tables.Load();
    }

    [Fact]
    public void EveryAccessorReadsItsOwnTable()
    {
        var accessors = lookups.Where(method => method.ReturnType.Name == "Accessor`1").ToArray();
        // Without this the loop would pass on an empty list.
        Assert.NotEmpty(accessors);
        foreach (var method in accessors)
        {
            var sheet = Assert.IsAssignableFrom<SheetReader>(method.Invoke(null, []));
            // The row type names the expected table, so an accessor that opens another one is
            // caught.
            var rowType = method.ReturnType.GenericTypeArguments[0];
            Assert.Equal(MasterConst.masterInfos.Single(info => info.Type == rowType).Name, sheet.SheetName);
        }
    }

    [Fact]
    public void EveryLookupFindsItsRowAndMissesOthers()
    {
        var called = 0;
        foreach (var method in lookups.Where(TakesKeys))
        {
            var found = method.Invoke(null, Arguments(method, 7));
            // No cell says 8, so this call has to miss.
            var missed = method.Invoke(null, Arguments(method, 8));
            if (found is IList rows)
            {
                Assert.True(rows.Count == 1, method.Name);
                // A list lookup answers a miss with an empty list, not with null.
                Assert.Empty((IList)missed!);
            }
            else if (method.Name.EndsWith("Mst") && method.Name != nameof(MasterUtil.GetDiamondMst))
            {
                // A lookup of one row answers a miss with a default row. Methods that fit neither
                // branch only have to run without an exception.
                Assert.False(found!.Equals(missed), method.Name);
                Assert.Equal(Activator.CreateInstance(method.ReturnType), missed);
            }
            called++;
        }
        Assert.True(called > 100);
    }

    /// <summary>
    /// Out parameters fail this test, since their type name ends in an ampersand, and so do methods
    /// without parameters.
    /// </summary>
    static bool TakesKeys(MethodInfo method) =>
        method.GetParameters() is [_, ..] parameters &&
        parameters.All(parameter => parameter.ParameterType.Name is "Int32" or "String");

    /// <summary>
    /// Every key gets the same value, as a number or as text.
    /// </summary>
    static object[] Arguments(MethodInfo method, int value) => [.. method.GetParameters()
        .Select(parameter => parameter.ParameterType == typeof(int) ? value : (object)$"{value}")];
}
