namespace Zuvivi.Collections;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ScrollItem_ItemDiscoveredChain
{
    public void TryPlayAudioCueForDiscovery() =>
        ScrollItem_ItemDiscovered.PlayUnlockSound(m_def is MonsterDefinition ? AudioManager.SFX_DiscoverNewZuviviReveal : AudioManager.SFX_DiscoverNewObjectReveal);
}
