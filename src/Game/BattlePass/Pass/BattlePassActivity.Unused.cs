using System.Globalization;

namespace Zuvivi.BattlePass;

// The game itself doesn't call these.
public sealed partial class BattlePassActivity
{
    public int GetReceiveNormalStateCount() => m_receiveNormal.Length;

    public List<RewardItem> GetRewardNormals() => [.. Enumerable.Range(1, LEVEL_MAX).Select(GetRewardNormal).OfType<RewardItem>()];

    /// <summary>Switches the pass off when the game's version, read as one number ("1.2.9" is 129), is below the remote minimum.</summary>
    public void CheckVersionOpen()
    {
        if (
            GameVersionHelper.Instance.GetLocalVersion().Split('.') is not { Length: 3 } parts
            || !int.TryParse(string.Concat(parts), CultureInfo.InvariantCulture, out int version)
            || version >= RemoteConfig.Instance.BattlePassMonthlyVersion
        )
            return;
        isOpenConfig = false;
        Screen?.ShowOrHideSystem();
    }

    public int GetCurrentScore() => m_curentScore;

    /// <summary>Does nothing: levels are earned by tasks, not by score.</summary>
    public void AddScore(int amount) { }

    public int GetNextLevelDoneTimes => TimesDoneSoFar;
}
