namespace Zuvivi.Hud;

public static partial class CommonUISystem
{
    /// <summary>The main panel; none while there is no HUD.</summary>
    [Pending] public static UIPanel_MainPanel? mainPanel => null;
}
