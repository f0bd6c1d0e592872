namespace Zuvivi.Hud;

/// <summary>Hides its object when the player lets go beside it, or presses Escape.</summary>
public sealed class Component_CloseWithExternalTap : Component
{
    private bool _justCreated = true;
    private Component_UITransition? m_uiTransition;

    public Action? Event_ToCallWhenHideIsActivated { get; set; }

    /// <summary>It stays this time.</summary>
    public bool notDisactiveThisTime { get; set; }

    public void Hide()
    {
        Event_ToCallWhenHideIsActivated?.Invoke();
        if (notDisactiveThisTime)
        {
            notDisactiveThisTime = false;
            return;
        }
        if (Object.Get<UI_GoalInfo>() is not null)
            CommonUISystem.m_activeGoalInfoPanel = -1;
        if (m_uiTransition.Exists())
            m_uiTransition.Hide();
        else
            Object.SetActive(false);
    }

    protected override void OnEnabled()
    {
        ExternalTap.CountHandler(1);
        _justCreated = true;
        m_uiTransition = Object.Get<Component_UITransition>();
    }

    protected override void OnDisabled() => ExternalTap.CountHandler(-1);

    protected override void OnFrame()
    {
        // The tap that opened it mustn't close it, nor the quick clicks after it.
        if (_justCreated)
            _justCreated = false;
        else if (
            Game.AndroidBackButtonOrESCPressed()
            || Input.WasPointerReleased && !PressRouter.Instance.IsRepeatedClick && ExternalTap.IsOutside(Object)
        )
            Hide();
    }
}
