namespace Zuvivi.Ui;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ClosePanelByClickExternal
{
    public void SetCanDestory(bool canDestory) => this.canDestory = canDestory;

    /// <summary>A callback that replaces hiding the object.</summary>
    public void SetHideAction(Action? hideAction) => this.hideAction = hideAction;
}
