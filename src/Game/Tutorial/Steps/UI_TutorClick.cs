namespace Zuvivi.Tutorial;

/// <summary>Answers one click on its object each time it is armed.</summary>
public sealed class UI_TutorClick : Component, IUiHandler
{
    public Action? OnClick { get; set; }

    public bool Enable { get; set; }

    void IUiHandler.OnUiClick()
    {
        if (!Enable || !VoskUIManager.Instance.IsInteractable)
            return;
        var listeners = OnClick;
        (Enable, OnClick) = (false, null);
        listeners?.Invoke();
    }
}
