namespace Zuvivi.Engine;

/// <summary>The caret and selection of an input field, as character indexes.</summary>
/// <param name="Caret">-1 for none, also while it blinks.</param>
internal readonly record struct TextMarks(int SelectedFrom, int SelectedTo, Color Selection, int ComposedFrom, int ComposedTo, int Caret)
{
    public static TextMarks None => new(0, 0, default, 0, 0, -1);
}
