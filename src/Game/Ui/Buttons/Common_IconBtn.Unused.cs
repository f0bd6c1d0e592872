namespace Zuvivi.Ui;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Common_IconBtn
{
    public void SetPipState(bool state) => go_pip.TrySetActive(state);

    public void SetParentState(bool isActive) => uiButton.OrNone()?.Object.Parent.TrySetActive(isActive);
}
