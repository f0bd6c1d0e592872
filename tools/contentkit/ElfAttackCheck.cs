namespace Zuvivi.Tools.Contents;

/// <summary>An elf without a projectile attacks a stump forever and never breaks it.</summary>
internal sealed class ElfAttackCheck : IContentCheck
{
    public void Run(GameContent content, FaultList faults)
    {
        foreach (
            var (sheet, row) in content
                .Rows("Monster_Definitions", "Monster_Definitions_Event")
                .Where(elf => elf.Sheet.Text(elf.Row, "Projectile ID: Basic Attack").Length == 0)
        )
            faults.Add(
                sheet.At(row, "Template"),
                "an elf needs the columns Projectile ID: Basic Attack, Attack Initiation Range and Attack Distance Range, as in camp.csv"
            );
    }
}
