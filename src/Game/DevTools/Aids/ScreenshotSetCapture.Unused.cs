using System.Collections;

namespace Zuvivi.DevTools;

/// <summary>Stops the game's time and hides distracting buttons while a series of pictures is taken.</summary>
public sealed class ScreenshotSetCapture : Component
{
    /// <summary>Takes the pictures, over as many frames as it needs.</summary>
    public IEnumerator? Shots { get; set; }

    protected override void OnStarted() => StartRoutine(Capture());

    private IEnumerator Capture()
    {
        var hud = CommonUISystem.Instance?.mainPanel.OrNone();
        SceneObject[] hidden =
        [
            .. new Component?[] { hud?.DiscoveryHudButton, hud?.ScrollLockButton }
                .Select(button => button.OrNone()?.Object)
                .OfType<SceneObject>()
                .Where(button => button.ActiveInHierarchy),
        ];
        Session.Clock.TimeScale = 0;
        Array.ForEach(hidden, button => button.SetActive(false));
        do yield return null;
        while (Shots?.MoveNext() == true);
        Session.Clock.TimeScale = 1;
        Array.ForEach(hidden, button => button.TrySetActive(true));
        Destroy();
    }
}
