using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace App;

/// <summary>Changes single values of a record by their paths, as testers and operators write them: "$.Rewards['gold']" to "5".</summary>
public static class JPathUtils
{
    static readonly JsonSerializer s_serializer = JsonSerializer.Create(new()
    {
        ContractResolver = QueltContractResolver.Shared,
        Converters = [new MsgPackUnionConverter(), new TimeOfWeekJsonConverter()],
        ObjectCreationHandling = ObjectCreationHandling.Replace,
    });

    /// <summary>Returns a changed copy. What cannot be changed is told to the collector and left as it was.</summary>
    public static T MergeJPathExpressions<T>(T target, Dictionary<string, string> jPathExpressions, Action<string> errorCollector)
    {
        if (jPathExpressions.Count == 0) return target;

        var record = JObject.FromObject(target, s_serializer);
        foreach (var (path, value) in jPathExpressions)
        {
            if (!path.StartsWith('$')) continue;

            try
            {
                if (Set(record, path, value) is { } fault) errorCollector(fault);
            }
            catch (JsonException fault)
            {
                errorCollector($"Failed to parse custom parameter with key {path}, msg: {fault.Message}");
            }
        }
        try { return record.ToObject<T>(s_serializer); }
        catch (JsonException fault)
        {
            errorCollector($"Unable to parse MasterConfiguration after overrides, msg: {fault.Message}");
            return target;
        }
    }

    /// <summary>Returns what is wrong, or null.</summary>
    static string Set(JObject record, string path, string text)
    {
        var value = text is ['{' or '[', ..] ? JsonUtils.Deserialize<JToken>(text) : text;
        // "$" is the record itself, which lies in nothing.
        if (record.SelectToken(path) is { Parent: not null } known)
        {
            known.Replace(value);
            return null;
        }

        var bracket = path.EndsWith(']') ? path.LastIndexOf('[') : -1;
        if (bracket < 0) return $"Cannot find configuration member matching key {path}";

        var parentPath = path[..bracket];
        if (record.SelectToken(parentPath) is not JObject parent)
            return $"Tried to add a new value to something that is not a Dictionary, path: {parentPath}";

        parent[path[(bracket + 1)..^1].Trim('\'')] = value;
        return null;
    }
}
