namespace Zuvivi.App;

public sealed partial class Game
{
    /// <summary>Tells the player that the game can't go on. Only a new start leads out of it.</summary>
    [Pending]
    public void ShowFatalFailurePopup() => MyDebug.LogErrorSp("ShowFatalFailurePopup error!");
}
