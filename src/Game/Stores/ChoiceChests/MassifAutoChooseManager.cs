namespace Zuvivi.Stores;

/// <summary>Chests on the home map that sell three of four rewards for a day after their fog is gone.</summary>
public sealed partial class MassifAutoChooseManager : SingletonClass<MassifAutoChooseManager>
{
    public const int PickCount = 3;
    private const string SaveIdPrefix = "FreeChoiceChest_";

    private readonly Dictionary<string, MassifAutoChoosePoolData> pools = [];
    private string groupID = "";
    private DrawnObject? chest;

    /// <summary>The picked rewards, in the order of picking.</summary>
    public List<GiftReward> currentSelectItems { get; } = [];

    /// <summary>The pack that was last built.</summary>
    public PremiumCurrencyPackDefinition? packDef { get; private set; }

    public static string GetGroupIDByOwner(DrawnObject chest) =>
        chest.GetTemplateName switch
        {
            "Time_Choice_Chest_1" => "group1",
            "Time_Choice_Chest_2" => "group2",
            "Time_Choice_Chest_3" => "group3",
            _ => "",
        };

    public void TryGetConfig()
    {
        Add(
            new(
                "group1",
                [
                    Reward("Life_Orb_6_Root", 2),
                    Reward("LifeTree_2", 1),
                    Reward("Mystery_Egg_3_Nest", 4),
                    Reward("Mystery_Egg_SuperNest", 1),
                ],
                600,
                1000
            )
        );
        Add(
            new(
                "group2",
                [
                    Reward("Life_Orb_7_Root", 2),
                    Reward("LifeTree_3", 1),
                    Reward("Mystery_Egg_SuperNest", 3),
                    Reward("Mystery_Egg_MegaNest", 2),
                ],
                700,
                2500
            )
        );
        Add(
            new(
                "group3",
                [Reward("Life_Orb_8_Root", 2), Reward("LifeTree_5", 1), Reward("Mystery_Egg_MegaNest", 5), Reward("Super_Egg", 10)],
                800,
                5000
            )
        );

        void Add(MassifAutoChoosePoolData pool) => pools.TryAdd(pool.GroupId, pool);
    }

    public MassifAutoChoosePoolData? GetPool(string groupId) => pools.GetValueOrDefault(groupId);

    public void SetGroupID(string? group) => groupID = group ?? "";

    public string GetGroupID() => groupID;

    public string GetBillingID() =>
        groupID switch
        {
            "group1" => "68",
            "group2" => "98",
            "group3" => "148",
            _ => "",
        };

    public void TapBoxToOpenPanel(DrawnObject item)
    {
        if (GetGroupIDByOwner(item) is not { Length: > 0 } group)
            return;
        // Tapped while its fog is still lifting, it has no timer yet and would count as run out.
        if (GetEndTime(item) is null)
            StartCountdown(item, autoShow: false);
        if (GetEndTime(item) is null)
            return;
        chest = item;
        // Left selected, the chest would take the next click only to be deselected.
        item.Deselect();
        OpenBoxPanel(group, item);
        QVAnalyticsHelper.OpenTimeChoiceChest(item.GetTemplateName);
    }

    public void OpenBoxPanel(string groupId, DrawnObject owner)
    {
        ResetData();
        UIManager.Show(new UIPanelData_MassifAutoChoose(groupId, owner));
    }

    public static void OpenChoosePanel() => UIManager.Instance!.OpenUIPanel("UIPanel_MassifChoosePanel");

    public bool IsSelected(string? name, int count) => IndexOfPick(name, count) >= 0;

    /// <returns>False when the reward would be a fourth pick.</returns>
    public bool TryAddOrRemoveSelectItems(string name, int count)
    {
        if (IndexOfPick(name, count) is >= 0 and var picked)
            currentSelectItems.RemoveAt(picked);
        else if (currentSelectItems.Count < PickCount)
            currentSelectItems.Add(new GiftReward { name = name, num = count });
        else
            return false;
        return true;
    }

    public void ClearSelectItems() => currentSelectItems.Clear();

    public void ResetData() => ClearSelectItems();

    /// <summary>The pack of the picks and the group's gems; null until all picks are made.</summary>
    public PremiumCurrencyPackDefinition? TrySetPackDef() =>
        currentSelectItems.Count < PickCount || GetPool(groupID) is not { } pool
            ? null
            : packDef = PremiumCurrencyPackDefinition.CreatePackDefAndSumGems(
                SaveIdPrefix + groupID,
                GetBillingID(),
                currentSelectItems,
                "timePack",
                pool.diamondNum
            );

    public void OnPaySuccess(PremiumCurrencyPackDefinition pack)
    {
        if (!pack.SaveID.Contains(SaveIdPrefix, StringComparison.Ordinal))
            return;
        if (UIManager.TryGetUI(UIPanelData_MassifAutoChoose.Panel, out var panel))
            UIManager.Instance!.CloseUIPanel(panel);
        // A purchase that is delivered after a restart has no remembered chest.
        var bought = chest.OrNone() is { } item && IsBought(item) ? item : DrawnObject.GetAllDrawnObjects().Find(IsBought);
        if (bought is not null)
        {
            GameActionHandler.RegisterAction_DailyTask(GameActionTypeID.OpenChest, bought, 1);
            BundleService.Instance.StopBundleTimer(GetTimerId(bought));
            bought.DestroyDrawnObject(DeathReasonID.Tapped);
        }
        QVAnalyticsHelper.PurchasedTimedChestReward(pack.GiftRewards);

        // A chest that is still in the fog has no timer, and was never on sale.
        bool IsBought(DrawnObject item) =>
            SaveIdPrefix + GetGroupIDByOwner(item) == pack.SaveID && !item.IsIcon && GetEndTime(item) is not null;
    }

    private static GiftReward Reward([Names(ContentKind.Item)] string item, int count) => new() { name = item, num = count };

    private int IndexOfPick(string? name, int count) => currentSelectItems.FindIndex(pick => pick.name == name && pick.num == count);

    /// <summary>What one kind of chest offers.</summary>
    /// <param name="offNum">The percentage on its badge.</param>
    /// <param name="diamondNum">The gems that come with the picks.</param>
    public sealed record MassifAutoChoosePoolData(string GroupId, List<GiftReward> Rewards, int offNum, int diamondNum);
}
