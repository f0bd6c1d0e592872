namespace Zuvivi.Events;

// The game itself doesn't call these.
public static partial class RisingOnTheChartsData
{
    public sealed partial class BaseData
    {
        /// <summary>Marks the place reward as taken.</summary>
        public void RiseRankReward(RankType type)
        {
            (_lastRankRiseState, _lastEndTime, _lastRankId) = (RewardTaken, _curEndTime, _curRankId);
            _lastRankKey = RisingOnTheChartsManager.GetRankKeyName(type, _curEndTime);
        }

        public string GetCurRankId() => _curRankId;

        public void SetRankId(string curRankId)
        {
            _curRankId = curRankId;
            if (_lastRankId.Length == 0)
                _lastRankId = curRankId;
        }

        public List<BaseRankData> GetRankList() => _rankDataList;

        public void SetRankList(List<Dictionary<string, object?>> dataList) =>
            _rankDataList = [
                .. dataList
                    .Select(static values =>
                    {
                        var standing = new BaseRankData();
                        standing.LoadData(values);
                        return standing;
                    })
                    .OrderBy(static standing => standing.Rank),
            ];
    }
}
