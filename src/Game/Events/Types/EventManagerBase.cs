namespace Zuvivi.Events;

/// <summary>Base of the managers that run one type of event while the player is in its level.</summary>
public abstract class EventManagerBase<T> : SingletonClass<T>, IEventManager
    where T : EventManagerBase<T>, new()
{
    /// <summary>The event that was entered last; it is never cleared.</summary>
    public string eventName { get; protected set; } = "";

    /// <summary>The small progress widget that scored finds fly to; none until it was first shown.</summary>
    public SceneObject? miniProgressUI { get; protected set; }

    /// <summary>The event is of this manager's type.</summary>
    public abstract bool IsEvent(string eventName);

    /// <summary>The player is entering an event of this type.</summary>
    public abstract void InitEventManager(string eventName);

    public virtual bool IsInEvent() => IsEvent(KXEventManager.GetCurrentEventNameInLevel());

    public virtual void RefreshUI() { }

    public bool IsRunning() => eventName.Length > 0;

    public string GetEventName() => eventName;

    /// <summary>Redraws the normal type's widget in this type's levels, and grants the rewards that the score has reached.</summary>
    protected void SetMiniProgressUI()
    {
        if (!ShowMiniProgressUI(UI_NormalEventMiniProgress.Template))
            return;
        string name = KXEventManager.GetCurrentEventNameInLevel();
        miniProgressUI.OrNone()?.Get<UI_NormalEventMiniProgress>()!.Show(name);
        KXEventManager.ClaimEventReward(name);
    }

    /// <summary>Shows the progress widget in this type's levels, making it if need be, and hides it elsewhere.</summary>
    /// <returns>The player is in such a level.</returns>
    protected bool ShowMiniProgressUI(string template)
    {
        bool isShown = IsInEvent();
        // A destroyed one would keep its whole level in memory.
        miniProgressUI = miniProgressUI.OrNone();
        if (isShown && !miniProgressUI.Exists() && CommonUISystem.Instance?.mainPanel.OrNone() is { } hud)
            miniProgressUI = UIPoolManager.Instance!.Spawn(template, hud.Object.Find("LeftPip/UI_EventMinProgress/Container"));
        miniProgressUI.OrNone()?.SetActive(isShown);
        return isShown;
    }
}
