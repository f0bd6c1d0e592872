namespace Zuvivi.Ui;

/// <summary>All screens as panels on one stack.</summary>
[Pending]
public sealed partial class UIManager : Singleton<UIManager>
{
    /// <summary>A panel is being shown or waits on the stack.</summary>
    public static bool HasUI => false;

    /// <summary>The stack holds a panel.</summary>
    public static bool HasUIInStack => false;

    [Pending] public void CloseUIPanel_StackFirst(int count) { }
    [Pending] public float CloseAllUI(Action? progressCB, bool isUseTween) => 0;
}
