namespace Zuvivi.Ui;

/// <summary>Removes components that only help while a template is written, and itself.</summary>
public sealed class EditorComponentDisabler : Component
{
    [Authored]
    private Component[] m_componentsToDisable { get; set; } = [];

    protected override void OnStarted()
    {
        if (m_componentsToDisable.Length == 0)
            GuiManager.ErrorMessage("EditorComponentDisabler had no component to disable.");
        foreach (var component in m_componentsToDisable)
            component.OrNone()?.Destroy();
        Destroy();
    }
}
