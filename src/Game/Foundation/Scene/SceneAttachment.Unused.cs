/*
 * Takes listeners off the host's lists; delegates match by method and target, and an unknown one
 * is ignored.
 */
namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class SceneAttachment
{
    public static void RemovePauseListener(Action<bool> pauseAction) => Instance?.pauseListeners.Remove(pauseAction);

    public static void RemoveUpdateListener(Action updateAction) => Instance?.updateListeners.Remove(updateAction);
}
