namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class QVRotator
{
    public void FlipIfNeeded() => FlipIfNeeded_BasedOnMovement();
}
