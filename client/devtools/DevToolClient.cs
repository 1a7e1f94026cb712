/*
 * Fetches and sends developers' data over HTTP and lets them choose the server. Each request goes
 * through Call, which holds a blocking operation until the answer or a failure arrives and then
 * passes the answer on, mostly to CheatStringPickerContent for a choice. What is chosen becomes a
 * new rumble opponent or replaces the player's progress.
 */
namespace View;

/// <summary>Gets what developers share, heroes for the arena and whole lives, from the server of their choice. Offline that is the first of their games on this machine.</summary>
static class DevToolClient
{
    const int PatienceSeconds = 15;

    /// <summary>
    /// Worked out at each use, so it follows a change of server.
    /// </summary>
    static Uri Address => ServerSelection.OfflineSelected ? new($"http://127.0.0.1:{DevToolService.Port}") : ServerSelection.SelectedServer.Uri;

    [Cheat("Debug", "Server", Question = "Where do you want to play?", ChoicesFrom = nameof(Servers))]
    static void ChooseServer(string id)
    {
        if (ConfigNetwork.TryGetServerEntry(id) is not { } server)
        {
            Cheat.Tell($"Cannot find server with id {id}.");
            return;
        }
        // Stored before the move, so that the choice is there for later starts as well.
        PlayerPreferences.SetString(PlayerPreferencesStringKey.DevServerId, id);
        App.Binder.AppContext.MoveTo(server);
    }

    static IEnumerable<(string, string)> Servers() => ConfigNetwork.GetServerSelectionList().Select(server => ($"{server.Name}: {server.Description}", server.Id));

    [Cheat("Progress", "Rumble: share build", Question = "Input Build Name")]
    static void UploadRumbleBuild(string name)
    {
        var (state, dc) = (GameLogic.Binder.GameState.PlayerState, App.Binder.DynamicConfig);
        var opponent = new RumbleOpponentData(state.Player.Rumbles.CurrentRumble?.Fame ?? 0, state, null!, dc);
        var build = new DevRumbleBuild { BuildName = name, OpponentData = opponent };
        Call<string>("Uploading rumble build...", "rumble/uploadBuild", static _ => { }, build);
    }

    [Cheat("Progress", "Rumble: fight build")]
    static void ImportRumbleBuild() => Call<List<DevRumbleBuild>>("Importing Rumble builds...", "rumble/builds", builds =>
        CheatStringPickerContent.Ask("Available builds", builds.ConvertAll(build => build.BuildName), name =>
        {
            // The picker gives back only a name, perhaps a typed one. An unknown name does
            // nothing, and of two builds with the same name the first is taken.
            if (builds.Find(build => build.BuildName == name) is { } chosen) RewardCheats.Execute(new CmdCheatChangeRumbleOpponent { OpponentData = chosen.OpponentData });
        }));

    [Cheat("Debug", "Import progress")]
    static void ImportProgress() => Call<List<PlayerState>>("Fetching live progress...", "progress/getAll", lives =>
    {
        // The number in front keeps players of the same name apart: two called Ann become "1 Ann"
        // and "2 Ann", so IndexOf finds the right place.
        var names = lives.Select((life, place) => $"{place + 1} {life.Player.Name}").ToList();
        CheatStringPickerContent.Ask("Available progress", names, name =>
        {
            // Typed text that matches no entry gives -1 and imports nothing.
            if (names.IndexOf(name) is >= 0 and var place) Import(lives[place].Player);
        });
    });

    /// <summary>A server gives the player a copy itself.</summary>
    static void Import(Player life)
    {
        // Offline there is no server to do the copying, so the game restarts straight from the
        // fetched life.
        if (ServerSelection.OfflineSelected) App.Binder.AppContext.HardReset(new(life, null));
        else
            Call<string>("Importing progress...", $"progress/import/{GameLogic.Binder.GameState.Player.Id}/{life.Id}", static _ =>
            {
                // Has to go before the restart, or the connection would still hold what it cached
                // before the import.
                Network.Binder.PersistentConnection.DropCache();
                App.Binder.AppContext.HardReset();
            });
    }

    /// <summary>Nothing else can be done until the server has answered, or is given up.</summary>
    static void Call<T>(string what, string path, Action<T> then, DevRumbleBuild? build = null)
    {
        var holder = App.Binder.BlockingOperationHolder;
        // With another operation under way the request is dropped without a word, and then is not
        // called.
        if (!holder.CanStartNewOperation) return;

        // Carries the answer from Succeed to the callback of the operation, which takes no
        // argument of its own.
        T answer = default!;
        var operation = new BlockingOperation(what, successCallback: () => then(answer), timeoutParams: new(PatienceSeconds, UserFacingError.NONE));
        holder.StartNewOperation(operation);
        var address = ServerSelection.BuildUri(Address, $"dev/{path}", useVersionPrefix: false);
        // Only an upload has a body; without a build the same path is fetched with GET.
        if (build == null) QueltHttpRequest.Get<T>(address, Succeed, Fail, maxRetries: 1);
        else QueltHttpRequest.PostMsgPack<DevRumbleBuild, T>(address, build, Succeed, Fail, maxRetries: 1);

        void Succeed(T given)
        {
            // Must be set before the operation is completed, as its callback reads it.
            answer = given;
            holder.TryCompleteOperation(operation.Id);
        }

        void Fail(string fault, int? status)
        {
            // UserFacingError.NONE says nothing about the cause, so address and fault are told
            // here.
            Cheat.Tell($"{address}: {fault}");
            holder.TryFailOperation(operation.Id, UserFacingError.NONE);
        }
    }
}
