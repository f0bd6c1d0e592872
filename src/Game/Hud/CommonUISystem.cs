namespace Zuvivi.Hud;

/// <summary>The main HUD. Each level's scene has one.</summary>
[Pending]
public sealed partial class CommonUISystem : Singleton<CommonUISystem>
{
    [Authored] public UIPanel_MainPanel? mainPanel { get; set; }

    /// <summary>Pictures that a player can choose from.</summary>
    [Authored] public int playerProfileCount { get; set; } = 16;

    /// <summary>What covers the screen while levels change.</summary>
    [Authored] public UIPanel_Loading? uiPanel_loadPanel { get; set; }

    /// <summary>The dark ground of the win screen.</summary>
    [Authored] public SceneObject? levelCompleteBackground { get; set; }

    /// <summary>The goal whose text shows; -1 for none.</summary>
    public static int m_activeGoalInfoPanel { get => Session.Of<Goals>().Shown; set => Session.Of<Goals>().Shown = value; }

    private sealed class Goals
    {
        public int Shown = -1;
    }

    public static void RefreshDailyActivityPip(bool force)
    {
    }

    public static void ShowSettingsAndProfile()
    {
    }

    public void ShowMainPanel() => mainPanel.TrySetActive(true);

    public void HideLevelCompleteBackground() => levelCompleteBackground.TrySetActive(false);

    public void TryRefreshIconTimeShop()
    {
    }

    /// <summary>Counts the home's stars anew.</summary>
    public void ResetGoal()
    {
    }

    /// <summary>Writes every text of the HUD anew.</summary>
    public static void Refresh_ByChangeLanguage()
    {
    }

    [Pending] public static void ShowZuviviBookButton() { }
    [Pending] public static void RefreshElvesBookPIP() { }
    [Pending] public static Vector3? SellButtonWorldPosition => null;
    [Pending] public static SceneObject? StoneBarIcon => null;
    [Pending] public static SceneObject? ExitEventButton => null;
}
