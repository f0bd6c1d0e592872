namespace Zuvivi.Seasonal;

// Converts actions to score, and score to phases.
public sealed partial class MergeChallengeManager
{
    [Names(ContentKind.Item)]
    private const string StarTemplate = "Icon_MergeChallenge_Star";

    private const int UnreachableScore = 9999;
    private const int MostStars = 8;
    private const float StarFlightTime = 1.2f;

    private int scoreInFlight;

    /// <summary>The measure of the running theme: the chart scales its rivals by it.</summary>
    public int FirstPhaseScore => GetCurrentRewardList().FirstOrDefault()?.Score ?? 0;

    /// <summary>The player's points in the chart: the gathered score, and 0 in place of its placeholder while no theme is held.</summary>
    public int RankPoint => GetCurrentRewardList().Count > 0 ? GetTotalCollectScore() : 0;

    public static int GetScoreRewardByChestLevel(MatchObjectDefinition def) => def.HasDiscoveryBonus ? def.DiscoveryRewardLevel : 0;

    public void OnDetect(GameActionTypeID id, DrawnObject? target, int amount)
    {
        if (
            id is not (GameActionTypeID.HarvestFrom or GameActionTypeID.CreateByMatch or GameActionTypeID.OpenChest)
            || !isStartActivity
            || !Game.InAHomeArea
            || Game.GameState == GameStateID.InFriendCamp
            || target.OrNone() is not { Definition: { } definition } item
            || !IsPlayable
        )
            return;
        int score = GetScoreRewardByChainLevel(id, definition);
        if (score <= 0)
            return;
        for (int i = Math.Clamp(score / 2, 1, MostStars); i > 0; i--)
            Flight.SendScore(item.m_root.Position, StarTemplate, IconMergeChallenge?.Object);
        scoreInFlight += score;
        var earnedIn = SaveData;
        DelayInvoke.DelayDo(
            () =>
            {
                // A save that was loaded meanwhile holds the score already, and a new window must not receive it.
                if (!ReferenceEquals(earnedIn, SaveData))
                    return;
                scoreInFlight -= score;
                GetScore(score);
            },
            StarFlightTime
        );
    }

    /// <summary>What an action on an item scores in the running theme.</summary>
    public int GetScoreRewardByChainLevel(GameActionTypeID actionType, MatchObjectDefinition def)
    {
        if (currentConfig is not { } entry || !Enum.TryParse(entry.TargetTemplate, out CategoryID target))
        {
            MyDebug.LogErrorSp("get matchChallenge target def ERROR");
            return 0;
        }
        return (entry.Type, actionType) switch
        {
            ("Match", GameActionTypeID.CreateByMatch) when def.HasCategory(target) => MergeChallengeScores.OfMerge(target, def),
            ("Harvest", GameActionTypeID.HarvestFrom) => MergeChallengeScores.OfHarvest(def),
            ("Active", GameActionTypeID.OpenChest) when def.HasCategory(CategoryID.IntegralCategories) => GetScoreRewardByChestLevel(def),
            _ => 0,
        };
    }

    /// <summary>Adds score.</summary>
    public void GetScore(int score)
    {
        if (score <= 0)
            return;
        SaveData.currentScore += score;
        int total = GetTotalCollectScore();
        GameTaskHandler.TryTriggerAction(GameActionTypeID.ActivityReachScore, TaskActivity.MergeChallenge, total, isTotal: true);
        TryUpPhase();
        UpdateIconState();
        RisingOnTheChartsManager.Instance.SetRankPoint_MergeChallenge(RankPoint);
    }

    public void TryUpPhase()
    {
        var phases = GetCurrentRewardList();
        while (phases.ElementAtOrDefault(currentPhase) is { } phase && currentScore >= phase.Score)
        {
            SaveData.currentScore -= phase.Score;
            SaveData.currentPhase++;
            GameTaskHandler.TryTriggerAction(GameActionTypeID.ActivityFinishTask, TaskActivity.MergeChallenge, 1, isTotal: false);
            GameTaskHandler.TryTriggerAction(GameActionTypeID.ActivityReachLevel, TaskActivity.MergeChallenge, currentPhase, isTotal: true);
        }
    }

    /// <summary>The phases of the running theme, in order.</summary>
    public List<MergeChallengeReward> GetCurrentRewardList() => PhasesOf(currentConfig);

    public bool IsFinishedAllPhase() => currentPhase > 0 && currentPhase == GetCurrentRewardList().Count;

    public int GetNextPhaseScore() => GetCurrentRewardList().ElementAtOrDefault(currentPhase)?.Score ?? UnreachableScore;

    public int GetTotalScore() =>
        GetCurrentRewardList() is { Count: > 0 } phases ? phases.Sum(static phase => phase.Score) : UnreachableScore;

    /// <summary>The score gathered in this window; what is beyond the last phase doesn't count.</summary>
    public int GetTotalCollectScore() =>
        GetCurrentRewardList() is { Count: > 0 } phases
            ? phases.Sum(phase =>
                phase.Phase < currentPhase ? phase.Score
                : phase.Phase == currentPhase ? currentScore
                : 0
            )
            : UnreachableScore;

    public float GetNextLevelProgressNum() =>
        currentVerson == MergeChallengeOpenVerson.Begin ? 0
        : IsFinishedAllPhase() ? 1
        : (float)currentScore / GetNextPhaseScore();

    public string GetNextLevelProgressText() => currentVerson == MergeChallengeOpenVerson.Begin ? "0" : ProgressText(" / ");

    internal string ProgressText(string separator) =>
        IsFinishedAllPhase()
            ? NumberText.Of($"{GetTotalScore()}{separator}{GetTotalScore()}")
            : NumberText.Of($"{currentScore}{separator}{GetNextPhaseScore()}");

    private List<MergeChallengeReward> PhasesOf(MergeChallengeExcelConfig? entry) =>
        allRewardList.FindAll(phase => phase.EventID == entry?.EventID);
}
