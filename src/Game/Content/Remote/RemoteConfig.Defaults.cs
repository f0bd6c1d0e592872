/*
 * Supplies the text for a key when the service gives none. TryGetRemoteConfig then asks DefaultOf,
 * stores the answer like a delivered value and hands it to OnEnterKey, so a default needs the same
 * form as the remote value. A key without a default gives an empty text, which isn't stored, so
 * the service is asked again next time. Refresh doesn't fall back on these defaults.
 */
namespace Zuvivi.Content;

public sealed partial class RemoteConfig
{
    /// <summary>
    /// ReadShop looks for item1 to item10 here, and for bonus1 to bonus3 in each. The numbers stand
    /// in quotes but must parse as whole numbers, or reading stops at that item. For example, item4
    /// becomes a task with needwatchTimes 1, limitCollectTimes 1 and two rewards.
    /// </summary>
    private const string AdShop = """
        {"item1":{"time":"4","limit":"1","bonus1":"Mystery_Egg_1,1"},
        "item2":{"time":"1","limit":"1","bonus1":"gems,2"},
        "item3":{"time":"1","limit":"1","bonus1":"Magic_Coin_3_Root,1"},
        "item4":{"time":"1","limit":"1","bonus1":"Dreamflower_2,1","bonus2":"Life_Orb_2_Root,1"},
        "item5":{"time":"1","limit":"1","bonus1":"Green_Tree_1,1","bonus2":"Fruit_Grapes,1"},
        "item6":{"time":"1","limit":"6","bonus1":"RainbowFlower_1,1"},
        "item7":{"time":"1","limit":"1","bonus1":"elfenergy,180"}}
        """;

    /// <summary>
    /// The line breaks lie between the JSON's strings, where they are mere white space; a break
    /// inside a row's quotes would make the JSON invalid.
    /// </summary>
    private const string MergeChallengeRanks = """
        {"isopen":true,"rank_reward":[
        "1;1;Mystery_Egg_3_Nest,2;MapleChest_4,1;Element_SoulEgg_1,5;Treasure_Chest_3,1",
        "2;2;Mystery_Egg_3_Nest,1;MapleChest_4,1;Element_SoulEgg_1,3;Treasure_Chest_2,1",
        "3;3;Mystery_Egg_3,3;MapleChest_3,1;Element_SoulEgg_1,3;Treasure_Chest_2,1",
        "4;6;Mystery_Egg_3,1;MapleChest_2,1;Element_SoulEgg_1,1;Treasure_Chest,1"]}
        """;

    private const string ElfPowerRanks = """
        {"isopen":true,"stage_reward":[
        "1;100;Element_SoulEgg_1,3","2;200;UnlimitedWork,600","3;300;MapleChest_3,1","4;400;Dreamflower_6,1","5;500;Mystery_Egg_2_Nest,1"],
        "rank_reward":[
        "1;1;Zuvivi_Toadstool_4_Root,1;LifeTree_1,1;MapleChest_4,1;Magic_Coin_5_Root,1;Treasure_Chest_4,1",
        "2;2;Zuvivi_Toadstool_3_Root,1;Dreamflower_7,1;MapleChest_3,1;Magic_Coin_5_Root,1;Treasure_Chest_3,1",
        "3;3;Zuvivi_Toadstool_2_Root,1;Dreamflower_7,1;MapleChest_3,1;Magic_Coin_5_Root,1;Treasure_Chest_2,1",
        "4;6;Zuvivi_Toadstool_Nest,1;Dreamflower_6,1;MapleChest_2,1;Magic_Coin_4_Root,2;Treasure_Chest,1"]}
        """;

    private const string MergeNumberRanks = """
        {"isopen":true,"stage_reward":[
        "1;100;Element_SoulEgg_1,3","2;200;UnlimitedWork,600","3;300;MapleChest_3,1","4;400;Green_Tree_5,1","5;500;Mystery_Egg_3_Nest,1"],
        "rank_reward":[
        "1;1;Zuvivi_Toadstool_4_Root,1;Green_Tree_7,1;MapleChest_4,1;Magic_Coin_5_Root,1;Treasure_Chest_4,1",
        "2;2;Zuvivi_Toadstool_3_Root,1;Green_Tree_6,1;MapleChest_3,1;Magic_Coin_5_Root,1;Treasure_Chest_3,1",
        "3;3;Zuvivi_Toadstool_2_Root,1;Green_Tree_6,1;MapleChest_3,1;Magic_Coin_5_Root,1;Treasure_Chest_2,1",
        "4;6;Zuvivi_Toadstool_Nest,1;Green_Tree_5,1;MapleChest_2,1;Magic_Coin_4_Root,2;Treasure_Chest,1"]}
        """;

    /// <summary>The built-in default for a key that the service doesn't deliver.</summary>
    private static string DefaultOf(string key) =>
        key switch
        {
            LevelHomeFourPremiumLand => """{ "type":"gems", "value":399 }""",
            AD_SHOP => AdShop,
            "event_rank_mergechallenge" => MergeChallengeRanks,
            "event_rank_elfpower" => ElfPowerRanks,
            "event_rank_mergenumber" => MergeNumberRanks,
            _ => "",
        };
}
