/*
 * Packs the corners and indices of meshes into one shared vertex buffer and one index buffer on
 * the device. Add puts a mesh behind the last one or, when it does not fit, has Rebuild make new
 * buffers and carry the living meshes over. A mesh counts as stored while its StoreAge equals
 * s_age; Place sets that stamp along with the mesh's first vertex and index. Prepare must run on a
 * new device before Add, and GiveBack while the old device can still be read.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// All meshes that are drawn, one behind another in two buffers, so that the device never changes between them. When
/// these are full, meshes that nobody holds any more make room. Only the device keeps their corners.
/// </summary>
static class MeshStore
{
    /// <summary>
    /// Weak, so that being stored keeps no mesh alive; a collected mesh leaves a dead entry and
    /// unused space until the next Rebuild.
    /// </summary>
    static readonly List<WeakReference<Mesh>> s_meshes = [];
    static uint s_vertices, s_indices;
    /// <summary>
    /// Counted in vertices and indices, not bytes; the two counts are also where the next mesh
    /// goes.
    /// </summary>
    static int s_vertexCount, s_indexCount, s_vertexRoom, s_indexRoom;

    /// <summary>Rises when all meshes must come in anew.</summary>
    static int s_age;

    public static uint Array { get; private set; }

    static GL Gl => Gpu.Gl;

    /// <summary>Begins anew on a device.</summary>
    public static void Prepare()
    {
        Array = Gl.GenVertexArray();
        // The buffer names below are only forgotten, not deleted. With no room at all, the first
        // mesh that has corners makes Add call Rebuild, which makes the buffers.
        s_meshes.Clear();
        (s_vertices, s_indices, s_vertexRoom, s_indexRoom) = (0, 0, 0, 0);
        Empty();
    }

    /// <summary>Takes a mesh in when it is drawn for the first time; true when the buffers changed for it.</summary>
    public static bool Add(Mesh mesh)
    {
        if (mesh.StoreAge == s_age) return false;
        // Listed before the room is checked, since Rebuild takes in only what stands in this list,
        // the new mesh included.
        s_meshes.Add(new(mesh));
        var isFull = s_vertexCount + mesh.VertexCount > s_vertexRoom || s_indexCount + mesh.IndexCount > s_indexRoom;
        if (isFull) Rebuild();
        else Write(mesh);
        return true;
    }

    /// <summary>The device closes: whoever is drawn on the next one has his corners again.</summary>
    public static unsafe void GiveBack()
    {
        foreach (var stored in s_meshes)
        {
            if (!stored.TryGetTarget(out var mesh) || mesh.Vertices != null) continue;

            (mesh.Vertices, mesh.Indices) = (new MeshVertex[mesh.VertexCount], new ushort[mesh.IndexCount]);
            Gl.BindBuffer(BufferTargetARB.CopyReadBuffer, s_vertices);
            fixed (MeshVertex* vertices = mesh.Vertices)
                Gl.GetBufferSubData(BufferTargetARB.CopyReadBuffer, mesh.FirstVertex * MeshVertex.Size, (nuint)(mesh.VertexCount * MeshVertex.Size), vertices);
            Gl.BindBuffer(BufferTargetARB.CopyReadBuffer, s_indices);
            fixed (ushort* indices = mesh.Indices)
                Gl.GetBufferSubData(BufferTargetARB.CopyReadBuffer, mesh.FirstIndex * sizeof(ushort), (nuint)(mesh.IndexCount * sizeof(ushort)), indices);
        }
        s_meshes.Clear();
    }

    static void Empty()
    {
        s_age++;
        (s_vertexCount, s_indexCount) = (0, 0);
    }

    static void Rebuild()
    {
        var (lastVertices, lastIndices) = (s_vertices, s_indices);
        Empty();
        // Strong references hold these meshes until the end, so the cleaned list, the sums and the
        // copies below speak of the same set.
        var live = new List<Mesh>();
        foreach (var stored in s_meshes)
            if (stored.TryGetTarget(out var mesh)) live.Add(mesh);
        s_meshes.RemoveAll(static stored => !stored.TryGetTarget(out _));
        // A quarter more than is alive plus a fixed rest, so that the next few meshes do not force
        // another Rebuild: 100000 living vertices get room for 157768.
        s_vertexRoom = live.Sum(static mesh => mesh.VertexCount) * 5 / 4 + 32768;
        s_indexRoom = live.Sum(static mesh => mesh.IndexCount) * 5 / 4 + 65536;
        MakeBuffers();
        foreach (var mesh in live)
        {
            // A mesh not yet stored still has its arrays; the others exist only in the last
            // buffers, which is why those are deleted after this loop.
            if (mesh.Vertices != null) Write(mesh);
            else Move(mesh, lastVertices, lastIndices);
        }
        if (lastVertices == 0) return;
        Gl.DeleteBuffer(lastVertices);
        Gl.DeleteBuffer(lastIndices);
    }

    static void Write(Mesh mesh)
    {
        Place(mesh);
        Gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, s_vertices);
        Gl.BufferSubData<MeshVertex>(BufferTargetARB.CopyWriteBuffer, mesh.FirstVertex * MeshVertex.Size, mesh.Vertices);
        Gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, s_indices);
        // Indices go in as they are, counted from the mesh's own first vertex, so Move can shift a
        // mesh without changing them.
        Gl.BufferSubData<ushort>(BufferTargetARB.CopyWriteBuffer, mesh.FirstIndex * sizeof(ushort), mesh.Indices);
        (mesh.Vertices, mesh.Indices) = (null, null);
    }

    static void Move(Mesh mesh, uint lastVertices, uint lastIndices)
    {
        // Place overwrites both positions, so the old ones are kept for the copy.
        var (firstVertex, firstIndex) = (mesh.FirstVertex, mesh.FirstIndex);
        Place(mesh);
        Copy(lastVertices, s_vertices, firstVertex, mesh.FirstVertex, mesh.VertexCount, MeshVertex.Size);
        Copy(lastIndices, s_indices, firstIndex, mesh.FirstIndex, mesh.IndexCount, sizeof(ushort));
    }

    static void Place(Mesh mesh)
    {
        (mesh.StoreAge, mesh.FirstVertex, mesh.FirstIndex) = (s_age, s_vertexCount, s_indexCount);
        s_vertexCount += mesh.VertexCount;
        s_indexCount += mesh.IndexCount;
    }

    static void Copy(uint from, uint to, int fromFirst, int toFirst, int count, int size)
    {
        Gl.BindBuffer(BufferTargetARB.CopyReadBuffer, from);
        Gl.BindBuffer(BufferTargetARB.CopyWriteBuffer, to);
        Gl.CopyBufferSubData(CopyBufferSubDataTarget.CopyReadBuffer, CopyBufferSubDataTarget.CopyWriteBuffer, fromFirst * size, toFirst * size, (nuint)(count * size));
    }

    static unsafe void MakeBuffers()
    {
        (s_vertices, s_indices) = (Gl.GenBuffer(), Gl.GenBuffer());
        // The vertex array remembers the index buffer bound while it is bound, and an attribute
        // takes the vertex buffer bound at that moment, so these bindings come before the
        // Device.Attribute calls.
        Gl.BindVertexArray(Array);
        Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, s_indices);
        Gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)s_indexRoom * sizeof(ushort), null, BufferUsageARB.StaticDraw);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_vertices);
        Gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)s_vertexRoom * MeshVertex.Size, null, BufferUsageARB.StaticDraw);
        Device.Attribute(0, 3, VertexAttribPointerType.Float, false, MeshVertex.Size, 0);
        Device.Attribute(1, 4, VertexAttribPointerType.Int2101010Rev, true, MeshVertex.Size, 12);
        Device.Attribute(2, 4, VertexAttribPointerType.Int2101010Rev, true, MeshVertex.Size, 16);
        Device.Attribute(3, 4, VertexAttribPointerType.UnsignedByte, true, MeshVertex.Size, 20);
        Device.Attribute(4, 2, VertexAttribPointerType.HalfFloat, false, MeshVertex.Size, 24);
        Device.Attribute(5, 4, VertexAttribPointerType.UnsignedByte, false, MeshVertex.Size, 28);
        Device.Attribute(6, 4, VertexAttribPointerType.UnsignedByte, true, MeshVertex.Size, 32);
    }
}
