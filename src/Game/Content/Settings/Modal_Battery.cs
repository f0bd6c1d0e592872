namespace Zuvivi.Content;

/// <summary>The panel on which the player chooses between a smooth game and a lasting battery.</summary>
public sealed class Modal_Battery : PopupUIBase
{
    public const string FillHigh = "---------";
    public const string FillLow = "------";

    [Authored] internal Label? Battery_Label;
    [Authored] internal Label? FPS_Label;
    [Authored] internal Toggle? m_performanceToggle;

    private static State My => Session.Of<State>();

    public static bool IsHighPerformance { get => My.IsHighPerformance; set => My.IsHighPerformance = value; }

    private bool IsToggleOn => m_performanceToggle.OrNone()?.IsOn ?? IsHighPerformance;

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
        SetLabelFills();
        AudioManager.PlayToggleSound(IsToggleOn);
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
    public void Event_XPressed()
    {
        SetToggle();
        ClickCloseBtnEvent();
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        _bgMaskBtn.OnClick(Event_XPressed);
        SetToggle();
        SetLabelFills();
        base.InitPanel();
    }

    private void SetToggle()
    {
        if (m_performanceToggle.Exists())
            m_performanceToggle.IsOn = IsHighPerformance;
    }

    private sealed class State
    {
        public bool IsHighPerformance = true;
    }
}
