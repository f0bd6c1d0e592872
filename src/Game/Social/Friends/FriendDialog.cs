namespace Zuvivi.Social;

/// <summary>Base of the small social dialogs: destroyed when closed, and closed by a click beside them.</summary>
public abstract class FriendDialog : PopupUIBase
{
    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Normal, UIMultiOpenType.OnlyOne, UICycleType.Destory);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    /// <summary>Closes the dialog; false when it was closing already, as at a second click.</summary>
    protected bool CloseOnce()
    {
        if (UIManager.GetCurrentActiveUI() != this || !isShowUI)
            return false;
        ClickCloseBtnEvent();
        return true;
    }
}
