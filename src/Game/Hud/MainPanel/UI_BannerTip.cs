namespace Zuvivi.Hud;

/// <summary>The bubble beside the season button: a task's progress, or a button that collects its reward.</summary>
public sealed partial class UI_BannerTip : UIBase
{
    private SceneObject progressTitleLabel = null!;
    private SceneObject collectBtn = null!;
    private SceneObject checkIcon = null!;
    private Label progressLabel = null!;
    private Label collectBtnLabel = null!;
    private Action? collectCallBack;

    public override void InitPanel()
    {
        var container = Object.FindChild("Container")!;
        progressTitleLabel = container.FindChild("ProgressTitle")!;
        progressLabel = container.FindChild("ProgressLabel")!.Get<Label>()!;
        collectBtn = container.FindChild("CollectBtn")!;
        collectBtnLabel = collectBtn.FindChild("Label")!.Get<Label>()!;
        checkIcon = container.FindChild("CheckIcon")!;
        collectBtn.OnClick(ClickCollectBtn);
        base.InitPanel();
    }

    public void SetInfo_ByProgress(string progress)
    {
        progressLabel.Text = progress;
        ShowFinished(false);
    }

    public void ClickCollectBtn() => collectCallBack?.Invoke();

    private void ShowFinished(bool isFinished)
    {
        collectBtn.SetActive(isFinished);
        checkIcon.SetActive(isFinished);
        progressTitleLabel.SetActive(!isFinished);
        progressLabel.Object.SetActive(!isFinished);
    }
}
