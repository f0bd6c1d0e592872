namespace Zuvivi.Cloud;

/// <summary>Messages that the publisher sends to this player.</summary>
[Pending]
public sealed partial class Snap_Message : SingletonClass<Snap_Message>
{
    public void ParseGetSnapMessage(Dictionary<string, object?> jsonDict)
    {
    }

    public void ParseDeleteSnapMessage(Dictionary<string, object?> jsonDict)
    {
    }
}
