namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class UIManager
{
    public ClipPanel? CommonUIPanel => CommonUIRoot?.Get<ClipPanel>();

    public float RootScaleX => CommonUIRoot?.Object.LocalScale.X ?? GuiManager.k_UIRootScale.X;

    /// <summary>The stack holds two panels or more.</summary>
    public static bool HasMoreThanTwoUIInStack => uiList.Count > 1;
}
