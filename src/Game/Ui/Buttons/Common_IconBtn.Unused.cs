namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class Common_IconBtn
{
    public void SetPipState(bool state) => go_pip.TrySetActive(state);

    public void SetParentState(bool isActive) => uiButton.OrNone()?.Object.Parent.TrySetActive(isActive);
}
