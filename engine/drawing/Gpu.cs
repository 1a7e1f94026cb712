using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The graphics driver. Whatever lives on it is made on first use, so that a world without a picture never touches it.</summary>
static class Gpu
{
    /// <summary>Rises with each device, so that things of an earlier one know that they are gone.</summary>
    public static int Generation { get; private set; }
    public static bool IsOpen { get; private set; }
    public static GL Gl { get; private set; } = null!;

    public static void Open(Func<string, nint> find)
    {
        Gl = GL.GetApi(find);
        // Its pages went with the last device.
        if (Generation++ > 0) Atlas.Clear();
        IsOpen = true;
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
