namespace Zuvivi.Cloud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Snap_Message
{
    public void GetSnapMessage(string snapkey) => Game.SnapMessage_Get(snapkey);
}
