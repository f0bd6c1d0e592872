namespace Zuvivi.Ui;

/// <summary>The notice that a video couldn't be played. Its owner shows the transition.</summary>
public sealed class Component_VideoFailed : Component
{
    private Action? callback;

    [Authored]
    public Component_UITransition transition { get; private set; } = null!;

    public void Show(Action? callback) => this.callback = callback;

    [Authored]
    public void OnOkay()
    {
        var once = callback;
        callback = null;
        once?.Invoke();
        transition.Hide();
    }
}
