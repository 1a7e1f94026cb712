using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The graphics driver. Whatever lives on it is made on first use, so that a world without a picture never touches it.</summary>
static class Gpu
{
    static readonly Queue<nint> s_fences = new();
    static bool s_losesFences;

    /// <summary>Rises with each device, so that things of an earlier one know that they are gone.</summary>
    public static int Generation { get; private set; }
    public static bool IsOpen { get; private set; }
    public static GL Gl { get; private set; } = null!;

    public static void Open(Func<string, nint> find)
    {
        Gl = GL.GetApi(find);
        // Its pages went with the last device.
        if (Generation++ > 0) Atlas.Clear();
        s_fences.Clear();
        s_losesFences = Gl.GetStringS(StringName.Renderer).Contains("llvmpipe");
        IsOpen = true;
    }

    /// <summary>
    /// Called before the next picture is begun. llvmpipe, which paints where there is no graphics card, frees the fence behind
    /// a finished picture while a thread of its own may still be unlocking it. That ruins the memory of others, and now and
    /// then ended the game. A fence that is held here, too, outlives the thread's work.
    /// </summary>
    public static void HoldFence()
    {
        const int MostHeld = 64;

        if (!s_losesFences) return;
        s_fences.Enqueue(Gl.FenceSync(SyncCondition.SyncGpuCommandsComplete, SyncBehaviorFlags.None));
        if (s_fences.Count > MostHeld) Gl.DeleteSync(s_fences.Dequeue());
    }

    public static void Close()
    {
        if (!IsOpen) return;
        MeshStore.GiveBack();
        IsOpen = false;
        Gl.Dispose();
    }

    public static uint Compile(string name, string vertex, string fragment)
    {
        var program = Gl.CreateProgram();
        var parts = (Stage(name, ShaderType.VertexShader, vertex), Stage(name, ShaderType.FragmentShader, fragment));
        Gl.AttachShader(program, parts.Item1);
        Gl.AttachShader(program, parts.Item2);
        Gl.LinkProgram(program);
        if (Gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new InvalidOperationException($"The shader \"{name}\" does not link: {Gl.GetProgramInfoLog(program)}");
        Gl.DeleteShader(parts.Item1);
        Gl.DeleteShader(parts.Item2);
        return program;
    }

    static uint Stage(string name, ShaderType type, string source)
    {
        var shader = Gl.CreateShader(type);
        Gl.ShaderSource(shader, source);
        Gl.CompileShader(shader);
        if (Gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new InvalidOperationException($"The {type} of \"{name}\" does not compile: {Gl.GetShaderInfoLog(shader)}");
        return shader;
    }
}
