/*
 * Plays the unlock sound with one fanfare for an elf as representative and another for other
 * items.
 */
namespace Zuvivi.Collections;

// The game itself doesn't call these.
public sealed partial class ScrollItem_ItemDiscoveredChain
{
    public void TryPlayAudioCueForDiscovery() =>
        ScrollItem_ItemDiscovered.PlayUnlockSound(
            m_def is MonsterDefinition ? AudioManager.SFX_DiscoverNewZuviviReveal : AudioManager.SFX_DiscoverNewObjectReveal
        );
}
