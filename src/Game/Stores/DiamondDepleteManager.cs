namespace Zuvivi.Stores;

/// <summary>The rewards for gems spent.</summary>
[Pending]
public sealed partial class DiamondDepleteManager : SingletonClass<DiamondDepleteManager>
{
    private string saved = "";

    public void ParseSaveData(string text) => saved = text;

    public string GetSavaData() => saved;

    [Pending] public void UpdateCheckIfOpen() { }

    [Pending] public void CalculateScore(int gems) { }
}
