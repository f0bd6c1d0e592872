namespace Zuvivi.Loot;

// The game itself doesn't call these.
public sealed partial class UI_JellyFishBall
{
    public void TextOffset(Vector3 delta) => Object.LocalPosition += delta;
}
