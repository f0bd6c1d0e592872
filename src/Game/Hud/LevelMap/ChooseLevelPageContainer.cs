/*
 * Gives each button of a page its level, or the locked look. Fill also prepares the return from a
 * level: new unlocks are noted for a later reveal, the level just played keeps its old stars, and
 * the old and new avatar buttons are stored in LevelManager's avatarUIInfo.
 */
namespace Zuvivi.Hud;

/// <summary>One page of the level map with its buttons.</summary>
public sealed class ChooseLevelPageContainer : UIBase
{
    /// <summary>Button i shows the page's i-th level.</summary>
    [Authored]
    public ChooseLevelPageItem[] ItemArray { get; private set; } = [];

    /// <param name="newUnlocks">Indexes of levels that stay locked until the return animation reveals them.</param>
    public void SetLevelItem(List<LevelData> levels, HashSet<int> newUnlocks, int comingSoonIndex)
    {
        // Counting stops at the first locked level: open, open, locked, open gives 2, and the
        // fourth button stays locked too. The count can't exceed the list, so it also guards the
        // indexing below.
        int open = levels.TakeWhile(static level => level.IsUnLock).Count();
        for (int i = 0; i < ItemArray.Length; i++)
        {
            var button = ItemArray[i];
            button.SetIsCommingSoon(i == comingSoonIndex);
            // The mark's speech bubble may reach over the next button.
            if (i == comingSoonIndex)
                button.Object.PlaceInParent = ItemArray.Length - 1;
            if (i < open)
                Fill(button, levels[i], newUnlocks.Contains(levels[i].LevelIndex));
            else
                button.SetLevel(null, 0, false);
        }
    }

    private static void Fill(ChooseLevelPageItem button, LevelData level, bool isNew)
    {
        var levels = LevelManager.Instance!;
        var (last, avatar) = (levels.lastEnterLevelInfo, levels.avatarUIInfo);
        bool isReturning = levels.isNeedPlayChooseLevelBtnTween;
        if (isNew)
        {
            // The button looks locked for now; the list entry pairs it with its level for the
            // reveal.
            button.SetLevel(null, 0, false);
            levels.newUnlockItemList.Add(new LevelManager.NewUnlockUIItem { levelData = level, chooseLevelPageItem = button });
        }
        else if (isReturning && last.lastEnterLevelIndex == level.LevelIndex)
        {
            // The star count from before the visit is drawn, so that new stars can light up later.
            // If the level last entered is a challenge with at least 3 stars, the button shows
            // that one in place of the page's level.
            button.SetLevel(
                LevelDataManager.LevelData[last.lastEnterLevelID] is { IsChallenge: true, DisplayStars: >= 3 } twin ? twin : level,
                last.oldStarCount,
                false
            );
        }
        else
        {
            button.SetLevel(level, level.DisplayStars, false);
        }

        if (level.LevelIndex == avatar.oldMaxCanPlayLevelIndex)
            avatar.oldChooseLevelPageItem = button;
        if (level.LevelIndex == avatar.newMaxCanPlayLevelIndex)
            avatar.newChooseLevelPageItem = button;
        // SetLevel hides the avatar, so this has to come after it. On a return the avatar starts
        // at its old button, otherwise it stands at the new one.
        if (level.LevelIndex == (isReturning ? avatar.oldMaxCanPlayLevelIndex : avatar.newMaxCanPlayLevelIndex))
            button.SetAvatar(true, false);
        // SetAvatar has just started the bobbing, so it is stopped after that.
        if (isReturning && avatar.isChange)
            button.StopBobbing();
    }
}
