using System.Runtime.InteropServices;
using System.Text;

namespace Zuvivi.Engine;

/// <summary>A linked shader program and its uniform locations.</summary>
internal sealed unsafe class GlProgram : IDisposable
{
    private readonly Gl gl;
    private readonly uint number;
    private readonly int view;
    private readonly int clip;
    private readonly int target;
    private readonly int pass;
    private readonly (string Name, int Place)[] parameters;
    private Material? seenMaterial;
    private int seenChanges;

    public GlProgram(Gl gl, ShaderKind kind, bool clips)
    {
        this.gl = gl;
        number = gl.CreateProgram();
        uint vertex = Compile(Gl.VertexShader, ShaderText.Vertex(kind), kind);
        uint fragment = Compile(Gl.FragmentShader, ShaderText.Fragment(kind, clips), kind);
        gl.AttachShader(number, vertex);
        gl.AttachShader(number, fragment);
        gl.LinkProgram(number);
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        int done;
        gl.GetProgramiv(number, Gl.LinkStatus, &done);
        if (done == 0)
            throw new PlatformNotSupportedException(
                $"The graphics driver can't link the shader {kind}: {Log(gl.GetProgramInfoLog, number)}"
            );
        (view, clip, target, pass) = (Find("view"), Find("clip"), Find("target"), Find("pass"));
        parameters = [.. ShaderParameters.Defaults(kind).Keys.Select(name => (name, Find(name))).Where(found => found.Item2 >= 0)];
    }

    /// <param name="target">Width and height in pixels, and how much of the world a pixel shows, and -1 when its rows run downwards.</param>
    public void Use(in Vector4 view, in Vector4 clip, in Vector4 target, int pass)
    {
        gl.UseProgram(number);
        gl.Uniform4f(this.view, view.X, view.Y, view.Z, view.W);
        if (this.clip >= 0)
            gl.Uniform4f(this.clip, clip.X, clip.Y, clip.Z, clip.W);
        if (this.target >= 0)
            gl.Uniform4f(this.target, target.X, target.Y, target.Z, target.W);
        if (this.pass >= 0)
            gl.Uniform4f(this.pass, pass, 0, 0, 0);
    }

    public void Set(Material material)
    {
        if (material == seenMaterial && material.Changes == seenChanges)
            return;
        (seenMaterial, seenChanges) = (material, material.Changes);
        foreach (var (name, place) in parameters)
        {
            var value = material.GetVector(name);
            gl.Uniform4f(place, value.X, value.Y, value.Z, value.W);
        }
    }

    public void Dispose() => gl.DeleteProgram(number);

    private int Find(string name)
    {
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            return gl.GetUniformLocation(number, text);
    }

    private uint Compile(uint type, string text, ShaderKind kind)
    {
        uint shader = gl.CreateShader(type);
        var bytes = Encoding.ASCII.GetBytes(text);
        int length = bytes.Length;
        int done;
        fixed (byte* first = bytes)
        {
            byte* source = first;
            gl.ShaderSource(shader, 1, &source, &length);
        }
        gl.CompileShader(shader);
        gl.GetShaderiv(shader, Gl.CompileStatus, &done);
        if (done == 0)
            throw new PlatformNotSupportedException(
                $"The graphics driver can't read the shader {kind}: {Log(gl.GetShaderInfoLog, shader)}"
            );
        return shader;
    }

    private static string Log(delegate* unmanaged<uint, int, int*, byte*, void> ask, uint number)
    {
        var text = stackalloc byte[2048];
        int length = 0;
        ask(number, 2048, &length, text);
        return Marshal.PtrToStringUTF8((nint)text, length);
    }
}
