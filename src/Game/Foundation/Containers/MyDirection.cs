/*
 * Numbers four directions so that opposites differ only in the lowest bit.
 */
namespace Zuvivi.Foundation;

public enum MyDirection
{
    Left = 0,
    Right = 1,
    Up = 2,
    Down = 3,
}
