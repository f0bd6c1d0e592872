namespace Zuvivi.Collections;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class NDTaskData
{
    public void SatisfyAddOne() => TimesDoneSoFar++;
}
