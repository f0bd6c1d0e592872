namespace Zuvivi.Events;

/// <summary>What <see cref="KXEventManager"/> asks of every type of event alike.</summary>
public interface IEventManager
{
    SceneObject? miniProgressUI { get; }

    bool IsEvent(string eventName);

    bool IsInEvent();

    void InitEventManager(string eventName);

    void RefreshUI();
}
