namespace Kuvra.Engine;

/// <summary>Threads that share work with the caller inside a frame. The library's parallel loops would leave garbage each time.</summary>
sealed class Crew : IDisposable
{
    const int MOST = 8;                 // hands; a picture has too few bands for more

    /// <summary>The caller is hand 0.</summary>
    public static readonly int HANDS = Math.Min(Environment.ProcessorCount, MOST);

    readonly SemaphoreSlim called = new(0);
    readonly ManualResetEventSlim finished = new();
    Action<int, int> work = null!;
    int jobs, unclaimed, unfinished;
    volatile bool dismissed;

    public Crew()
    {
        for (int hand = 1; hand < HANDS; hand++) new Thread(Serve) { IsBackground = true, Name = "Crew" }.Start(hand);
    }

    /// <summary>Returns when all jobs are done.</summary>
    /// <param name="job">Gets the number of the job, and of the hand that does it.</param>
    public void Do(int count, Action<int, int> job)
    {
        if (count == 0) return;
        (work, jobs, unfinished) = (job, count, count);
        finished.Reset();
        Volatile.Write(ref unclaimed, count);
        int helpers = Math.Min(count, HANDS) - 1 - called.CurrentCount;
        if (helpers > 0) called.Release(helpers);
        Work(0);
        finished.Wait();
    }

    void Serve(object? hand)
    {
        for (called.Wait(); !dismissed; called.Wait()) Work((int)hand!);
    }

    void Work(int hand)
    {
        for (int left; (left = Interlocked.Decrement(ref unclaimed)) >= 0;)
        {
            work(jobs - 1 - left, hand);
            if (Interlocked.Decrement(ref unfinished) == 0) finished.Set();
        }
    }

    public void Dispose()
    {
        dismissed = true;
        called.Release(HANDS);
    }
}
