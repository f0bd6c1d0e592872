namespace Zuvivi.Items;

/// <summary>What a number of equal items gives beside the first output.</summary>
/// <param name="Further">Outputs of the groups after the first.</param>
/// <param name="Bonuses">One more output for each group of five.</param>
/// <param name="Left">Items that fit into no group, and come back.</param>
public readonly record struct MergeTally(int Inputs, int Further, int Bonuses, int Left)
{
    public const int GroupOfThree = 3;
    public const int GroupOfFive = 5;

    public int Used => Inputs - Left;

    /// <summary>Cuts them into fives, and the rest into a group of three.</summary>
    public static MergeTally Of(int inputs)
    {
        int fives = inputs / GroupOfFive;
        int left = inputs % GroupOfFive;
        int threes = left / GroupOfThree;
        return new(inputs, fives + threes - 1, fives, left - threes * GroupOfThree);
    }
}
