/*
 * Lookups beside the main ones; the data getter loads on first use and tries again as long as
 * loading gives null.
 */
namespace Zuvivi.Vosk;

// The game itself doesn't call these.
public sealed partial class GameActionManager
{
    public GameActions? GameActionsData
    {
        get
        {
            if (data is null)
                InitWhenGameActionRefresh();
            return data;
        }
    }

    /// <summary>
    /// Also true for everything before the data is loaded.
    /// </summary>
    public bool IsActionDescriptionNotRegisted(string description) => !byDescription.ContainsKey(description);

    public bool DeleteGameActionByDescription(string description) => Delete(GetActionByDescription(description));
}
