/*
 * Calls the analytics senders one by one and compares what reaches the publisher services with the
 * exact text written beside each call. Rows builds the table, where All marks events sent for
 * everybody and Info those held back from listed testers. The test runs the whole table twice, as
 * an ordinary player and as a tester, through one EventSpy that catches the events of each row.
 * The common fields are folded into a star before comparing, so a row spells out only its own
 * fields and shows where the common ones stand among them.
 */
using Q = Zuvivi.Ads.QVAnalyticsHelper;

namespace Zuvivi.Tests.Ads;

/// <summary>Each named event against its wire text. A star stands for the common fields.</summary>
public sealed class WireTextTests : GameTest
{
    /// <summary>
    /// Two gifts with different names and numbers, so that a mixed-up pair or a lost separator
    /// shows. The senders write them in several ways: "A-2; B-5; " with a separator after the last
    /// one too, reward_name_0 and reward_num_0 counted from 0, item_1 and item_2 counted from 1,
    /// and "A x 2" for a single gift. The rows share this one array, so a sender that changed it
    /// would upset the rows after it.
    /// </summary>
    private static readonly GiftReward[] gifts = [new() { name = "A", num = 2 }, new() { name = "B", num = 5 }];
    /// <summary>
    /// Given as UTC, so that the expected text, which ends in Z, does not depend on the time zone
    /// of the machine. The payment card row for "collect" shows it as start_time, while the row for
    /// "buy" passes the Unix epoch and has no start_time at all.
    /// </summary>
    private static readonly DateTime noon = new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Level 2 and chain position 3 differ, so item_level and item_co cannot be swapped unnoticed.
    /// Spaces are dropped from the names on the wire: "Big Tree" becomes BigTree and "Tree Chain"
    /// becomes TreeChain, while item_id carries the template name as it is. The item_iid is no part
    /// of the definition but comes from the call, -1 in the reward row and 77 in the discover row.
    /// Where a sender gets no definition, the item fields are still sent, with empty names and -1
    /// for the numbers.
    /// </summary>
    private static MatchObjectDefinition Tree =>
        new()
        {
            TemplateName = "Tree_3",
            EnglishName = "Big Tree",
            EnglishChainName = "Tree Chain",
            ItemLevel = 2,
            ChainPosition = 3,
        };

    /// <summary>
    /// The save ID and the billing ID differ, because senders use one, the other or both: the
    /// automatic shop choice is labelled 12, and billing_info carries small as well as 12. In the
    /// store funnel the item is the debug name without its space, SmallPack, with level 0; with no
    /// pack at all the name is empty and the level is -1. The single bundle item becomes Item_1 and
    /// Count_1, counted from 1. A new object is made at each use, so rows cannot change one
    /// another's pack.
    /// </summary>
    private static PremiumCurrencyPackDefinition Pack =>
        new()
        {
            SaveID = "small",
            BillingID = "12",
            DebugAnalyticsStoreItemName = "Small Pack",
            NumberOfGems = 80,
            BundleItems = [new("Tree_3", BundleItemType.IN_GAME_ITEM, 2)],
        };

    /// <summary>
    /// The numbers run from 1 to 11 without repeating, so a field written under the wrong key gives
    /// a wrong number in the endgame row. The first seven come out in order from merge_count to
    /// stone_earned, with the quest flags between combo_count and coin_earned. The last four are
    /// the healed tiles: lh_merge 8, lh_heart 9, lh_boost 10 and lh_end 11. A new counter needs a
    /// number of its own to be told apart.
    /// </summary>
    private static LevelStats Stats =>
        new()
        {
            mergeCount = 1,
            movesCount = 2,
            orderCount = 3,
            comboCount = 4,
            coinsEarned = 5,
            gemsEarned = 6,
            stonesEarned = 7,
            noOfTilesHealedByMerge = 8,
            noOfTilesHealedByHearts = 9,
            noOfTilesHealedByBoosts = 10,
            noOfTilesHealedByAutomaticallyAtEnd = 11,
        };

    /// <summary>
    /// Reading this builds the table but sends nothing; each call waits in its lambda until the
    /// test runs it. Rows run from top to bottom in one game, so a one-time event needs a save key
    /// that no earlier row has used. The first row shows the general rules: spaces around the name
    /// are trimmed, a comma in a value becomes a dash, so "3,5" turns into 3-5, a comma in a key
    /// stays, and an empty value keeps its place. The book row leaves out zeros: [3, 0, 1] becomes
    /// 0:3-2:1, and [0] vanishes with its key.
    /// </summary>
    private static Row[] Rows =>
        [
            All(
                () =>
                    Q.Sdk_TrackEvent(
                        " start ",
                        new()
                        {
                            ["level"] = "L1",
                            ["a,b"] = "3,5",
                            ["c"] = "",
                        }
                    ),
                "start level,L1,a,b,3-5,c,,"
            ),
            All(() => Q.ia_analysis_action("ia_gems_lack"), "ia_gems_lack "),
            All(() => Q.ia_analysis_action("jar", new() { ["label"] = "7" }), "jar label,7,"),
            All(() => Q.common_analysis("togive_bpcard"), "togive_bpcard roleId,,"),
            All(() => Q.game_analysis_action("event_unlockcloud"), "event_unlockcloud gem,0,homeScore,0,"),
            All(() => Q.CustomSendEvent("custom", new() { ["a"] = "1" }), "custom a,1,*"),
            All(() => Q.SendCustomEvent("custom"), "custom *"),
            All(() => Q.AdjustEventTrack("GoogleLogin"), "GoogleLogin *"),
            All(() => Q.ExceptionEventTrack("pay_exception", new IOException("no"), "1"), "pay_exception exception,no,source,1,*"),
            All(() => Q.TrackSimpleEvent("simple", "one", "", null), "simple desc_00,one,desc_01,null or empty,desc_02,null or empty,*"),
            All(() => Q.TrackSimpleEventOnlyOnce("TutorMain", "key", "x"), "TutorMain desc_00,x,*"),
            Info(() => Q.TrackSimpleEventSp("StarFund_ClickOpen"), "StarFund_ClickOpen *"),
            All(
                () => Q.login_completed(),
                "login_completed payMade,0,payUsd,0,lookAd,0,*history_pay_days,0,history_pay_num,0,history_payment,0,last_5d_active,0,last_5d_pay_days,0,last_5d_pay_num,0,last_5d_payment,0,"
            ),
            All(
                () => Q.SendStartLevelEvent(false, true, "L", 2, -1, false, true),
                "start type,newg,level,L,level_index,2,game_index,-1,secret,False,challenge,True,*"
            ),
            All(
                () => Q.SendEndLevelEvent(0, "L", 3, -1, 50, 100 / 3.0, Stats, true, false, true, false, true, false),
                "endgame type,success,level,L,level_index,3,game_index,-1,duration,33.33333,score,50,merge_count,1,moves_count,2,order_count,3,combo_count,4,quest_1,True,quest_2,False,quest_3,True,coin_earned,5,gem_earned,6,stone_earned,7,lh_merge,8,lh_heart,9,lh_boost,10,lh_end,11,allHealed,False,secret,False,optional,False,challenge,True,*"
            ),
            All(
                () => Q.SendLevelRewardEvent("L", Tree, -1, true, CurrencyID.Booster_Shovel, 5),
                "level_reward level,L,taken,True,currency,,price,5,*item,BigTree,item_level,2,item_fid,TreeChain,item_iid,-1,item_id,Tree_3,item_co,3,"
            ),
            All(
                () => Q.SendEconSpendEvent(CurrencyID.Premium, 5, EnumEconSpendType.BOOSTER_PURCHASE, "L", null, 7, "n", "f"),
                "econ_spend currency,gem,type,booster,level,L,amount,5,*item,n,item_level,-1,item_fid,f,item_iid,-1,item_id,,item_co,-1,",
                "spend_virtual_currency value,5,virtual_currency_name,gem,direcion,booster,item,n,item_level,-1,item_fid,f,item_iid,-1,item_id,,item_co,-1,roleId,,"
            ),
            All(
                () => Q.SendStoreFunnelEvent("shop", "storeOpen", null, -1, "map"),
                "store_funnel store_type,shop,type,storeOpen,screen,map,*item,,item_level,-1,item_fid,,item_iid,-1,item_id,,item_co,-1,"
            ),
            All(
                () => Q.SendStoreFunnelIAPEvent("iap", "success", Pack, "map", "t1"),
                "store_funnel store_type,iap,type,success,screen,map,transaction_id,t1,*item,SmallPack,item_level,0,item_fid,PremiumCurrencyPack,item_iid,-1,"
            ),
            All(
                () => Q.SendStoreFunnelIAPEvent("iap", "storeOpen", null, "map"),
                "store_funnel store_type,iap,type,storeOpen,screen,map,*item,,item_level,-1,item_fid,,item_iid,-1,"
            ),
            All(
                () => Q.SendDiscoverEvent("L", Tree, 77),
                "discover level,L,*item,BigTree,item_level,2,item_fid,TreeChain,item_iid,77,item_id,Tree_3,item_co,3,"
            ),
            All(
                () => Q.SendChallengeFunnelEvent("L", "start", 1.5f, true),
                "challenge_funnel level,L,step,start,cooldown,1.5,optional,True,*"
            ),
            All(() => Q.Level_Up(1, 2, 3, 4, 5, 6), "level_up level,2,old,1,levelOld,3,levelNew,4,campOld,5,campNew,6,*"),
            All(() => Q.Post_Score(12), "post_score level,10000,score,12,*"),
            All(() => Q.SendEventQuestEvent("q"), "event_quest quest_id,q,*"),
            All(
                () => Q.SendZuviviBookEvent(new Dictionary<string, int[]> { ["grass"] = [3, 0, 1], ["rock"] = [0] }),
                "zuvivi_book grass,0:3-2:1,*"
            ),
            All(() => Q.SendManualWakeEvent(2, 19.99f), "wake_zuvivis type,wake,total_zuvivis,2,duration,19.99,*"),
            All(() => Q.SendManualSleepEvent(2), "wake_zuvivis type,sleep,total_zuvivis,2,*"),
            All(() => Q.SendZenShowcaseEvent(), "showcase showcase_item,zen_temples,*"),
            All(() => Q.SendRewardClaimEvent("a,b", "claimed"), "claim_rewards payload,a-b,step,claimed,*"),
            All(() => Q.SendFirstStepsEvent("L", "first_zuvivi", "9"), "first_steps level,L,tutorial_id,first_zuvivi,step_number,9,*"),
            All(() => Q.SendTutorialEvent("L", "tip", 2), "tutorial_funnel level,L,item,tip,step,2,*"),
            All(() => Q.Tutorial_Complete(), "tutorial_complete *"),
            All(() => Q.SendLoadEvent("guide_enter_camp", 1), "guide_enter_camp type,guide_enter_camp,step,1,"),
            All(() => Q.SendLoadFailedEvent("L"), "load_failed level,L,*"),
            All(() => Q.SendSaveEvent("load_fail"), "saveEvent type,load_fail,"),
            All(() => Q.SendProfileEvent("Moss"), "profile name,Moss,*"),
            All(
                () => Q.SendTimedBundleEvent("starter_pack", "click", "Starter_Pack", 1 / 3.0),
                "offers offer_type,starter_pack,step,click,chest_id,starter_pack,chest_cooldown,0.333333333333333,*"
            ),
            All(
                () => Q.SendRewardChestEvent("victory", "received", "c", 2, -1),
                "reward_chests chest_type,victory,step,received,chest_id,c,chest_slot,2,chest_cooldown,-1,*"
            ),
            All(() => Q.SendAlarmFunnelEvent("get", "a", 5), "alarm_funnel type,get,alarm_id,a,alarm_index,5,*"),
            All(() => Q.SendRewardedFunnelEvent("chalice", "cancel"), "rewarded_funnel rewarded_type,chalice,step,cancel,*"),
            All(() => Q.SendNoPurchaseModeEvent(true), "disable_purchase_state state,enabled,*"),
            All(() => Q.SendHomepackUserPackageClick("s", "12"), "special_offer_clicked catalog,s,label,12,*"),
            All(() => Q.BuyAutoChooseShopPack(Pack), "auto_choose_shop label,12,gems,80,Item_1,Tree_3,Count_1,2,*"),
            All(() => Q.BuyAutoChooseShopPack(null)),
            All(() => Q.pay_fulfill_fail(12, ""), "pay_fulfill_fail label,12,"),
            All(() => Q.Anonymous_login("login_fail"), "anonymous_login *label,login_fail,"),
            All(() => Q.Anonymous_login("again")),
            All(() => Q.BattlePassEvent_skipLevel(4), "battlepass_skip_level label,4,*"),
            All(() => Q.Freshman_Collected10ElfEnergy(2, 3), "ia_starter_freeenergy *", "InfinityEnergy_Day_2_count_3 "),
            All(() => Q.FlyADEvent_OpenUIPanel(), "b_ad_displayed *"),
            All(() => Q.FlyADEvent_WatchAD("ri"), "b_ad_clicked label,ri,*"),
            Info(() => Q.TrackBillingInfo(Pack, "0.99"), "billing_info save_id,small,billing_id,12,usd_price,0.99,*"),
            Info(() => Q.TrackFirstPurchase(Pack, "0.99"), "event_first_purchase save_id,small,billing_id,12,usd_price,0.99,*"),
            Info(() => Q.TrackFirstPurchase(null, "0.99")),
            Info(
                () => Q.TrackNormalShopInfo("egg_shop", "Egg", "coin", 9),
                "normal_shop_info shop_type,egg_shop,item_name,Egg,cost_type,coin,cost_amount,9,*"
            ),
            Info(() => Q.TrackNormalTimeShopProgress(3), "normal_time_shop_progress progress,3,*"),
            Info(() => Q.TrackOpenElvesBook(), "elves_book_open *"),
            Info(() => Q.TrackOpenIllustratedBook(), "illustrated_book_open *"),
            Info(() => Q.TrackIllustratedBookInfo("Elf"), "illustrated_book_collected type_chain,Elf,*"),
            Info(() => Q.TrackScoialClickTimes(1), "Scoial_Click_Times ScoialClickTimes,1,*"),
            Info(() => Q.TrackScoialSendGiftTimes(1), "Scoial_SendGift_Times SendGiftTimes,1,*"),
            Info(() => Q.TrackScoialAcceptGiftTimes(1), "Scoial_AcceptGift_Times acceptGiftTimes,1,*"),
            Info(() => Q.TrackScoialFriendsTimes(1), "Scoial_AllGoodFriends_Count FriendCount,1,*"),
            Info(() => Q.TrackScoialAddNewFriend("n1"), "Scoial_AddNewFriend friendUID,n1,*"),
            Info(() => Q.TrackScoialRefuseFriend("n1"), "Scoial_RefuseFriend friendUID,n1,*"),
            Info(() => Q.TrackScoialInviteFriend("n1"), "Scoial_InviteFriend friendUID,n1,*"),
            Info(() => Q.TrackScoialSearchFriend("n1"), "Scoial_SearchFriend friendUID,n1,*"),
            Info(() => Q.Level_Start(3, "Challenge_3", 5), "level_start level_index,3,level_name,Challenge_3,is_challenge,True,cost,5,*"),
            Info(() => Q.Level_Start(0, "L", 5)),
            Info(
                () => Q.Level_End(3, "L", "Complete", 2),
                "level_end level_index,3,level_name,L,level_status,Complete,earn_star_num,2,is_challenge,False,*"
            ),
            Info(() => Q.Level_End_Reward(3, "L", ["a", "b"]), "level_end_reward level_index,3,level_name,L,reward_0,a,reward_1,b,*"),
            Info(() => Q.Level_End_Reward(3, "L", [])),
            Info(() => Q.Level_Challenge_DoubleReward("L", "a", 9), "level_challenge_double_reward level_name,L,item_name,a,cost,9,*"),
            Info(
                () => Q.TrackCurrencyChange("Premium", "subtract", "25", "r"),
                "currency_change currency_id,Premium,symbol,subtract,amount,25,reason,r,*"
            ),
            Info(() => Q.TrackCurrencySet("Stone", "add", "5", "r"), "currency_set currency_id,Stone,symbol,add,amount,5,reason,r,*"),
            Info(() => Q.TrackDailyChest("collected"), "daily_chest action,collected,*"),
            Info(() => Q.TrackPremiumLandInfo1("land", "open"), "exland_info_1 land_id,land,action,open,*"),
            Info(() => Q.TrackPremiumLandInfo2("1-0"), "exland_info_2 land_info,1-0,*"),
            Info(() => Q.TrackFreshmanEnergyInfo("collected_ad"), "freshman_energy_info action,collected_ad,*"),
            Info(() => Q.TrackChestRoomInfo("ad_0"), "chest_room_info action,ad_0,*"),
            Info(() => Q.TrackAdEvent(default), $"ad_event ad_tag,{default(AdManager.ADTag)},*"),
            Info(() => Q.DrawnPowerChange(1, 3, 2), "dp_change from,1,to,3,delta,2,*"),
            Info(() => Q.OpenBox_ReduceGem("c", 9, 4), "OpenBox_ReduceGem itemName,c,originGem,9,newGem,4,*"),
            Info(() => Q.ElvesBookUnlock_BuyElves("elf"), "ElvesBookUnlock_BuyElves itemName,elf,*"),
            All(() => Q.TrackBillStatistics("P", Q.ActionType.AutoOpen, "T"), "billing_statistics page,P,action,AutoOpen,title,T,*"),
            All(
                () => Q.TrackBillStatistics("P", Q.ActionType.Buy, "T", "12"),
                "billing_statistics page,P,action,Buy,billingID,12,title,T,*"
            ),
            All(() => Q.TrackKXEvent("Score", "unknown"), "Event_Score *activeName,unknown,"),
            All(() => Q.TrackKXEvent("Event_Score", ""), "Event_Score *"),
            All(
                () => Q.TrackKXEventBuy("unknown", "GoldPass", "0", 9, 0),
                "Event_Buy *activeName,unknown,buyEvent,GoldPass,usd,0,gem,9,ad,0,"
            ),
            Info(() => Q.Event_Enter("e"), "event_enter e_name,e,*"),
            Info(() => Q.EventStarInfo("e", 2), "event_star_info e_name,e,star_lv,2,*"),
            Info(() => Q.EventAdInfo("e", "watch_ad", "t", 12.6f), "event_ad_info e_name,e,action,watch_ad,task_id,t,play_second,13,*"),
            Info(() => Q.EventAdInfo("e", "show_panel"), "event_ad_info e_name,e,action,show_panel,*"),
            Info(() => Q.EventBPInfo("e", "collected", 0), "event_bp_info e_name,e,action,collected,collected_lv,0,*"),
            Info(() => Q.NormalBPInfo("collected", "vip", 2), "normal_bp_info action,collected,collected_type,vip,collected_lv,2,*"),
            Info(() => Q.NormalBPInfo("collected", "", 2), "normal_bp_info action,collected,*"),
            Info(() => Q.FridayActiveInfo("reach", 1, 2), "friday_active_info action,reach,reach_lv,1,*"),
            Info(() => Q.FridayActiveInfo("collected", 1, 2), "friday_active_info action,collected,collected_lv,2,*"),
            Info(() => Q.DailyQuestInfo("show_icon"), "daily_quest_info action,show_icon,quest_id,,*"),
            Info(() => Q.StarTaskInfo("show", "g"), "star_task_info action,show,goal_id,g,*"),
            Info(() => Q.DailyTask("show_icon", "1", 2), "daily_task action,show_icon,*"),
            Info(() => Q.DailyTask("receive_final", "1", 2), "daily_task action,receive_final,id,1,*"),
            Info(() => Q.DailyTask("receive", "1", 2), "daily_task action,receive,id,1,received_count,2,*"),
            Info(() => Q.MergeChallenge_ClickBeginButton("e"), "MergeChallenge_clickBeginBtn eventID,e,*"),
            Info(() => Q.MergeChallenge_ReceivedReward(1, true, "e"), "MergeChallenge_reward phase,1,isVIPReward,True,eventID,e,*"),
            Info(() => Q.MergeChallenge_ShowIcon("e"), "MergeChallenge_showIcon eventID,e,*"),
            Info(() => Q.MergeChallenge_ShowCompletePanel("e"), "MergeChallenge_showCompletePanel eventID,e,*"),
            Info(() => Q.MergeChallenge_BuyBattlePass(true, "e"), "MergeChallenge_buyBattlePass FromCompletePanel,True,eventID,e,*"),
            Info(() => Q.ScoresActivity_UnLockFog("A", 5), "ScoresActivity_UnlockFog fogId,A,scores,5,*"),
            Info(
                () => Q.ScoreActivity_ScoresOneDay("Merge", 9, 2),
                "ScoresActivity_ScoresOneDay scoreType,Merge,scoresOneDay,9,curScores,2,*"
            ),
            Info(() => Q.OpenEventCoinPanel("e"), "EventCoin_openPanel eventName,e,*"),
            Info(() => Q.EventCoinDraw("e", "AD", 0), "EventCoin_draw eventName,e,type,AD,cost,0,*"),
            Info(() => Q.EventCoinDrawResult("e", gifts), "EventCoin_drawResult eventName,e,rewards,A-2; B-5; ,*"),
            Info(() => Q.NewDiscoveryTask("t", "g"), "n_d_task task_id,t,group_id,g,*"),
            Info(() => Q.SeasonPuzzle("open_panel", "c", gifts), "season_puzzle action,open_panel,*"),
            Info(
                () => Q.SeasonPuzzle("collect_normal", "c", gifts),
                "season_puzzle action,collect_normal,id,c,reward_name_0,A,reward_num_0,2,reward_name_1,B,reward_num_1,5,*"
            ),
            Info(() => Q.DiscoveryEventOpen("e"), "DiscoveryEvent_openPanel eventName,e,*"),
            Info(() => Q.DiscoveryEventFindNewItem("e", "i"), "DiscoveryEvent_findNewItem eventName,e,itemName,i,*"),
            Info(() => Q.DiscoveryEventCollectReward("e", "i"), "DiscoveryEvent_collectReward eventName,e,itemName,i,*"),
            Info(() => Q.MysteryBox("draw", "free", "draw", 1, ["a"]), "mystery_box action,draw,draw_type,free,*"),
            Info(() => Q.MysteryBox("use_ticket", "free", "draw", 1), "mystery_box action,use_ticket,action_source,draw,ticket_amount,1,*"),
            Info(() => Q.MysteryBox("draw_result", drawResult: ["a", "b"]), "mystery_box action,draw_result,draw_result,a-b,*"),
            Info(() => Q.Login_Retroactive(4), "LoginReward_Retroactive RetroactiveDay,4,*"),
            Info(
                () => Q.BPWeeklyVault_Trade("s", "gem", 2, "a", "b"),
                "BPWeeklyVault_Trade saveID,s,currenciesType,gem,currenciesNum,2,usedItem,a,getItem,b,*"
            ),
            Info(
                () => Q.BPWeeklyVault_RefreshVault(true, "r", false, 0),
                "BPWeeklyVault_RefreshVault isAutoRefresh,True,refreshResult,r,isWatchAD,False,costGem,0,*"
            ),
            Info(
                () => Q.BPWeeklyVault_Refresh(false, "a,2", true, 0),
                "BPWeeklyVault_Refresh isAutoRefresh,False,refreshResult,a-2,isWatchAD,True,costGem,0,*"
            ),
            All(
                () => Q.TrackHalloweenTask("CompletedTask", "t", 1, 2, 3),
                "halloween_task source,CompletedTask,taskId,t,curScore,1,progress,2,day,3,"
            ),
            All(() => Q.TrackHalloweenActivity("get_final", 4, ""), "halloween_activity source,get_final,amount,4,from,,"),
            Info(() => Q.CumulativeReward(1, true), "cumulativePayment_reward phase,1,isFreshVerson,True,*"),
            Info(() => Q.CumulativeAndDiamondInfo_Common("receiveBoxReward", false), "receiveBoxReward isFreshVerson,False,*"),
            Info(
                () => Q.DiamondDepleteDrawInfo("DrawOnce", 9, 1, true),
                "diamondDeplete_draw DrawTimes,DrawOnce,scoreUsed,9,isFree,1,isFreshVerson,True,*"
            ),
            Info(() => Q.DiamondDepleteDrawResultInfo(gifts[0], true), "diamondDepleteDrawResultInfo result,A x 2,isFreshVerson,True,*"),
            Info(() => Q.DiamondReward(1, true), "diamondDeplete_reward phase,1,isFreshVerson,True,"),
            Info(() => Q.ActivityDiamondStore("unlock"), "activity_diamond_store action,unlock,*"),
            Info(() => Q.ActivityDiamondStore("refresh", "i", 1, 2), "activity_diamond_store action,refresh,times,1,cost,2,*"),
            Info(() => Q.ActivityDiamondStore("buy", "i", 1, 2), "activity_diamond_store action,buy,item_id,i,times,1,cost,2,*"),
            Info(() => Q.NewPushPack("k", "show_icon"), "new_push_pack pack_key,k,action,show_icon,good_id,,*"),
            Info(() => Q.FreeChoiceStore("unlock"), "free_choice_store action,unlock,*"),
            Info(() => Q.FreeChoiceStore("select_panel", "s", gifts), "free_choice_store action,select_panel,save_id,s,*"),
            Info(() => Q.FreeChoiceStore("buy", "s", gifts), "free_choice_store action,buy,save_id,s,item_1,A-2,item_2,B-5,*"),
            Info(() => Q.PurchasedTimedChestReward(gifts), "purchasedTimedChestReward reward,A-2; B-5; ,*"),
            Info(() => Q.OpenTimeChoiceChest("c"), "open_TimeChoiceChest chestType,c,*"),
            Info(() => Q.CreateTimeChoiceChest("c", noon), "create_TimeChoiceChest chestType,c,createTime,2026-03-01 12:00:00Z,*"),
            Info(() => Q.PaymentCard("GemMonthly", "buy", DateTime.UnixEpoch), "payment_card card_type,GemMonthly,action,buy,*"),
            Info(
                () => Q.PaymentCard("GemMonthly", "collect", noon),
                "payment_card card_type,GemMonthly,action,collect,start_time,2026-03-01 12:00:00Z,*"
            ),
            Info(() => Q.StarFund_GetReward(1, 20, true), "StarFund_GetReward ID,1,starNum,20,isVIPReward,True,*"),
            Info(() => Q.StarFund_BuyVIP(1, false), "StarFund_BuyVIP level,1,fromPopup,False,*"),
            Info(
                () => Q.Halloween_BuyPack(Pack, "More", 2, "3"),
                "Halloween_BuyPack saveid,small,uid,12,day,3,MoreOrLess,More,packLevel,2,*"
            ),
            Info(() => Q.ThanksGiving_BuyPack(2), "ThanksGiving_BuyPack packLevel,2,*"),
            Info(() => Q.ElvesCycle_BuyPack(2, 3), "ElvesCycle_BuyPack packLevel,2,cycleCount,3,*"),
        ];

    /// <summary>
    /// Runs the whole table once for an ordinary player and once for a listed tester. The second
    /// run matters for the All rows too: they must come out unchanged, so a sender that wrongly
    /// held back its event from testers would fail here and not in the first run.
    /// </summary>
    [Test]
    public void EachEventHasItsWireText([Values] bool isTester)
    {
        // Made before any row runs, because its constructor installs it as the publisher services
        // and initialises the SDK. One spy serves all rows; its list of events is emptied at the
        // start of each During, so a row sees only what its own call sent.
        var spy = new EventSpy();
        // The list names "unknown", which is also the guid in the common fields below, so the
        // player of this test counts as a listed tester. The spy hands the text out when a remote
        // value is asked for under this key, and it has to be there before the first row sends.
        if (isTester)
            spy.Remote["Test_UncheckVersion_1"] = """{"uid":["unknown"]}""";
        // The common fields as they read in a game without progress: no powers, stars or gems, and
        // an empty scene, hence the two commas at the end. The text must match as one unbroken
        // piece, its last comma included. If a field is added, dropped or moved, it is no longer
        // folded and every row with a star fails, so a wanted change is made here and not in the
        // rows. A row without a star claims that its event carries no such block.
        const string common = "guid,unknown,d_powers,0,total_stars,0,total_gems,0,cur_scene,,";
        // Failed comparisons are gathered and reported together when the scope ends, so one run
        // shows every row whose text has changed. An exception thrown by a sender still ends the
        // loop, and the rows after it are not tried.
        using (Assert.EnterMultipleScope())
        {
            // The number and order of events count as well as their text: the econ_spend row must
            // give spend_virtual_currency second, and an extra event fails the row. For a tester
            // an Info row must give nothing at all. The level_start row, for instance, expects its
            // one text in the first run and an empty list in the second.
            foreach (var row in Rows)
                Assert.That(
                    spy.During(row.Send).Select(sent => sent.Replace(common, "*")),
                    Is.EqualTo(isTester && row.IsInfo ? [] : row.Events)
                );
        }
    }

    /// <summary>
    /// Sent for everybody, listed testers included. Texts are given in the order of sending. With
    /// none given the array is empty, and the row then demands that the call sends nothing, as for
    /// BuyAutoChooseShopPack(null). Info takes its texts the same way, so Level_Start with index 0
    /// must stay silent in both runs.
    /// </summary>
    private static Row All(Action send, params string[] events) => new(send, false, events);

    /// <summary>Not sent for listed testers.</summary>
    private static Row Info(Action send, params string[] events) => new(send, true, events);

    /// <summary>
    /// Holds the call and not its result, because the call may run only once the spy is in place
    /// and listening. IsInfo changes what is expected, never what is called: both runs make the
    /// same calls. It says nothing about the common fields either; the star in the text alone
    /// decides that, and there are rows of both kinds without one.
    /// </summary>
    private sealed record Row(Action Send, bool IsInfo, string[] Events);
}
