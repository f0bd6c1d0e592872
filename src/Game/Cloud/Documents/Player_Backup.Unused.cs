namespace Zuvivi.Cloud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Player_Backup
{
    public void Debug_requestRestore() => Request();
}
