using System.Globalization;

namespace Zuvivi.Engine;

/// <summary>A creature's parts with their joints, and its clips. Places are world units, y up.</summary>
internal sealed class Figure
{
    public sealed record Part(string Name, Vector2 Joint, int Parent, bool IsHidden, Sprite? Sprite);

    private sealed class Known
    {
        public readonly Dictionary<string, (string Clips, List<string[]> Parts)> Texts = new(StringComparer.Ordinal);
        public readonly Dictionary<string, Figure?> Figures = new(StringComparer.Ordinal);
        public readonly Dictionary<string, List<FigureClip.Pattern>> Clips = new(StringComparer.Ordinal);

        public Known()
        {
            foreach (var line in Resources.Load<TextFile>("figures")?.Text.Split('\n') ?? [])
            {
                var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
                if (words is ["figure", var name, var clips])
                    Texts[name] = (clips, Last = []);
                else if (words is ["part", _, _, _, _, ..])
                    Last.Add(words);
            }
        }

        private List<string[]> Last { get; set; } = [];
    }

    private readonly List<Part> parts = [];
    private readonly Dictionary<string, FigureClip> clips = new(StringComparer.Ordinal);

    private Figure(string name) => Name = name;

    public string Name { get; }

    /// <summary>In drawing order.</summary>
    public IReadOnlyList<Part> Parts => parts;

    /// <summary>Indexes of the parts, parents before children.</summary>
    public int[] FromRoot { get; private set; } = [];

    public static Figure? Find(string name)
    {
        var known = Session.Of<Known>();
        if (known.Figures.TryGetValue(name, out var found))
            return found;
        return known.Figures[name] = known.Texts.TryGetValue(name, out var text) ? Read(name, text.Clips, text.Parts) : null;
    }

    public FigureClip? Clip(string name) => clips.GetValueOrDefault(name);

    public IEnumerable<string> ClipNames => clips.Keys;

    private static Figure Read(string name, string clips, List<string[]> parts)
    {
        var figure = new Figure(name);
        foreach (var part in parts)
            figure.parts.Add(
                new Part(
                    part[1],
                    new Vector2(Number(part[2]), -Number(part[3])) / 100,
                    parts.FindIndex(other => other[1] == part[4]),
                    part.Length > 5,
                    Resources.Load<Sprite>($"{name}/{part[1]}")
                )
            );
        figure.FromRoot = [.. Enumerable.Range(0, parts.Count).OrderBy(figure.Depth)];
        var known = Session.Of<Known>().Clips;
        if (!known.TryGetValue(clips, out var patterns))
            known[clips] = patterns = Resources.Load<TextFile>(clips + ".move") is { } moves ? FigureClip.Read(moves.Text) : [];
        foreach (var clip in patterns.Select(pattern => pattern.For(figure.parts)))
            figure.clips[clip.Name] = clip;
        return figure;
    }

    private int Depth(int part)
    {
        int depth = 0;
        for (int at = parts[part].Parent; at >= 0 && depth <= parts.Count; at = parts[at].Parent)
            depth++;
        return depth;
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
