namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class UI_BannerTip
{
    public void SetInfo_ByFinished(string collectLabel, Action? collectCallBack)
    {
        collectBtnLabel.Text = collectLabel;
        this.collectCallBack = collectCallBack;
        ShowFinished(true);
    }
}
