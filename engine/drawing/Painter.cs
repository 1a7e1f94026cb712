/*
 * Records a frame as a list of orders with shared data, then plays it on the device. DrawFrame
 * sorts the cameras and calls RecordCamera for each, RecordTop for what lies over them, and at
 * last Execute, which does the drawing. Solid meshes gather in a MeshBucket per shape and look, so
 * that many go out in one order; the rest is sorted by key and drawn one by one. s_isSolidPass
 * tells AddMesh which of the two is under way, and s_batch collects the quads that CloseQuads
 * turns into orders.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The renderer. It draws a frame in two steps: every camera's share is first written into a few plain arrays, then the
/// device gets them whole and draws by a short list of orders.
/// </summary>
static class Painter
{
    enum OrderKind { Camera, Meshes, Quads, Finish }

    struct Order
    {
        public OrderKind Kind;
        /// <summary>
        /// Kind decides the meaning: First is a frame number for Camera and a vertex for Quads,
        /// Count is instances for Meshes and quads for Quads, and Data is where a bucket's
        /// instances lie.
        /// </summary>
        public int First, Count, Data, Samples;
        public Rect? Clip;
        public Texture? Texture;
        public Mesh? Mesh;
        public Camera? Camera;
        public bool HasOutline;
    }

    static readonly Batch s_batch = new();
    static readonly List<Camera> s_cameras = [];
    static readonly List<MeshBucket> s_buckets = [];
    static readonly Vector4[] s_globals = new Vector4[Shader.GlobalNames.Length];

    /// <summary>
    /// Cameras with a target come first, as false sorts before true, so their pictures are finished
    /// before a camera without one can show them. Serial settles equal depths, because List.Sort
    /// does not keep the order of equals.
    /// </summary>
    static readonly IComparer<Camera> s_byDepth = Comparer<Camera>.Create(static (a, b) =>
        (a.Target == null).CompareTo(b.Target == null) is var apart and not 0 ? apart
        : a.Depth.CompareTo(b.Depth) is var depth and not 0 ? depth : a.Serial.CompareTo(b.Serial));

    static Order[] s_orders = new Order[256];
    static int s_orderCount;
    static ulong[] s_keys = new ulong[256];
    static Renderer[] s_sorted = new Renderer[256];
    static int s_sortedCount;
    static bool s_isSolidPass;

    /// <summary>Counts the frames that were drawn.</summary>
    public static int Frame { get; private set; } = 1;

    /// <summary>What the player sees: every camera without a picture of its own draws here.</summary>
    public static RenderTexture? Picture { get; private set; }

    internal static DataStore Data { get; } = new();

    public static void DrawFrame()
    {
        Frame++;
        s_orderCount = s_batch.VertexCount = s_batch.OpenFrom = 0;
        Data.Clear();
        // The sample count is fixed when a picture is made, so a change needs a new object; a
        // reference to Picture must not be kept from frame to frame.
        if (Picture == null || Picture.Width != Screen.Width || Picture.Height != Screen.Height || Picture.Samples != Screen.Samples)
        {
            Picture?.Release();
            Picture = new(Screen.Width, Screen.Height, Screen.Samples);
        }

        s_cameras.Clear();
        s_cameras.AddRange(Camera.All);
        s_cameras.Sort(s_byDepth);
        RenderTexture? target = null;
        foreach (var camera in s_cameras)
        {
            if (target != null && camera.Target != target) Give(new() { Kind = OrderKind.Finish, Texture = target });
            target = camera.Target;
            RecordCamera(camera);
        }
        if (target != null) Give(new() { Kind = OrderKind.Finish, Texture = target });
        RecordTop();
        Execute();
    }

    static void RecordCamera(Camera camera)
    {
        // Saved here and put back after Begin, so that the fog and grey of this camera do not
        // reach the next one.
        Shader.Globals.CopyTo(s_globals);
        Atmosphere.Apply(camera);
        camera.TellDrawing();
        Shader.SetGlobal("_Grey", new Vector4(camera.Grey, camera.SparedRadius, 0, 0));
        Shader.SetGlobal("_Spared", camera.Spared);
        if (!Atmosphere.HasFog)
        {
            Shader.SetGlobal("_CustomFogTerm1", float.MaxValue);
            Shader.SetGlobal("_CustomFogTerm2", float.MaxValue);
        }
        var projection = camera.Projection;
        var viewProjection = camera.View * projection;
        Begin(camera, viewProjection);
        s_globals.CopyTo(Shader.Globals);
        // A camera that sees no layer has already given its order, so it still clears its target.
        if (camera.CullingMask == 0) return;
        var frustum = new Frustum(viewProjection);
        s_isSolidPass = true;
        s_sortedCount = 0;
        // The span does not notice changes to the list, so no Draw may enable or disable a
        // renderer during this loop.
        foreach (var renderer in CollectionsMarshal.AsSpan(Renderer.All))
            if ((camera.CullingMask & 1 << renderer.Object.Layer) != 0 && !renderer.IsOnTop) Record(renderer, frustum);
        FlushBuckets();
        DrawSorted();
    }

    static void Record(Renderer renderer, in Frustum frustum)
    {
        // A failing renderer is logged and the others still draw; what it recorded before it
        // failed stays in the frame.
        try
        {
            if (!frustum.Sees(renderer.Bounds)) return;
            renderer.LastDrawn = Frame;
            if (renderer.IsSolid) renderer.Draw(s_batch);
            else AddSorted(renderer, Vector3.Dot(renderer.Transform.Position - s_batch.Eye, s_batch.Forward));
        }
        catch (Exception fault) { Log.Exception(fault, renderer.Describe(), renderer.Object); }
    }

    static void RecordTop()
    {
        s_sortedCount = 0;
        foreach (var renderer in CollectionsMarshal.AsSpan(Renderer.All))
            if (renderer.IsOnTop) AddSorted(renderer, 0);
        if (s_sortedCount == 0) return;
        var (x, y) = (2f / Screen.Width, 2f / Screen.Height);
        // Maps pixels to the range -1 to 1, with the offset in the last row: on a screen 1600
        // wide, pixel 0 becomes -1, 800 becomes 0 and 1600 becomes 1. Depth is flattened to 0.
        Begin(null, new(x, 0, 0, 0, 0, y, 0, 0, 0, 0, 0, 0, -1, -1, 0, 1));
        DrawSorted();
    }

    static void Begin(Camera? camera, Matrix4x4 viewProjection)
    {
        var rotation = camera?.Transform.Rotation ?? Quaternion.Identity;
        s_batch.Camera = camera;
        s_batch.Right = Vector3.Transform(Vector3.UnitX, rotation);
        s_batch.Up = Vector3.Transform(Vector3.UnitY, rotation);
        s_batch.Forward = Vector3.Transform(Vector3.UnitZ, rotation);
        s_batch.Eye = camera?.Transform.Position ?? default;
        s_batch.CurrentClip = null;
        Give(new() { Kind = OrderKind.Camera, Camera = camera, First = Data.AddFrame(viewProjection, s_batch.Eye, s_batch.Forward) });
    }

    static void AddSorted(Renderer renderer, float distance)
    {
        if (s_sortedCount == s_keys.Length)
        {
            Array.Resize(ref s_keys, s_sortedCount * 2);
            Array.Resize(ref s_sorted, s_sortedCount * 2);
        }
        // Sorting layer, order, far before near, then age.
        var near = 0xffffff - (BitConverter.SingleToUInt32Bits(MathF.Max(distance, 0)) >> 8);
        // The bits of a positive float rise with its value, so subtracting them puts far first:
        // distance 2 gives 0xBFFFFF, distance 1 gives 0xC07FFF. From the top the key holds 4 bits
        // of layer, 16 of order, 24 of nearness and 20 of serial. Order 0 is stored as 32768, and
        // the clamp keeps large orders from spilling into the layer.
        s_keys[s_sortedCount] = (ulong)renderer.LayerRank << 60 | (ulong)(Math.Clamp(renderer.Order, -32768, 32767) + 32768) << 44 | (ulong)near << 20 | (ulong)renderer.Serial & 0xfffff;
        s_sorted[s_sortedCount++] = renderer;
    }

    static void DrawSorted()
    {
        Array.Sort(s_keys, s_sorted, 0, s_sortedCount);
        s_isSolidPass = false;
        for (var i = 0; i < s_sortedCount; i++)
        {
            s_sorted[i].LastDrawn = Frame;
            try { s_sorted[i].Draw(s_batch); }
            catch (Exception fault) { Log.Exception(fault, s_sorted[i].Describe(), s_sorted[i].Object); }
        }
        CloseQuads();
        Array.Clear(s_sorted, 0, s_sortedCount);
    }

    /// <summary>Makes one order of the quads that came since the last one.</summary>
    internal static void CloseQuads()
    {
        // Four vertices make a quad: open from 40 with 52 written gives 3 quads from vertex 40.
        // The order takes the current texture and clip, so a caller must close before changing
        // either.
        var count = s_batch.VertexCount - s_batch.OpenFrom;
        if (count > 0)
            Give(new() { Kind = OrderKind.Quads, First = s_batch.OpenFrom, Count = count / 4, Texture = s_batch.CurrentTexture, Clip = s_batch.CurrentClip });
        s_batch.OpenFrom = s_batch.VertexCount;
    }

    internal static void AddMesh(Mesh mesh, Material? material, in Matrix4x4 world, int bones)
    {
        material ??= DefaultMaterial;
        // Outside the solid pass the sequence matters: earlier quads are closed first and the
        // bucket is flushed at once, so the mesh lands between its neighbours.
        if (!s_isSolidPass) CloseQuads();
        var bucket = MeshBucket.Find(mesh, material);
        // A count of zero means the bucket is not in the list yet, so it is listed once however
        // many instances follow.
        if (bucket.Count == 0) s_buckets.Add(bucket);
        bucket.Add(world, Data.Add(material), bones);
        if (!s_isSolidPass) FlushBuckets();
    }

    static Material DefaultMaterial { get; } = new(Shader.Deco, "Default");

    static void FlushBuckets()
    {
        foreach (var bucket in s_buckets)
        {
            Give(new()
            {
                Kind = OrderKind.Meshes, Mesh = bucket.Mesh, Texture = bucket.Texture, Data = Data.Add(bucket.Instances), Count = bucket.Count, Samples = bucket.Samples,
                HasOutline = s_isSolidPass && bucket.HasOutline, Clip = s_batch.CurrentClip,
            });
            bucket.Count = 0;
        }
        s_buckets.Clear();
    }

    static void Give(in Order order)
    {
        if (s_orderCount == s_orders.Length) Array.Resize(ref s_orders, s_orderCount * 2);
        s_orders[s_orderCount++] = order;
    }

    static void Execute()
    {
        Device.Begin(Data, s_batch.Vertices.AsSpan(0, DataStore.Padded(s_batch.VertexCount)));
        var target = Picture!;
        Device.DrawInto(target);
        Device.Clear(Color.Black, true);
        foreach (ref readonly var order in s_orders.AsSpan(0, s_orderCount))
        {
            switch (order.Kind)
            {
                case OrderKind.Camera:
                    // Finish can leave other framebuffers bound while target still names the
                    // finished picture. That does no harm because a Finish is recorded only where
                    // the target changes, so the next camera binds anew.
                    if ((order.Camera?.Target ?? Picture!) != target) Device.DrawInto(target = order.Camera?.Target ?? Picture!);
                    Device.UseFrame(order.First);
                    if (order.Camera is { Clear: not ClearMode.Nothing } camera)
                        Device.Clear(Color.Lerp(camera.BackgroundColor, camera.BackgroundColor.ToGrey(), camera.Grey), camera.Clear == ClearMode.ColorAndDepth);
                    Device.TestsDepth = order.Camera != null;
                    break;
                case OrderKind.Meshes:
                    Device.DrawMeshes(order.Mesh!, order.Texture, order.Data, order.Count, order.Samples, order.HasOutline);
                    break;
                case OrderKind.Quads:
                    Device.DrawQuads(order.Texture!, order.First, order.Count, order.Clip);
                    break;
                case OrderKind.Finish:
                    Finish((RenderTexture)order.Texture!);
                    break;
            }
        }
        Finish(Picture!);
        if (!Window.IsOffscreen) Picture!.Show(Screen.Width, Screen.Height);
        // Orders hold meshes, and a mesh held here could not be collected to make room in
        // MeshStore.
        Array.Clear(s_orders, 0, s_orderCount);
    }

    static void Finish(RenderTexture picture)
    {
        // A clip would hold for the copy too.
        Device.Clip(null);
        picture.Resolve();
    }
}

/// <summary>Everything of one shape and texture that one camera draws.</summary>
sealed class MeshBucket
{
    Vector4[] m_instances = new Vector4[4 * DataStore.InstanceTexels];

    public required Mesh Mesh { get; init; }
    public required Texture? Texture { get; init; }
    public required bool HasOutline { get; init; }
    public required int Samples { get; init; }
    public int Count;
    public ReadOnlySpan<Vector4> Instances => m_instances.AsSpan(0, Count * DataStore.InstanceTexels);

    public static MeshBucket Find(Mesh mesh, Material material)
    {
        // The material itself is no part of the match, only its texture, outline and samples; its
        // number travels with each instance, so different materials can share a bucket.
        var (hasOutline, samples) = (material.Shader.Outline > 0, material.Samples);
        foreach (var bucket in mesh.Buckets)
            if (bucket.Texture == material.Texture && bucket.HasOutline == hasOutline && bucket.Samples == samples) return bucket;
        var made = new MeshBucket { Mesh = mesh, Texture = material.Texture, HasOutline = hasOutline, Samples = samples };
        mesh.Buckets.Add(made);
        return made;
    }

    public void Add(in Matrix4x4 world, int material, int bones)
    {
        var first = Count++ * DataStore.InstanceTexels;
        // Both numbers are whole multiples of one instance, so equality catches the full array:
        // the fifth instance doubles the room from 4 to 8.
        if (first == m_instances.Length) Array.Resize(ref m_instances, first * 2);
        DataStore.Write(m_instances.AsSpan(first), world);
        m_instances[first + 3] = new(material, bones, 0, 0);
    }
}
