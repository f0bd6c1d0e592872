namespace Zuvivi.Collections;

// The game itself doesn't call these.
public sealed partial class NDTaskData
{
    public void SatisfyAddOne() => TimesDoneSoFar++;
}
