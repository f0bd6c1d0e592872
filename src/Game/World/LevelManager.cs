namespace Zuvivi.Worlds;

/// <summary>Which levels are open, and the way into them.</summary>
public sealed partial class LevelManager : Component
{
    private static Shared My => Session.Of<Shared>();

    private sealed class Shared
    {
        public LevelManager? Instance;
    }

    public static LevelManager? Instance => My.Instance.OrNone();

    public LastEnterLevelInfo lastEnterLevelInfo = new();
    public bool isNeedPlayChooseLevelBtnTween;
    public readonly List<NewUnlockUIItem> newUnlockItemList = [];
    public AvatarUIInfo avatarUIInfo = new();
    public int minUnlockLevelIndex;
    public int maxUnlockLevelIndex;
    public LevelData? maxLevelData;
    public int maxCanPlayLevelIndex;
    public int minLevelPageIndex;
    public int maxLevelPageIndex;
    public Dictionary<int, List<LevelData>> unlockLevelDataDict_ByPageIndex = [];

    protected override void OnCreated() => My.Instance = this;

    [Pending] public void RefreshUnlockLevelData() { }
    [Pending] public int TryGetUnLockMaxLevel() => 0;
    [Pending] public LevelData? GetActiveLevelData(int levelIndex) => null;
    [Pending] public bool EnterLevelAndChargeEnergy(string levelID) => false;
    [Pending] public int GetDisplayStarsNum(LevelData? levelData) => 0;
    [Pending] public void SetLastEnterLevelIndex(int index) { }
    [Pending] public int GetLastEnterMaxcanPlayLevelIndex() => 0;
    [Pending] public void SetLastEnterMaxCanPlayLevelIndex(int index) { }

    /// <summary>The last level entered away from home.</summary>
    public sealed class LastEnterLevelInfo
    {
        public string lastEnterLevelID = "";
        public int lastEnterLevelIndex;
        public Component? lastEnterPageItem;
        public int oldStarCount;
        public int newStarCount;
    }

    /// <summary>The player's marker on its way over the level map.</summary>
    public sealed class AvatarUIInfo
    {
        public bool isChange;
        public int oldMaxCanPlayLevelIndex;
        public int newMaxCanPlayLevelIndex;
        public Component? oldChooseLevelPageItem;
        public Component? newChooseLevelPageItem;
    }

    /// <summary>A level that opened since the level map was last seen.</summary>
    public sealed class NewUnlockUIItem
    {
        public LevelData? levelData;
        public Component? chooseLevelPageItem;
    }
}
