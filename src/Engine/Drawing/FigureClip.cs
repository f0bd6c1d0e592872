using System.Globalization;

namespace Zuvivi.Engine;

/// <summary>A part's offset from its rest pose: translation, rotation (degrees, counter-clockwise) and scale.</summary>
internal readonly record struct PartPose(Vector2 Offset, float Turn, Vector2 Scale)
{
    public static PartPose Rest => new(Vector2.Zero, 0, Vector2.One);

    public static PartPose Lerp(in PartPose a, in PartPose b, float part) =>
        new(Vector2.Lerp(a.Offset, b.Offset, part), a.Turn + (b.Turn - a.Turn) * part, Vector2.Lerp(a.Scale, b.Scale, part));
}

/// <summary>One animation clip of a figure: curves sampled evenly over its length.</summary>
internal sealed class FigureClip
{
    internal enum Curve
    {
        X,
        Y,
        Turn,
        ScaleX,
        ScaleY,
    }

    private const int Curves = 5;

    private readonly float[]?[]?[] curves;

    private FigureClip(string name, float seconds, float[]?[]?[] curves) => (Name, Seconds, this.curves) = (name, seconds, curves);

    public string Name { get; }

    public float Seconds { get; }

    public PartPose At(int part, float time) =>
        new(
            new Vector2(Value(part, Curve.X, time, 0), -Value(part, Curve.Y, time, 0)) / 100,
            -Value(part, Curve.Turn, time, 0),
            new Vector2(Value(part, Curve.ScaleX, time, 1), Value(part, Curve.ScaleY, time, 1))
        );

    /// <summary>The clips of a file for any figure that moves by them: most figures share one file.</summary>
    public static List<Pattern> Read(string text)
    {
        var all = new List<Pattern>();
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split("//")[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words is ["clip", var name, var length])
            {
                all.Add(new Pattern(name, Math.Max(Number(length), 0.01f)));
                continue;
            }
            if (words.Length == 0 || all.Count == 0)
                continue;
            for (int i = 1; i < words.Length; )
            {
                Curve? curve = words[i++] switch
                {
                    "x" => Curve.X,
                    "y" => Curve.Y,
                    "rot" => Curve.Turn,
                    "sx" => Curve.ScaleX,
                    "sy" => Curve.ScaleY,
                    _ => null,
                };
                var values = words.Skip(i).TakeWhile(word => word[0] is '-' or '.' || char.IsDigit(word[0])).Select(Number).ToArray();
                i += values.Length;
                if (curve is { } known && values.Length > 1)
                    all[^1].Set(words[0], known, values);
            }
        }
        return all;
    }

    private float Value(int part, Curve curve, float time, float rest)
    {
        if (curves[part]?[(int)curve] is not { } values)
            return rest;
        float at = time / Seconds * (values.Length - 1);
        int index = Math.Clamp((int)at, 0, values.Length - 2);
        float between = (1 - MathF.Cos(Math.Clamp(at - index, 0, 1) * MathF.PI)) / 2;
        return values[index] + (values[index + 1] - values[index]) * between;
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>A clip whose curves stand by the names of the parts.</summary>
    public sealed class Pattern(string name, float seconds)
    {
        private readonly Dictionary<string, float[]?[]> curves = new(StringComparer.Ordinal);

        public FigureClip For(IEnumerable<Figure.Part> parts) =>
            new(name, seconds, [.. parts.Select(part => curves.GetValueOrDefault(part.Name))]);

        internal void Set(string part, Curve curve, float[] values)
        {
            if (!curves.TryGetValue(part, out var known))
                curves[part] = known = new float[]?[Curves];
            known[(int)curve] = values;
        }
    }
}
