/*
 * Turns a JSON list file into packs and shows them as rows, with prices filled in as the store
 * answers. OnRefresh loads the packs and sizes the list; OnShowBegin subscribes to the store's
 * replies and then asks about whatever packs are loaded. Each reply is kept by billing id and
 * redraws the rows, which combine a pack with its kept reply.
 */
using System.Globalization;

namespace Zuvivi.Shop;

/// <summary>A tester's list of billing ids, each with a card that buys it. Nothing in the game opens it.</summary>
public sealed class UIPanel_PayIDList : PopupUIBase
{
    private const string ListFile = "iOSPayID/payidlist";

    /// <summary>
    /// Keyed by billing id as text, so a row that is filled again after a reply still gets its
    /// price and title.
    /// </summary>
    private readonly Dictionary<string, (string Price, string Title)> payInfoDict = [];
    private List<PremiumCurrencyPackDefinition> packs = [];

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private UICustom_WrapContent uiWrapContent { get; set; } = null!;

    /// <summary>Reads the list file's packs, which enter the catalog.</summary>
    public static List<PremiumCurrencyPackDefinition> LoadAllPayID(string json)
    {
        var read = new List<PremiumCurrencyPackDefinition>();
        foreach (var (billingId, value) in Json.ReadDict(json))
        {
            // An entry with an empty key, a value that isn't an object, or an empty object yields
            // no pack.
            if (billingId.Length == 0 || value is not Dictionary<string, object?> { Count: > 0 } entry)
                continue;
            // Without a save id in the file, billing id 60 becomes "SaveID_60", which keeps packs
            // with different billing ids apart in the catalog.
            string saveId = ServerUtils.GetString(entry, "saveId") is { Length: > 0 } given ? given : "SaveID_" + billingId;
            var rewards = new List<GiftReward>();
            foreach (string text in (entry.GetValueOrDefault("rewards") as IEnumerable<object?> ?? []).OfType<string>())
            {
                // Accepts exactly "name,count" with a positive count; "gems" or "egg,0" is dropped
                // without affecting the rest of the pack.
                if (
                    text.Split(',') is [{ Length: > 0 } name, var count]
                    && int.TryParse(count, CultureInfo.InvariantCulture, out int num)
                    && num > 0
                )
                    rewards.Add(new GiftReward { name = name, num = num });
            }
            read.Add(new PremiumCurrencyPackDefinition(saveId, billingId, ServerUtils.GetInt(entry, "gems"), rewards, "", 0));
        }
        return read;
    }

    public override void InitPanel()
    {
        base.InitPanel();
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        // List indexes run downward from 0, so index -2 is position 2 in packs.
        uiWrapContent.Fill = (row, _, index) => FillRow(row, -index);
    }

    public override void OnRefresh()
    {
        base.OnRefresh();
        window.SetTitle(LocalizedText.Get("GemShop/Title"));
        packs = ContentFiles.Find(ListFile) is { } file ? LoadAllPayID(file.Text) : [];
        // The lowest index comes first: 5 packs give the range -4 to 0.
        uiWrapContent.InitWrapContent(1 - packs.Count, 0);
        uiWrapContent.RefreshAllItem();
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        // Subscribing comes before the request so that a reply raised during the call isn't
        // missed; OnHideBegin must remove the same handler.
        UIUtil.OnMarketDisplayAction += MarketPaymentCB;
        UIUtil.SearchMarketPaymentAsyn_List(packs);
    }

    public override void OnHideBegin()
    {
        base.OnHideBegin();
        UIUtil.OnMarketDisplayAction -= MarketPaymentCB;
    }

    private void MarketPaymentCB(int billingId, Dictionary<string, object?> info)
    {
        string id = billingId.ToString(CultureInfo.InvariantCulture);
        string price = info.GetValueOrDefault("price") as string ?? PremiumCurrencyPackDefinition.GetPriceByBillingId(id);
        payInfoDict[id] = (
            price,
            info.GetValueOrDefault("title") is string title ? PackUtil.OptimizePackName(title) : PremiumCurrencyPackDefinition.UnknownPrice
        );
        uiWrapContent.RefreshAllItem();
    }

    private void FillRow(SceneObject row, int position)
    {
        var card = row.Children[0];
        // Positions outside the list, as when it is empty, hide the card instead of indexing
        // packs.
        card.SetActive(position >= 0 && position < packs.Count);
        if (!card.Active)
            return;
        var item = card.Get<UI_PayID_Item>()!;
        item.SetPackInfo(packs[position]);
        if (payInfoDict.TryGetValue(packs[position].BillingID, out var info))
            item.SetPriceInfo(info.Price, info.Title);
    }
}
