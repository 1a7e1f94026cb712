/*
 * Turns a frame's orders into OpenGL calls, for textured meshes and for flat quads. Begin must
 * come first: it makes programs and buffers again when Gpu has a new device, then uploads the
 * frame's texels, camera blocks and flat vertices. DrawInto picks the target and UseFrame the
 * camera block that later draws read. Program, texture and clip are mirrored in static fields to
 * skip needless bindings, so code that binds around them must reset them.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Carries out a frame's orders on the graphics device.</summary>
static unsafe class Device
{
    public const int MostSamples = 4;
    const int MostQuads = 16384;

    static int s_generation;
    static uint s_meshProgram, s_flatProgram, s_flatArray, s_flatVertices, s_quadIndices, s_data, s_dataTexture, s_frames;
    static int s_instanceAt, s_outlineAt, s_program, s_height;
    static uint s_texture;
    static bool s_hasClip;

    public static bool TestsDepth { set => Switch(EnableCap.DepthTest, value); }

    static GL Gl => Gpu.Gl;

    public static void Begin(DataStore data, ReadOnlySpan<FlatVertex> vertices)
    {
        if (s_generation != Gpu.Generation) Prepare();
        // Prepare binds programs without telling the mirrors, so they are emptied after it; 0
        // makes the first Use of each kind bind anew.
        s_program = 0;
        s_texture = 0;
        Screen.DrawCalls = 0;
        Gl.BindBuffer(BufferTargetARB.TextureBuffer, s_data);
        Gl.BufferData(BufferTargetARB.TextureBuffer, data.Texels, BufferUsageARB.StreamDraw);
        Gl.BindBuffer(BufferTargetARB.UniformBuffer, s_frames);
        Gl.BufferData(BufferTargetARB.UniformBuffer, data.Frames, BufferUsageARB.StreamDraw);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_flatVertices);
        Gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StreamDraw);
        Gl.ActiveTexture(TextureUnit.Texture1);
        Gl.BindTexture(TextureTarget.TextureBuffer, s_dataTexture);
        // Unit 0 stays active because Use binds a surface's texture to whichever unit is active;
        // unit 1 keeps the data.
        Gl.ActiveTexture(TextureUnit.Texture0);
        Gl.DepthMask(true);
    }

    public static void DrawInto(RenderTexture target)
    {
        target.Bind();
        s_height = target.Height;
        // A picture that is drawn into for the first time has just taken the place of the texture in use.
        s_texture = 0;
    }

    /// <summary>
    /// The index is the one that DataStore.AddFrame gave: 2 starts at byte 2048. FrameBytes has to
    /// stay a multiple of the driver's alignment for uniform offsets.
    /// </summary>
    public static void UseFrame(int index) =>
        Gl.BindBufferRange(BufferTargetARB.UniformBuffer, 0, s_frames, index * DataStore.FrameBytes, DataStore.FrameBytes);

    public static void Clear(Color color, bool evenColor)
    {
        // A clear obeys both the scissor and the depth mask, and DrawQuads leaves the mask off, so
        // both are reset first.
        Clip(null);
        Gl.DepthMask(true);
        Gl.ClearColor(color.R, color.G, color.B, color.A);
        Gl.Clear(evenColor ? ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit : ClearBufferMask.DepthBufferBit);
    }

    public static void DrawMeshes(Mesh mesh, Texture? texture, int data, int count, int samples, bool hasOutline)
    {
        // A true answer makes Use bind program and vertex array again, even if the mirror says
        // that they are in place.
        if (MeshStore.Add(mesh)) s_program = 0;
        Use(s_meshProgram, MeshStore.Array);
        Use(texture ?? Texture.White);
        Clip(null);
        Gl.DepthMask(true);
        Gl.Uniform1(s_instanceAt, data);
        if (samples < MostSamples)
        {
            // All that is thinned shares these samples, so that the nearest surface alone is seen.
            Gl.Enable(EnableCap.SampleMask);
            // One bit for each sample: 2 of 4 gives binary 11, and 0 gives an empty mask that
            // draws nothing.
            Gl.SampleMask(0, (1u << samples) - 1);
        }
        Draw(mesh, count);
        if (samples < MostSamples) Gl.Disable(EnableCap.SampleMask);
        if (!hasOutline) return;
        // The same shape once more, a little larger, and only its far side: what looks out behind it is the outline.
        Gl.CullFace(TriangleFace.Front);
        Gl.Uniform1(s_outlineAt, 0.0012f);
        Draw(mesh, count);
        // Uniforms stay with their program, so without this the next mesh would be drawn larger
        // too.
        Gl.Uniform1(s_outlineAt, 0f);
        Gl.CullFace(TriangleFace.Back);
    }

    static void Draw(Mesh mesh, int count)
    {
        Screen.DrawCalls++;
        // The index offset is in bytes. FirstVertex is added to each index, so a mesh's indices
        // count from its own first corner.
        Gl.DrawElementsInstancedBaseVertex(PrimitiveType.Triangles, (uint)mesh.IndexCount, DrawElementsType.UnsignedShort,
            (void*)(mesh.FirstIndex * sizeof(ushort)), (uint)count, mesh.FirstVertex);
    }

    public static void DrawQuads(Texture texture, int firstVertex, int count, Rect? clip)
    {
        Use(s_flatProgram, s_flatArray);
        Use(texture);
        Clip(clip);
        Gl.DepthMask(false);
        // A ushort index reaches 65536 vertices, which is MostQuads times 4, so longer runs are
        // split: 20000 quads become 16384 and then 3616, the second starting 65536 vertices later.
        for (; count > 0; count -= MostQuads, firstVertex += MostQuads * 4)
        {
            Screen.DrawCalls++;
            Gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)Math.Min(count, MostQuads) * 6, DrawElementsType.UnsignedShort, null, firstVertex);
        }
    }

    static void Use(uint program, uint array)
    {
        if (s_program == program) return;
        s_program = (int)program;
        Gl.UseProgram(program);
        Gl.BindVertexArray(array);
        // Flat things are seen from both sides.
        Switch(EnableCap.CullFace, program == s_meshProgram);
    }

    static void Use(Texture texture)
    {
        var handle = texture.Fresh();
        if (handle == s_texture) return;
        s_texture = handle;
        Gl.BindTexture(TextureTarget.Texture2D, handle);
    }

    public static void Clip(Rect? clip)
    {
        if (clip is { } part)
        {
            var (left, right) = ((int)MathF.Round(part.X), (int)MathF.Round(part.Right));
            var (low, high) = ((int)MathF.Round(part.Y), (int)MathF.Round(part.Top));
            // Height is counted from the other end: in a target 100 high, a part from 10 to 30
            // starts at 70 and is 20 high. A negative size would wrap round as uint, so it becomes
            // 0.
            Gl.Scissor(left, s_height - high, (uint)Math.Max(0, right - left), (uint)Math.Max(0, high - low));
        }
        if (s_hasClip == clip.HasValue) return;
        s_hasClip = clip.HasValue;
        Switch(EnableCap.ScissorTest, s_hasClip);
    }

    static void Switch(EnableCap what, bool on)
    {
        if (on) Gl.Enable(what);
        else Gl.Disable(what);
    }

    static void Prepare()
    {
        s_generation = Gpu.Generation;
        s_hasClip = false;
        s_meshProgram = Program("mesh");
        s_flatProgram = Program("flat");
        s_instanceAt = Gl.GetUniformLocation(s_meshProgram, "u_instances");
        s_outlineAt = Gl.GetUniformLocation(s_meshProgram, "u_outline");

        s_data = Gl.GenBuffer();
        s_frames = Gl.GenBuffer();
        s_dataTexture = Gl.GenTexture();
        Gl.BindBuffer(BufferTargetARB.TextureBuffer, s_data);
        Gl.BufferData(BufferTargetARB.TextureBuffer, 16, null, BufferUsageARB.StreamDraw);
        Gl.BindTexture(TextureTarget.TextureBuffer, s_dataTexture);
        Gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, s_data);

        PrepareFlat();
        MeshStore.Prepare();
        Gl.Enable(EnableCap.Blend);
        // Colour is added as it comes, so shaders must give it already multiplied by alpha; alpha
        // 0 makes it purely additive.
        Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Gl.DepthFunc(DepthFunction.Lequal);
    }

    static uint Program(string name)
    {
        // The names enter the shader's text in this order, which has to match the values that
        // DataStore.AddFrame copies from Shader.Globals.
        var common = Source("common.glsl").Replace("GLOBALS", string.Concat(Shader.GlobalNames.Select(n => $"    vec4 {n};\n")));
        var program = Gpu.Compile(name, common + Source($"{name}.vert.glsl"), common + Source($"{name}.frag.glsl"));
        Gl.UniformBlockBinding(program, Gl.GetUniformBlockIndex(program, "Frame"), 0);
        Gl.UseProgram(program);
        Gl.Uniform1(Gl.GetUniformLocation(program, "u_texture"), 0);
        Gl.Uniform1(Gl.GetUniformLocation(program, "u_data"), 1);
        return program;
    }

    static string Source(string file)
    {
        using var stream = typeof(Device).Assembly.GetManifestResourceStream(file) ?? throw new InvalidOperationException($"The shader file \"{file}\" is missing.");
        return new StreamReader(stream).ReadToEnd();
    }

    static void PrepareFlat()
    {
        s_flatArray = Gl.GenVertexArray();
        Gl.BindVertexArray(s_flatArray);
        s_flatVertices = Gl.GenBuffer();
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, s_flatVertices);
        var size = (uint)sizeof(FlatVertex);
        // Each offset adds up the parts before it: 3 floats are 12 bytes, 2 more make 20, 4 bytes
        // make 24. They must match the layout of FlatVertex.
        Attribute(0, 3, VertexAttribPointerType.Float, false, size, 0);
        Attribute(1, 2, VertexAttribPointerType.Float, false, size, 12);
        Attribute(2, 4, VertexAttribPointerType.UnsignedByte, true, size, 20);
        Attribute(3, 4, VertexAttribPointerType.UnsignedByte, true, size, 24);

        var indices = new ushort[MostQuads * 6];
        for (var i = 0; i < MostQuads; i++)
        {
            var at = i * 4;
            (indices[i * 6], indices[i * 6 + 1], indices[i * 6 + 2]) = ((ushort)at, (ushort)(at + 1), (ushort)(at + 2));
            (indices[i * 6 + 3], indices[i * 6 + 4], indices[i * 6 + 5]) = ((ushort)at, (ushort)(at + 2), (ushort)(at + 3));
        }
        s_quadIndices = Gl.GenBuffer();
        // The vertex array remembers this binding, so s_flatArray must still be bound here.
        Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, s_quadIndices);
        Gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    /// <summary>
    /// Ties the array buffer bound at the time to the bound vertex array, so callers bind both
    /// first.
    /// </summary>
    internal static void Attribute(uint index, int parts, VertexAttribPointerType type, bool normalised, uint size, int offset)
    {
        Gl.EnableVertexAttribArray(index);
        Gl.VertexAttribPointer(index, parts, type, normalised, size, (void*)offset);
    }
}
