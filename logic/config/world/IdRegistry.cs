namespace App;

/// <summary>Both directions of the id lists in content/Ids: an id's number is its line, counted from 0.</summary>
static class IdRegistry
{
    public static Dictionary<short, string> ByNumber(string[] ids) =>
        Enumerable.Range(0, ids.Length).ToDictionary(number => (short)number, number => ids[number]);

    public static Dictionary<string, short> ById(string[] ids) =>
        Enumerable.Range(0, ids.Length).ToDictionary(number => ids[number], number => (short)number);
}
