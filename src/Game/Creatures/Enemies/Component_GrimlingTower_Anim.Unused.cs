namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public sealed partial class Component_GrimlingTower_Anim
{
    public void PlayTapAnim() => Animator.Play("Tap", loop: false);

    public void PlayDestroyAnim()
    {
        Animator.Play("Destroy", loop: false);
        AudioManager.Play(AudioManager.SFX_GrimlingTowerDestroyed);
    }
}
