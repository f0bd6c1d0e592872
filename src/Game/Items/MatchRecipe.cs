/*
 * Holds the data of one merge: the input by template name or category, a default output, and
 * weighted outputs that depend on chance.
 */
namespace Zuvivi.Items;

/// <summary>What comes out when three of a kind are merged.</summary>
public partial class MatchRecipe
{
    public string m_inputTemplateName = "";
    public MatchOutput? m_defaultOutput;
    public bool m_defaultDropsEvenIfChanceDrops;
    public float m_chanceOfAChanceDrop;
    public WeightedList<MatchOutput>? m_additionalChanceOutputs;
    public CategoryID m_inputCategory;

    /// <summary>
    /// NONE means that the recipe names no category.
    /// </summary>
    public bool HasInputCategory => m_inputCategory != CategoryID.NONE;

    [Pending] public static void LoadRecipes() { }
    [Pending] public static void CleanUp() { }
    [Pending] public List<string>? GetTemplatesOfOutputs() => null;
}
