namespace Zuvivi.Ui;

/// <summary>A bar with a text that tells its value.</summary>
public sealed class UI_CommonSlider : Component
{
    [Authored]
    private ProgressBar? _slider { get; set; }

    [Authored]
    private Label? _text { get; set; }

    public void SetSlider(float value, string str = "")
    {
        if (_slider.Exists())
            _slider.Value = value;
        _text.SetText(str);
    }

    public void SetSlider(int value, int maxValue, string str) => SetSlider(maxValue < 1 ? 0 : (float)value / maxValue, str);

    public void SetSlider(int value, int maxValue) => SetSlider(value, maxValue, NumberText.Of($"{value}/{maxValue}"));
}
