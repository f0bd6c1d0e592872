namespace Zuvivi.Hud;

/// <summary>The panel on which the player chooses between a smooth game and a lasting battery.</summary>
public sealed class Modal_Battery : PopupUIBase
{
    public const string FillHigh = "---------";
    public const string FillLow = "------";

    [Authored]
    private Label Battery_Label { get; set; } = null!;

    [Authored]
    private Label FPS_Label { get; set; } = null!;

    [Authored]
    private ToggleButton m_performanceToggle { get; set; } = null!;

    private static State My => Session.Of<State>();

    public static bool IsHighPerformance
    {
        get => My.IsHighPerformance;
        set => My.IsHighPerformance = value;
    }

    private bool IsToggleOn => m_performanceToggle.isOn;

    public static void SetApplicationFrameRate() => Application.FrameRate = IsHighPerformance ? 60 : 30;

    public static float GetPerformanceAsFloat() => IsHighPerformance ? 1 : 0;

    public static void InitPerformanceWithFloat(float performance) => IsHighPerformance = performance >= 0.5f;

    public void SetLabelFills()
    {
        Battery_Label.SetText(IsToggleOn ? FillLow : FillHigh);
        FPS_Label.SetText(IsToggleOn ? FillHigh : FillLow);
    }

    [Authored]
    public void Event_PerformanceToggled()
    {
        Modal_Settings.Flip(m_performanceToggle);
        SetLabelFills();
    }

    [Authored]
    public void Event_OkayPressed()
    {
        IsHighPerformance = IsToggleOn;
        SetApplicationFrameRate();
        ClickCloseBtnEvent();
    }

    /// <summary>Leaves everything as it was.</summary>
    [Authored]
    public void Event_XPressed() => ClickCloseBtnEvent();

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(Event_XPressed);
    }

    public override void OnRefresh()
    {
        m_performanceToggle.Turn(IsHighPerformance);
        SetLabelFills();
    }

    private sealed class State
    {
        public bool IsHighPerformance = true;
    }
}
