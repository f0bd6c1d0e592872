/*
 * Collects what returns daily, partly in panels and partly in the camp. Use calls UseDailyPanel
 * for an open panel, and a true result keeps the later handlers from trying it. ReadUp and
 * VisitLandmarks start in the camp: they tap things and settle, which leads any panel that opens
 * back to Use. Life holds what has been done today and the counts that limit the shows.
 */
namespace Zuvivi.Tests.Playing;

// What every day gives: sign-in, tasks, chests, the sky ship, the books and shows.
internal sealed partial class SensiblePlayer
{
    private const int ShowsAVisit = 5;

    /// <summary>
    /// The allowance adds up over the days, so shows not watched earlier can be made up for: on day
    /// 2 with Visit 1 it is (3 + 1 + 1) * 5 = 25 in all.
    /// </summary>
    private bool WatchesShow =>
        !Life.IsThrifty && Life.Counts.GetValueOrDefault("shows") < ((Life.Day - 1) * 3 + Life.Visit + 1) * ShowsAVisit;

    private static int DailyChests =>
        DrawnObject.GetAllDrawnObjects().Count(static item => item.GetTemplateName.StartsWith("Chest_Daily_", StringComparison.Ordinal));

    private bool UseDailyPanel(PopupUIBase panel)
    {
        switch (panel)
        {
            case UIPanel_DailyActivity:
                CollectSignIn();
                break;
            case UIPanel_DailyTask:
                PressRepeatedly("Collect", 8);
                // The day is asked about only after a cell was really pressed, so a look without a
                // prize isn't counted.
                if (PressReadyCells() > 0 && Life.IsFirstToday("task prize"))
                    Life.Count("days with a task prize");
                break;
            case Component_ModalVictoryChestRoom:
                PressEach("Collect");
                Press("Start");
                if (WatchesShow)
                    Press("FreeChest/Watch");
                break;
            case UIPanel_BattlePass_Weekly:
                if (
                    Game.DailyQuestManager!.ShouldShowCollectItemsButton()
                    || !Game.DailyQuestManager.HasQuest && Life.IsFirstToday("vault")
                )
                    Press("Side/Main");
                else if (Game.DailyQuestManager.HasQuest && IsEvening && !Life.IsThrifty && Life.IsFirstToday("new wish"))
                    Press("Side/Refresh");
                break;
            // The confirmation is already the last entry of inUse, so the pattern asks for exactly
            // the weekly panel below it. Elsewhere the same dialog falls through to the other
            // handlers.
            case UIPanel_GenericConfirmPurchase when inUse is [UIPanel_BattlePass_Weekly, _]:
                Press("Buttons/Video");
                break;
            case UIPanel_BattlePass_Weekly_Vault:
                Press("Trade");
                break;
            case Menu_ItemsDiscovered:
                ClaimInItemBook(panel);
                break;
            case ElvesBookView book:
                MergeInElfBook(book);
                break;
            // Once the shows are used up this case fails, and the later handlers may still use the
            // panel.
            case Component_ModalEnergyInfo when WatchesShow:
                Press("Video");
                break;
            // Collect is tried whether or not a show was watched.
            case UIPanel_FlyAD or UIPanel_BoatAD:
                if (WatchesShow)
                    Press("Watch");
                Press("Collect");
                break;
            default:
                return false;
        }
        return true;
    }

    private void CollectSignIn()
    {
        // Each tab is opened before its buttons are sought, since Buttons finds only active ones.
        Press("EnergyTab");
        Press("Offer/Collect");
        Press("LoginTab");
        if (Press("(SignIn|Calendar)/Collect") && Life.IsFirstToday("sign-in"))
            Life.Count("sign-ins");
        if (Life.IsFirstToday("calendar chests"))
            PressEach(@"Prize\d/Chest");
        if (WatchesShow && Press("ShopTab"))
            Press("Watch");
    }

    /// <summary>
    /// The buttons are listed once, before the first click. Each cell is therefore checked again
    /// for existence and state, as an earlier click may have changed it.
    /// </summary>
    private int PressReadyCells(string ending = ".*") =>
        Buttons(inUse[^1].Object, ending).Count(cell => cell.Exists() && cell.Get<KitCell>()?.State == KitCellState.Ready && Press(cell));

    private void ClaimInItemBook(PopupUIBase book)
    {
        // With the mark showing, the book is worked through at any time; without it, only on the
        // first look of the day.
        if (Hud.DiscoveryHudButton!.Object.Find("PIP") is not { Active: true } && !Life.IsFirstToday("item book"))
            return;
        // When no waiting entry can be pressed, Unclaimed is pressed and the search repeated. The
        // loop ends when that fails too, or after 30 entries.
        for (int i = 0; i < 30 && Top == book && (Press("Face/Waiting") || Press("Unclaimed") && Press("Face/Waiting")); i++)
            Life.Count("book entries");
        Press("Tabs/Tasks");
        foreach (string page in (string[])["ScoreKind", "CollectKind"])
        {
            Press(page);
            PressRepeatedly("Claim", 5);
        }
    }

    private void MergeInElfBook(ElvesBookView book)
    {
        // Without a kind to merge, or a tab for it that can be clicked, the book is left as it is.
        if (ElvesToMerge is not { } kind || !Press(book.GetTab(kind.m_locKey_Chain)?.Object))
            return;
        // Only the cards in view exist.
        for (int page = 0; page < 20 && book.GetItems() is [var first, ..] cards; page++)
        {
            if (
                cards.Where(card => card.Shown == kind).SelectMany(static card => Buttons(card.Object, "Merge")).FirstOrDefault() is
                { } merge
            )
            {
                // Answer confirms the questions that follow only while isAgreeing holds, hence the
                // press inside Agreeing.
                Agreeing(() => Press(merge));
                return;
            }
            // Moves the list on and waits, so that the next round reads the cards that have come
            // into view.
            first.Object.GetAbove<ScrollView>()!.MoveBy(new Vector2(-900, 0));
            Wait(0.2f);
        }
    }

    /// <summary>Once a day reads what the next area asks for and where an item comes from, and looks at the energy.</summary>
    private void ReadUp()
    {
        if (!Life.IsFirstToday("reading"))
            return;
        // Picks the open area with the smallest goal; areas already full, of activities or not
        // shown are left out.
        if (
            Fog
                .Values.Where(static area => area is { m_fogGoal.isFull: false, isLeafActivityFog: false, m_drawnObject.Root.Active: true })
                .MinBy(static area => area.m_fogGoal!.TimesToComplete) is
            { } next
        )
        {
            Tap(next);
            Settle(0.5f);
        }
        if (DrawnObject.Harvestables.Find(static plant => plant is { InFog: false, Dead: false, Idle: true }) is { } plant)
        {
            Tap(plant);
            Settle(0.2f);
            // The info bar shows the plant just tapped, so this must follow the tap.
            Buttons(Hud.ObjectInfoBar!.Object, "Chain").Exists(Press);
        }
        Buttons(Hud.Object, "EnergyContainer").Exists(Press);
    }

    private void VisitLandmarks()
    {
        // Looks only at the first such object, and passes on if there is none or it lies in fog.
        if (DrawnObject.GetDefObject(QVDailyChestsManager.DailyChestTemplateName) is [{ InFog: false } plinth, ..])
        {
            int chests = DailyChests;
            Tap(plinth);
            Settle(0.5f);
            // Counts the chests that appeared: 3 before and 5 after give 2. Should there be fewer
            // than before, it adds 0.
            Life.Count("daily chests", Math.Max(0, DailyChests - chests));
        }
        if (DailyQuestManager.GetShip() is { } ship)
        {
            Tap(ship);
            Settle(1);
        }
        if (WatchesShow && LevelRefreshManager.Instance?.spawnBottle.OrNone()?.Object.Find("Body") is { ActiveInHierarchy: true } bottle)
        {
            // The tap below goes to a point and not through BringIntoReach, so the camera has to
            // be moved first.
            LookAt(bottle.Position);
            Hand.Tap(bottle.Get<SpriteRenderer>()!.Bounds.Center);
            Settle();
        }
        TendSeasonLand();
        BuyLand();
    }
}
