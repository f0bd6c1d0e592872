namespace Zuvivi.Goals;

/// <summary>One alarm clock on offer.</summary>
[Pending]
public sealed partial class QVAlarmClock
{
    public string id = "";
    public int timeout;
    public string attachedDrawnObjectGuid = "";
}
