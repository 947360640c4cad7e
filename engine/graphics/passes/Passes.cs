/*
 * Turns a sorted list of calls into OpenGL draws, and draws quads and full-screen triangles
 * besides. Sort fills the instance buffer, may sift triangles, and sends everything; DrawCalls and
 * DrawDepth then read what was sent last, so they must come after it. SendSoft has to precede
 * DrawSoft in the same way. The positions that each sending returns are kept in fields and added
 * to the offsets of later draws. Three paths lead to the card: lists of commands, single draws
 * with a base instance, or inputs pointed anew before each draw.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Kuvra.Engine;

/// <summary>A draw as the card itself reads it from a list.</summary>
[StructLayout(LayoutKind.Sequential)]
struct DrawCommand
{
    /// <summary>
    /// Order and size are fixed by OpenGL's indirect draws: five ints, 20 bytes, without gaps.
    /// </summary>
    public int Indices, Instances, FirstIndex, BaseVertex, FirstInstance;
}

/// <summary>Sends instances and draws what a <see cref="DrawList"/> has sorted. Keeps the state of the card while it does.</summary>
sealed unsafe class Passes : IDisposable
{
    // Software OpenGL starts on the pixels when a batch is closed; so close one now and then.
    const int FLUSH_TRIANGLES = 10_000;

    readonly GL gl;
    readonly MeshStore meshes;
    readonly TextureStore textures;
    readonly InstanceBuffer instances = new();
    readonly StreamBuffer<Instance> sentInstances;
    readonly StreamBuffer<DynamicVertex> sentQuads;
    readonly StreamBuffer<DrawCommand> sentCommands;
    readonly StreamBuffer<int> sentIndices;
    readonly QuadIndices quads;
    readonly Sieve? sieve;
    readonly uint frameBuffer, array, softArray, emptyArray;
    DrawCommand[] commands = new DrawCommand[512];
    /// <summary>
    /// A version of -1 differs from that of a fresh store, so the first sending sets up the inputs.
    /// The other positions count elements, not bytes, within the stream buffers.
    /// </summary>
    int meshVersion = -1, sinceFlush, firstInstance, firstCorner, firstCommand, firstSifted;
    /// <summary>
    /// Which index buffer the vertex array holds now; only ReadIndices may change either.
    /// </summary>
    bool readsSifted;

    readonly FramePlan plan;
    /// <summary>
    /// Must be set before any piece is drawn: the plain path asks it which inputs to move.
    /// </summary>
    GpuProgram? inUse;

    public readonly DrawPath Path;
    public bool Sifts = true;
    public FrameStats Stats;
    public InstanceBuffer Instances => instances;

    public Passes(GL gl, PictureRing pictures, MeshStore meshes, TextureStore textures, FramePlan plan, DriverGaps gaps)
    {
        this.gl = gl;
        this.meshes = meshes;
        this.textures = textures;
        this.plan = plan;
        // A driver with the gap gets the plain path without asking for the quickest one.
        Path = gaps.HasFlag(DriverGaps.FirstInstance) ? DrawPath.Plain : Driver.QuickestPath(gl);
        // Software gains nothing by lists, and wants its flushes in between.
        if (Path == DrawPath.Lists && !plan.DrawsLists) Path = DrawPath.FirstInstance;

        // Only room is made here. The binding to slot 0 belongs to the buffer's name, so it
        // outlives the new memory of each SendFrame.
        frameBuffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.UniformBuffer, frameBuffer);
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameBlock), null, BufferUsageARB.StreamDraw);
        gl.BindBufferBase(BufferTargetARB.UniformBuffer, 0, frameBuffer);
        (sentInstances, sentQuads, sentCommands) = (new(gl, pictures), new(gl, pictures), new(gl, pictures));
        (sentIndices, quads) = (new(gl, pictures), new(gl));
        // Stays null where the plan does not look for hidden things, and Sort then skips the
        // sifting.
        if (plan.FindsHidden) sieve = new Sieve();
        (array, softArray, emptyArray) = (gl.GenVertexArray(), gl.GenVertexArray(), gl.GenVertexArray());

        // A vertex array remembers the buffer bound when each input is pointed, hence this order.
        // A corner takes 36 bytes: three floats, four from byte 12, two from byte 28.
        gl.BindVertexArray(softArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, sentQuads.Id);
        Attribute(0, 3, VertexAttribPointerType.Float, false, 36, 0);
        Attribute(1, 4, VertexAttribPointerType.Float, false, 36, 12);
        Attribute(2, 2, VertexAttribPointerType.Float, false, 36, 28);
    }

    void Attribute(uint place, int size, VertexAttribPointerType type, bool normalized, uint stride, nint offset)
    {
        gl.EnableVertexAttribArray(place);
        gl.VertexAttribPointer(place, size, type, normalized, stride, (void*)offset);
    }

    public void SendFrame(ref FrameBlock f)
    {
        gl.BindBuffer(BufferTargetARB.UniformBuffer, frameBuffer);
        // In fresh memory: draws that are under way still read the old values, and some drivers would wait for them.
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(FrameBlock), Unsafe.AsPointer(ref f), BufferUsageARB.StreamDraw);
    }

    // ── pieces ──────────────────────────────────────────────────────────────
    /// <param name="lens">With it, software OpenGL gets only the triangles that will be seen.</param>
    public void Sort(DrawList list, in Lens? lens)
    {
        // The sieve needs the sorted list and its instances, and its indices must be sent before
        // any sifted call is drawn, so the steps keep this order.
        instances.Clear();
        list.Sort(instances);
        if (Sifts && sieve != null && lens != null)
        {
            sieve.Sift(list, instances, lens.Value);
            firstSifted = sentIndices.Send(sieve.Indices);
        }
        Send(list);
    }

    /// <summary>Sends the instances, and the draws for a card that reads them itself.</summary>
    public void Send(DrawList list)
    {
        // Instances go first, because each command adds the position at which they landed.
        SendInstances();
        if (Path == DrawPath.Lists) SendCommands(list.Calls);
    }

    void SendInstances()
    {
        gl.BindVertexArray(array);
        firstInstance = sentInstances.Send(instances.From(0));
        // The vertex array keeps its pointers, so they are set again only when the mesh store has
        // changed its version.
        if (meshVersion == meshes.Version) return;
        meshVersion = meshes.Version;
        // Takes the buffer bound at this moment, so it must stay ahead of the mesh buffers. All
        // bits are set to point every input, from instance 0; draws add their own start.
        PointInstances(0, inputs: uint.MaxValue);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, meshes.VertexBuffer);
        // These three follow PackedVertex: place at byte 0, four signed bytes scaled to -1..1 at
        // 12, four halves at 16.
        Attribute(0, 3, VertexAttribPointerType.Float, false, MeshStore.VERTEX, 0);
        Attribute(1, 4, VertexAttribPointerType.Byte, true, MeshStore.VERTEX, 12);
        Attribute(2, 4, VertexAttribPointerType.HalfFloat, false, MeshStore.VERTEX, 16);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, meshes.UvBuffer);
        Attribute(3, 2, VertexAttribPointerType.Float, false, MeshStore.UV, 0);
        ReadIndices(sifted: false);
        foreach (var input in INSTANCE_INPUTS)
        {
            // A divisor of 1 moves these inputs on once for each instance instead of each vertex.
            gl.EnableVertexAttribArray(input.Place);
            gl.VertexAttribDivisor(input.Place, 1);
        }
    }

    /// <summary>
    /// The index buffer is part of the bound vertex array, so "array" must be bound when this is
    /// called.
    /// </summary>
    void ReadIndices(bool sifted)
    {
        readsSifted = sifted;
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, sifted ? sentIndices.Id : meshes.IndexBuffer);
    }

    /// <summary>
    /// Places match the shader inputs and offsets the bytes of an Instance. Coat ends at byte 68
    /// and lamps begin at 72; the four bytes between are not read.
    /// </summary>
    static readonly (uint Place, int Size, VertexAttribPointerType Type, int Offset)[] INSTANCE_INPUTS =
    [
        (4,  4, VertexAttribPointerType.Float,         0),      // to the world, three rows
        (5,  4, VertexAttribPointerType.Float,        16),
        (6,  4, VertexAttribPointerType.Float,        32),
        (7,  4, VertexAttribPointerType.HalfFloat,    48),      // tint
        (8,  4, VertexAttribPointerType.HalfFloat,    56),      // shine
        (9,  4, VertexAttribPointerType.UnsignedByte, 64),      // coat
        (10, 2, VertexAttribPointerType.UnsignedInt,  72),      // lamps
    ];

    /// <summary>Moves inputs to an instance of the bound buffer; those only that are asked for, one bit each.</summary>
    void PointInstances(int first, uint inputs)
    {
        foreach (var (place, size, type, offset) in INSTANCE_INPUTS)
        {
            // Bit 7 stands for place 7, so inputs of 0x80 would move the tint alone.
            if ((inputs >> (int)place & 1) == 0) continue;
            // Widened before multiplying, so that a large instance number does not overflow an
            // int.
            void* at = (void*)((nint)first * (int)Instance.SIZE + offset);
            // Whole numbers need the integer call, or the shader would get them converted to
            // floats. Bytes are scaled to 0..1.
            if (type == VertexAttribPointerType.UnsignedInt) gl.VertexAttribIPointer(place, size, VertexAttribIType.UnsignedInt, Instance.SIZE, at);
            else gl.VertexAttribPointer(place, size, type, normalized: type == VertexAttribPointerType.UnsignedByte, Instance.SIZE, at);
        }
    }

    void SendCommands(ReadOnlySpan<DrawList.Call> calls)
    {
        // Old contents need no copying, since all commands in use are written anew below.
        if (commands.Length < calls.Length) commands = new DrawCommand[calls.Length * 2];
        for (int i = 0; i < calls.Length; i++)
        {
            ref readonly DrawList.Call c = ref calls[i];
            // Command i belongs to call i, which lets Draw find a range by its first call. With
            // instances sent to 100, a call that starts at 7 gets 107.
            commands[i] = new()
            {
                Indices = c.IndexCount, Instances = c.Instances,
                FirstIndex = c.FirstIndex, BaseVertex = c.BaseVertex, FirstInstance = firstInstance + c.FirstInstance,
            };
        }
        firstCommand = sentCommands.Send(commands.AsSpan(0, calls.Length));
        gl.BindBuffer(BufferTargetARB.DrawIndirectBuffer, sentCommands.Id);
    }

    /// <summary>Draws some of what was sent, neighbours of one look together.</summary>
    public void DrawCalls(DrawList list, int from, int until)
    {
        // The range includes "from" and leaves out "until".
        gl.BindVertexArray(array);
        bool mirrored = false, twoSided = false;
        // Depth, quads and screen passes leave culling off, so a known state is set before
        // comparing with it.
        Faces(mirrored, twoSided);
        var calls = list.Calls;
        while (from < until)
        {
            ref readonly DrawList.Call look = ref calls[from];
            // Extends the run while pipeline, lamps and mirroring agree: looks A, A, B give the
            // ranges 0 to 2 and 2 to 3.
            int next = from + 1;
            while (next < until && calls[next].Pipeline == look.Pipeline && calls[next].Lamps == look.Lamps && calls[next].Mirrored == look.Mirrored) next++;
            Use(look.Pipeline, look.Lamps);
            if (look.Mirrored != mirrored || look.Pipeline.TwoSided != twoSided) Faces(mirrored = look.Mirrored, twoSided = look.Pipeline.TwoSided);
            Draw(calls, from, next);
            from = next;
        }
    }

    void Draw(ReadOnlySpan<DrawList.Call> calls, int from, int until)
    {
        // A list pays only from two calls on; a lone one is drawn directly.
        if (Path == DrawPath.Lists && until > from + 1)
        {
            // In bytes: with the commands sent to 10, call 3 starts at 13 × 20 = 260.
            nint first = (firstCommand + from) * sizeof(DrawCommand);
            gl.MultiDrawElementsIndirect(PrimitiveType.Triangles, DrawElementsType.UnsignedInt, (void*)first, (uint)(until - from), 0);
            Stats.Draws++;
            for (int i = from; i < until; i++) Count(calls[i]);
        }
        else
        {
            // Bound once here, because each plain draw points the instance inputs anew and those
            // take the bound buffer.
            if (Path == DrawPath.Plain) gl.BindBuffer(BufferTargetARB.ArrayBuffer, sentInstances.Id);
            while (from < until)
            {
                // A copy, so that adding up leaves the list as it was. A call that joins continues
                // the one before: 300 and 150 indices become one draw of 450.
                DrawList.Call all = calls[from++];
                while (from < until && calls[from].Joins) all.IndexCount += calls[from++].IndexCount;
                Draw(all);
            }
        }
    }

    void Faces(bool mirrored, bool twoSided)
    {
        // Mirroring reverses the order of a triangle's corners, so the front is then the other way
        // round.
        gl.FrontFace(mirrored ? FrontFaceDirection.Ccw : FrontFaceDirection.CW);
        if (twoSided) gl.Disable(EnableCap.CullFace); else gl.Enable(EnableCap.CullFace);
    }

    void Use(Pipeline p, bool lamps)
    {
        // Without a program for lamps the ordinary one serves. It is kept for the plain path's
        // choice of inputs.
        GpuProgram program = inUse = lamps ? p.LampProgram ?? p.Program : p.Program;
        gl.UseProgram(program.Handle);
        textures.Bind(MapUnit.BASE, p.Map);
        if (p.Grass != null) textures.Bind(MapUnit.GRASS, p.Grass);
        if (p.Earth != null) textures.Bind(MapUnit.EARTH, p.Earth);
        SendSet(program, p.Set);
        // Opaque pipelines need no blend function. Nothing in this class sets the depth function
        // back after an overlay.
        if (!p.Blends) return;
        if (p.Queue >= Material.OVERLAY) gl.DepthFunc(DepthFunction.Always);   // they come last
        gl.BlendFunc(p.From, p.To);
    }

    void SendSet(GpuProgram program, ReadOnlySpan<Vector4> set)
    {
        // A negative place means that the program has no such uniform.
        if (program.SetPlace < 0) return;
        fixed (Vector4* v = set) gl.Uniform4(program.SetPlace, (uint)set.Length, (float*)v);
    }

    void Draw(in DrawList.Call call)
    {
        if (call.Sifted != readsSifted) ReadIndices(call.Sifted);
        // In bytes, four for each index. A sifted call counts from where its indices were sent: 30
        // with a start of 600 gives 630 × 4 = 2520.
        nint at = (nint)(call.FirstIndex + (call.Sifted ? firstSifted : 0)) * 4;
        int first = firstInstance + call.FirstInstance;
        if (Path != DrawPath.Plain)
            gl.DrawElementsInstancedBaseVertexBaseInstance(PrimitiveType.Triangles, (uint)call.IndexCount, DrawElementsType.UnsignedInt, (void*)at,
                (uint)call.Instances, call.BaseVertex, (uint)first);
        else
        {
            // Without a base instance the pointers themselves move to the first instance, for
            // those inputs alone that the program reads.
            PointInstances(first, inUse!.Inputs);
            gl.DrawElementsInstancedBaseVertex(PrimitiveType.Triangles, (uint)call.IndexCount, DrawElementsType.UnsignedInt, (void*)at,
                (uint)call.Instances, call.BaseVertex);
        }
        Stats.Draws++;
        Count(call);
        // Triangles add up over draws and passes until they exceed the limit; then counting starts
        // again.
        if (!plan.FlushesBatches || sinceFlush <= FLUSH_TRIANGLES) return;
        sinceFlush = 0;
        gl.Flush();
    }

    void Count(in DrawList.Call call)
    {
        // 300 indices with 4 instances make 400 triangles.
        int triangles = call.IndexCount / 3 * call.Instances;
        Stats.Instances += call.Instances;
        Stats.Triangles += triangles;
        sinceFlush += triangles;
    }

    /// <summary>Depth alone, whatever the pieces are made of. Both sides count: many a roof is a sheet without an underside.</summary>
    public void DrawDepth(GpuProgram program, ReadOnlySpan<Vector4> set, DrawList list)
    {
        // Draw needs it on the plain path, as Use is not called here.
        inUse = program;
        gl.BindVertexArray(array);
        gl.UseProgram(program.Handle);
        SendSet(program, set);
        gl.Disable(EnableCap.CullFace);
        // Looks do not matter for depth, so the whole list goes as one range and can become a
        // single indirect draw.
        Draw(list.Calls, 0, list.CallCount);
    }

    // ── quads of this picture ───────────────────────────────────────────────
    public void SendSoft(ReadOnlySpan<DynamicVertex> vertices)
    {
        gl.BindVertexArray(softArray);
        // Later quads are counted from here. Four vertices make one, so 400 vertices ask for 100
        // quads.
        firstCorner = sentQuads.Send(vertices);
        quads.Bind(vertices.Length / 4);
    }

    /// <summary>
    /// Filled anew by each DrawSoft, which spares an array for each draw.
    /// </summary>
    readonly Vector4[] softSet = new Vector4[Shader.SET];

    public void DrawSoft(Pipeline p, Material m, int firstVertex, int vertices)
    {
        gl.BindVertexArray(softArray);
        gl.Disable(EnableCap.CullFace);
        gl.UseProgram(p.Program.Handle);
        textures.Bind(MapUnit.BASE, p.Map);
        // The pipeline's values must fit into the copy. Two colours are then replaced by the
        // material's present ones, and the pipeline keeps its own.
        p.Set.CopyTo(softSet, 0);
        softSet[Shader.BASE_COLOR] = m.BaseColor.ToLinear();
        softSet[Shader.EMISSION] = m.EmissionColor.ToLinear();
        SendSet(p.Program, softSet);
        gl.BlendFunc(p.From, p.To);
        // Vertices count from the start of the last SendSoft and come in fours.
        quads.Draw(firstVertex / 4, vertices / 4, firstCorner);
        Stats.Draws++;
        // Two triangles for every four vertices.
        Stats.Triangles += vertices / 2;
    }

    // ── the whole picture ───────────────────────────────────────────────────
    public void DrawScreen(GpuProgram program, ReadOnlySpan<Vector4> set)
    {
        // Has no inputs, but a core profile refuses to draw without a vertex array. The program
        // must place the three corners by their number.
        gl.BindVertexArray(emptyArray);
        gl.Disable(EnableCap.CullFace);
        gl.UseProgram(program.Handle);
        SendSet(program, set);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        Stats.Draws++;
    }

    public void BindMap(int unit, uint texture)
    {
        // The unit stays the active one afterwards.
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    public void Dispose()
    {
        gl.DeleteBuffer(frameBuffer);
        quads.Dispose();
        foreach (uint a in (uint[])[array, softArray, emptyArray]) gl.DeleteVertexArray(a);
        sentInstances.Dispose();
        sentQuads.Dispose();
        sentCommands.Dispose();
        sentIndices.Dispose();
        // Null where the plan asked for no sieve.
        sieve?.Dispose();
    }
}
