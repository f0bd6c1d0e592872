namespace Zuvivi.Ui;

/// <summary>Tells when its object is pressed and let go.</summary>
public sealed class UIButtonClickCB : Component, IUiHandler
{
    public Action<bool>? onPressCB { get; set; }

    void IUiHandler.OnUiPress(bool isDown)
    {
        if (Enabled)
            onPressCB?.Invoke(isDown);
    }
}
