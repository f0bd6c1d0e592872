namespace Zuvivi.Presentation;

/// <summary>Short flashes of an item.</summary>
public sealed partial class Flasher : Component
{
    [Pending] public static void FlashWhite(DrawnObject? item) { }
    [Pending] public static void NudgeHue(DrawnObject? item, bool flashAlso) { }
}
