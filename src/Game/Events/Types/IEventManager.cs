namespace Zuvivi.Events;

/// <summary>The interface through which <see cref="KXEventManager"/> calls every event type.</summary>
public interface IEventManager
{
    SceneObject? miniProgressUI { get; }

    bool IsEvent(string eventName);

    bool IsInEvent();

    void InitEventManager(string eventName);

    void RefreshUI();
}
