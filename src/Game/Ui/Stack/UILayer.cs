namespace Zuvivi.Ui;

/// <summary>What a panel lies on. All layers share the one stack.</summary>
public enum UILayer
{
    Background,
    Normal,
    Popup,
    PopupNear,
    Tip,
    PopupFront,
    MostTop,
    UITutor,
}
