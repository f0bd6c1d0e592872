namespace Zuvivi.Worlds;

/// <summary>The UI's roots and cameras, coordinate conversions, and the score counter.</summary>
public sealed partial class GuiManager : Singleton<GuiManager>
{
    public const string k_SortingLayer_UI = "Screen UI";
    public const string k_SortingLayer_Default = "Default";

    /// <summary>Scale of the UI's root, for when there is none.</summary>
    public static readonly Vector3 k_UIRootScale = new(0.00185f, 0.00185f, 1);

    private sealed class State
    {
        public SceneObject? Root;
        public Camera? Camera;
        public bool TicksBonusPoints;
    }

    private static State My => Session.Of<State>();

    /// <summary>The points that are being counted up came as a bonus, which has a sound.</summary>
    public static bool s_currentlyTickingBonusPoints
    {
        get => My.TicksBonusPoints;
        private set => My.TicksBonusPoints = value;
    }

    /// <summary>The screen is nearly square.</summary>
    public static bool Aspect4x3 => GameLoader.UseAspect4x3;

    public static float DPI => Screen.DotsPerInch;

    /// <summary>The root of the scene's own widgets; where it has none, that of the panels.</summary>
    public static SceneObject? UIRoot
    {
        get
        {
            var my = My;
            if (
                !my.Root.Exists()
                && (my.Root = (World.Current.Find("UI Root")?.GetAbove<UiRoot>() ?? World.Current.FindFirst<UiRoot>())?.Object) is null
            )
                Session.Log.Warning("An instance of the UI root is needed in the scene.");
            return my.Root;
        }
    }

    public static Camera? UICamera
    {
        get
        {
            var my = My;
            if (!my.Camera.Exists() && UIRoot is { } root && (my.Camera = root.GetBelow<Camera>()) is null)
                Session.Log.Warning("A camera under the UI root is needed in the scene.");
            return my.Camera.OrNone();
        }
    }

    public static void SwapToBonusPointSoundAndVFX() => s_currentlyTickingBonusPoints = true;

    protected override void OnFrame()
    {
        if (
            Game.GameState == GameStateID.InLevel
            && Game.CurrentLevel is { } level
            && CommonUISystem.Instance?.mainPanel.OrNone() is { } panel
        )
            UpdatePointsMeter(level, panel);
    }

    private static void UpdatePointsMeter(Level level, UIPanel_MainPanel panel)
    {
        if (!UpdateUINumberIncrementally(panel.ScoreLabel_PointsAmount, level.TotalPoints, "Points"))
            s_currentlyTickingBonusPoints = false;
        else if (s_currentlyTickingBonusPoints)
            AudioManager.Play(AudioManager.SFX_Points_MeterTickUp_Bonus);
    }
}
