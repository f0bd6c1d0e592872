using System.Globalization;
using System.Text.Json;

namespace Zuvivi.Events;

public static partial class RisingOnTheChartsData
{
    /// <summary>The state and the settings of one chart.</summary>
    public sealed partial class BaseData
    {
        public const string TimeFormat = "yyyyMMddHHmmss";

        // End states of the last run, as saves and cloud records spell them.
        private const int Running = 0;
        private const int Ended = 1;
        private const int RewardTaken = 2;
        private const int Skipped = 3;

        private readonly Dictionary<int, List<GoodsData>> _rankRewardDict = [];
        private int _point;
        private int _progressRiseLevel;
        private int _lastRankRiseState;
        private DateTime _lastEndTime;
        private string _lastRankId = "";
        private string _lastRankKey = "";
        private string _groupID = "";
        private string _curRankId = "";
        private DateTime _curEndTime;
        private List<BaseRankData> _rankDataList = [];
        private bool _isOpen;
        private List<ProgressData> _progressInfoList = [];

        public static string TimeText(DateTime time) => time.ToString(TimeFormat, CultureInfo.InvariantCulture);

        public void LoadData(Dictionary<string, object?> saveData)
        {
            _point = RankJson.Number(saveData, "point");
            _progressRiseLevel = Math.Max(0, RankJson.Number(saveData, "progressRiseLevel"));
            _lastRankRiseState = RankJson.Number(saveData, "lastRankRiseState");
            if (RankJson.Text(saveData, "lastEndTime") is { } end)
                _lastEndTime = TimeUtils.ParseTime(end, TimeFormat);
            _lastRankId = RankJson.Text(saveData, "lastRankId") ?? "";
            _lastRankKey = RankJson.Text(saveData, "lastRankKey") ?? "";
            _groupID = RankJson.Text(saveData, "groupID") ?? "";
        }

        public string GetLocalSaveData() => Json.Write(GetLocalSaveDataDict());

        /// <summary>The last four members are for the rank service, and are not read back.</summary>
        public Dictionary<string, object?> GetLocalSaveDataDict()
        {
            GameUtil.GetUserUid(out string uid);
            return new()
            {
                ["point"] = _point,
                ["progressRiseLevel"] = _progressRiseLevel,
                ["lastRankRiseState"] = _lastRankRiseState,
                ["lastEndTime"] = TimeText(_lastEndTime),
                ["lastRankId"] = _lastRankId,
                ["lastRankKey"] = _lastRankKey,
                ["groupID"] = _groupID,
                ["updateTime"] = TimeText(TimeUtils.UtcNow),
                ["uid"] = uid,
                ["name"] = GameUtil.GetMyCampName(),
                ["avatar"] = GameUtil.GetMyAvatar(),
            };
        }

        /// <summary>An empty or malformed remote value keeps the earlier settings.</summary>
        public void LoadConfig(string configKey)
        {
            if (ReadConfig(configKey) is not { Count: > 0 } config)
                return;
            _isOpen = RankJson.Flag(config, "isopen");
            if (config.TryGetValue("stage_reward", out object? stages))
                _progressInfoList = [.. Lines(stages).Select(ReadStage).OfType<ProgressData>().OrderBy(static stage => stage.Score)];
            if (!config.TryGetValue("rank_reward", out object? places))
                return;
            _rankRewardDict.Clear();
            foreach (string[] line in Lines(places))
            {
                List<GoodsData> goods = [.. line.Skip(2).Select(ReadGoods).OfType<GoodsData>()];
                for (int place = RankJson.Number(line[0]), last = RankJson.Number(line[1]); place <= last; place++)
                    _rankRewardDict[place] = goods;
            }
        }

        public bool IsValid() => _isOpen;

        /// <summary>The last run is over, or was never played. A newcomers' chart runs only once, whatever the date says later.</summary>
        public bool IsPast => _lastRankRiseState != Running;

        public int GetRankPoint() => _point;

        public void AddRankPoint(int point) => _point += point;

        public void SetRankPoint(int point) => _point = point;

        /// <summary>The number of stages claimed.</summary>
        public int GetProgressRiseLevel() => _progressRiseLevel;

        public void SetProgressRiseLevel(int count) => _progressRiseLevel = count;

        public List<ProgressData> GetProgressInfoList() => _progressInfoList;

        /// <summary>The number of stages reached.</summary>
        /// <param name="score">What the next stage asks, or the last one when all are reached.</param>
        /// <param name="lastLevelScore">What the last reached stage asked.</param>
        public int GetProgressActualLevel(out int score, out int lastLevelScore)
        {
            int reached = 0;
            (score, lastLevelScore) = (0, 0);
            foreach (var stage in _progressInfoList)
            {
                score = stage.Score;
                if (score > _point)
                    break;
                lastLevelScore = score;
                reached++;
            }
            return reached;
        }

        /// <param name="level">The number of claimed stages once these are claimed.</param>
        public List<GoodsData> GetCanClaimProgressRewards(out int level)
        {
            List<GoodsData> rewards =
            [
                .. _progressInfoList
                    .Skip(_progressRiseLevel)
                    .TakeWhile(stage => stage.Score <= _point)
                    .Select(static stage => stage.Reward),
            ];
            level = _progressRiseLevel + rewards.Count;
            return rewards;
        }

        public DateTime GetEndTime() => _curEndTime;

        public void SetEndTime(RankType type, DateTime endTime)
        {
            _curEndTime = endTime;
            if (_lastEndTime < TimeUtils.EpochTime)
                _lastEndTime = endTime;
            _lastRankKey = RisingOnTheChartsManager.GetRankKeyName(type, endTime);
        }

        /// <summary>Closes a run that is over: its reached stages are paid, and the merge challenge begins anew.</summary>
        public void CheckNeedReset(RankType rankType)
        {
            bool isChallenge = rankType == RankType.MergeChallenge;
            bool isOver = isChallenge
                ? _curEndTime != _lastEndTime && _curEndTime > TimeUtils.EpochTime
                : _lastEndTime <= TimeUtils.UtcNow && _curEndTime <= TimeUtils.UtcNow && _lastRankRiseState == Running;
            if (!isOver)
                return;
            if (_point >= RisingOnTheChartsManager.UnlockRankPoint)
            {
                RisingOnTheChartsManager.Instance.ClaimProgressReward(rankType, byMail: false);
                if (_lastRankRiseState != Skipped)
                    _lastRankRiseState = Ended;
            }
            if (isChallenge)
                ResetCurData(rankType);
        }

        public void ResetCurData(RankType rankType)
        {
            (_point, _progressRiseLevel, _lastEndTime, _groupID) = (0, 0, _curEndTime, "");
            RisingOnTheChartsManager.Instance.SaveToCloud(rankType);
        }

        public void SkipRankReward() => _lastRankRiseState = Skipped;

        public List<GoodsData>? GetRankReward(int rank) => _rankRewardDict.GetValueOrDefault(rank);

        public string GetGroupID() => _groupID;

        public void SetGroupID(string groupID) => _groupID = groupID;

        private static Dictionary<string, object?>? ReadConfig(string key)
        {
            try
            {
                return RemoteConfig.Instance.TryGetRemoteConfig(key) is { Length: > 0 } text ? Json.ReadDict(text) : null;
            }
            catch (JsonException e)
            {
                MyDebug.LogErrorSp(e, $"The remote value {key} is unreadable");
                return null;
            }
        }

        private static IEnumerable<string[]> Lines(object? list) =>
            (list as List<object?> ?? [])
                .OfType<string>()
                .Select(static text => text.Split(';'))
                .Where(static pieces => pieces.Length >= 3);

        private static ProgressData? ReadStage(string[] line) =>
            RankJson.Number(line[0]) is >= 1 and var level && ReadGoods(line[2]) is { } goods
                ? new(level, RankJson.Number(line[1]), goods)
                : null;

        private static GoodsData? ReadGoods(string text) =>
            GoodsData.ParseData(text) is { goodsName: not null, goodsCount: > 0 } goods ? goods : null;
    }
}
