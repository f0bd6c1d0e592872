/*
 * Adds chainable setters that change the definition passed in and return that same object under
 * its own type, so further calls can follow.
 */
namespace Zuvivi.Ui;

// The game itself doesn't call these.
public static partial class DialogBuilders
{
    public static T SetPersist<T>(this T definition, bool value)
        where T : ModalDialogDefinition
    {
        definition.Persist = value;
        return definition;
    }

    public static T SetHideAction<T>(this T definition, Action? hideAction)
        where T : ModalDialogDefinition
    {
        definition.hideAction = hideAction;
        return definition;
    }
}
