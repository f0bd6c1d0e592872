namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class SceneAttachment
{
    public static void RemovePauseListener(Action<bool> pauseAction) => Instance?.pauseListeners.Remove(pauseAction);

    public static void RemoveUpdateListener(Action updateAction) => Instance?.updateListeners.Remove(updateAction);
}
