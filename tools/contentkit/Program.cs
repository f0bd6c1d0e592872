using Zuvivi.Tools.Contents;

return args switch
{
    ["build", var content, var output] => Builder.Build(content, output),
    ["check", var content] => Builder.Check(content),
    ["labels", var content] => LabelCheck.Run(content),
    ["untranslated", .. var content] => UntranslatedList.Print(content is [var folder] ? folder : "content"),
    ["calendar", var date, .. var content] => CalendarList.Print(date, content is [var folder] ? folder : "content"),
    _ => Help(),
};

static int Help()
{
    Console.Error.WriteLine(
        """
        build CONTENT OUTPUT   makes of the team's files what the game reads, as far as they have changed
        check CONTENT          lists every fault of the content, and what still lacks a picture or sound
        labels CONTENT         the part of the check that starts the built game: labels that keep their text when the language changes
        untranslated [CONTENT] lists the terms that a language still lacks
        calendar DATE [CONTENT]  tells which offers, events and activities are open on a day such as 2027-10-30
        """
    );
    return 2;
}
