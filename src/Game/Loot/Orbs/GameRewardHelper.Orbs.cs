namespace Zuvivi.Loot;

// Items become one labelled orb in the current scene, or go into the reward ball.
public static partial class GameRewardHelper
{
    public const string Tip_Level = "Script/Level_OrbRewardsLabel";
    public const string Tip_Email = "Script/Email_OrbRewardsLabel";
    public const string Tip_Event = "Script/Event_OrbRewardsLabel";
    public const string Tip_Gift = "Script/Gift_OrbRewardsLabel";
    public const string Tip_AD = "Script/RV_Progess";
    public const string Tip_BattlePass = "OtherSystem/GoldPass/OrbRewards";
    public const string Tip_Common = "Dialogs/Level_UI_Reward";
    public const string Tip_Store = "Misc/Shop";
    public const string Tip_Task = "Script/TaskReward";

    private const string OrbEvent = "AddRewardsOrbIntoScene";
    private const int CodesInParameter = 8;
    private const float RewardOrbScale = 1.5f;
    private const float WidthOfOrb = 0.8f;
    private const int FarthestFromOtherOrbs = 5;

    private static RewardCollectionManager Ball => RewardCollectionManager.Instance;

    public static void AddOrbIntoScene(string item, string reason) => AddOrbIntoSceneByContainer(item, reason, default);

    public static void AddOrbIntoScene(string item, string reason, Vector2 gridPos) => AddOrbIntoScene(item, 1, reason, gridPos);

    public static void AddOrbIntoSceneWithNewLootOrb(string item, string reason, Vector3 offset, Vector3 objectPos) =>
        AddOrbIntoSceneByContainer(item, reason, objectPos);

    public static void AddOrbIntoSceneByContainer(string item, string reason, Vector3 offset, Vector3 startPos) =>
        AddOrbIntoSceneByContainer(item, reason, startPos);

    /// <param name="startPos">Where the icon starts its flight into the ball; zero for the middle of the screen.</param>
    public static void AddOrbIntoSceneByContainer(string item, string reason, Vector3 startPos)
    {
        if (!IsItem(item))
            return;
        RewardsOrbMain(LootOrb.Create(item), reason, default, startPos);
        SendAnalyticsEvent(item, 1, reason);
    }

    public static void AddOrbIntoScene(string item, int amount, string reason) => AddOrbIntoScene(Repeat(item, amount), reason);

    public static void AddOrbIntoScene(string item, int amount, string reason, Vector2 gridPos)
    {
        if (amount < 1 || !IsItem(item))
            return;
        RewardsOrbMain(LootOrb.Create(Repeat(item, amount)), reason, gridPos);
        SendAnalyticsEvent(item, amount, reason);
    }

    public static void AddOrbIntoScene(List<string>? items, string reason) => AddOrbIntoSceneByContainer(items, reason, default, default);

    public static void AddOrbIntoSceneByContainer(List<string>? items, string reason, Vector3 offset, Vector3 objectPos)
    {
        if (KnownItems(items) is not { Count: > 0 } known)
            return;
        RewardsOrbMain(LootOrb.Create(known), reason, offset, objectPos);
        SendAnalyticsEvent(known, reason);
    }

    public static void AddOrbIntoScene(List<SaveData_DrawnObject>? items, string reason, Vector3 objectPos)
    {
        if (items is not { Count: > 0 })
            return;
        RewardsOrbMain(LootOrb.Create(items), reason, default, objectPos);
        SendAnalyticsEvent(NamesOf(items), reason);
    }

    /// <summary>Drops what was brought into a level. The caller takes the items off their record, unless the level ball waits with them.</summary>
    public static void AddOrbIntoScene(List<SaveData_DrawnObject>? items, string reason, Vector2 gridPos)
    {
        if (items is not { Count: > 0 })
            return;
        if (Game.UseRewardContainer && reason is Tip_Event or Tip_Level)
        {
            RewardsOrbMainByContainer(LootOrb.Create(items), reason, default, default);
            return;
        }
        RewardsOrbMain(LootOrb.Create(items), reason, gridPos);
        SendAnalyticsEvent(NamesOf(items), reason);
    }

    public static void AddOrbIntoScene(List<MatchObjectDefinition>? definitions, string reason) => AddOrbIntoScene(NamesOf(definitions), reason);

    public static void AddOrbIntoScene(List<RewardItem>? rewardItems, string reason) => AddOrbIntoScene(ItemsOf(rewardItems), reason);

    public static void AddOrbIntoScene(List<BundleItem>? bundleItems, string reason) =>
        AddOrbIntoScene(ItemsOf(bundleItems?.ConvertAll(static item => new RewardItem(item.BundleItemID ?? "", item.Amount, ""))), reason);

    public static void AddOrbReadyToSceneDirectSend(List<string>? items, string reason) =>
        DirectSendRewardOrb(LootOrb.Create(KnownItems(items)), reason, default, default);

    public static void AddBuildOrbToScene(BuildMenu_ItemDefinition entry, string reason, Vector3 objectPos = default)
    {
        if (DrawnObject.Create_SaveDataAboutBuildSite(entry) is { } site)
            AddOrbIntoScene([site], reason, objectPos);
    }

    /// <summary>An item appears on a free cell where the player looks.</summary>
    public static DrawnObject? AddItemToFreeCell(string templateName, string particleTemplateName, bool showTip, bool allowLootOrb = true, bool followTarget = true) =>
        DrawnObject.AddItemToFreeCell(templateName, particleTemplateName, showTip, allowLootOrb, followTarget);

    /// <summary>The orb goes into the reward ball or, without one, to the middle of the screen.</summary>
    public static void RewardsOrbMain(DrawnObject? orb, string reason, Vector3 offset, Vector3 objectPos)
    {
        if (orb is null || TryKeepForLater(orb))
            return;
        using var save = QVSaveLoad.Together();
        if (!Game.UseRewardContainer)
        {
            Decorate(orb, reason);
            SwoopTo(orb, Board.Instance!.GetClosestMetaCellToScreenCenter());
            Follow(orb);
        }
        else if (Ball.isIconShopRewards)
        {
            Ball.CollectAndSendRewardByContainer(orb, reason, offset, objectPos);
        }
        else
        {
            Ball.CollectToRewardContainer(orb, reason, offset, objectPos);
        }
    }

    /// <summary>The orb goes to a place of the grid, with or without the reward ball.</summary>
    public static void RewardsOrbMain(DrawnObject? orb, string reason, Vector2 gridPos)
    {
        if (orb is null || TryKeepForLater(orb))
            return;
        using var save = QVSaveLoad.Together();
        Decorate(orb, reason);
        // An event level may be smaller than the camp whose place it was given.
        var place = Globals.WideLevelBoundsCheck(orb.Definition, new Vector3(FindRoomFor(orb, Board.MapGridToWorld(gridPos)), orb.Z));
        orb.SetRootPosition(place);
        orb.SwoopOffGridTo(place.X, place.Y, showGreenArrow: false, userDirected: false);
        Follow(orb);
    }

    /// <summary>Hands an orb with what was brought home to the reward ball.</summary>
    public static void RewardsOrbMainByContainer(DrawnObject? orb, string reason, Vector3 offset, Vector3 objectPos)
    {
        if (orb is null || !Game.UseRewardContainer || reason is not (Tip_Event or Tip_Level))
            return;
        if (reason == Tip_Level && LevelManager.Instance?.lastEnterLevelInfo.lastEnterLevelID is { Length: > 0 })
        {
            Ball.CollectLevelRewardToRewardContainer(orb, objectPos);
            return;
        }
        if (reason == Tip_Event)
            Ball.objIconNotMove = true;
        QVSaveLoad.ClearWithLevel(QVSaveLoad.BRING_HOME);
        DirectSendRewardOrb(orb, reason, offset, objectPos);
    }

    /// <summary>The ball takes the orb and flies without waiting for a quiet moment.</summary>
    public static void DirectSendRewardOrb(DrawnObject? orb, string reason, Vector3 offset, Vector3 objectPos)
    {
        if (orb is null || !Game.UseRewardContainer || TryKeepForLater(orb))
            return;
        using var save = QVSaveLoad.Together();
        Ball.directSend = true;
        Ball.CollectAndSendRewardByContainer(orb, reason, offset, objectPos);
    }

    public static void SendAnalyticsEvent(string name, int amount, string reason) =>
        QVAnalyticsHelper.TrackSimpleEvent(OrbEvent, FormattableString.Invariant($"{name}:{amount}"), reason);

    public static void SendAnalyticsEvent(List<string>? names, string reason)
    {
        if (names is null)
            return;
        var codes = names.Select(static name => FormattableString.Invariant($"{MatchObjectDefinition.GetDefinition(name)?.Code},"));
        QVAnalyticsHelper.TrackSimpleEvent(OrbEvent, [.. codes.Chunk(CodesInParameter).Select(static chunk => string.Concat(chunk)), reason]);
    }

    /// <summary>Lets an orb fly to a block; without one, to a free block near the middle of the screen.</summary>
    internal static void SwoopTo(DrawnObject orb, MetaCell? block)
    {
        if (block is not null)
        {
            var place = FindRoomFor(orb, block.Center);
            block = Board.Instance!.GetMetaCell_CenteredOn(place.X, place.Y, 1, 1) ?? block;
            Globals.SwoopDropToMetaCell(orb, block, block.Center);
            return;
        }
        var center = GuiManager.GetScreenCenterInWorldSpace();
        orb.SetRootPosition(Globals.WideLevelBoundsCheck(orb.Definition, new Vector3(center.X, center.Y, orb.Z)));
        Globals.SwoopDropToFreeMetaCell(orb);
    }

    // Orbs occupy no cell. Two at the same point would look like one.
    private static Vector2 FindRoomFor(DrawnObject orb, Vector2 place)
    {
        var board = Board.Instance!;
        if (IsClearOfOrbs(orb, place) || board.GetCellNear(place.X, place.Y) is not { } middle)
            return place;
        for (int radius = 1; radius <= FarthestFromOtherOrbs; radius++)
            if (board.GetCellRing(middle, radius).Find(cell => IsClearOfOrbs(orb, cell.Center)) is { } cell)
                return cell.Center;
        return place;
    }

    internal static bool IsClearOfOrbs(DrawnObject orb, Vector2 place) => DrawnObject.CategoryObjects[CategoryID.LootOrbs]?.Exists(other => other != orb && other.Exists()
        && Vector2.Distance(place, other.MatchState == MatchStateID.SwoopingToOffGridLocation ? other.m_offGridSwoopTarget : other.Position2D) < WidthOfOrb) != true;

    /// <summary>While scenes change, the board is saved already and goes with its scene. What comes then waits on a record.</summary>
    private static bool TryKeepForLater(DrawnObject orb)
    {
        if (!Game.IsChangingScenes)
            return false;
        using var save = QVSaveLoad.Together();
        var loot = orb.CustomLootBundle;
        if (Game.InAnEventArea)
        {
            loot.TemplateLoot.ForEach(static item => SaveLoad.AddItemToSavedRewards_InEvent(item));
            loot.InstanceLoot.ForEach(SaveLoad.AddItemToSavedRewards_InEvent);
        }
        else
        {
            loot.TemplateLoot.ForEach(static item => SaveLoad.AddItemToSavedBringHomeRewards(item));
            loot.InstanceLoot.ForEach(SaveLoad.AddItemToSavedBringHomeRewards);
        }
        orb.DestroyDrawnObject_Immediate();
        return true;
    }

    private static void Decorate(DrawnObject orb, string reason)
    {
        orb.ScaleRestingScale(RewardOrbScale);
        orb.RestoreLocalScale();
        orb.SetLabel(reason);
        orb.CustomLootBundle.IsLevelReward = true;
        if (Globals.CreateFromTemplate("ParticleRoot_LevelLootOrb", orb.Object) is { } sparkles)
            sparkles.LocalPosition = new Vector3(0, 0.3f, 0.2f);
    }

    private static void Follow(DrawnObject orb)
    {
        CameraManager.Instance?.SetFollowTarget(orb, true);
        CameraManager.Instance?.SetCameraCenterOffset(0, 0, 0, 0);
    }

    /// <summary>Whether an item has the name; one that no item has is reported.</summary>
    private static bool IsItem(string? name)
    {
        if (string.IsNullOrEmpty(name))
            return false;
        if (MatchObjectDefinition.GetDefinition(name) is not null)
            return true;
        MyDebug.LogErrorSp("A reward can't be given, no item has its name: " + name);
        return false;
    }

    private static List<string> KnownItems(List<string>? items)
    {
        var known = (items ?? []).Distinct().Where(IsItem).ToHashSet();
        return items?.FindAll(known.Contains) ?? [];
    }

    private static List<string> Repeat(string? item, int amount) => string.IsNullOrEmpty(item) || amount < 1 ? [] : [.. Enumerable.Repeat(item, amount)];

    private static List<string> NamesOf(List<SaveData_DrawnObject> items) => items.ConvertAll(static item => item.m_templateName);

    private static List<string>? NamesOf(List<MatchObjectDefinition>? definitions) => definitions?.ConvertAll(static item => item.TemplateName);

    // Lists of reward items may name currencies, which aren't dropped.
    private static List<string> ItemsOf(List<RewardItem>? rewards) =>
        [.. (rewards ?? []).Where(static item => MatchObjectDefinition.GetDefinition(item.TemplateName) is not null).SelectMany(static item => Repeat(item.TemplateName, item.Num))];
}
