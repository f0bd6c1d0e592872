/*
 * Blends between two numbers by eased progress and passes each result to a callback.
 */
namespace Zuvivi.Engine;

/// <summary>Changes a number through its setter.</summary>
internal sealed class ValueMotion(float from, float to, float seconds, Action<float> set) : Motion
{
    private protected override float Duration => seconds;

    private protected override void Show(float part, float eased, int run)
    {
        // Incremental runs build on each other: 0 to 10 in run 2 at eased 0.5 gives 25.
        float done = Loop == MotionLoop.Incremental ? run + eased : eased;
        set(
            done switch
            {
                0 => from,
                1 => to,
                _ => from + (to - from) * done,
            }
        );
    }
}
