namespace Zuvivi.Seasonal;

// The game itself doesn't call these.
public sealed partial class Component_LeafConstructible
{
    public void FinishBuilding()
    {
        Done = true;
        AudioManager.Play(AudioManager.SFX_BuildingFinished);
    }
}
