namespace Zuvivi.Hud;

// The dialogs that explain the panel's icons.
public sealed partial class Component_LevelInfoPanel
{
    [Authored]
    public void TimeZuviviPowerClicked()
    {
        var level = m_currentLevelData;
        if (level.IsAHomeArea)
            Explain(
                LocalizedText.TotalZuviviPower,
                level.HomeStats is { } stats
                    ? $"{LocalizedText.Dialog_LevelInfo_ZuviviPower_TallyA} {Insert(LocalizedText.Dialog_LevelInfo_ZuviviPower_TallyB, "{ZUVIVIPOWER}", stats.m_zuviviPower)}"
                    : LocalizedText.Dialog_LevelInfo_ZuviviPower_None,
                LocalizedText.Button_Right,
                "LevelInfo_ZuviviPowerIcon",
                rays: true
            );
        else
            Explain(
                LocalizedText.Dialog_LevelInfo_FastestTime_Title,
                level.EverCompleted
                    ? LocalizedText.Exclaimed(
                        LocalizedText.Join(
                            LocalizedText.Dialog_LevelInfo_FastestTime_Tally,
                            $"[A804FF]{Timer.GetDisplayString(level.BestTime, false)}[-]"
                        )
                    )
                    : LocalizedText.Dialog_LevelInfo_FastestTime_None,
                LocalizedText.Button_Okay,
                "LevelInfo_Time"
            );
    }

    [Authored]
    public void PointsClicked()
    {
        const string Mark = "{HIGHSCOREPOINTS}";
        var level = m_currentLevelData;
        var (header, body) = level.IsAHomeArea
            ? (
                LocalizedText.Dialog_LevelInfo_HomeScore_Title,
                level.HomeStats is { } stats
                    ? Insert(LocalizedText.Dialog_LevelInfo_HomeScore_Tally, Mark, stats.m_runningScore)
                    : LocalizedText.Dialog_LevelInfo_HomeScore_None
            )
            : (
                LocalizedText.Dialog_LevelInfo_Points_Title,
                level.EverCompleted
                    ? Insert(LocalizedText.Dialog_LevelInfo_Points_Tally, Mark, level.HighScore)
                    : LocalizedText.Dialog_LevelInfo_Points_None
            );
        Explain(header, body, LocalizedText.Button_Okay, "TriPhase_6_Root");
    }

    [Authored]
    public void RewardHealProgressClicked()
    {
        var level = m_currentLevelData;
        if (level.IsAHomeArea)
        {
            Explain(
                LocalizedText.Dialog_LevelInfo_HealedLand_Title,
                level.HomeStats is { } stats
                    ? Insert(LocalizedText.Dialog_LevelInfo_HealedLand_Tally, "{TOTALHEALEDLAND}", stats.m_healedLand)
                    : LocalizedText.Dialog_LevelInfo_HealedLand_None,
                LocalizedText.Button_Okay,
                HealedLandIcon,
                hideOthers: true
            );
            return;
        }
        int wins = level.GetWinsNeededForNextReward();
        string reward = level.GetProgressRewardTemplateName();
        string body = Insert(
                wins == 1 ? LocalizedText.Dialog_MultiWinReward_Body_Singular : LocalizedText.Dialog_MultiWinReward_Body_Plural,
                "{WINSNEEDED}",
                wins
            )
            .Replace("{REWARDNAME}", MatchObjectDefinition.GetDefinition(reward)?.Name, StringComparison.Ordinal);
        Explain(LocalizedText.Dialog_MultiWinReward_Progress, body, LocalizedText.Button_Sweet, reward, rays: true);
    }

    [Authored]
    public void RewardChestClicked() => Explain(chest);

    [Authored]
    public void Reward1Clicked() => Explain(eggs[0]);

    [Authored]
    public void Reward2Clicked() => Explain(eggs[1]);

    [Authored]
    public void Reward3Clicked() => Explain(eggs[2]);

    private static string Insert(string text, string mark, int number) =>
        text.Replace(mark, number.ToThousandthString(), StringComparison.Ordinal);

    private static void Explain(MatchObjectDefinition? item)
    {
        if (item is null)
            GuiManager.ErrorMessage("Trying to show info for a null DrawnObject in the Reward Items / Best Zuvivis array.");
        else
            Explain(
                item.Name,
                item.DescriptionShort_Base,
                LocalizedText.Button_Okay,
                item.TemplateName,
                rays: item.Rarity?.Rareness > RarityID.Common
            );
    }

    private static void Explain(
        string header,
        string body,
        string button,
        [Names(ContentKind.Item)] string focalItem,
        bool rays = false,
        bool hideOthers = false
    ) =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                header,
                body,
                button,
                true,
                MatchObjectDefinition.GetDefinition(focalItem),
                rays,
                null
            ),
            ShowUIType.AddFirst,
            hideOthers
        );
}
