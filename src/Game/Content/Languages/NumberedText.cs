using System.Runtime.CompilerServices;

namespace Zuvivi.Content;

/// <summary>An interpolated text whose numbers are written as the player's language does, for <see cref="NumberText.Of"/>.</summary>
[InterpolatedStringHandler]
public ref struct NumberedText(int literalLength, int formattedCount)
{
    private DefaultInterpolatedStringHandler text = new(literalLength, formattedCount);

    public void AppendLiteral(string value) => text.AppendLiteral(value);

    public void AppendFormatted(long number) => text.AppendLiteral(NumberText.Grouped(number));

    public void AppendFormatted(string? value) => text.AppendFormatted(value);

    public string ToStringAndClear() => text.ToStringAndClear();
}
