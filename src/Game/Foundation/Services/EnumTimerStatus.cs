/*
 * Gives the states of a timer fixed numbers, with STOPPED as the default value.
 */
namespace Zuvivi.Foundation;

public enum EnumTimerStatus
{
    STOPPED = 0,
    STARTED = 1,
    PAUSED = 2,
    EXPIRED = 3,
}
