namespace Zuvivi.Engine;

/// <summary>How something is coloured: a kind of shader and its parameters. Materials are compared by identity.</summary>
public sealed class Material(string name, ShaderKind shader)
{
    private readonly Dictionary<string, Vector4> values = new(ShaderParameters.Defaults(shader), StringComparer.Ordinal);

    public string Name { get; } = name;

    public ShaderKind Shader { get; } = shader;

    /// <summary>The place in the drawing order between things of the same sorting layer and order.</summary>
    public int Queue
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Stage.MarkAllChanged();
        }
    } = DefaultQueue;

    public const int DefaultQueue = 3000;

    internal int Changes { get; private set; }

    /// <summary>It is used in a cached layer.</summary>
    internal bool IsKept { get; set; }

    /// <summary>The shared default material.</summary>
    public static Material Default(ShaderKind shader) => Session.Of<Defaults>().Of(shader);

    public bool Has(string parameter) => values.ContainsKey(parameter);

    public float GetFloat(string parameter) => values.GetValueOrDefault(parameter).X;

    public void SetFloat(string parameter, float value) => SetVector(parameter, new Vector4(value, 0, 0, 0));

    public void SetColor(string parameter, Color value) => SetVector(parameter, new Vector4(value.R, value.G, value.B, value.A));

    public Vector4 GetVector(string parameter) => values.GetValueOrDefault(parameter);

    public void SetVector(string parameter, Vector4 value)
    {
        values[parameter] = value;
        Changes++;
        if (IsKept)
            Stage.ForgetKept();
    }

    public Material Copy()
    {
        var copy = new Material(Name, Shader) { Queue = Queue };
        foreach (var (parameter, value) in values)
            copy.values[parameter] = value;
        return copy;
    }

    public override string ToString() => Name;

    private sealed class Defaults
    {
        private readonly Material?[] made = new Material?[Enum.GetValues<ShaderKind>().Length];

        public Material Of(ShaderKind shader) => made[(int)shader] ??= new Material(shader.ToString(), shader);
    }
}
