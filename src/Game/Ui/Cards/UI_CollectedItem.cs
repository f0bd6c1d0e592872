namespace Zuvivi.Ui;

/// <summary>The icon of a collected item, fully opaque also where the item is translucent.</summary>
public sealed class UI_CollectedItem : UIBase
{
    [Authored]
    private Component_DrawnObjectIcon drawnObjectIcon { get; set; } = null!;

    public DrawnObject? drawnObject { get; private set; }

    public void SetItemInfo(string? item)
    {
        if (string.IsNullOrEmpty(item) || (drawnObject = DrawnObject.CreateIcon_ForUI(item, drawnObjectIcon, false)) is null)
            return;
        foreach (var part in drawnObject.m_root.GetAllBelow<SpriteRenderer>(includeInactive: true))
            part.Color = part.Color with { A = 1 };
    }
}
