namespace Zuvivi.Engine;

/// <summary>The functions of OpenGL 3.3 that we use, and their constants.</summary>
internal sealed unsafe class Gl
{
    public const uint
        Red = 0x1903, R8 = 0x8229, SwizzleGreen = 0x8E43, SwizzleBlue = 0x8E44, SwizzleAlpha = 0x8E45,
        Texture2D = 0x0DE1, Rgba = 0x1908, Rgba8 = 0x8058, UnsignedByte = 0x1401, UnsignedInt = 0x1405, Float = 0x1406,
        MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803, MaxLevel = 0x813D, LodBias = 0x8501,
        Linear = 0x2601, LinearMipmapNearest = 0x2701, LinearMipmapLinear = 0x2703, ClampToEdge = 0x812F, UnpackAlignment = 0x0CF5, PackAlignment = 0x0D05,
        ArrayBuffer = 0x8892, ElementArrayBuffer = 0x8893, StreamDraw = 0x88E0, StaticDraw = 0x88E4, Triangles = 4,
        Blend = 0x0BE2, One = 1, OneMinusSourceAlpha = 0x0303, ColorBufferBit = 0x4000, Framebuffer = 0x8D40,
        ColorAttachment0 = 0x8CE0, FragmentShader = 0x8B30, VertexShader = 0x8B31, CompileStatus = 0x8B81, LinkStatus = 0x8B82,
        Version = 0x1F02, RendererName = 0x1F01;

    public readonly delegate* unmanaged<uint, byte*> GetString;
    public readonly delegate* unmanaged<void> Finish;
    public readonly delegate* unmanaged<int, uint*, void> GenTextures, DeleteTextures, GenBuffers, DeleteBuffers, GenVertexArrays, DeleteVertexArrays, GenFramebuffers, DeleteFramebuffers;
    public readonly delegate* unmanaged<uint, uint, void> BindTexture, BindBuffer, BindFramebuffer, AttachShader, BlendFunc;
    public readonly delegate* unmanaged<uint, void> BindVertexArray, Enable, Disable, Clear, GenerateMipmap, EnableVertexAttribArray, CompileShader, LinkProgram, UseProgram, DeleteShader, DeleteProgram;
    public readonly delegate* unmanaged<uint, uint, int, void> TexParameteri;
    public readonly delegate* unmanaged<uint, uint, float, void> TexParameterf;
    public readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexImage2D;
    public readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TexSubImage2D;
    public readonly delegate* unmanaged<uint, int, void> PixelStorei;
    public readonly delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    public readonly delegate* unmanaged<uint, int, uint, byte, int, void*, void> VertexAttribPointer;
    public readonly delegate* unmanaged<uint, int, uint, void*, void> DrawElements;
    public readonly delegate* unmanaged<int, int, int, int, void> Viewport;
    public readonly delegate* unmanaged<float, float, float, float, void> ClearColor;
    public readonly delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels;
    public readonly delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture2D;
    public readonly delegate* unmanaged<uint, uint> CreateShader;
    public readonly delegate* unmanaged<uint> CreateProgram;
    public readonly delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    public readonly delegate* unmanaged<uint, uint, int*, void> GetShaderiv, GetProgramiv;
    public readonly delegate* unmanaged<uint, int, int*, byte*, void> GetShaderInfoLog, GetProgramInfoLog;
    public readonly delegate* unmanaged<uint, byte*, int> GetUniformLocation;
    public readonly delegate* unmanaged<int, float, float, float, float, void> Uniform4f;

    /// <param name="find">Finds a function of the present context by its name, 0 when it has none.</param>
    public Gl(Func<string, nint> find)
    {
        nint Get(string name) => find(name) is not 0 and var found
            ? found
            : throw new PlatformNotSupportedException($"The graphics driver has no {name}.");

        GetString = (delegate* unmanaged<uint, byte*>)Get("glGetString");
        Finish = (delegate* unmanaged<void>)Get("glFinish");
        GenTextures = (delegate* unmanaged<int, uint*, void>)Get("glGenTextures");
        DeleteTextures = (delegate* unmanaged<int, uint*, void>)Get("glDeleteTextures");
        GenBuffers = (delegate* unmanaged<int, uint*, void>)Get("glGenBuffers");
        DeleteBuffers = (delegate* unmanaged<int, uint*, void>)Get("glDeleteBuffers");
        GenVertexArrays = (delegate* unmanaged<int, uint*, void>)Get("glGenVertexArrays");
        DeleteVertexArrays = (delegate* unmanaged<int, uint*, void>)Get("glDeleteVertexArrays");
        GenFramebuffers = (delegate* unmanaged<int, uint*, void>)Get("glGenFramebuffers");
        DeleteFramebuffers = (delegate* unmanaged<int, uint*, void>)Get("glDeleteFramebuffers");
        BindTexture = (delegate* unmanaged<uint, uint, void>)Get("glBindTexture");
        BindBuffer = (delegate* unmanaged<uint, uint, void>)Get("glBindBuffer");
        BindFramebuffer = (delegate* unmanaged<uint, uint, void>)Get("glBindFramebuffer");
        AttachShader = (delegate* unmanaged<uint, uint, void>)Get("glAttachShader");
        BlendFunc = (delegate* unmanaged<uint, uint, void>)Get("glBlendFunc");
        BindVertexArray = (delegate* unmanaged<uint, void>)Get("glBindVertexArray");
        Enable = (delegate* unmanaged<uint, void>)Get("glEnable");
        Disable = (delegate* unmanaged<uint, void>)Get("glDisable");
        Clear = (delegate* unmanaged<uint, void>)Get("glClear");
        GenerateMipmap = (delegate* unmanaged<uint, void>)Get("glGenerateMipmap");
        EnableVertexAttribArray = (delegate* unmanaged<uint, void>)Get("glEnableVertexAttribArray");
        CompileShader = (delegate* unmanaged<uint, void>)Get("glCompileShader");
        LinkProgram = (delegate* unmanaged<uint, void>)Get("glLinkProgram");
        UseProgram = (delegate* unmanaged<uint, void>)Get("glUseProgram");
        DeleteShader = (delegate* unmanaged<uint, void>)Get("glDeleteShader");
        DeleteProgram = (delegate* unmanaged<uint, void>)Get("glDeleteProgram");
        TexParameteri = (delegate* unmanaged<uint, uint, int, void>)Get("glTexParameteri");
        TexParameterf = (delegate* unmanaged<uint, uint, float, void>)Get("glTexParameterf");
        TexImage2D = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Get("glTexImage2D");
        TexSubImage2D = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)Get("glTexSubImage2D");
        PixelStorei = (delegate* unmanaged<uint, int, void>)Get("glPixelStorei");
        BufferData = (delegate* unmanaged<uint, nint, void*, uint, void>)Get("glBufferData");
        VertexAttribPointer = (delegate* unmanaged<uint, int, uint, byte, int, void*, void>)Get("glVertexAttribPointer");
        DrawElements = (delegate* unmanaged<uint, int, uint, void*, void>)Get("glDrawElements");
        Viewport = (delegate* unmanaged<int, int, int, int, void>)Get("glViewport");
        ClearColor = (delegate* unmanaged<float, float, float, float, void>)Get("glClearColor");
        ReadPixels = (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)Get("glReadPixels");
        FramebufferTexture2D = (delegate* unmanaged<uint, uint, uint, uint, int, void>)Get("glFramebufferTexture2D");
        CreateShader = (delegate* unmanaged<uint, uint>)Get("glCreateShader");
        CreateProgram = (delegate* unmanaged<uint>)Get("glCreateProgram");
        ShaderSource = (delegate* unmanaged<uint, int, byte**, int*, void>)Get("glShaderSource");
        GetShaderiv = (delegate* unmanaged<uint, uint, int*, void>)Get("glGetShaderiv");
        GetProgramiv = (delegate* unmanaged<uint, uint, int*, void>)Get("glGetProgramiv");
        GetShaderInfoLog = (delegate* unmanaged<uint, int, int*, byte*, void>)Get("glGetShaderInfoLog");
        GetProgramInfoLog = (delegate* unmanaged<uint, int, int*, byte*, void>)Get("glGetProgramInfoLog");
        GetUniformLocation = (delegate* unmanaged<uint, byte*, int>)Get("glGetUniformLocation");
        Uniform4f = (delegate* unmanaged<int, float, float, float, float, void>)Get("glUniform4f");
    }
}
