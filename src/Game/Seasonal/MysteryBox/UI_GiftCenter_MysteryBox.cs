namespace Zuvivi.Seasonal;

/// <summary>The gift center's page with the three ticket packs and the way to the mystery box.</summary>
public sealed class UI_GiftCenter_MysteryBox : GiftCenterPage
{
    [Authored]
    private KitButton gotoBtn { get; set; } = null!;

    [Authored]
    private UI_GiftCenter_MysteryBoxCard[] cards { get; set; } = [];

    public override void OnStart(PackManager.PackKind kind)
    {
        gotoBtn.SetText(LanguageConsts.Direct.Go);
        gotoBtn.SetClick(MysteryBoxMgr.Instance.OpenPanel);
        var packs = MysteryBoxMgr.Instance.GetPackDefs();
        foreach (var (index, card) in cards.Index())
            card.Object.SetActive(index < packs.Count);
        foreach (var (card, pack) in cards.Zip(packs))
            card.SetInfo(pack, gotoBtn.Get<Widget>()!, () => OnStart(kind));
    }
}
