namespace Zuvivi.Engine;

/// <summary>How a tween component loops.</summary>
public enum TweenStyle
{
    Once,
    Loop,
    PingPong,
}
