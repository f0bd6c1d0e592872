namespace Zuvivi.Collections;

/// <summary>The button of the collection book.</summary>
[Pending]
public sealed partial class HUD_Button_Discovery : Singleton<HUD_Button_Discovery>
{
    public void ShowOrHideBtn() { }

    public void RefreshRed(SceneObject? dot) { }
    [Authored] public void Pressed() { }
}
