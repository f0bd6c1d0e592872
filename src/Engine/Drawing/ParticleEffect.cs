/*
 * Turns the text of a particle file into emitter settings, which ParticleSystem reads while it
 * runs. Find loads a file by name and hands its text to Read, which goes through it line by line
 * and lets Set apply each property to the emitter begun last. Number, Bounds and Numbers convert
 * the words and throw a FormatException on bad input, to which Read adds file and line. Parsed
 * effects are kept in the session and shared by the systems that name them, so a change to an
 * Emitter would show in each of those.
 */
using System.Globalization;

namespace Zuvivi.Engine;

/// <summary>
/// A parsed particle file: one or more emitters. "emitter SPRITE ..." begins one, and each following line sets one of its properties;
/// see content/particles.
/// </summary>
internal sealed class ParticleEffect
{
    internal enum Shape
    {
        Circle,
        Ring,
        Box,
    }

    /// <summary>One source of particles. A pair of numbers is a random range; angles are degrees.</summary>
    internal sealed class Emitter
    {
        public Sprite?[] Sprites = [];
        public Shape Shape;
        /// <summary>
        /// Radii along x and y for a circle or ring, but full width and height for a box: "from box
        /// 4 2" reaches 2 to either side and 1 up and down.
        /// </summary>
        public Vector2 Extent;
        public Vector2 Offset;
        public int Burst;
        public float Rate;
        public float Delay;
        /// <summary>
        /// Has no effect on a looping emitter, which goes on until the system is stopped.
        /// </summary>
        public float Duration = 1;
        public bool Loops;
        public bool IsLocal;
        public Vector2 Life = new(0.5f, 1);
        public Vector2 Speed;
        public Vector2 Size = new(0.2f);
        public Vector2 Turn;
        public Vector2 Spin;
        /// <summary>
        /// The direction of flight, counted from the positive x axis towards positive y; the
        /// default covers the whole turn.
        /// </summary>
        public Vector2 Away = new(0, 360);
        public Vector2 Gravity;
        /// <summary>
        /// Not a random range: X is how far it swings to either side, Y the swings per second of
        /// the particle's age. A Y of 0 turns it off.
        /// </summary>
        public Vector2 Sway;
        public float Drag;
        /// <summary>
        /// Grow, Fade and Colors are spaced evenly over a particle's life. They need at least one
        /// value, which the parser ensures.
        /// </summary>
        public float[] Grow = [1];
        public float[] Fade = [1];
        public Color[] Colors = [Color.White];
        public float Light;
    }

    private sealed class Known
    {
        public readonly Dictionary<string, ParticleEffect?> Effects = new(StringComparer.Ordinal);
    }

    public List<Emitter> Emitters { get; } = [];

    /// <summary>The effect of that name; null, and a line in the log, when there is no such file.</summary>
    public static ParticleEffect? Find(string name)
    {
        var known = Session.Of<Known>().Effects;
        // A null found here is a remembered miss, so a missing file is logged once and not looked
        // up again.
        if (known.TryGetValue(name, out var found))
            return found;
        var file = Resources.Load<TextFile>(name + ".fx");
        if (file is null && name.Length > 0)
            Session.Log.Warning($"There is no particle effect \"{name}\".");
        // If Read throws, nothing is stored and the next call parses the file again.
        return known[name] = file is null ? null : Read(file.Text, $"{name}.fx");
    }

    /// <exception cref="FormatException">Names file and line.</exception>
    public static ParticleEffect Read(string text, string file)
    {
        var effect = new ParticleEffect();
        int number = 0;
        foreach (var line in text.Split('\n'))
        {
            // Counted before blank lines are skipped, so that an error names the line an editor
            // shows.
            number++;
            // Trimming also takes off the '\r' that Windows line ends leave after the split.
            var words = line.Split("//")[0].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            if (words.Length == 0)
                continue;
            try
            {
                if (words[0] == "emitter")
                    effect.Emitters.Add(new Emitter { Sprites = [.. words.Skip(1).Select(Resources.Load<Sprite>)] });
                else if (effect.Emitters.Count == 0)
                    throw new FormatException("an emitter comes first");
                else
                    Set(effect.Emitters[^1], words[0], words[1..]);
            }
            catch (FormatException error)
            {
                throw new FormatException($"{file}({number}): {error.Message}", error);
            }
        }
        return effect;
    }

    /// <summary>
    /// The words come without the property's name. A repeated property replaces the earlier value,
    /// except "wind", which adds up.
    /// </summary>
    private static void Set(Emitter to, string what, string[] words)
    {
        switch (what)
        {
            case "burst":
                to.Burst = (int)Number(words, 0);
                break;
            case "rate":
                to.Rate = Number(words, 0);
                break;
            case "delay":
                to.Delay = Number(words, 0);
                break;
            case "lasts":
                to.Duration = Number(words, 0);
                break;
            case "loop":
                to.Loops = true;
                break;
            case "local":
                to.IsLocal = true;
                break;
            case "life":
                to.Life = Bounds(words);
                break;
            case "speed":
                to.Speed = Bounds(words);
                break;
            case "away":
                to.Away = Bounds(words);
                break;
            case "size":
                to.Size = Bounds(words);
                break;
            case "turn":
                to.Turn = Bounds(words);
                break;
            case "spin":
                to.Spin = Bounds(words);
                break;
            case "gravity":
                to.Gravity = new Vector2(0, -Number(words, 0));
                break;
            case "wind":
                // Adds to what is there, while "gravity" replaces both components: "gravity 5" and
                // then "wind 2" give (2, -5), so wind has to follow gravity.
                to.Gravity += new Vector2(Number(words, 0), 0);
                break;
            case "sway":
                to.Sway = Bounds(words);
                break;
            case "drag":
                to.Drag = Number(words, 0);
                break;
            case "grow":
                to.Grow = Numbers(words);
                break;
            case "fade":
                to.Fade = Numbers(words);
                break;
            case "light":
                to.Light = words.Length > 0 ? Number(words, 0) : 1;
                break;
            case "at":
                to.Offset = new Vector2(Number(words, 0), Number(words, 1));
                break;
            case "from":
                to.Shape = words.ElementAtOrDefault(0) switch
                {
                    "circle" => Shape.Circle,
                    "ring" => Shape.Ring,
                    "box" => Shape.Box,
                    var other => throw new FormatException($"there is no shape \"{other}\""),
                };
                // One number makes it equal both ways, so "from circle 2" has the extent (2, 2);
                // none at all is an error.
                to.Extent = Bounds(words[1..]);
                break;
            case "color":
                to.Colors =
                [
                    .. words.Select(word =>
                        Color.TryParse(word, out var color) ? color : throw new FormatException($"\"{word}\" is no colour")
                    ),
                ];
                // Blend takes a first colour for granted and would index outside an empty array.
                if (to.Colors.Length == 0)
                    throw new FormatException("the colour is missing");
                break;
            default:
                throw new FormatException($"an emitter has no \"{what}\"");
        }
    }

    private static float Number(string[] words, int index) =>
        index < words.Length && float.TryParse(words[index], CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new FormatException(index < words.Length ? $"\"{words[index]}\" is no number" : "a number is missing");

    /// <summary>
    /// A single number serves as both ends: "speed 3" is the range from 3 to 3.
    /// </summary>
    private static Vector2 Bounds(string[] words) => new(Number(words, 0), Number(words, words.Length > 1 ? 1 : 0));

    /// <summary>
    /// Without words it calls Number just to raise its error, so the result is never empty, as
    /// Curve requires.
    /// </summary>
    private static float[] Numbers(string[] words) => words.Length > 0 ? [.. words.Select((_, i) => Number(words, i))] : [Number(words, 0)];
}
