namespace Zuvivi.Loot;

/// <summary>
/// The one path by which rewards are paid: currencies into the wallet, items into the scene or onto the record of the
/// place where they belong. Each grant is saved at once, with the player and the level; to save a price or a mark in the
/// same transaction, put <see cref="QVSaveLoad.Together"/> around all of it.
/// </summary>
public static partial class GameRewardHelper
{
    private const float GardenHalfDelay = 2;

    public static void AddOrbFromGiftReward(GiftReward reward, string reason, bool giveInCurrentLevel, bool isDoubleReward = false, string gemsReason = "",
        bool showRewardPanel = false, bool directSend = false, bool forceHideShowPanel = true, Vector3 objectPos = default) =>
        AddOrbFromGiftReward([reward], reason, giveInCurrentLevel, isDoubleReward, gemsReason, showRewardPanel, directSend, forceHideShowPanel, objectPos);

    /// <summary>Credits currencies, and turns items into a loot orb in the level or at home.</summary>
    /// <param name="reason">The term of the orb's label, one of the <c>Tip_</c> constants.</param>
    /// <param name="gemsReason">What the wallet notes.</param>
    public static void AddOrbFromGiftReward(List<GiftReward>? rewards, string reason, bool giveInCurrentLevel, bool isDoubleReward = false, string gemsReason = "",
        bool showRewardPanel = false, bool directSend = false, bool forceHideShowPanel = true, Vector3 objectPos = default)
    {
        if (rewards is not { Count: > 0 })
            return;
        using var save = QVSaveLoad.Together();
        var items = new List<string>();
        var shown = new List<GiftReward>();
        int gems = 0;
        foreach (var reward in rewards)
        {
            if (string.IsNullOrEmpty(reward.name) || reward.num < 1)
                continue;
            int count = isDoubleReward ? reward.num * 2 : reward.num;
            if (UIUtil.JustifyRewardType(reward.name) == RewardNameType.Gems)
                gems += count;
            if (Pay(reward.name, count, gemsReason, items) is { } name)
                shown.Add(new GiftReward { name = name, num = reward.num });
        }
        if (Game.UseRewardContainer && directSend)
        {
            AddOrbReadyToSceneDirectSend(items, reason);
            if (Ball.HasLevelRewards)
                Ball.TrySendAllLevelReward();
            return;
        }
        if (giveInCurrentLevel)
            AddOrbIntoSceneByContainer(items, reason, default, objectPos);
        else
            AddOrbIntoHomeOrSave2BringHome(items, reason);
        if (showRewardPanel)
            PackUtil.ShowRewards(gems, shown, "", null, forceHideShowPanel);
    }

    public static void AddOrbFromGiftItem(List<GiftItem>? gifts, string reason, bool giveInCurrentLevel, bool isDoubleReward, string gemsReason,
        bool showRewardPanel = false, bool forceHideShowPanel = true) =>
        AddOrbFromGiftReward(gifts?.ConvertAll(static gift => new GiftReward(gift.name, gift.num)), reason, giveInCurrentLevel, isDoubleReward, gemsReason,
            showRewardPanel, false, forceHideShowPanel);

    public static void AddOrbFromGoodsData(GoodsData? goods, string reason, bool giveInCurrentLevel, bool isDoubleReward, string gemsReason,
        bool showRewardPanel = false, bool forceHideShowPanel = true) =>
        AddOrbFromGoodsData(goods is null ? [] : new List<GoodsData> { goods }, reason, giveInCurrentLevel, isDoubleReward, gemsReason, showRewardPanel, forceHideShowPanel);

    public static void AddOrbFromGoodsData(List<GoodsData>? goods, string reason, bool giveInCurrentLevel, bool isDoubleReward, string gemsReason,
        bool showRewardPanel = false, bool forceHideShowPanel = true) =>
        AddOrbFromGiftReward(GameUtil.ConvertGoodsDataToGiftReward(goods), reason, giveInCurrentLevel, isDoubleReward, gemsReason, showRewardPanel, false, forceHideShowPanel);

    /// <summary>Gives a pack's contents where its first item says.</summary>
    public static void AddOrbFromBundleItem(List<BundleItem>? bundleItems, string reason, bool isDoubleReward, string gemsReason)
    {
        if (bundleItems is not [var first, ..])
            return;
        using var save = QVSaveLoad.Together();
        var items = ConvertBundle(bundleItems, isDoubleReward, gemsReason);
        if (first.RewardTarget is BundleItem.RewardTargetType.Event or BundleItem.RewardTargetType.GardenAndEvent)
            AddOrbIntoEventOrSave2BringEvent(items, reason);
        if (first.RewardTarget == BundleItem.RewardTargetType.Event)
            return;
        if (first.RewardTarget != BundleItem.RewardTargetType.GardenAndEvent || Game.InAHomeArea)
        {
            AddOrbIntoHomeOrSave2BringHome(items, reason);
            return;
        }
        // Only the show of the garden's half waits, so that neither a crash nor a scene change loses or doubles it.
        SaveToBringHome(items);
        var level = Game.CurrentLevel;
        DelayInvoke.DelayDo(() =>
        {
            if (Game.CurrentLevel == level)
                ShowSavedForHome(items, reason);
        }, GardenHalfDelay);
    }

    /// <param name="GardenAndEventFlag">The items are on the bring-home record already.</param>
    public static void AddOrbIntoHomeOrSave2BringHome(List<string>? items, string reason, bool GardenAndEventFlag = false)
    {
        if (KnownItems(items) is not { Count: > 0 } known)
            return;
        if (Game.InAHomeArea)
        {
            AddOrbIntoScene(known, reason);
            return;
        }
        if (!GardenAndEventFlag)
            SaveToBringHome(known);
        ShowSavedForHome(known, reason);
    }

    public static void AddOrbIntoHomeOrSave2BringHome(string item, string reason)
    {
        if (Game.InAHomeArea)
        {
            AddOrbIntoScene(item, reason);
        }
        else if (IsItem(item))
        {
            ShowInLevelBall([item], reason);
            SaveToBringHome([item]);
        }
    }

    public static void AddOrbIntoHomeOrSave2BringHome(string item, int amount, string reason) => AddOrbIntoHomeOrSave2BringHome(Repeat(item, amount), reason);

    public static void AddOrbIntoHomeOrSave2BringHome(SaveData_DrawnObject? item, string reason)
    {
        if (item is null)
            return;
        using var save = QVSaveLoad.Together();
        if (Game.InAHomeArea)
            AddOrbIntoScene([item], reason, Vector3.Zero);
        else
            SaveLoad.AddItemToSavedBringHomeRewards(item);
    }

    public static void AddOrbIntoHomeOrSave2BringHome(string[]? items, string reason) => DropAtHomeOrSave(items?.ToList(), reason);

    public static void AddOrbIntoHomeOrSave2BringHome(List<MatchObjectDefinition>? definitions, string reason) => DropAtHomeOrSave(NamesOf(definitions), reason);

    public static void AddOrbIntoHomeOrSave2BringHome(RewardItem[]? rewardItems, string reason) => AddOrbIntoHomeOrSave2BringHome(rewardItems?.ToList(), reason);

    public static void AddOrbIntoHomeOrSave2BringHome(List<RewardItem>? rewardItems, string reason) => DropAtHomeOrSave(ItemsOf(rewardItems), reason);

    public static void AddOrbIntoHomeOrSave2BringHome(List<BundleItem>? bundleItems, string reason, bool isDoubleReward, string gemsReason, bool GardenAndEventFlag = false)
    {
        using var save = QVSaveLoad.Together();
        AddOrbIntoHomeOrSave2BringHome(ConvertBundle(bundleItems, isDoubleReward, gemsReason), reason, GardenAndEventFlag);
    }

    public static void AddOrbIntoEventOrSave2BringEvent(List<string>? items, string reason)
    {
        if (!Game.InAnEventArea)
            SaveToBringToEvent(KnownItems(items));
        else if (Game.UseRewardContainer)
            AddOrbReadyToSceneDirectSend(items, reason);
        else
            AddOrbIntoScene(items, reason);
    }

    public static void AddOrbIntoEventOrSave2BringEvent(string item, string reason)
    {
        if (Game.InAnEventArea)
            AddOrbIntoScene(item, reason);
        else if (IsItem(item))
            SaveToBringToEvent([item]);
    }

    public static void AddOrbIntoEventOrSave2BringEvent(string item, int amount, string reason) => AddOrbIntoEventOrSave2BringEvent(Repeat(item, amount), reason);

    public static void AddOrbIntoEventOrSave2BringEvent(List<BundleItem>? bundleItems, string reason, bool isDoubleReward, string gemsReason)
    {
        using var save = QVSaveLoad.Together();
        AddOrbIntoEventOrSave2BringEvent(ConvertBundle(bundleItems, isDoubleReward, gemsReason), reason);
    }

    /// <summary>Away from home, pays a pack's gems and saves its items to be brought home. False at home.</summary>
    public static bool SaveOrbAndReadyToBring(List<BundleItem>? bundleItems, string reason, bool isDoubleReward, string gemsReason)
    {
        if (Game.InAHomeArea)
            return false;
        using var save = QVSaveLoad.Together();
        SaveToBringHome(ConvertBundle(bundleItems, isDoubleReward, gemsReason));
        return true;
    }

    /// <summary>Pays a currency, or adds an item to the list.</summary>
    /// <returns>The name under which the rewards panel lists it, if it does.</returns>
    private static string? Pay(string name, int count, string gemsReason, List<string> items)
    {
        var kind = UIUtil.JustifyRewardType(name);
        switch (kind)
        {
            case RewardNameType.Gems:
                PayGems(count, gemsReason);
                return null;
            case RewardNameType.Coin:
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Emblems, count, gemsReason);
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Emblems);
                return name;
            case RewardNameType.Stone:
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Stone, count, gemsReason);
                return name;
            case RewardNameType.Energy:
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Energy, count, "");
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Energy);
                return "Icon_Level_Energy";
            case RewardNameType.ElfInfinityEnergy:
                ElfInfinityEnergy.Instance.AddInfinityTime(count);
                return null;
            case RewardNameType.HalloweenHammer:
                Halloween2024Manager.Instance.GainHammer(count, "reward");
                return null;
        }
        // The icon of a pass need not be an item.
        if (kind == RewardNameType.Template ? !IsItem(name) : MatchObjectDefinition.GetDefinition(name) is null)
            return null;
        items.AddRange(Repeat(name, count));
        return name;
    }

    private static void PayGems(int count, string gemsReason)
    {
        Currencies.UpdateCurrencyAmount(CurrencyID.Premium, count, gemsReason);
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Premium);
    }

    /// <summary>Pays a pack's gems, which are never doubled, and returns its items.</summary>
    private static List<string> ConvertBundle(List<BundleItem>? bundleItems, bool isDoubleReward, string gemsReason)
    {
        var items = new List<string>();
        foreach (var item in bundleItems ?? [])
        {
            if (item is not { Amount: > 0 })
                continue;
            if (UIUtil.JustifyRewardType(item.BundleItemID) == RewardNameType.Gems)
                PayGems(item.Amount, gemsReason);
            else if (IsItem(item.BundleItemID))
                items.AddRange(Repeat(item.BundleItemID, isDoubleReward ? item.Amount * 2 : item.Amount));
        }
        return items;
    }

    private static void DropAtHomeOrSave(List<string>? items, string reason)
    {
        if (Game.InAHomeArea)
            AddOrbIntoScene(items, reason);
        else
            SaveToBringHome(KnownItems(items));
    }

    private static void SaveToBringHome(List<string> items) => SaveEach(items, SaveLoad.AddItemToSavedBringHomeRewards);

    private static void SaveToBringToEvent(List<string> items) => SaveEach(items, SaveLoad.AddItemToSavedRewards_InEvent);

    private static void SaveEach(List<string> items, Func<string, SaveData_DrawnObject?> add)
    {
        if (items.Count == 0)
            return;
        using var save = QVSaveLoad.Together();
        foreach (string item in items)
            add(item);
    }

    private static void ShowSavedForHome(List<string> items, string reason)
    {
        if (Game.InAnEventArea && Game.UseRewardContainer && items.Count > 0)
        {
            Ball.ShowEventRewards(items);
            SendAnalyticsEvent(items, reason);
        }
        ShowInLevelBall(items, reason);
    }

    private static void ShowInLevelBall(List<string> items, string reason)
    {
        if (reason != Tip_Level || !Game.UseRewardContainer)
            return;
        Ball.SetLevelRewards(items);
        Ball.CollectLevelRewardToRewardContainer(null, default);
    }
}
