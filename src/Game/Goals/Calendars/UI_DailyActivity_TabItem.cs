namespace Zuvivi.Goals;

/// <summary>A tab of the daily panel. While it is locked it shows a padlock for its name, and a click only tells that it opens later.</summary>
public sealed class UI_DailyActivity_TabItem : UIBase
{
    private Action? ClickBtnCB;
    private bool isLight;

    public bool IsLocked => lockMark.Active;

    [Authored]
    private SceneObject lightBg { get; set; } = null!;

    [Authored]
    private SceneObject darkBg { get; set; } = null!;

    [Authored]
    private SceneObject lockMark { get; set; } = null!;

    /// <summary>One label on each background.</summary>
    [Authored]
    private Label[] lbl_TabName { get; set; } = [];

    public void SetTabItem(bool showLight, string tabName, Action? clickBtnCB)
    {
        ClickBtnCB = clickBtnCB;
        foreach (var label in lbl_TabName)
            label.Text = tabName;
        SetTabBg(showLight);
    }

    public void SetTabBg(bool showLight)
    {
        isLight = showLight;
        lightBg.SetActive(showLight && !IsLocked);
        darkBg.SetActive(!showLight && !IsLocked);
    }

    public void SetLockState(bool showLock)
    {
        lockMark.SetActive(showLock);
        SetTabBg(isLight);
    }

    [Authored]
    public void Click()
    {
        if (IsLocked)
            PopupExtension.TellFunctionNotOpen();
        else
            ClickBtnCB?.Invoke();
    }
}
