namespace Zuvivi.Foundation;

/// <summary>An animation over the whole screen that the player closes with its button.</summary>
public sealed class QVScreenTakeoverAnimation : Component
{
    private Action? onTutorialConfirmed;

    public void Init(Action? onTutorialConfirmed) => this.onTutorialConfirmed = onTutorialConfirmed;

    [Authored]
    public void OnTutorialConfirmClicked()
    {
        onTutorialConfirmed?.Invoke();
        Object.Destroy();
    }
}
