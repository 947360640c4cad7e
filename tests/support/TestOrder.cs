using System.Security.Cryptography;
using System.Text;
using Xunit.Sdk;
using Xunit.v3;

namespace Kuvra.Tests;

/// <summary>
/// The tests run by name, so that a run here is the same as a run anywhere: left to itself, the runner takes another order
/// in every run and every folder. KUVRA_SHUFFLE=anything mixes them, the same way for the same word, to find a test that leans
/// on what ran before it.
/// </summary>
public sealed class TestOrder : ITestCollectionOrderer, ITestMethodOrderer, ITestCaseOrderer
{
    static readonly string? shuffle = Environment.GetEnvironmentVariable("KUVRA_SHUFFLE");

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> all) where T : ITestCollection =>
        Sort(all, c => c.TestCollectionDisplayName.Split(" (id:")[0]);   // the id depends on the folder

    public IReadOnlyCollection<T?> OrderTestMethods<T>(IReadOnlyCollection<T?> all) where T : notnull, ITestMethod =>
        Sort(all, m => m?.MethodName ?? "");

    public IReadOnlyCollection<T> OrderTestCases<T>(IReadOnlyCollection<T> all) where T : notnull, ITestCase =>
        Sort(all, c => c.TestCaseDisplayName);

    static T[] Sort<T>(IEnumerable<T> all, Func<T, string> name) => [.. all.OrderBy(t => Key(name(t)), StringComparer.Ordinal)];

    static string Key(string name) =>
        string.IsNullOrEmpty(shuffle) ? name : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(shuffle + name)));
}
