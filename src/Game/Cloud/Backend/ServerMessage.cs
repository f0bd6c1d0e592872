namespace Zuvivi.Cloud;

/// <summary>What is common to all cloud documents.</summary>
public static partial class ServerMessage
{
    [Pending] public static void InitFireStoreRegisted() { }
}
