/*
 * Picks a random term of a category and shows it as floating text over a being. LoadShouts has to
 * fill the sets first, since a category without terms gives an error message and no shout. The
 * sets belong to the session, so a new session needs them loaded again.
 */
namespace Zuvivi.Creatures;

/// <summary>The short things that creatures and enemies call out.</summary>
public static class Shouts
{
    public const string k_DataResourceFileName = "Shouts";
    public const string k_DataTabName = "Shouts";

    /// <summary>The terms of each category, in the order of the sheet.</summary>
    public static Dictionary<ShoutCategoryID, List<string>> ShoutSets => Session.Of<State>().Sets;

    public static void LoadShouts()
    {
        // Terms are added to what is there, so loading twice in one session would double them.
        foreach (var row in new ExcelTextDatabase(k_DataResourceFileName).Rows)
        {
            if (row["Category"] is not { HasValue: true } category)
                continue;
            var id = category.Enum<ShoutCategoryID>();
            if (!ShoutSets.TryGetValue(id, out var terms))
                ShoutSets[id] = terms = [];
            terms.Add(row["Loc Key"]);
        }
    }

    /// <summary>Any shout of the category, in quotes; "" when there is none.</summary>
    public static string GetShout(ShoutCategoryID category)
    {
        if (ShoutSets.TryGetValue(category, out var terms) && Globals.RandomElement(terms) is { } term)
            return LocalizedText.Quoted(LocalizedText.Get(term));
        GuiManager.ErrorMessage("No shout exists of category: " + category);
        return "";
    }

    public static void Shout(ShoutCategoryID category, ShoutTemplateID templateId, DrawnObject aboveObject)
    {
        // GetShout answers "" after an error, and then neither text nor sound follows.
        if (GetShout(category) is not { Length: > 0 } text)
            return;
        Shout(text, templateId, aboveObject);
        if (category == ShoutCategoryID.Hi)
            AudioManager.PlayAt(AudioManager.SFX_SummonZuvivi, aboveObject.Position3D);
    }

    public static void Shout(string text, ShoutTemplateID templateId, DrawnObject aboveObject)
    {
        // The text follows this target as it moves; an item without one gets no text.
        if (aboveObject.LocalPositionAnimTarget.OrNone() is { } follow)
            FloatingText.CreateOverheadSpeech(text, templateId.ToString(), aboveObject.PositionTopCenter, follow);
    }

    private sealed class State
    {
        public readonly Dictionary<ShoutCategoryID, List<string>> Sets = [];
    }
}
