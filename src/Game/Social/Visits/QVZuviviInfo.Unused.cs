namespace Zuvivi.Social;

/// <summary>The summary of one elf.</summary>
public sealed class QVZuviviInfo
{
    public Monster? monster;
    public string templateName = "";
    public string firstName = "";
    public string levelId = "";
    public int level;
    public int power;
    public bool isSummoned;
}
