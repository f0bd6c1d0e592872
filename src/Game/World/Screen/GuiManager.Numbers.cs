namespace Zuvivi.Worlds;

// Numbers that count towards their goal.
public sealed partial class GuiManager
{
    private const int k_numUINumberSteps = 25;
    private const int k_numUINumberStepsForNegativeDeltas = 2;

    /// <summary>Moves a number a step towards its goal: a part of what is left, so that it slows down.</summary>
    /// <returns>True when it moved.</returns>
    public static bool UpdateUINumberIncrementally(
        Label? numberLabel,
        long targetAmount,
        string nameOfLabelDebug,
        int numberOfSteps = k_numUINumberSteps
    )
    {
        if (Read(numberLabel, nameOfLabelDebug) is not { } current || current == targetAmount)
            return false;
        long step = Math.Max(Math.Abs(targetAmount - current) / numberOfSteps, 1);
        current += targetAmount > current ? step : -step;
        numberLabel!.Text = current.ToThousandthString();
        return true;
    }

    /// <param name="decreaseStepsForNegativeDeltas">Counting down takes few steps.</param>
    public static bool UpdateUINumberIncrementally(
        Label? numberLabel,
        int targetAmount,
        string nameOfLabelDebug,
        bool decreaseStepsForNegativeDeltas
    )
    {
        int steps = k_numUINumberSteps;
        if (decreaseStepsForNegativeDeltas)
        {
            if (Read(numberLabel, nameOfLabelDebug) is not { } current)
                return false;
            if (current >= targetAmount)
                steps = k_numUINumberStepsForNegativeDeltas;
        }
        return UpdateUINumberIncrementally(numberLabel, targetAmount, nameOfLabelDebug, steps);
    }

    private static long? Read(Label? label, string name)
    {
        if (label.OrNone()?.Text is not { Length: > 0 } text || text == "null")
            return null;
        if (NumberText.Read(text) is { } number)
            return number;
        ErrorMessage($"Error trying to convert {name} number label to an int: {text}", [name, text]);
        return null;
    }
}
