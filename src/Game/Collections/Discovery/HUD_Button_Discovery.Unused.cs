namespace Zuvivi.Collections;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class HUD_Button_Discovery
{
    public void HideBtn() => Object.SetActive(false);
}
