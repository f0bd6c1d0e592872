namespace Zuvivi.Worlds;

/// <summary>The sign over a cloud that a key opens: it pictures the key, so that one sees which keyhole is this cloud's.</summary>
public sealed class KeyFogSign : Component
{
    private const float Room = 0.74f;
    private const float MostScale = 1.2f;

    /// <summary>Stands in the middle of the sign.</summary>
    [Authored]
    private SceneObject holder { get; set; } = null!;

    [Authored]
    private SpriteRenderer picture { get; set; } = null!;

    public void Show(MatchObjectDefinition key) => Show(key.TemplateName.Replace(' ', '_'));

    public void Show(string sprite)
    {
        picture.Sprite = Resources.Load<Sprite>(sprite);
        if (picture.Sprite is not { Bounds: var bounds })
            return;
        var size = bounds.Max - bounds.Min;
        float scale = MathF.Min(Room / MathF.Max(size.X, size.Y), MostScale);
        holder.LocalScale = new Vector3(scale, scale, 1);
        picture.Object.LocalPosition = new Vector3(-bounds.Center.X, -bounds.Center.Y, 0);
    }
}
