namespace Zuvivi.Ui;

/// <summary>A bar with a text, from the children that such a bar always has.</summary>
public sealed class UI_ProgressBar : Component
{
    private ProgressBar? slider;
    private Label? progressLabel;
    private bool isInit;

    public void SetProgress(float progress)
    {
        Init();
        if (slider.Exists())
            slider.Value = progress;
    }

    public void SetLabel(string label)
    {
        Init();
        progressLabel.SetText(label);
    }

    private void Init()
    {
        if (isInit)
            return;
        isInit = true;
        slider = Object.Find("Slider")?.Get<ProgressBar>();
        progressLabel = Object.Find("Slider/ProgressLabel")?.Get<Label>();
    }
}
