namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Component_MapStarSet
{
    public void WorldMapV2_ResetScaleAndPosition()
    {
        m_starPairs.ForEach(static pair => pair.Object.LocalScale = kWorldMapV2StarPairScale);
        ResetPosition();
    }
}
