namespace Zuvivi.Events;

public sealed partial class ActiveInfo
{
    [Pending] public bool IsEnd => true;
}
