namespace Zuvivi.Events;

/// <summary>What a spin of the event wheel is paid with.</summary>
public enum DrawWheelType
{
    Coin = 0,
    AD = 1,
}
