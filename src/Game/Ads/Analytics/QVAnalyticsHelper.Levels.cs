/*
 * Reports level starts and ends, star and level progress, quests, rewards and creature counts as
 * analytics events. A method here hands Send or SendInfo an event name and a callback that fills
 * the AnalyticsEvent with fields, closing with Common(). Some calls also pass a text for the error
 * case. The level_start, level_end and level_end_reward reports are skipped for a level index
 * below 1. No state is kept here, though the quest report reads the current level from Game.
 */
namespace Zuvivi.Ads;

// Levels, stars and creatures.
public static partial class QVAnalyticsHelper
{
    /// <summary>
    /// The type is picked in order, so isHome wins over isNew: both true gives "camp", only isNew
    /// gives "newg", and neither gives "midg". Note that level_index carries the times won, not a
    /// position in a list of levels.
    /// </summary>
    public static void SendStartLevelEvent(
        bool isHome,
        bool isNew,
        string levelID,
        int timesWon,
        int totalLevelsPlayed,
        bool isSecret,
        bool isChallenge
    ) => Send("start", e => e.Add(
                    "type",
                    isHome ? "camp"
                        : isNew ? "newg"
                        : "midg"
                )
                .Add("level", levelID)
                .Add("level_index", timesWon)
                .Add("game_index", totalLevelsPlayed)
                .Add("secret", isSecret)
                .Add("challenge", isChallenge)
                .Common());

    /// <summary>
    /// Here level_index carries the times played, whereas the "start" event puts the times won
    /// under the same key. The duration is narrowed from double to float, and challengesOptional
    /// travels as "optional". The four lh_ fields split the healed tiles by cause: merge, hearts,
    /// boosts and the automatic healing at the end.
    /// </summary>
    public static void SendEndLevelEvent(
        EnumLevelEndStatus status,
        string levelID,
        int timesPlayed,
        int totalLevelsPlayed,
        int points,
        double seconds,
        LevelStats stats,
        bool quest1,
        bool quest2,
        bool quest3,
        bool isSecret,
        bool isChallenge,
        bool challengesOptional
    ) =>
        Send("endgame", e =>
            e.Add("type", EndStateText(status))
                .Add("level", levelID)
                .Add("level_index", timesPlayed)
                .Add("game_index", totalLevelsPlayed)
                .Add("duration", (float)seconds)
                .Add("score", points)
                .Add("merge_count", stats.mergeCount)
                .Add("moves_count", stats.movesCount)
                .Add("order_count", stats.orderCount)
                .Add("combo_count", stats.comboCount)
                .Add("quest_1", quest1)
                .Add("quest_2", quest2)
                .Add("quest_3", quest3)
                .Add("coin_earned", stats.coinsEarned)
                .Add("gem_earned", stats.gemsEarned)
                .Add("stone_earned", stats.stonesEarned)
                .Add("lh_merge", stats.noOfTilesHealedByMerge)
                .Add("lh_heart", stats.noOfTilesHealedByHearts)
                .Add("lh_boost", stats.noOfTilesHealedByBoosts)
                .Add("lh_end", stats.noOfTilesHealedByAutomaticallyAtEnd)
                .Add("allHealed", stats.allTilesHealed)
                .Add("secret", isSecret)
                .Add("optional", challengesOptional)
                .Add("challenge", isChallenge)
                .Common()
        );

    /// <summary>
    /// The cooldown is passed on as given, with no unit conversion or range check.
    /// </summary>
    public static void SendChallengeFunnelEvent(string level, string step, float cooldown, bool optional) =>
        Send("challenge_funnel", e => e.Add("level", level).Add("step", step).Add("cooldown", cooldown).Add("optional", optional).Common());

    /// <summary>
    /// The plain keys "level" and "old" hold the star figures; the player's level goes under
    /// levelOld and levelNew. With stars 4 to 5 and levels 10 to 11, "level" is 5 and levelNew is
    /// 11.
    /// </summary>
    public static void Level_Up(int starOld, int starNew, int levelOld, int levelNew, int campOld, int campNew) =>
        Send("level_up", e =>
            e.Add("level", starNew)
                .Add("old", starOld)
                .Add("levelOld", levelOld)
                .Add("levelNew", levelNew)
                .Add("campOld", campOld)
                .Add("campNew", campNew)
                .Common()
        );

    /// <summary>
    /// The level is the fixed text "10000" whatever the score; only the score varies.
    /// </summary>
    public static void Post_Score(long score) => Send("post_score", e => e.Add("level", "10000").Add("score", score).Common());

    public static void SendEventQuestEvent(string questId) =>
        Send(
            "event_quest",
            e =>
            {
                // There may be no current level, or one without Data, and then label or count is
                // left out. The ?. operators are needed even behind AddIf, because C# evaluates
                // the arguments before the call, whatever the condition says.
                var level = Game.CurrentLevel;
                e.Add("quest_id", questId)
                    .AddIf(level is not null, "label", level?.ID)
                    .AddIf(level?.Data is not null, "count", level?.Data?.GoalsCompleteInAllChains)
                    .Common();
            },
            "[SendEventQuestEvent] error!"
        );

    public static void Level_Start(int levelIndex, string levelName, int cost)
    {
        // Index 0 and negative indexes send nothing, so callers need not filter them out.
        if (levelIndex >= 1)
            SendInfo("level_start", e =>
                e.Add("level_index", levelIndex)
                    .Add("level_name", levelName)
                    .Add("is_challenge", IsChallenge(levelName))
                    .Add("cost", cost)
                    .Common()
            );
    }

    /// <summary>
    /// Despite its name, success is not a flag but a status text, sent unchanged as level_status.
    /// </summary>
    public static void Level_End(int levelIndex, string levelName, string success, int earnStarNum)
    {
        if (levelIndex >= 1)
        {
            // The challenge flag is worked out from the level's name by the same test as in
            // Level_Start, so the two events agree for one level.
            SendInfo("level_end", e =>
                e.Add("level_index", levelIndex)
                    .Add("level_name", levelName)
                    .Add("level_status", success)
                    .Add("earn_star_num", earnStarNum)
                    .Add("is_challenge", IsChallenge(levelName))
                    .Common()
            );
        }
    }

    public static void Level_End_Reward(int levelIndex, string levelName, IReadOnlyCollection<string>? rewards)
    {
        // The pattern also rejects null, so an event goes out only if there is at least one
        // reward. The index is put into the key as it comes: index 0 gives reward_0, unlike the
        // pack reports, which add 1.
        if (levelIndex >= 1 && rewards is { Count: > 0 })
            SendInfo("level_end_reward", e =>
                e.Add("level_index", levelIndex)
                    .Add("level_name", levelName)
                    .AddEach(rewards, (reward, i) => e.Add($"reward_{i}", reward))
                    .Common()
            );
    }

    /// <summary>
    /// Unlike the other level reports sent through SendInfo, this one has no level index and
    /// therefore no lower limit to pass.
    /// </summary>
    public static void Level_Challenge_DoubleReward(string levelName, string itemName, int cost) =>
        SendInfo("level_challenge_double_reward", e =>
            e.Add("level_name", levelName).Add("item_name", itemName).Add("cost", cost).Common()
        );

    /// <summary>The map holds, for each breed, how many creatures of each level the player owns.</summary>
    public static void SendZuviviBookEvent<TCounts>(IEnumerable<KeyValuePair<string, TCounts>> zuviviBookData)
        where TCounts : IEnumerable<int> => Send("zuvivi_book", e =>
        {
            // The breed names themselves become the field keys, so the set of fields varies with
            // the player's collection.
            foreach (var (breed, counts) in zuviviBookData)
            {
                // Index() pairs each count with its zero-based position, which is the creature's
                // level. Levels with a count of zero are dropped, but the rest keep their own
                // positions: counts 2, 0, 5 become "0:2,2:5".
                string owned = string.Join(
                    ',',
                    counts.Index().Where(level => level.Item > 0).Select(level => $"{level.Index}:{level.Item}")
                );
                // A breed of which the player owns nothing yields an empty text and gets no field.
                if (owned.Length > 0)
                    e.Set(breed, owned);
            }
            e.Common();
        });

    /// <summary>
    /// Waking and sleeping share the event name "wake_zuvivis" and are told apart by type; only
    /// waking carries a duration.
    /// </summary>
    public static void SendManualWakeEvent(int count, float time) =>
        Send("wake_zuvivis", e => e.Add("type", "wake").Add("total_zuvivis", count).Add("duration", time).Common());

    public static void SendManualSleepEvent(int count) =>
        Send("wake_zuvivis", e => e.Add("type", "sleep").Add("total_zuvivis", count).Common());

    /// <summary>
    /// The delta is sent as the caller gives it and is not checked against to minus from.
    /// </summary>
    public static void DrawnPowerChange(int from, int to, int delta) =>
        SendInfo("dp_change", e => e.Add("from", from).Add("to", to).Add("delta", delta).Common());

    public static void SendZenShowcaseEvent() => Send("showcase", e => e.Add("showcase_item", "zen_temples").Common());

    /// <summary>
    /// Looks for the word anywhere in the name and ignores case, so "Daily_Challenge_3" counts as a
    /// challenge. The name must not be null, since Contains is called on it directly.
    /// </summary>
    private static bool IsChallenge(string levelName) => levelName.Contains("challenge", StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Whatever is not one of the four named states is reported as "success". A new member of the
    /// enum would therefore count as a success until it gets its own case.
    /// </summary>
    private static string EndStateText(EnumLevelEndStatus status) =>
        status switch
        {
            EnumLevelEndStatus.LOSE => "lose",
            EnumLevelEndStatus.LEAVE => "leave",
            EnumLevelEndStatus.CAMP => "camp",
            EnumLevelEndStatus.RESTART => "restart",
            _ => "success",
        };
}
