namespace Zuvivi.Social;

// What the cloud copy needs.
public static partial class EmailSystem
{
    [Pending] public static void ProgressSnapMessage(DateTime time) { }
}
