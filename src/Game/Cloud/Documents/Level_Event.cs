namespace Zuvivi.Cloud;

/// <summary>The cloud document of the event levels.</summary>
public sealed partial class Level_Event : SingletonClass<Level_Event>
{
    [Pending] public bool is_SyncData => false;
    [Pending] public void Request() { }
}
