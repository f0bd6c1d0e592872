namespace Zuvivi.Seasonal;

/// <summary>The weekly merge challenge.</summary>
[Pending]
public sealed partial class MergeChallengeManager : SingletonClass<MergeChallengeManager>
{
    private string saved = "";

    public void ParseSaveData(string text) => saved = text;

    public string GetSaveData() => saved;
}
