/*
 * Drives the hop as a routine on unscaled frame time. While the object is inactive the label is
 * written at once instead, so new progress still shows.
 */
using System.Collections;

namespace Zuvivi.BattlePass;

/// <summary>Makes the task's picture on the pass button hop, and writes the new progress at the top of the hop.</summary>
public sealed class UI_MainPanel_BattleIconTween : Component
{
    private const float HalfTime = 0.12f;
    private const float Growth = 0.4f;

    public void Play()
    {
        StopAllRoutines();
        if (Object.ActiveInHierarchy)
            StartRoutine(Hop());
        else
            SetProgressLabel();
    }

    public static void SetProgressLabel()
    {
        // An empty label stays empty; only text already on show is replaced.
        if (BattlePassSystem.Instance?.progressLabel.OrNone() is { Text.Length: > 0 } label)
            label.Text = BattlePassActivity.Instance.UITimesProgress;
    }

    /// <summary>
    /// Disabling can cut a hop short, which would leave the picture enlarged.
    /// </summary>
    protected override void OnDisabled() => Object.LocalScale = Vector3.One;

    private IEnumerator Hop()
    {
        bool isWritten = false;
        for (float time = 0; time < 2 * HalfTime; )
        {
            yield return null;
            time = Math.Min(time + Session.Clock.UnscaledFrameTime, 2 * HalfTime);
            // Rises from 1 to 1.4 at 0.12 and is back at exactly 1 at 0.24, where the time is
            // capped.
            float scale = 1 + Growth * (1 - Math.Abs(time / HalfTime - 1));
            Object.LocalScale = new Vector3(scale, scale, 1);
            if (isWritten || time < HalfTime)
                continue;
            isWritten = true;
            SetProgressLabel();
        }
    }
}
