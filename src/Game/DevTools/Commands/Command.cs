using System.Reflection;

namespace Zuvivi.DevTools;

/// <summary>An entry of the fixed table of tester's commands. Typed input can invoke only the methods in that table.</summary>
public sealed class Command
{
    private const string RunWarning = "Note: --run ends all lessons of its data folder for good. Name a spare folder with --data.";

    private readonly MethodInfo method;
    private readonly bool worksInVisit;

    private Command(CommandAttribute mark, MethodInfo method) =>
        (Name, Help, worksInVisit, this.method) = (mark.Name, mark.Help, mark.WorksInVisit, method);

    public static IReadOnlyList<Command> All { get; } =
    [
        .. from method in MarkedMethods.Of<CommandAttribute>()
        let mark = method.GetCustomAttribute<CommandAttribute>()!
        orderby mark.Name
        select new Command(mark, method),
    ];

    public string Name { get; }

    public string Help { get; }

    /// <summary>Reads a line such as "give Emblems 500" without running it.</summary>
    /// <exception cref="CommandException">The name is unknown, or the arguments don't fit.</exception>
    public static Func<object?> Parse(string line)
    {
        string[] words = Words(line);
        string name = words.FirstOrDefault() ?? "";
        var command = All.FirstOrDefault(command => command.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new CommandException(
                $"There is no command \"{name}\", only {string.Join(", ", All.Select(command => command.Name))}."
            );
        object?[] arguments = command.ReadArguments(words[1..]);
        return () =>
            command.worksInVisit || Game.GameState != GameStateID.InFriendCamp
                ? command.method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null)
                : throw new CommandException($"\"{command.Name}\" doesn't work in a friend's camp.");
    }

    /// <summary>Blanks separate words, except between double quotes.</summary>
    private static string[] Words(string line) =>
        [.. line.Split('"').SelectMany((piece, index) => index % 2 == 1 ? [piece] : piece.Split(' ')).Where(word => word.Length > 0)];

    private object?[] ReadArguments(string[] words)
    {
        var parameters = method.GetParameters();
        if (words.Length > parameters.Length || words.Length < parameters.Count(parameter => !parameter.HasDefaultValue))
            throw new CommandException($"Use it so: {Help}");
        return
        [
            .. parameters.Select(
                (parameter, index) => index < words.Length ? Read(words[index], parameter.ParameterType) : parameter.DefaultValue
            ),
        ];
    }

    private object Read(string word, Type type)
    {
        if (type.IsEnum)
        {
            return Enum.GetNames(type).FirstOrDefault(name => name.Equals(word, StringComparison.OrdinalIgnoreCase)) is { } known
                ? Enum.Parse(type, known)
                : throw new CommandException($"\"{word}\" is none of {string.Join(", ", Enum.GetNames(type))}. Use it so: {Help}");
        }
        return CommandArguments.ParseStringToObject(type, word)
            ?? throw new CommandException($"\"{word}\" doesn't fit here. Use it so: {Help}");
    }

    [Command("help", "help: lists the commands", WorksInVisit = true)]
    public static string ListAll() => string.Join('\n', All.Select(command => command.Help).Append(RunWarning));
}
