namespace Zuvivi.Ui;

// The game itself doesn't call these.
public sealed partial class ClosePanelByClickExternal
{
    public void SetCanDestory(bool canDestory) => this.canDestory = canDestory;

    /// <summary>A callback that replaces hiding the object.</summary>
    public void SetHideAction(Action? hideAction) => this.hideAction = hideAction;
}
