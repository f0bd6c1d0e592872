namespace Zuvivi.Engine;

/// <summary>An error in a content file, with its location. Editors and the build understand its text form.</summary>
public readonly record struct ContentFault(string File, int Line, int Column, string Text)
{
    public override string ToString() => $"{File}({Line},{Column}): error CONTENT: {Text}";
}
