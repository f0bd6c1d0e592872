namespace Zuvivi.Engine;

/// <summary>A mistake in what authors wrote, with its place. Editors and the build understand its text form.</summary>
public readonly record struct ContentFault(string File, int Line, int Column, string Text)
{
    public override string ToString() => $"{File}({Line},{Column}): error CONTENT: {Text}";
}
