namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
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
