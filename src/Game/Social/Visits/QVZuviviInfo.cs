namespace Zuvivi.Social;

/// <summary>The summary of one elf.</summary>
public sealed class QVZuviviInfo
{
    public Monster? monster;
    public string templateName = "", firstName = "", levelId = "";
    public int level, power;
    public bool isSummoned;
}
