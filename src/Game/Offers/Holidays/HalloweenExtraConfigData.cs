namespace Zuvivi.Offers;

/// <summary>One day's three packs, for players who have paid less and for those who have paid more.</summary>
public sealed class HalloweenExtraConfigData : OfferPeriod
{
    public const int Less = -1;
    public const int More = 1;
    public const int Levels = 3;

    /// <summary>Players whose dearest purchase lies above this get the larger packs; 0 keeps their class.</summary>
    public float historyHighest;
    public string? pack_Less_Uid_1;
    public string? pack_Less_Reward_1;
    public string? pack_Less_Uid_2;
    public string? pack_Less_Reward_2;
    public string? pack_Less_Uid_3;
    public string? pack_Less_Reward_3;
    public string? pack_More_Uid_1;
    public string? pack_More_Reward_1;
    public string? pack_More_Uid_2;
    public string? pack_More_Reward_2;
    public string? pack_More_Uid_3;
    public string? pack_More_Reward_3;

    public string GetPackUid(int state, int level) => Entry(state, level).Uid ?? "";

    public List<GiftReward> GetRewardList(int state, int level) => GameUtil.GetGiftRewards(Entry(state, level).Reward);

    public override void Check(RemoteCheck check)
    {
        base.Check(check);
        check.Expect(historyHighest != 0, "with a historyHighest of 0 a new player gets no packs");
        for (int level = 1; level <= Levels; level++)
        {
            foreach (var (uid, reward) in new[] { Entry(Less, level), Entry(More, level) })
            {
                check.Price(uid);
                check.Rewards(reward, most: OfferPackPanel.MostRewards);
            }
        }
    }

    private (string? Uid, string? Reward) Entry(int state, int level) =>
        (state, level) switch
        {
            (Less, 1) => (pack_Less_Uid_1, pack_Less_Reward_1),
            (Less, 2) => (pack_Less_Uid_2, pack_Less_Reward_2),
            (Less, 3) => (pack_Less_Uid_3, pack_Less_Reward_3),
            (More, 1) => (pack_More_Uid_1, pack_More_Reward_1),
            (More, 2) => (pack_More_Uid_2, pack_More_Reward_2),
            (More, 3) => (pack_More_Uid_3, pack_More_Reward_3),
            _ => default,
        };
}
