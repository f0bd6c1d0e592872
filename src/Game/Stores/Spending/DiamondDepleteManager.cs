namespace Zuvivi.Stores;

/// <summary>The rewards for gems spent.</summary>
[Pending]
public sealed partial class DiamondDepleteManager : SingletonClass<DiamondDepleteManager>
{
    [Pending] public bool isOpen => false;
    [Pending] public bool isFreshVerson => false;
    [Pending] public int needElfPower => 0;
    /// <summary>When it closes; none without a plan.</summary>
    [Pending] public DateTime? EndTime => null;
    [Pending] public bool CheckIfShowPip() => false;
    [Pending] public void OnClickOpenBtn() { }

    private string saved = "";

    public void ParseSaveData(string text) => saved = text;

    public string GetSavaData() => saved;

    [Pending] public void UpdateCheckIfOpen() { }

    [Pending] public void CalculateScore(int gems) { }
}
