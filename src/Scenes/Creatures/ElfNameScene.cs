namespace Zuvivi.Scenes;

/// <summary>The panel in which an elf gets its name.</summary>
internal static class ElfNameScene
{
    [Scene("elf-name")]
    public static void Naming()
    {
        if (Monster.Monsters.Count == 0)
        {
            var elf = MatchObjectDefinition.GetDefinition("Zuvivi_Grass_1_Root")!.CreateInstance()!;
            elf.SetRootPosition(13, 17);
            elf.MainInitialization();
        }
        UIManager.Instance?.OpenUIPanel(new SetZuviviNamePopupDefinition(true, Monster.Monsters[0], null));
    }
}
