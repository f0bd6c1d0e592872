namespace Zuvivi.Items;

/// <summary>What comes out when items of a kind are merged.</summary>
public sealed class MatchRecipe
{
    private const int MostChanceItems = 4;

    public static IReadOnlyList<string> k_ComboDataResourceFileNames { get; } = ["Combos", "Combos_Event"];

    /// <summary>All recipes by what goes in, while the data loads. Each kind of item keeps its own.</summary>
    public static UberDictionary<string, MatchRecipe> MatchRecipes => Session.Of<State>().Recipes;

    public MatchRecipe(ExcelRow row)
    {
        m_inputTemplateName = row["Match Input Item"];
        m_defaultOutput = new MatchOutput(row["Default Output"], new RangeI(1, 1));
        m_defaultDropsEvenIfChanceDrops = row["Also Drop Default Even if Chance Drops"];
        m_chanceOfAChanceDrop = row["Chance of a Chance Drop"];
        if (row["Merge Category"] is { HasValue: true } category)
            m_inputCategory = category.Enum<CategoryID>();
        for (int n = 1; n <= MostChanceItems && TryAddChanceItem(row, n); n++) { }
    }

    public string m_inputTemplateName { get; }

    public MatchOutput m_defaultOutput { get; }

    public bool m_defaultDropsEvenIfChanceDrops { get; }

    public float m_chanceOfAChanceDrop { get; }

    public WeightedList<MatchOutput>? m_additionalChanceOutputs { get; private set; }

    /// <summary>Items of this category may join the merge.</summary>
    public CategoryID m_inputCategory { get; }

    public bool HasInputCategory => m_inputCategory != CategoryID.NONE;

    /// <summary>Must come before the items, which look for their recipe. An event's recipe takes the place of the usual one.</summary>
    public static void LoadRecipes()
    {
        foreach (var row in new ExcelTextDatabase([.. k_ComboDataResourceFileNames]).Rows)
            if (row["Match Input Item"] is { HasValue: true } input)
                MatchRecipes.Add(input, new MatchRecipe(row));
    }

    public static void CleanUp() => MatchRecipes.Clear();

    /// <summary>Reads one of the outputs that come by chance. False when the row has no such one.</summary>
    public bool TryAddChanceItem(ExcelRow row, int n)
    {
        if (row[$"Chance Item {n}"] is not { HasValue: true } item)
            return false;
        AddChanceOutput(
            item,
            row[$"Weight {n}"] is { HasValue: true } weight ? weight : 1,
            row[$"Drop Count {n}"].RangeI() ?? new RangeI(1, 1)
        );
        return true;
    }

    public void AddChanceOutput(string name, float weight, RangeI dropCountRange) =>
        (m_additionalChanceOutputs ??= new()).Add(new MatchOutput(name, dropCountRange), weight);

    /// <summary>The items of one merge output, usually one. An unknown name gives null at its index.</summary>
    public List<string?> GetTemplatesOfOutputs()
    {
        var outputs = new List<string?>();
        var byChance =
            m_additionalChanceOutputs is { } chances && Globals.Chance(m_chanceOfAChanceDrop) ? chances.GetRandomElementWeighted() : null;
        if (byChance is null || m_defaultDropsEvenIfChanceDrops)
            outputs.Add(m_defaultOutput.GetOutput());
        if (byChance is not null)
            for (int left = byChance.m_dropAmountRange.Random(); left > 0; left--)
                outputs.Add(byChance.GetOutput());
        if (outputs.Count == 0)
        {
            GuiManager.ErrorMessage($"Outputs list for matching [{m_inputTemplateName}] is empty! Returning default item.");
            outputs.Add(m_defaultOutput.GetOutput());
        }
        return outputs;
    }

    private sealed class State
    {
        public readonly UberDictionary<string, MatchRecipe> Recipes = new("MatchRecipes");
    }
}
