namespace Zuvivi.Hud;

/// <summary>What the HUD does for a level.</summary>
[Pending]
public sealed partial class InLevel_UIEventHandler : Singleton<InLevel_UIEventHandler>
{
    /// <summary>Bars for dead land that heals.</summary>
    public ObjectPool? progressBarPool { get; set; }

    public float ProgressBarWidth => 300;

    /// <summary>The root of the level's widgets.</summary>
    public static SceneObject? UIRootTF => GuiManager.UIRoot;

    public static bool IsAnyShopShowing => false;

    public static bool fromLevelFlagEnd { get => Session.Of<State>().FromLevelEnd; set => Session.Of<State>().FromLevelEnd = value; }

    public static void ShowBanner(string text)
    {
    }

    public static void OnTomeTipFinish()
    {
    }

    public static void SetBgInfo(bool isHome)
    {
    }

    public static void SetParticleInfo(int width)
    {
    }

    public static void TryShowFogGoalInfoPanel(Component_FogArea fogArea)
    {
    }

    public static void ShowZuviviBook()
    {
    }

    public static void ForceUpdateHomeStarTally(bool playFeedback, bool forceReset)
    {
    }

    private sealed class State
    {
        public bool FromLevelEnd;
    }

    [Pending] public static void ShowDropTargetInfo(Vector3 at, string text) { }
    [Pending] public static void HideDropTargetInfo() { }
    [Pending] public static void ShowVictoryAnimation(string term) { }
    [Pending] public static void ShowProgressionDupeOffer(DrawnObject dupeCase, string? itemId) { }
    [Pending] public void LevelOptionsButtonClicked(bool challengePurchaseRejected) { }
}
