using System.Globalization;

namespace Zuvivi.BattlePass;

// The section of the cloud copy: "1,0,1,0,0,0;0;2" holds the pieces, the final reward and the picture.
public sealed partial class SeasonPuzzleMgr
{
    public string GetSaveData() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{string.Join(',', Enumerable.Range(0, MaxTaskAmount).Select(index => Digit(GetTaskState(index))))};{Digit(GetFinalRewardState())};{GetPuzzleType()}"
        );

    public void ParseSaveData(string text)
    {
        string[] parts = text.Split(';');
        foreach (var (index, state) in parts[0].Split(',').Index())
            SetTaskState(index, state == "1");
        if (parts.Length > 1)
            SetFinalRewardState(parts[1] == "1");
        if (parts.Length > 2)
            SetPuzzleType(int.TryParse(parts[2], CultureInfo.InvariantCulture, out int picture) ? picture : 0);
        // The pieces belong to the month of the pass that was restored with them, not to the month that this computer was in.
        MyEasySave.Save(MonthKey, QVSaveLoad.LoadBattlePassActivity() is { year: > 0 } pass ? MonthNumber(pass.year, pass.monthly) : 0);
    }

    private static char Digit(bool state) => state ? '1' : '0';
}
