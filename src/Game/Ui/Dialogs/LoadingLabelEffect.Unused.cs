/*
 * Lights a growing row of objects while the component is enabled; OnEnabled restarts the count and
 * the routine, and OnDisabled stops it.
 */
using System.Collections;

namespace Zuvivi.Ui;

/// <summary>Animated dots after a text.</summary>
public sealed class LoadingLabelEffect : Component
{
    private const float Step = 0.5f;
    private const int Most = 4;

    private int currentIndex;

    [Authored]
    private SceneObject[] labelGOs { get; set; } = [];

    public int totalCount => labelGOs.Length;

    protected override void OnEnabled()
    {
        currentIndex = 0;
        if (totalCount > 0)
            StartRoutine(Run());
    }

    protected override void OnDisabled() => StopAllRoutines();

    private IEnumerator Run()
    {
        while (true)
        {
            // Runs 1, 2, 3, 0 in half-second steps, so at most three objects are lit and every
            // fourth step shows none.
            currentIndex = (currentIndex + 1) % Most;
            for (int i = 0; i < labelGOs.Length; i++)
                labelGOs[i].TrySetActive(i < currentIndex);
            yield return Wait.Seconds(Step);
        }
    }
}
