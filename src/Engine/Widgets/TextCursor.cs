namespace Zuvivi.Engine;

/// <summary>Draws the caret, the selection and the line under text that is still being composed.</summary>
internal sealed class TextCursor : Widget
{
    private readonly List<(Rect At, Color Color)> marks = [];

    public void Clear()
    {
        if (marks.Count == 0)
            return;
        marks.Clear();
        MarkChanged();
    }

    public void Add(Rect at, Color color)
    {
        marks.Add((at, color));
        MarkChanged();
    }

    protected override void Paint(WidgetBrush brush)
    {
        foreach (var (at, color) in marks)
            brush.Quad(Texture.White, at, new Rect(0, 0, 1, 1), color);
    }
}
