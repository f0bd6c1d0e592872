namespace Zuvivi.Tests.Playing;

// What runs by the calendar: pass, puzzle, box, challenge, charts, Friday, the events' extras, jars and the season land.
internal sealed partial class SensiblePlayer
{
    private bool UseActivity(PopupUIBase panel)
    {
        switch (panel)
        {
            case UIPanel_BattlePass:
                PressEach("Collect");
                if (Life is { PrefersGoldPass: true, Vouchers: >= 10 } && !HasBought("gold pass"))
                    Press("Side/GoldPass");
                break;
            case UIPanel_SeasonPuzzle:
                Life.Count("puzzle pieces", PressEach("Collect"));
                break;
            case UIPanel_MysteryBox when Life.IsFirstToday("mystery box"):
                if (WatchesShow)
                    Press("Show");
                Press("DrawOne");
                break;
            case UIPanel_MysteryBox_DrawAnim:
                Wait(4);
                break;
            case UIPanel_MergeChallenge_Begin:
                Press("Running/Main");
                break;
            case UIPanel_MergeChallenge_Main or UIPanel_MergeChallenge_Complete:
                PressEach("Free/Receive");
                if (IsEvening)
                    Press("Content/Rank");
                break;
            case UIPanel_RisingOnTheCharts or UIPanel_MergeChallengeRankPanel:
                Life.Count("chart stages", PressReadyCells());
                break;
            case UIPanel_FridayActive:
                for (int i = 0; i < 6 && Top == panel && PressReadyCells() > 0; i++)
                    Life.Count("Friday rewards");
                break;
            case UIPanel_EventCoin:
                if (WatchesShow && Press("ShowBtn") || Press("CoinBtn"))
                    Settle(8);
                break;
            case UIPanel_EventAdShop when WatchesShow:
                Press("Watch");
                break;
            case UIPanel_EventLuckyBag:
                Press("FreeBtn");
                break;
            case UIPanel_RisingOnTheChartsTip or UIPanel_EventRankEnter:
                Press("Main");
                break;
            case UIPanel_HalloweenActivity2024:
                Press("Rules/Okay");
                Press("Window/Tasks");
                SmashJars(panel);
                break;
            case UIPanel_HalloweenTask2024:
                PressRepeatedly("Claim", 6);
                PressReadyCells();
                break;
            case UIPanelLeafBuildSpeedUp:
                Press("Buttons/Free");
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>Small coins, bricks or lanterns while the merge challenge asks to merge them.</summary>
    private static bool ScoresInChallenge(DrawnObject item) =>
        MergeChallengeManager.Instance is { isStartActivity: true, currentEventID: var theme } challenge
        && item.Definition!.ChainPosition < 3
        && !challenge.IsFinishedAllPhase()
        && challenge.IsPlayable
        && (
            theme == "Coins" && item.HasCategory(CategoryID.Coins)
            || theme == "Bricks" && item.HasCategory(CategoryID.StoneBricks)
            || theme == "Lanterns" && item.HasCategory(CategoryID.LifeOrbs)
        );

    private void SmashJars(PopupUIBase panel)
    {
        for (int i = 0; i < 12 && Top == panel && Halloween2024Manager.Instance.GetHammerAmount() > 0 && Press("Whole"); i++)
        {
            Life.Count("jars");
            Settle(3);
            Press("Choice/Restart");
        }
    }

    private void TendSeasonLand()
    {
        if (Buttons(World.Current.FindFirst<LeafTreeDisplay>()?.Object, "Claim/Collect").Exists(Press))
            Life.Count("tree gifts");
    }

    private bool SellLastSeasonsBuilding()
    {
        if (
            DrawnObject
                .GetAllDrawnObjects()
                .Find(item =>
                    item
                        is {
                            Definition.TapBehavior.CustomTapName: nameof(Component_OnTapBehavior.CustomCall_LeafBuildTapped),
                            InFog: false,
                            leafConstructible: null
                        }
                    && item.Definition.leafActivityType != LeafActivityManager.Instance.CurActivityType
                    && leftAlone.Add(item)
                )
            is not { } house
        )
            return false;
        if (PressOnCard(house, () => house.leafSellTip?.Object, "Card/Sell"))
            Life.Count("season buildings sold");
        return true;
    }

    private bool StartBuilding()
    {
        if (
            DrawnObject
                .GetAllDrawnObjects()
                .Find(item => item is { leafConstructible.needActivate: true, InFog: false } && leftAlone.Add(item))
            is not { } house
        )
            return false;
        if (PressOnCard(house, () => house.leafConstructible?.buildingTip?.Object, "Card/Start"))
            Life.Count("season buildings");
        return true;
    }

    /// <summary>Clicks a building, and then a button on the card that shows while it is selected.</summary>
    private bool PressOnCard(DrawnObject house, Func<SceneObject?> card, string button)
    {
        LookAt(house.Position3D);
        Hand.Tap(house.DrawnCenter);
        Wait(0.5f);
        return Buttons(card(), button).Exists(Press);
    }
}
