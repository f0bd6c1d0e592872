namespace Zuvivi.Engine;

/// <summary>A text renderer that can rasterise its glyphs again for its on-screen size.</summary>
internal interface ISharpened
{
    /// <summary>Grows when it moves or is scaled.</summary>
    int Moves { get; }

    void Sharpen();

    /// <summary>Rebuilds its quads, which requests the glyphs it needs.</summary>
    void AskAgain();
}

/// <summary>
/// Rasterises glyphs again once their text has settled at a new size; otherwise an opening panel or a zooming board would need new
/// glyphs each frame.
/// </summary>
internal static class TextSharpness
{
    private const int FramesOfRest = 4;

    private sealed class State
    {
        public readonly List<ISharpened> Shown = [];
        public readonly List<(ISharpened Text, int Moves, int Frames)> Waiting = [];
        public float ViewSize;
        public int ViewRests;
        public int FramesToCount;
    }

    private static State My => Session.Of<State>();

    public static void Join(ISharpened text) => My.Shown.Add(text);

    public static void Leave(ISharpened text)
    {
        var my = My;
        my.Shown.Remove(text);
        my.Waiting.RemoveAll(waiting => waiting.Text == text);
    }

    /// <summary>The text was drawn at another size than its letters; it is sharpened once it rests.</summary>
    public static void Later(ISharpened text)
    {
        var waiting = My.Waiting;
        for (int i = 0; i < waiting.Count; i++)
            if (waiting[i].Text == text)
                return;
        waiting.Add((text, text.Moves, 0));
    }

    public static void Update()
    {
        var my = My;
        CountGlyphs(my);
        NoteZoom(my);
        for (int i = my.Waiting.Count - 1; i >= 0; i--)
        {
            var (text, moves, frames) = my.Waiting[i];
            if (text.Moves != moves)
            {
                my.Waiting[i] = (text, text.Moves, 0);
            }
            else if (frames < FramesOfRest)
            {
                my.Waiting[i] = (text, moves, frames + 1);
            }
            else
            {
                my.Waiting.RemoveAt(i);
                text.Sharpen();
            }
        }
    }

    private static void CountGlyphs(State my)
    {
        if (!Session.Has<GlyphAtlas>())
            return;
        // The texts request their glyphs when the next frame is drawn.
        if (my.FramesToCount > 0)
        {
            if (--my.FramesToCount == 0)
                GlyphAtlas.Current.FreePages();
            return;
        }
        if (!GlyphAtlas.Current.BeginsCount())
            return;
        my.FramesToCount = 2;
        foreach (var text in my.Shown)
            text.AskAgain();
    }

    // The board's camera moves without its labels noticing.
    private static void NoteZoom(State my)
    {
        float size = Camera.Main?.Size ?? 0;
        if (size != my.ViewSize)
            (my.ViewSize, my.ViewRests) = (size, 0);
        else if (my.ViewRests <= FramesOfRest && ++my.ViewRests == FramesOfRest)
            foreach (var text in my.Shown)
                if (text is WorldText or Label { Panel.Root: null })
                    text.Sharpen();
    }
}
