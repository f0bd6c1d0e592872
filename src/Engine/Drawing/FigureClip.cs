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
    private enum Curve
    {
        X,
        Y,
        Turn,
        ScaleX,
        ScaleY,
    }

    private readonly float[]?[,] curves;

    private FigureClip(string name, float seconds, int parts)
    {
        Name = name;
        Seconds = seconds;
        curves = new float[parts, 5][];
    }

    public string Name { get; }

    public float Seconds { get; }

    public PartPose At(int part, float time) => new(
        new Vector2(Value(part, Curve.X, time, 0), -Value(part, Curve.Y, time, 0)) / 100,
        -Value(part, Curve.Turn, time, 0),
        new Vector2(Value(part, Curve.ScaleX, time, 1), Value(part, Curve.ScaleY, time, 1)));

    public static List<FigureClip> ReadAll(string text, IReadOnlyList<Figure.Part> parts)
    {
        var all = new List<FigureClip>();
        foreach (var line in text.Split('\n'))
        {
            var words = line.Split("//")[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words is ["clip", var name, var length])
            {
                all.Add(new FigureClip(name, Math.Max(Number(length), 0.01f), parts.Count));
                continue;
            }
            int part = words.Length == 0 ? -1 : Enumerable.Range(0, parts.Count).FirstOrDefault(i => parts[i].Name == words[0], -1);
            if (part < 0 || all.Count == 0)
                continue;
            for (int i = 1; i < words.Length;)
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
                    all[^1].curves[part, (int)known] = values;
            }
        }
        return all;
    }

    private float Value(int part, Curve curve, float time, float rest)
    {
        if (curves[part, (int)curve] is not { } values)
            return rest;
        float at = time / Seconds * (values.Length - 1);
        int index = Math.Clamp((int)at, 0, values.Length - 2);
        float between = (1 - MathF.Cos(Math.Clamp(at - index, 0, 1) * MathF.PI)) / 2;
        return values[index] + (values[index + 1] - values[index]) * between;
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
