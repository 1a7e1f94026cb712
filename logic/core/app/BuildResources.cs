namespace App;

static partial class Binder
{
    public static BuildResources BuildResources => field ??= new();
}

/// <summary>Says which build this is. The file beside the game is written by whoever builds it for players.</summary>
public sealed class BuildResources
{
    const string ManifestFile = "QueltBuildManifest.json";

    public BuildResources()
    {
        if (!ContentFile.Exists(ManifestFile))
        {
            Binder.Log.Error("No build manifest found");
            return;
        }
        BuildManifest = ContentJson.Load<QueltBuildManifest>("QueltBuildManifest");
        BuildManifest.DeployTarget += "-blue";
    }

    /// <summary>Null when there is none.</summary>
    public QueltBuildManifest BuildManifest { get; }

    /// <summary>The server that this build plays on; null when it was made for none.</summary>
    public static string FindDeployTarget() => ContentFile.Exists(ManifestFile) ? Binder.BuildResources.BuildManifest.DeployTarget : null;

    public string GetCommitId() => BuildManifest?.GitHash;
    public string GetPrettyCommitId() => GetCommitId() is { Length: > 0 } hash ? $"#{hash[..Math.Min(hash.Length, 8)]}" : "#n/a";
    public string GetBuildTypeDescription() => "release";
    public string GetBuildInfoDescription() => $"Version: {ConfigVersioning.GameVersion}-{GetPrettyCommitId()}";

    public sealed class QueltBuildManifest
    {
        public string BuildJobName { get; set; }
        public string BuildNumber { get; set; }
        public string GitHash { get; set; }

        /// <summary>The servers that this build plays on.</summary>
        public string DeployTarget { get; set; }
        public string FullBuildName => $"{BuildJobName} #{BuildNumber}";
    }
}
