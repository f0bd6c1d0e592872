using System.Globalization;

namespace Zuvivi.Worlds;

// What a goal says, and what it drops.
public sealed partial class Goal
{
    private const string PurpleStar = "Purple_Star_1";
    private const string StarParticles = "ParticleRoot_EarthImpact";

    public string Text => Translated(m_locKey_text);

    public string HelpText => Translated(m_locKey_helpText);

    /// <summary>The item that it drops; empty for none.</summary>
    public string GetNormalRewardTemplate() =>
        HasOverrideStar
            ? TemplateDB.kTemplateNames_FallenStars[OverrideStarRewardIndex]
            : LevelDataManager.LevelData[LevelID]?.GoalRewardTemplate ?? "";

    /// <summary>Drops its star on the land.</summary>
    public void DropReward()
    {
        QVAnalyticsHelper.StarTaskInfo("collected", LocalID);
        bool hasPurple =
            IsFallenStar(LevelDataManager.LevelData[LevelID]?.GoalRewardTemplate)
            && PurpleStarManager.CanCreatePurpleStar()
            && Drop(PurpleStar);
        if (GetNormalRewardTemplate() is { Length: > 0 } reward && !(hasPurple && IsFallenStar(reward)))
            Drop(reward);

        static bool Drop(string name)
        {
            if (DrawnObject.AddItemToFreeCell(name, StarParticles, showTip: false, followTarget: false) is not { } star)
                return false;
            AudioManager.PlayAt(AudioManager.SFX_StarImpact, star.Position3D);
            return true;
        }

        static bool IsFallenStar(string? name) =>
            MatchObjectDefinition.GetDefinition(name)?.HasCategory(CategoryID.NormalFallenStars) == true;
    }

    private string Translated(string term)
    {
        if (term.Length == 0)
            return "";
        string text = LocalizedText.Get(term);
        if (MatchObjectDefinition.GetDefinition(TemplateName) is { } item)
        {
            string level = item.HasVisibleLevel ? item.VisibleLevel.ToString(CultureInfo.InvariantCulture) : "?";
            text = With(text, "{NAME}", item.Name);
            // Not every item has a plural, and asking for a missing one is a fault.
            if (text.Contains("{PLURAL}", StringComparison.Ordinal))
                text = With(text, "{PLURAL}", item.NamePlural);
            text = With(text, "{Lvl}", LocalizedText.ObjectLevelLabel + " " + level);
        }
        text = With(text, "{#}", TimesToComplete.ToString(CultureInfo.InvariantCulture));
        return With(text, "{DNW}", LocalizedText.Goal_DoesNotWork);

        static string With(string text, string mark, string value) => text.Replace(mark, value, StringComparison.Ordinal);
    }
}
