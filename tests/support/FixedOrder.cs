/*
 * Registers one class for the whole assembly as the orderer of collections, methods and cases. All
 * three sort by ordinal comparison, which doesn't depend on the machine's culture.
 */
using Vantrel.Tests;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer(typeof(FixedOrder)), TestCaseOrderer(typeof(FixedOrder))]
[assembly: TestMethodOrderer(typeof(FixedOrder))]

namespace Vantrel.Tests;

/// <summary>
/// By name. The runner's own order changes with the checkout's folder, and hides what a test leaves over.
/// </summary>
public sealed class FixedOrder : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> collections)
        where T : ITestCollection =>
        [.. collections.OrderBy(static collection => collection.TestCollectionDisplayName, StringComparer.Ordinal)];

    /// <summary>
    /// A null method counts as a null name, which sorts first.
    /// </summary>
    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> methods) where T : notnull,
        ITestMethod =>
        [.. methods.OrderBy(static method => method?.MethodName, StringComparer.Ordinal)];

    /// <summary>
    /// Text order, not number order: a case with seed 10 comes before one with seed 2.
    /// </summary>
    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> cases) where T : notnull, ITestCase =>
        [.. cases.OrderBy(static test => test.TestCaseDisplayName, StringComparer.Ordinal)];
}
