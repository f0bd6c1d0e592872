namespace Zuvivi.Engine;

/// <summary>How a tween component goes on at its end.</summary>
public enum TweenStyle
{
    Once,
    Loop,
    PingPong,
}
