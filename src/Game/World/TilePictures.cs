namespace Zuvivi.Worlds;

/// <summary>Lets things of one kind look a little different from place to place, always the same at the same one.</summary>
public sealed class TilePictures : Component
{
    [Authored] public Sprite?[] pictures { get; set; } = [];

    public void Choose(int xCellIndex, int yCellIndex)
    {
        if (pictures.Length > 0 && Object.Get<SpriteRenderer>() is { } renderer)
            renderer.Sprite = pictures[(xCellIndex * 5 + yCellIndex * 3) % pictures.Length];
    }
}
