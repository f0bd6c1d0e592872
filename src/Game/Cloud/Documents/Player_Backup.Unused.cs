namespace Zuvivi.Cloud;

// The game itself doesn't call these.
public sealed partial class Player_Backup
{
    public void Debug_requestRestore() => Request();
}
