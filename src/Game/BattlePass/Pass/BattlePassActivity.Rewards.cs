/*
 * Tells which rewards of the pass wait to be claimed and hands them out. The two claim arrays hold
 * one entry for each level and are shared with the rest of the class, which replaces them when a
 * month starts or a save is loaded. The item of a level comes from the BattlePassData table by
 * level and MonthlyIndex, so nothing is found before that table is loaded. ReceiveNormal and
 * ReceivePay both go through Receive, which checks, grants, marks and saves, then updates the
 * screen if there is one.
 */
namespace Zuvivi.BattlePass;

// The two rows of rewards. Levels count from 1.
public sealed partial class BattlePassActivity
{
    public int GetRewardCount() => m_receiveNormal.Length;

    public int GetReceivePayStateCount() => m_receivePay.Length;

    /// <summary>
    /// Level 1 is entry 0, so level 0 or one above LEVEL_MAX throws.
    /// </summary>
    public bool GetReceiveNormalState(int level) => m_receiveNormal[level - 1];

    public bool GetReceivePayState(int level) => m_receivePay[level - 1];

    /// <summary>The number of rewards that wait to be claimed.</summary>
    public int CanReceiveCount() =>
        m_receiveNormal.AsSpan(0, m_curentLevel).Count(false) + (IsPayGoldPass ? m_receivePay.AsSpan(0, m_curentLevel).Count(false) : 0);

    /// <summary>The first level whose free reward waits, else the first whose gold reward does; -1 when none waits.</summary>
    public int GetFirstCanReceiveLevel()
    {
        // Only the first m_curentLevel entries are searched. At level 3 with claims true, false,
        // false the index is 1 and the answer level 2; at level 0 nothing is found.
        int index = Array.IndexOf(m_receiveNormal, false, 0, m_curentLevel);
        if (index < 0 && IsPayGoldPass)
            index = Array.IndexOf(m_receivePay, false, 0, m_curentLevel);
        return index < 0 ? -1 : index + 1;
    }

    public RewardItem? GetRewardNormal(int level) => BattlePassData.GetData(level)?.NormalReward(MonthlyIndex);

    public RewardItem? GetRewardPay(int level) => BattlePassData.GetData(level)?.PayReward(MonthlyIndex);

    /// <summary>
    /// Runs upwards from level 1 and leaves out levels without a row, so the last item is that of
    /// the highest level.
    /// </summary>
    public List<RewardItem> GetRewardPays() => [.. Enumerable.Range(1, LEVEL_MAX).Select(GetRewardPay).OfType<RewardItem>()];

    /// <summary>The creature of the highest level among the month's gold rewards.</summary>
    public MatchObjectDefinition? GetRewardPayGoodZuvivi() =>
        GetRewardPays()
            .Select(static reward => MatchObjectDefinition.GetDefinition(reward.TemplateName)?.AsMonsterDef)
            .OfType<MatchObjectDefinition>()
            .MaxBy(static creature => creature.ItemLevel);

    /// <summary>Claims a free reward; null when it is refused.</summary>
    public RewardItem? ReceiveNormal(int level) => Receive(level, m_receiveNormal, GetRewardNormal(level));

    /// <summary>Claims a gold reward; null when it is refused.</summary>
    public RewardItem? ReceivePay(int level) => IsPayGoldPass ? Receive(level, m_receivePay, GetRewardPay(level)) : null;

    /// <summary>
    /// Goes by the level reached, not by what has been claimed. Values of one kind aren't added up:
    /// a higher level replaces a lower one.
    /// </summary>
    public CurrentBuffInfo GetCurrentBuffInfo()
    {
        if (!IsPayGoldPass)
            return default;
        var info = new CurrentBuffInfo(GoldPassBuff, GoldPassBuff, GoldPassBuff);
        for (int level = 1; level <= m_curentLevel; level++)
        {
            // Only the first buff of a reward counts.
            if (GetRewardPay(level) is not RewardItemBuff { configBuffList: [var buff, ..] })
                continue;
            info = buff.buffId switch
            {
                BuffImproveID.None => info,
                BuffImproveID.Zuvivi_Energe_Recovery => info with { energyBuff = buff.buffValue },
                BuffImproveID.Zuvivi_Storage_Capacity => info with { capacityBuff = buff.buffValue },
                _ => info with { speedBuff = buff.buffValue },
            };
        }
        return info;
    }

    private RewardItem? Receive(int level, bool[] claims, RewardItem? reward)
    {
        // The array is read last, so a level without a row or not yet reached is refused before it
        // is used as an index.
        if (reward is null || level > m_curentLevel || claims[level - 1])
            return null;
        using (QVSaveLoad.Together())
        {
            (reward as RewardItemBuff)?.SetCutOffTime(CompetitionSeason.Instance.SeasonEndTime);
            if (Game.UseRewardContainer && !reward.IsBuff())
                GameRewardHelper.DropAtHome(GameRewardHelper.ItemsOf([reward]), GameRewardHelper.Tip_BattlePass);
            else
                reward.GetRewardLucky();
            // Marked only after the grant, so a grant that throws leaves the reward claimable.
            claims[level - 1] = true;
            SaveData();
        }
        Screen?.RefreshBattlePassContainer();
        Screen?.ScrollToCurrentLevel();
        return reward;
    }
}
