namespace Zuvivi.Ui;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class UIManager
{
    public ClipPanel? CommonUIPanel => CommonUIRoot?.Get<ClipPanel>();

    public float RootScaleX => CommonUIRoot?.Object.LocalScale.X ?? GuiManager.k_UIRootScale.X;

    /// <summary>The stack holds two panels or more.</summary>
    public static bool HasMoreThanTwoUIInStack => uiList.Count > 1;
}
