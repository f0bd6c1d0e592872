namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public sealed partial class Component_GrimlingTower
{
    public void CycleTapText()
    {
        for (int i = 0; i < TapTexts.Length; i++)
            TapTexts[i].SetActive(i == tapCount % TapTexts.Length);
    }

    public void HideTapText()
    {
        foreach (var text in TapTexts)
            text.SetActive(false);
    }
}
