namespace Zuvivi.Tutorial;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class TutorMask
{
    public void HandleHightLight(SceneObject? target)
    {
        if (!target.Exists())
            return;
        originTargetList.Add(target);
        target.SetActive(false);
    }

    public void EndHightLight()
    {
        hightLightUIList.ForEach(static copy => copy.Destroy());
        hightLightUIList.Clear();
        originTargetList.ForEach(static source => source.OrNone()?.SetActive(true));
    }
}
