namespace Zuvivi.Items;

/// <summary>Shows either a reward as its live item or a plain picture, fitted into its widget.</summary>
public sealed class KitIcon : Component
{
    private static readonly Color shadow = new(0.1f, 0.1f, 0.1f, 0.4f);

    private readonly List<(SpriteRenderer Part, Color Own)> darkened = [];
    private bool isSilhouette;

    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private Component_DrawnObjectIcon item { get; set; } = null!;

    /// <summary>The item shown; null for a plain picture.</summary>
    public DrawnObject? Item => item.DrawnObj;

    /// <param name="name">An item's template name, or a currency as rewards name it ("gems", "gold").</param>
    public void ShowReward(string name)
    {
        picture.Sprite = null;
        DrawnObject.CreateIcon_ForUI(name, item, false);
        SetSilhouette(isSilhouette);
    }

    public void ShowPicture(string sprite)
    {
        item.DestroyDrawnObject();
        picture.SpriteName = sprite;
    }

    public void Clear()
    {
        item.DestroyDrawnObject();
        picture.Sprite = null;
    }

    public void SetSilhouette(bool silhouette)
    {
        isSilhouette = silhouette;
        picture.Color = silhouette ? shadow : Color.White;
        foreach (var (part, own) in darkened)
            if (part.Exists())
                part.Color = own;
        darkened.Clear();
        if (!silhouette || Item is null)
            return;
        foreach (var part in Item.m_root.GetAllBelow<SpriteRenderer>(includeInactive: true))
        {
            darkened.Add((part, part.Color));
            part.Color = shadow;
        }
    }
}
