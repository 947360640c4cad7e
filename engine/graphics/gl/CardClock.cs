using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>
/// How long the card itself works on a picture. The processor's clock cannot tell: a driver may wait for the card and for
/// the display within the same call.
/// </summary>
sealed class CardClock(GL gl) : IDisposable
{
    readonly uint[] queries = new uint[PictureRing.LENGTH + 1];
    int next;

    /// <summary>Of a picture a few frames ago; 0 where the driver does not measure.</summary>
    public double Milliseconds { get; private set; }

    public void Start()
    {
        ref uint query = ref queries[next];
        next = (next + 1) % queries.Length;
        if (query == 0) query = gl.GenQuery();
        else Read(query);
        gl.BeginQuery(QueryTarget.TimeElapsed, query);
    }

    public void Stop() => gl.EndQuery(QueryTarget.TimeElapsed);

    void Read(uint query)
    {
        gl.GetQueryObject(query, QueryObjectParameterName.ResultAvailable, out int ready);
        if (ready == 0) return;   // asking anyway would wait for the card
        gl.GetQueryObject(query, QueryObjectParameterName.Result, out ulong nanoseconds);
        Milliseconds = nanoseconds / 1e6;
    }

    public void Dispose()
    {
        foreach (uint query in queries)
            if (query != 0) gl.DeleteQuery(query);
    }
}
