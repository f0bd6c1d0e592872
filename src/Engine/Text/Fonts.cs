using HarfBuzzSharp;

namespace Zuvivi.Engine;

/// <summary>The fonts of all languages: the game's own, and system fonts for what it lacks. Works without a window.</summary>
public static class Fonts
{
    /// <summary>Height of a line in parts of the size; capitals stand in its middle.</summary>
    public const float LineHeight = 1.286f;

    /// <summary>How far the baseline lies below the top of a line, in parts of the size.</summary>
    internal const float Ascent = 1;

    /// <summary>Letters smaller than this, in pixels, are drawn strong and plain: a soft pen would clog them.</summary>
    internal const float SmallestSoft = 14;

    private sealed class State : IDisposable
    {
        public readonly List<FontFace> Faces = [];
        public readonly Dictionary<string, FontFace?> Own = [];
        public readonly Dictionary<int, FontFace> ByLetter = [];
        public readonly HarfBuzzSharp.Buffer Buffer = new();
        public readonly TextLayout Scratch = new();
        public string Language = "en";
        public int Version;
        public FontFace? Soft;
        public FontFace? Strong;

        public void Dispose()
        {
            foreach (var face in Faces)
                face.Dispose();
            Buffer.Dispose();
        }
    }

    private static State My => Session.Of<State>();

    /// <summary>Code of the game's language. Chinese, Japanese and Korean share letters but not their shapes.</summary>
    public static string Language
    {
        get => My.Language;
        set
        {
            if (My.Language == value)
                return;
            My.Language = value;
            My.ByLetter.Clear();
            My.Version++;
        }
    }

    /// <summary>A counter that increases when the fonts change and texts must be laid out again.</summary>
    internal static int Version => My.Version;

    internal static HarfBuzzSharp.Buffer Buffer => My.Buffer;

    /// <summary>True when the letters of a language can be shown on this computer.</summary>
    /// <param name="language">Its code: "en", "pt-BR", "zh-CN" ...</param>
    public static bool CanShow(string language) => !SystemFonts.Languages.Contains(language) || SystemFonts.Find(language) is not null;

    /// <summary>Width and height of a text with its line breaks, in the units of its size.</summary>
    /// <param name="width">Where lines wrap; 0 for nowhere.</param>
    public static Vector2 Measure(string text, float size, float width = 0, bool markup = false)
    {
        var layout = My.Scratch;
        layout.Shape(text, markup, strong: false);
        layout.Wrap(width > 0 ? width / size : float.PositiveInfinity);
        return new Vector2(layout.Width, layout.Height) * size;
    }

    /// <summary>The game's own face: soft letters, or strong ones for small sizes.</summary>
    internal static FontFace Own(bool strong)
    {
        var my = My;
        return strong
            ? my.Strong ??= Open("OpenSans-ExtraBold.ttf", pen: 0, gap: 0.02f)
            : my.Soft ??= Open("OpenSans-SemiBold.ttf", pen: 0.09f, gap: 0.07f);
    }

    /// <summary>The face that has a letter: the game's own, else that of the game's language, else any.</summary>
    internal static FontFace For(int letter, FontFace own)
    {
        if (letter < 0x2E80 && (letter < 0x250 || own.Has(letter)))
            return own;
        var my = My;
        if (my.ByLetter.TryGetValue(letter, out var known))
            return known;
        if (own.Has(letter))
            return own;
        // Misses are cached too: a character that no font has is shown as a box.
        return my.ByLetter[letter] = Foreign(letter) ?? own;
    }

    private static FontFace? Foreign(int letter)
    {
        var my = My;
        if (OfLanguage(my.Language) is { } first && first.Has(letter))
            return first;
        foreach (var language in SystemFonts.Languages)
            if (OfLanguage(language) is { } face && face.Has(letter))
                return face;
        foreach (var open in my.Faces)
            if (open.Has(letter))
                return open;
        if (SystemFonts.ForLetter(letter, my.Faces.Count) is not { } any)
            return null;
        my.Faces.Add(any);
        return any;
    }

    private static FontFace? OfLanguage(string language)
    {
        var my = My;
        if (my.Own.TryGetValue(language, out var known))
            return known;
        var face = SystemFonts.Find(language)?.Invoke(my.Faces.Count);
        if (face is not null)
            my.Faces.Add(face);
        my.Own[language] = face;
        return face;
    }

    private static FontFace Open(string file, float pen, float gap)
    {
        var my = My;
        var path = Path.Combine(AppContext.BaseDirectory, "fonts", file);
        var face = FontFace.FromFile(my.Faces.Count, path, 0, pen, gap)
            ?? throw new FileNotFoundException($"The font {file} is missing beside the program.", path);
        my.Faces.Add(face);
        return face;
    }
}
