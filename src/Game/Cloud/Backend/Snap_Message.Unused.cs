namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public sealed partial class Snap_Message
{
    public void GetSnapMessage(string snapkey) => Game.SnapMessage_Get(snapkey);
}
