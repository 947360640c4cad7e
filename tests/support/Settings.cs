using Kuvra.Tests;
using Xunit;
using Xunit.Sdk;
using Xunit.v3;

// The game lives in statics, as one match at a time does.
[assembly: Parallelization(Mode = ParallelMode.None)]
[assembly: TidyUp]
[assembly: TestCollectionOrderer<TestOrder>, TestMethodOrderer<TestOrder>, TestCaseOrderer<TestOrder>]
