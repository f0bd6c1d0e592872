namespace Zuvivi.Publisher;

/// <summary>Texts, numbers and flags by name, in a default and in named collections.</summary>
internal sealed class StoredValues(ServiceStore store) : IServiceFeature
{
    public void AddTo(ServiceTable table)
    {
        table.Do("mmkvWithId", _ => { });
        table.Operations["mmGetAll"] = _ => store.ValuesOf("").ToDictionary();
        Add(table, "", _ => "", 0);
        Add(table, "2", arguments => arguments.Text(0), 1);
    }

    private void Add(ServiceTable table, string ending, Func<Arguments, string> collection, int at)
    {
        AddKind("String", value => value as string);
        AddKind("Int", value => value switch
            {
                int => value,
                long number when number == (int)number => (int)number,
                _ => null,
            });
        AddKind("Long", value => value is int number ? (long)number : value as long?);
        AddKind("Bool", value => value as bool?);
        table.Operations["mmContainsKey" + ending] = arguments => store.Value(collection(arguments), arguments.Text(at)) is not null;
        table.Do("mmRemoveKey" + ending, arguments => store.SetValue(collection(arguments), arguments.Text(at), null));

        void AddKind(string kind, Func<object?, object?> read)
        {
            table.Do($"mmSet{kind}Value{ending}", arguments =>
                store.SetValue(collection(arguments), arguments.Text(at), arguments[at + 1])
            );
            table.Operations[$"mmGet{kind}Value{ending}"] = arguments =>
                read(store.Value(collection(arguments), arguments.Text(at))) ?? arguments[at + 1];
        }
    }
}
