namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class UI_BannerTip
{
    public void SetInfo_ByFinished(string collectLabel, Action? collectCallBack)
    {
        collectBtnLabel.Text = collectLabel;
        this.collectCallBack = collectCallBack;
        ShowFinished(true);
    }
}
