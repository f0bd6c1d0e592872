namespace Zuvivi.Loot;

/// <summary>
/// The one path by which rewards are paid: currencies into the wallet, items into the scene or onto the record of the
/// place where they belong. Each grant is saved at once, with the player and the level; to save a price or a mark in the
/// same transaction, put <see cref="QVSaveLoad.Together"/> around all of it.
/// <para>"Grant" takes rewards, which may name currencies; "Drop" takes items only. "Here" is the level that runs, "AtHome" the home: what is
/// given for it elsewhere waits until the player comes home.</para>
/// </summary>
public static partial class GameRewardHelper
{
    private const float GardenHalfDelay = 2;

    /// <param name="label">The term of the orb's label, one of the <c>Tip_</c> constants.</param>
    /// <param name="gemsReason">What the wallet notes.</param>
    /// <param name="from">Where the icons start their flight into the reward ball; zero for the middle of the screen.</param>
    public static void GrantHere(
        List<GiftReward>? rewards,
        string label,
        string gemsReason = "",
        GrantOptions options = GrantOptions.None,
        Vector3 from = default
    )
    {
        if (rewards is not { Count: > 0 })
            return;
        using var save = QVSaveLoad.Together();
        var items = Pay(rewards, gemsReason, options);
        if (!Game.UseRewardContainer || !options.HasFlag(GrantOptions.AtOnce))
        {
            DropHere(items, label, from);
            return;
        }
        DropAtOnce(items, label);
        if (Ball.HasLevelRewards)
            Ball.TrySendAllLevelReward();
    }

    /// <inheritdoc cref="GrantHere"/>
    public static void GrantAtHome(
        List<GiftReward>? rewards,
        string label,
        string gemsReason = "",
        GrantOptions options = GrantOptions.None,
        Vector3 from = default
    )
    {
        if (Game.InAHomeArea)
        {
            GrantHere(rewards, label, gemsReason, options, from);
            return;
        }
        if (rewards is not { Count: > 0 })
            return;
        using var save = QVSaveLoad.Together();
        DropAtHome(Pay(rewards, gemsReason, options), label);
    }

    /// <summary>Grants one reward at home, with a sound and a line of text.</summary>
    public static void GrantAtHomeWithTip(GiftReward reward, string gemsReason)
    {
        GrantAtHome([reward], Tip_Common, gemsReason);
        ShowTip(reward);
    }

    /// <summary>Grants one reward in this level, with a sound and a line of text.</summary>
    public static void GrantHereWithTip(GiftReward reward, string gemsReason)
    {
        GrantHere([reward], Tip_Common, gemsReason, GrantOptions.AtOnce);
        ShowTip(reward);
    }

    /// <summary>Gives a pack's contents where its first item says. Its gems are never doubled.</summary>
    public static void GrantPack(List<BundleItem>? bundleItems, string label, string gemsReason, GrantOptions options = GrantOptions.None)
    {
        if (bundleItems is not [var first, ..])
            return;
        using var save = QVSaveLoad.Together();
        var items = ConvertBundle(bundleItems, gemsReason, options);
        if (first.RewardTarget is BundleItem.RewardTargetType.Event or BundleItem.RewardTargetType.GardenAndEvent)
            DropInEvent(items, label);
        if (first.RewardTarget == BundleItem.RewardTargetType.Event)
            return;
        if (first.RewardTarget != BundleItem.RewardTargetType.GardenAndEvent || Game.InAHomeArea)
        {
            DropAtHome(items, label);
            return;
        }
        // Only the show of the garden's half waits, so that neither a crash nor a scene change loses or doubles it.
        SaveEach(items, SaveLoad.AddItemToSavedBringHomeRewards);
        var level = Game.CurrentLevel;
        DelayInvoke.DelayDo(
            () =>
            {
                if (Game.CurrentLevel == level)
                    ShowSavedForHome(items, label);
            },
            GardenHalfDelay
        );
    }

    public static void DropAtHome(List<string>? items, string label)
    {
        if (KnownItems(items) is not { Count: > 0 } known)
            return;
        if (Game.InAHomeArea)
        {
            DropHere(known, label);
            return;
        }
        SaveEach(known, SaveLoad.AddItemToSavedBringHomeRewards);
        ShowSavedForHome(known, label);
    }

    public static void DropAtHome(string item, string label)
    {
        if (Game.InAHomeArea)
        {
            DropHere(item, label);
        }
        else if (IsItem(item))
        {
            ShowInLevelBall([item], label);
            SaveEach([item], SaveLoad.AddItemToSavedBringHomeRewards);
        }
    }

    /// <inheritdoc cref="DropHere(string, string, Vector3)"/>
    public static void DropAtHome(SaveData_DrawnObject item, string label, Vector3 from = default)
    {
        using var save = QVSaveLoad.Together();
        if (Game.InAHomeArea)
            DropHere([item], label, from);
        else
            SaveLoad.AddItemToSavedBringHomeRewards(item);
    }

    private static void DropInEvent(List<string> items, string label)
    {
        if (!Game.InAnEventArea)
            SaveEach(KnownItems(items), SaveLoad.AddItemToSavedRewards_InEvent);
        else if (Game.UseRewardContainer)
            DropAtOnce(items, label);
        else
            DropHere(items, label);
    }

    /// <summary>Credits the currencies of a list, and returns its items, each as often as it counts.</summary>
    private static List<string> Pay(List<GiftReward> rewards, string gemsReason, GrantOptions options)
    {
        var items = new List<string>();
        foreach (var reward in rewards)
        {
            if (!string.IsNullOrEmpty(reward.name) && reward.num > 0)
                Pay(reward.name, reward.num * FactorOf(options), gemsReason, items);
        }
        return items;
    }

    private static void Pay(string name, int count, string gemsReason, List<string> items)
    {
        var kind = UIUtil.JustifyRewardType(name);
        switch (kind)
        {
            case RewardNameType.Gems:
                PayGems(count, gemsReason);
                break;
            case RewardNameType.Coin:
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Emblems, count, gemsReason);
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Emblems);
                break;
            case RewardNameType.Stone:
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Stone, count, gemsReason);
                break;
            case RewardNameType.Energy:
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Energy, count, "");
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Energy);
                break;
            case RewardNameType.ElfInfinityEnergy:
                ElfInfinityEnergy.Instance.AddInfinityTime(count);
                break;
            case RewardNameType.HalloweenHammer:
                Halloween2024Manager.Instance.GainHammer(count, "reward");
                break;
            // The icon of a pass need not be an item.
            case RewardNameType.Template when IsItem(name):
            case not RewardNameType.Template when MatchObjectDefinition.GetDefinition(name) is not null:
                items.AddRange(Repeat(name, count));
                break;
        }
    }

    private static void PayGems(int count, string gemsReason)
    {
        Currencies.UpdateCurrencyAmount(CurrencyID.Premium, count, gemsReason);
        EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Premium);
    }

    /// <summary>Pays a pack's gems and returns its items.</summary>
    private static List<string> ConvertBundle(List<BundleItem> bundleItems, string gemsReason, GrantOptions options)
    {
        var items = new List<string>();
        foreach (var item in bundleItems)
        {
            if (item is not { Amount: > 0 })
                continue;
            if (UIUtil.JustifyRewardType(item.BundleItemID) == RewardNameType.Gems)
                PayGems(item.Amount, gemsReason);
            else if (IsItem(item.BundleItemID))
                items.AddRange(Repeat(item.BundleItemID, item.Amount * FactorOf(options)));
        }
        return items;
    }

    private static int FactorOf(GrantOptions options) => options.HasFlag(GrantOptions.Doubled) ? 2 : 1;

    private static void ShowTip(GiftReward reward)
    {
        AudioManager.Play(AudioManager.SFX_VictoryChest_TapCollect);
        Toast.ShowTip(
            LocalizedText
                .Get("SceneUI/Receive_Reward")
                .Replace("{0}", UIUtil.GetShowNameByTemplateName(reward.name ?? ""), StringComparison.Ordinal),
            InfoTextColorID.Green
        );
    }

    private static void SaveEach(List<string> items, Func<string, SaveData_DrawnObject?> add)
    {
        if (items.Count == 0)
            return;
        using var save = QVSaveLoad.Together();
        foreach (string item in items)
            add(item);
    }

    private static void ShowSavedForHome(List<string> items, string label)
    {
        if (Game.InAnEventArea && Game.UseRewardContainer && items.Count > 0)
        {
            Ball.ShowEventRewards(items);
            SendAnalyticsEvent(items, label);
        }
        ShowInLevelBall(items, label);
    }

    private static void ShowInLevelBall(List<string> items, string label)
    {
        if (label != Tip_Level || !Game.UseRewardContainer)
            return;
        Ball.SetLevelRewards(items);
        Ball.CollectLevelRewardToRewardContainer(null, default);
    }
}
