namespace Zuvivi.Tutorial;

/// <summary>The dialog that shows tips.</summary>
[Pending]
public static partial class UIPanel_TomeTipDialog
{
    public static bool IsShowing => false;

    [Pending] public static void Tapped() { }
    [Pending] public static void Hide() { }
}
