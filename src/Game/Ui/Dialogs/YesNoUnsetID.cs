/*
 * Holds a yes-or-no choice whose default value, 0, is UNSET.
 */
namespace Zuvivi.Ui;

public enum YesNoUnsetID
{
    UNSET = 0,
    Yes = 1,
    No = 2,
}
