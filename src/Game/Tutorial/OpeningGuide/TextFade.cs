using System.Collections;

namespace Zuvivi.Tutorial;

/// <summary>Types its label's text letter by letter.</summary>
public sealed class TextFade : Component
{
    [Authored]
    private Label textLabel { get; set; } = null!;

    public bool IsShowing { get; private set; }

    /// <param name="showInterval">Seconds for each letter.</param>
    /// <param name="duration">Seconds that the whole text stays.</param>
    public void Show(string text, float showInterval, float duration)
    {
        StopAllRoutines();
        IsShowing = duration > 0 && text.Length > 0;
        Object.Parent!.SetActive(IsShowing);
        if (IsShowing)
            StartRoutine(Type(text, showInterval, duration));
    }

    private IEnumerator Type(string text, float interval, float duration)
    {
        for (int length = 1; length <= text.Length; length++)
        {
            textLabel.Text = text[..length];
            yield return Wait.Seconds(interval);
        }
        yield return Wait.Seconds(duration);
        IsShowing = false;
    }
}
