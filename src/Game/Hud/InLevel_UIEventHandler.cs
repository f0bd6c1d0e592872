/*
 * Gives other code static and instance entry points to the level's HUD, among them the widget
 * root, a flag that says a level has just ended, and the panel for a fog area's goal. The flag is
 * kept in the session's State object and not in this class, so it belongs to the running session.
 * The fog path turns the area's goal into a dialog definition and leaves the opening to UIManager.
 */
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

    /// <summary>Tells the player what a fog area still asks for.</summary>
    public static void TryShowFogGoalInfoPanel(Component_FogArea fogArea)
    {
        // A fog area without a goal opens nothing.
        if (fogArea.m_fogGoal is not { } goal)
            return;
        // The count takes the place of the {#} mark in the translated text: a goal of 3 turns
        // "Merge {#} times" into "Merge 3 times".
        string text = LocalizedText.Get(goal.m_locKey_text).Replace("{#}", $"{goal.TimesToComplete}", StringComparison.Ordinal);
        UIManager.Instance?.OpenUIPanel(
            new ModalDefinition_GoalFogInfo(goal.m_countLabelText, text, LocalizedText.Get("UI/Challenge/ElfPower")), UILayer.Popup, ShowUIType.AddFirst, true);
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
