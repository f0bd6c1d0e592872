namespace Zuvivi.Seasonal;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class Component_LeafConstructible
{
    public void FinishBuilding()
    {
        Done = true;
        AudioManager.Play(AudioManager.SFX_BuildingFinished);
    }
}
