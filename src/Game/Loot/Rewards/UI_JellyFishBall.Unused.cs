namespace Zuvivi.Loot;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class UI_JellyFishBall
{
    public void TextOffset(Vector3 delta) => Object.LocalPosition += delta;
}
