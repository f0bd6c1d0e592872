namespace Zuvivi.Publisher;

/// <summary>
/// Changes the next answers of a subject, for tests. A subject is a cloud function, or an operation with its
/// collection such as "readFirestore play_data". Each line changes one answer.
/// </summary>
public sealed class AnswerScript
{
    private readonly List<(string Subject, Func<Letter, Letter[]> Change)> lines = [];

    public AnswerScript Late(string subject, double seconds) => Add(subject, letter => [letter with { Due = seconds }]);

    public AnswerScript Never(string subject) => Add(subject, _ => []);

    public AnswerScript Twice(string subject) => Add(subject, letter => [letter, letter]);

    public AnswerScript Instead(string subject, string text) => Add(subject, letter => [letter with { Text = text }]);

    /// <summary>The answer is held until one about another subject has been delivered.</summary>
    public AnswerScript Hold(string subject, string until) => Add(subject, letter => [letter with { HeldFor = until }]);

    /// <summary>The failure message, which the services never send themselves.</summary>
    public AnswerScript Fail(string subject) => Add(subject, letter => [
                letter with
                {
                    Message = letter.Message switch
                    {
                        "onFirestoreReadData" => "onFirestoreReadFail",
                        "onFirestoreSetSuccess" => "onFirestoreSetFail",
                        "onFirestoreUpdateSuccess" => "onFirestoreUpdateFail",
                        _ => "onCloudFunctionFailed",
                    },
                    Text = letter.Text.Split('|')[0] + "|failed",
                },
            ]);

    internal IReadOnlyList<Letter> Change(Letter letter)
    {
        int index = lines.FindIndex(line => letter.IsAbout(line.Subject));
        if (index < 0)
            return [letter];
        var change = lines[index].Change;
        lines.RemoveAt(index);
        return change(letter);
    }

    private AnswerScript Add(string subject, Func<Letter, Letter[]> change)
    {
        lines.Add((subject, change));
        return this;
    }
}
