using System.Globalization;
using System.Text;

namespace Zuvivi.Foundation;

/// <summary>Reads the JSON of sync objects, and that of older games and of other players: nesting is bounded.</summary>
internal ref struct SyncJsonReader(string text)
{
    private const int DeepestNesting = 256;

    private readonly string text = text;
    private int position;
    private int depth;
    private bool malformed;

    public object? Read()
    {
        object? value = ReadValue();
        return malformed ? null : value;
    }

    private object? ReadValue()
    {
        char first = Next();
        switch (first)
        {
            case '{':
                return ReadObject();
            case '[':
                return ReadList();
            case '"':
                return ReadString();
        }
        var word = ReadWord();
        if (char.IsAsciiDigit(first) || first == '-')
            return ReadNumber(word);
        if (word is "true")
            return true;
        if (word is "false")
            return false;
        if (word is not "null")
            malformed = true;
        return null;
    }

    private SyncTree? ReadObject()
    {
        var tree = new SyncTree();
        Enter();
        while (!malformed)
        {
            char c = Next();
            if (c is ',' or '}')
                position++;
            if (c == ',')
                continue;
            if (c == '}')
                break;
            if (c != '"')
            {
                malformed = true;
                break;
            }
            string key = ReadString();
            if (Next() != ':')
            {
                malformed = true;
                break;
            }
            position++;
            tree[key] = ReadValue();
        }
        depth--;
        return tree;
    }

    private List<object?> ReadList()
    {
        var list = new List<object?>();
        Enter();
        while (!malformed)
        {
            char c = Next();
            if (c is ',' or ']')
                position++;
            if (c == ',')
                continue;
            if (c == ']')
                break;
            list.Add(ReadValue());
        }
        depth--;
        return list;
    }

    private void Enter()
    {
        position++;
        if (++depth > DeepestNesting)
            malformed = true;
    }

    // The next character that isn't white space; it stays to be read.
    private char Next()
    {
        while (position < text.Length && char.IsWhiteSpace(text[position]))
            position++;
        return position < text.Length ? text[position] : throw new FormatException("The JSON text ends too early.");
    }

    private ReadOnlySpan<char> ReadWord()
    {
        int start = position;
        while (
            position < text.Length
            && !char.IsWhiteSpace(text[position])
            && text[position] is not ('{' or '}' or '[' or ']' or ',' or ':' or '"')
        )
            position++;
        return text.AsSpan(start, position - start);
    }

    private static object ReadNumber(ReadOnlySpan<char> word)
    {
        if (word.ContainsAny('.', 'e', 'E'))
            return float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : 0;
        if (int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int small))
            return small;
        return long.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long large) ? large : 0;
    }

    private string ReadString()
    {
        int start = ++position;
        int end = text.AsSpan(start).IndexOfAny('"', '\\');
        if (end < 0)
        {
            position = text.Length;
            return text[start..];
        }
        position = start + end;
        if (text[position] == '"')
            return text[start..position++];

        var built = new StringBuilder(text, start, end, 64);
        while (position < text.Length)
        {
            char c = text[position++];
            if (c == '"')
                break;
            if (c != '\\')
                built.Append(c);
            else if (position < text.Length)
                ReadEscape(built);
        }
        return built.ToString();
    }

    private void ReadEscape(StringBuilder built)
    {
        char c = text[position++];
        switch (c)
        {
            case '"' or '\\' or '/':
                built.Append(c);
                break;
            case 'b':
                built.Append('\b');
                break;
            case 'f':
                built.Append('\f');
                break;
            case 'n':
                built.Append('\n');
                break;
            case 'r':
                built.Append('\r');
                break;
            case 't':
                built.Append('\t');
                break;
            case 'u':
                if (text.Length - position < 4)
                    throw new FormatException("The JSON text ends too early.");
                if (
                    ushort.TryParse(text.AsSpan(position, 4), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort unit)
                )
                    built.Append((char)unit);
                else
                    malformed = true;
                position += 4;
                break;
        }
    }
}
