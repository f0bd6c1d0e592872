namespace Zuvivi.Scenes;

/// <summary>The creature book in a camp with several breeds.</summary>
internal static class ElfBookScenes
{
    private static readonly (string Kind, int Count)[] elves =
    [
        ("Elf_Treant_1", 3),
        ("Elf_Treant_3", 1),
        ("Elf_Treant_4", 1),
        ("Zuvivi_Grass_2_Root", 2),
        ("Zuvivi_Crimson_4_Root", 1),
        ("Elf_Owl_2", 1),
        ("Zuvivi_Sharp_3_Root", 2),
    ];

    [Scene("elf-book", Backdrop.Camp)]
    public static void Book()
    {
        foreach (var (kind, count) in elves)
        {
            var definition = MatchObjectDefinition.GetDefinition(kind)!;
            for (int i = DrawnObject.GetObjectCountOfType(definition); i < count; i++)
            {
                var elf = definition.CreateInstance()!;
                elf.SetRootPosition(13 + i, 17);
                elf.MainInitialization();
            }
        }
        InLevel_UIEventHandler.ShowZuviviBook();
        DelayInvoke.DelayDo(() => ElvesBookView.SwitchToBreed("Obj/Chain/Treant Zuvivis"), 0.1f);
    }
}
