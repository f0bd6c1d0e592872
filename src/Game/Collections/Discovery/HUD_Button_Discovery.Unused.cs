namespace Zuvivi.Collections;

// The game itself doesn't call these.
public sealed partial class HUD_Button_Discovery
{
    public void HideBtn() => Object.SetActive(false);
}
