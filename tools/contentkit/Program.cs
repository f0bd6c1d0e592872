using Zuvivi.Tools.Contents;

return args switch
{
    ["build", var content, var output] => Builder.Build(content, output),
    ["check", var content] => Builder.Check(content),
    ["pending"] => PendingList.Print(),
    _ => Help(),
};

static int Help()
{
    Console.Error.WriteLine("""
        build CONTENT OUTPUT   makes of the team's files what the game reads, as far as they have changed
        check CONTENT          lists every fault of the content, and what still lacks a picture or sound
        pending                lists the members that stand under their names but aren't built yet
        """);
    return 2;
}
