using System.Runtime.InteropServices;

namespace Zuvivi.Engine;

/// <summary>A positioned glyph. Lengths are in ems.</summary>
internal struct PlacedGlyph
{
    public FontFace? Face;
    public ushort Id;
    public float Advance;
    public Vector2 Offset;

    /// <summary>Distance of the pen from the beginning of the line.</summary>
    public float X;

    /// <summary>The letter it begins with, as a place in the plain text.</summary>
    public int Letter;

    /// <summary>Place in the list of colours, or -1 for the label's own.</summary>
    public short Color;
}

/// <summary>A line of a text: its glyphs, its letters and its width without blanks at the end.</summary>
internal readonly record struct TextLine(int First, int End, int FirstLetter, int EndLetter, float Width);

/// <summary>
/// A text with its glyphs placed in lines. Shaping is expensive and done once per text; wrapping can be repeated for other widths. Its
/// buffers are reused for the next text.
/// </summary>
internal sealed class TextLayout
{
    // A line that ends between phrases is at least so full; a shorter one ends within the next phrase.
    private const float LeastFilled = 0.35f;

    private readonly List<PlacedGlyph> glyphs = [];
    private readonly List<TextLine> lines = [];
    private readonly List<Color> colors = [];
    private readonly List<(int From, short Color)> colorRuns = [];
    private readonly Stack<short> colorStack = new();
    private char[] letters = new char[32];
    private int count;
    private bool isJapanese;

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(lines);

    public Color ColorOf(short index) => colors[index];

    /// <summary>The text that is shown, without marks for colours.</summary>
    public ReadOnlySpan<char> Letters => letters.AsSpan(0, count);

    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>True when a word was longer than a line.</summary>
    public bool BrokeWord { get; private set; }

    public void Shape(ReadOnlySpan<char> text, bool markup, bool strong)
    {
        ReadLetters(text, markup);
        glyphs.Clear();
        var own = Fonts.Own(strong);
        for (int at = 0; at < count; )
        {
            if (letters[at] == '\n')
            {
                glyphs.Add(new PlacedGlyph { Letter = at++, Color = -1 });
                continue;
            }
            var face = FaceAt(at, own, out int length);
            int end = at + length;
            while (end < count && letters[end] != '\n')
            {
                if (!LineBreaks.IsAttached(letters[end]) && FaceAt(end, own, out length) != face)
                    break;
                end += Math.Max(1, length);
                length = 1;
            }
            ShapeRun(face, at, Math.Min(end, count));
            at = end;
        }
        TakeColors();
    }

    /// <summary>Breaks the text into lines of at most that width, in parts of its size.</summary>
    /// <param name="spacing">Added to the height of each line but the first.</param>
    public void Wrap(float width, float spacing = 0)
    {
        lines.Clear();
        Width = 0;
        BrokeWord = false;
        var all = CollectionsMarshal.AsSpan(glyphs);
        int first = 0;
        float x = 0;
        float ink = 0;
        (int At, float Ink) good = default;
        (int At, float Ink) loose = default;
        (int At, float Ink) poor = default;
        for (int i = 0; i < all.Length; i++)
        {
            ref var glyph = ref all[i];
            if (glyph.Face is null)
            {
                AddLine(first, i, ink, glyph.Letter);
                first = i + 1;
                x = ink = 0;
                continue;
            }
            bool begins = i == first || all[i - 1].Letter != glyph.Letter;
            if (i > first && begins && LineBreaks.Before(Letters, glyph.Letter, isJapanese) is not LineBreak.None and var kind)
            {
                poor = (i, ink);
                loose = kind >= LineBreak.Loose ? poor : loose;
                good = kind == LineBreak.Good ? poor : good;
            }
            bool isBlank = LineBreaks.IsSpace(letters[glyph.Letter]);
            float right = x + glyph.Advance - glyph.Face.Gap;
            if (!isBlank && right > width + 0.0001f && i > first && begins)
            {
                var end =
                    IsFilled(good) ? good
                    : IsFilled(loose) ? loose
                    : poor;
                if (end.At <= first)
                    (end, BrokeWord) = ((i, ink), true);
                int next = end.At;
                AddLine(first, next, end.Ink, all[next].Letter);
                first = next;
                x = ink = 0;
                i = next - 1;
                continue;
            }
            glyph.X = x;
            x += glyph.Advance;
            if (!isBlank)
                ink = right;
        }
        AddLine(first, all.Length, ink, count);
        Height = Fonts.LineHeight * lines.Count + spacing * (lines.Count - 1);

        bool IsFilled((int At, float Ink) end) => end.At > first && end.Ink >= width * LeastFilled;

        void AddLine(int from, int end, float lineWidth, int endLetter)
        {
            int letter =
                lines.Count == 0 ? 0
                : from < glyphs.Count ? glyphs[from].Letter
                : count;
            lines.Add(new TextLine(from, end, letter, endLetter, lineWidth));
            Width = Math.Max(Width, lineWidth);
        }
    }

    /// <summary>Where the caret stands before a letter: its line, and its distance from the line's beginning.</summary>
    public (int Line, float X) CaretBefore(int letter)
    {
        int line = lines.Count - 1;
        while (line > 0 && lines[line].FirstLetter > letter)
            line--;
        float x = 0;
        for (int i = lines[line].First; i < lines[line].End && glyphs[i].Letter < letter; i++)
            x = glyphs[i].X + glyphs[i].Advance;
        return (line, x);
    }

    /// <summary>The letter before which a caret lands when the player points at a place in a line.</summary>
    public int LetterAt(int line, float x)
    {
        var at = lines[Math.Clamp(line, 0, lines.Count - 1)];
        for (int i = at.First; i < at.End; i++)
            if (x < glyphs[i].X + glyphs[i].Advance / 2)
                return glyphs[i].Letter;
        return at.EndLetter;
    }

    private void ReadLetters(ReadOnlySpan<char> text, bool markup)
    {
        if (letters.Length < text.Length)
            letters = new char[Math.Max(text.Length, letters.Length * 2)];
        colors.Clear();
        colorRuns.Clear();
        colorStack.Clear();
        count = 0;
        isJapanese = false;
        for (int i = 0; i < text.Length; i++)
        {
            if (markup && text[i] == '[' && TextMarkup.Read(text, i, out var color) is > 0 and int length)
            {
                if (color is { } begun)
                {
                    colorStack.Push((short)colors.Count);
                    colors.Add(begun);
                }
                else
                {
                    colorStack.TryPop(out _);
                }
                colorRuns.Add((count, colorStack.TryPeek(out short now) ? now : (short)-1));
                i += length - 1;
                continue;
            }
            char letter = text[i] == '\t' ? ' ' : text[i];
            if (letter is '\u2060' or '\uFEFF' || char.IsControl(letter) && letter != '\n')
                continue;
            letters[count++] = letter;
            isJapanese |= LineBreaks.IsHiragana(letter);
        }
    }

    private FontFace FaceAt(int at, FontFace own, out int length)
    {
        int letter = letters[at];
        length = 1;
        if (char.IsHighSurrogate(letters[at]) && at + 1 < count && char.IsLowSurrogate(letters[at + 1]))
        {
            letter = char.ConvertToUtf32(letters[at], letters[at + 1]);
            length = 2;
        }
        return Fonts.For(letter, own);
    }

    private void ShapeRun(FontFace face, int from, int end)
    {
        var buffer = Fonts.Buffer;
        buffer.ClearContents();
        buffer.AddUtf16(letters.AsSpan(0, count), from, end - from);
        buffer.GuessSegmentProperties();
        face.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            float advance = face.InEms(places[i].XAdvance);
            glyphs.Add(
                new PlacedGlyph
                {
                    Face = face,
                    Id = (ushort)infos[i].Codepoint,
                    Letter = (int)infos[i].Cluster,
                    Advance = advance > 0 ? advance + face.Gap : advance,
                    Offset = new Vector2(face.InEms(places[i].XOffset), face.InEms(places[i].YOffset)),
                    Color = -1,
                }
            );
        }
    }

    private void TakeColors()
    {
        if (colorRuns.Count == 0)
            return;
        foreach (ref var glyph in CollectionsMarshal.AsSpan(glyphs))
            for (int run = colorRuns.Count - 1; run >= 0; run--)
                if (colorRuns[run].From <= glyph.Letter)
                {
                    glyph.Color = colorRuns[run].Color;
                    break;
                }
    }
}
