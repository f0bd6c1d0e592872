namespace Zuvivi.Hud;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_MapStarSet
{
    public void WorldMapV2_ResetScaleAndPosition()
    {
        m_starPairs.ForEach(static pair => pair.Object.LocalScale = kWorldMapV2StarPairScale);
        ResetPosition();
    }
}
