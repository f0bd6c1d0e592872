namespace Zuvivi.Ui;

/// <summary>A picture of which pieces are uncovered one by one. Each child of the root is the frame of a piece.</summary>
public sealed class UI_SimplePuzzleC : Component
{
    private readonly List<SceneObject> maskTfs = [];

    [Authored(Optional = true)]
    private SpriteRenderer? front { get; set; }

    [Authored]
    private SceneObject? maskRoot { get; set; }

    /// <summary>The children hide their part of a picture that lies below them, which allows pieces of any shape.</summary>
    [Authored]
    private bool childrenAreCovers { get; set; }

    public void SetPuzzleState(int indexBaseZero, bool state)
    {
        Init();
        if (indexBaseZero >= 0 && indexBaseZero < maskTfs.Count)
            maskTfs[indexBaseZero].TrySetActive(state != childrenAreCovers);
    }

    public void ShowAll() => SetAll(true);

    public void HideAll() => SetAll(false);

    private void SetAll(bool state)
    {
        Init();
        foreach (var mask in maskTfs)
            mask.TrySetActive(state != childrenAreCovers);
    }

    // The picture shows once in each frame, cut off around it.
    private void Init()
    {
        if (maskTfs.Count > 0 || !maskRoot.Exists())
            return;
        maskTfs.AddRange(maskRoot.Children);
        if (!front.Exists())
            return;
        foreach (var mask in maskTfs)
        {
            var piece = new SceneObject("Piece", mask) { Layer = mask.Layer }.Add<SpriteRenderer>();
            (piece.Sprite, piece.Color, piece.SortingLayer, piece.OrderInLayer, piece.Queue) = (
                front.Sprite,
                front.Color,
                front.SortingLayer,
                front.OrderInLayer,
                front.Queue
            );
            piece.Position = front.Position;
            piece.Object.WorldScale = front.Object.WorldScale;
        }
        front.Visible = false;
    }
}
