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
    private const int FarthestFromPlace = 5;

    private static RewardCollectionManager Ball => RewardCollectionManager.Instance;

    /// <param name="from">Where the icon starts its flight into the ball; zero for the middle of the screen.</param>
    public static void DropHere(string item, string label, Vector3 from = default)
    {
        if (!IsItem(item))
            return;
        Send(LootOrb.Create(item), label, from);
        SendAnalyticsEvent(item, 1, label);
    }

    /// <inheritdoc cref="DropHere(string, string, Vector3)"/>
    public static void DropHere(List<string>? items, string label, Vector3 from = default)
    {
        if (KnownItems(items) is not { Count: > 0 } known)
            return;
        Send(LootOrb.Create(known), label, from);
        SendAnalyticsEvent(known, label);
    }

    /// <summary>Drops items that keep what their records say, such as an elf's name.</summary>
    public static void DropHere(List<SaveData_DrawnObject>? items, string label, Vector3 from = default)
    {
        if (items is not { Count: > 0 })
            return;
        Send(LootOrb.Create(items), label, from);
        SendAnalyticsEvent(NamesOf(items), label);
    }

    /// <summary>Drops what was brought into a level. The caller takes the items off their record, unless the level ball waits with them.</summary>
    /// <param name="gridPos">Where the orb lands.</param>
    public static void DropBrought(List<SaveData_DrawnObject>? items, string label, Vector2 gridPos)
    {
        if (items is not { Count: > 0 })
            return;
        if (Game.UseRewardContainer && label is Tip_Event or Tip_Level)
        {
            HandToBall(LootOrb.Create(items), label);
            return;
        }
        Land(LootOrb.Create(items), label, gridPos);
        SendAnalyticsEvent(NamesOf(items), label);
    }

    /// <summary>The items of a list that may also name currencies, which aren't dropped.</summary>
    public static List<string> ItemsOf(List<RewardItem> rewards) =>
        [
            .. rewards
                .Where(static item => MatchObjectDefinition.GetDefinition(item.TemplateName) is not null)
                .SelectMany(static item => Repeat(item.TemplateName, item.Num)),
        ];

    private static void DropAtOnce(List<string> items, string label) => SendAtOnce(LootOrb.Create(KnownItems(items)), label);

    /// <summary>The orb goes into the reward ball or, without one, to the middle of the screen.</summary>
    private static void Send(DrawnObject? orb, string label, Vector3 from)
    {
        if (orb is null || TryKeepForLater(orb))
            return;
        using var save = QVSaveLoad.Together();
        if (!Game.UseRewardContainer)
        {
            Decorate(orb, label);
            SwoopTo(orb, Board.Instance!.GetClosestMetaCellToScreenCenter());
            Follow(orb);
        }
        else if (Ball.isIconShopRewards)
        {
            Ball.CollectAndSendRewardByContainer(orb, label, from);
        }
        else
        {
            Ball.CollectToRewardContainer(orb, label, from);
        }
    }

    /// <summary>The orb goes to a place of the grid, with or without the reward ball.</summary>
    private static void Land(DrawnObject? orb, string label, Vector2 gridPos)
    {
        if (orb is null || TryKeepForLater(orb))
            return;
        using var save = QVSaveLoad.Together();
        Decorate(orb, label);
        // An event level may be smaller than the camp whose place it was given.
        var place = Globals.WideLevelBoundsCheck(orb.Definition, new Vector3(FindRoomFor(orb, Board.MapGridToWorld(gridPos)), orb.Z));
        orb.SetRootPosition(place);
        orb.Flight.To(Globals.Vec2(place));
        Follow(orb);
    }

    /// <summary>Hands an orb with what was brought home to the reward ball.</summary>
    private static void HandToBall(DrawnObject? orb, string label)
    {
        if (orb is null || !Game.UseRewardContainer || label is not (Tip_Event or Tip_Level))
            return;
        if (label == Tip_Level && LevelManager.Instance?.lastEnterLevelInfo.lastEnterLevelID is { Length: > 0 })
        {
            Ball.CollectLevelRewardToRewardContainer(orb, default);
            return;
        }
        if (label == Tip_Event)
            Ball.objIconNotMove = true;
        QVSaveLoad.ClearWithLevel(QVSaveLoad.BRING_HOME);
        SendAtOnce(orb, label);
    }

    /// <summary>The ball takes the orb and flies without waiting for a quiet moment.</summary>
    private static void SendAtOnce(DrawnObject? orb, string label)
    {
        if (orb is null || !Game.UseRewardContainer || TryKeepForLater(orb))
            return;
        using var save = QVSaveLoad.Together();
        Ball.directSend = true;
        Ball.CollectAndSendRewardByContainer(orb, label, default);
    }

    private static void SendAnalyticsEvent(string name, int amount, string reason) =>
        QVAnalyticsHelper.TrackSimpleEvent(OrbEvent, FormattableString.Invariant($"{name}:{amount}"), reason);

    private static void SendAnalyticsEvent(List<string> names, string reason)
    {
        var codes = names.Select(static name => FormattableString.Invariant($"{MatchObjectDefinition.GetDefinition(name)?.Code},"));
        QVAnalyticsHelper.TrackSimpleEvent(
            OrbEvent,
            [.. codes.Chunk(CodesInParameter).Select(static chunk => string.Concat(chunk)), reason]
        );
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

    /// <summary>
    /// An orb occupies no cell: it would hide what lies below it, and two at the same point would look like one. So it comes to lie on free
    /// land near a place, or without any at least beside other orbs.
    /// </summary>
    internal static Vector2 FindRoomFor(DrawnObject orb, Vector2 place)
    {
        if (Board.Instance is not { } board || board.GetCellNear(place.X, place.Y) is not { } middle)
            return place;
        return Enumerable
            .Range(0, FarthestFromPlace + 1)
            .SelectMany(radius => board.GetCellRing(middle, radius))
            .Where(cell => !cell.Fogged && IsClearOfOrbs(orb, cell.Center))
            .OrderBy(static cell => cell.Occupied || cell.Dead)
            .ThenBy(cell => Vector2.DistanceSquared(cell.Center, place))
            .FirstOrDefault()
            ?.Center
            ?? place;
    }

    private static bool IsClearOfOrbs(DrawnObject orb, Vector2 place) =>
        DrawnObject
            .CategoryObjects[CategoryID.LootOrbs]
            ?.Exists(other =>
                other != orb
                && other.Exists()
                && Vector2.Distance(
                    place,
                    other.MatchState == MatchStateID.SwoopingToOffGridLocation ? other.Flight.Target : other.Position2D
                ) < WidthOfOrb
            ) != true;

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
        orb.DestroySilently();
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

    private static List<string> Repeat(string? item, int amount) =>
        string.IsNullOrEmpty(item) || amount < 1 ? [] : [.. Enumerable.Repeat(item, amount)];

    private static List<string> NamesOf(List<SaveData_DrawnObject> items) => items.ConvertAll(static item => item.m_templateName);
}
