namespace Zuvivi.Engine;

/// <summary>What tweens can fade and tint.</summary>
public interface IColored
{
    Color Color { get; set; }
}
