namespace Zuvivi.Publisher;

internal enum StoreTable
{
    Value,
    Document,
    Fact,
    Purchase,
}
