namespace View;

/// <summary>Gets what developers share, heroes for the arena and whole lives, from the server of their choice. Offline that is the first of their games on this machine.</summary>
static class DevToolClient
{
    const int PatienceSeconds = 15;

    static readonly HttpClient s_http = new() { Timeout = TimeSpan.FromSeconds(PatienceSeconds) };

    static Uri Address => ServerSelection.OfflineSelected ? new($"http://127.0.0.1:{DevToolService.Port}") : ServerSelection.SelectedServer.Uri;

    [Cheat("Debug", "Server", Question = "Where do you want to play?", ChoicesFrom = nameof(Servers))]
    static void ChooseServer(string id)
    {
        if (ConfigNetwork.TryGetServerEntry(id) is not { } server)
        {
            Cheat.Tell($"Cannot find server with id {id}.");
            return;
        }
        PlayerPreferences.SetString(PlayerPreferencesStringKey.DevServerId, id);
        App.Binder.AppContext.MoveTo(server);
    }

    static IEnumerable<(string, string)> Servers() => ConfigNetwork.GetServerSelectionList().Select(server => ($"{server.Name}: {server.Description}", server.Id));

    [Cheat("Progress", "Rumble: share build", Question = "Input Build Name")]
    static void UploadRumbleBuild(string name)
    {
        var (state, dc) = (GameLogic.Binder.GameState.PlayerState, App.Binder.DynamicConfig);
        var opponent = new RumbleOpponentData
        {
            Fame = state.Player.Rumbles.CurrentRumble?.Fame ?? 0,
            Power = state.Player.Characters.ActiveCharacter.GetPower(-1),
            PlayerData = new(state, default, null!, dc),
        };
        var body = new ByteArrayContent(MsgPackUtils.Serialize(new DevRumbleBuild { BuildName = name, OpponentData = opponent }));
        Call("Uploading rumble build...", HttpMethod.Post, "rumble/uploadBuild", body, static _ => { });
    }

    [Cheat("Progress", "Rumble: fight build")]
    static void ImportRumbleBuild() => Call("Importing Rumble builds...", HttpMethod.Get, "rumble/builds", null, answer =>
    {
        var builds = JsonUtils.Deserialize<List<DevRumbleBuild>>(answer);
        CheatStringPickerContent.Ask("Available builds", builds.ConvertAll(build => build.BuildName), name =>
        {
            if (builds.Find(build => build.BuildName == name) is { } chosen) RewardCheats.Execute(new CmdCheatChangeRumbleOpponent { OpponentData = chosen.OpponentData });
        });
    });

    [Cheat("Debug", "Import progress")]
    static void ImportProgress() => Call("Fetching live progress...", HttpMethod.Get, "progress/getAll", null, answer =>
    {
        var lives = JsonUtils.Deserialize<Dictionary<int, Player>>(answer).ToDictionary(life => $"{life.Key} {life.Value.Name}", life => life.Value);
        CheatStringPickerContent.Ask("Available progress", [.. lives.Keys], name =>
        {
            if (lives.TryGetValue(name, out var player)) App.Binder.AppContext.HardReset(new(player, null));
        });
    });

    /// <summary>Nothing else can be done until the server has answered, or is given up.</summary>
    static void Call(string what, HttpMethod method, string path, HttpContent? body, Action<string> then)
    {
        var holder = App.Binder.BlockingOperationHolder;
        if (!holder.CanStartNewOperation) return;

        var answer = "";
        var operation = new BlockingOperation(what, successCallback: () => then(answer), timeoutParams: new(PatienceSeconds, UserFacingError.NONE));
        holder.StartNewOperation(operation);
        _ = Send(new(method, new Uri(Address, $"dev/{path}")) { Content = body });

        async Task Send(HttpRequestMessage request)
        {
            try
            {
                using var response = await s_http.SendAsync(request).ConfigureAwait(false);
                answer = await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync().ConfigureAwait(false);
                Host.Post(() => { if (holder.Exists()) holder.TryCompleteOperation(operation.Id); });
            }
            catch (Exception fault) when (fault is HttpRequestException or OperationCanceledException)
            {
                Host.Post(() =>
                {
                    Cheat.Tell($"{request.RequestUri}: {fault.Message}");
                    holder.TryFailOperation(operation.Id, UserFacingError.NONE);
                });
            }
        }
    }
}
