namespace View;

/// <summary>What changes the fight that goes on.</summary>
static class RunCheats
{
    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;

    /// <summary>The fight stands still as long as the panel is open.</summary>
    static void InFight(Func<string?> act) => Binder.MenuSystem.ReturnToPreviousMenu(postReturnAction: () => Cheat.Tell(act()));

    [Cheat("Progress", "Win this floor")]
    static void WinFloor() => InFight(ConsoleCommands.WinFloor);

    [Cheat("Progress", "Call the boss")]
    static void CallBoss() => InFight(ConsoleCommands.CallBoss);

    [Cheat("Progress", "Summon pet", Question = "Which pet?", ChoicesFrom = nameof(Pets))]
    static void SummonPet(string id)
    {
        if (Dungeon?.PlayerCharacter is not { } hero)
        {
            Cheat.Tell("Nobody fights now.");
            return;
        }
        if (!App.Binder.StaticConfig.CharacterDatabase.GetPetCharacters().Contains(id)) return;

        var pet = new PetInstance { CharacterId = id, Level = 1 };
        pet.Inject(App.Binder.StaticConfig);
        GameLogic.Binder.CharacterSpawningSystem.SummonPetCharacter(pet, hero, id, source: pet);
    }

    static IEnumerable<(string, string)> Pets()
    {
        var characters = App.Binder.StaticConfig.CharacterDatabase;
        return characters.GetPetCharacters().Select(id => ($"{characters.GetEntry(id).NameLoca} ({id})", id));
    }

    /// <summary>What this one decides and does from now on is told in the terminal, and his body and his reach are seen; a second time ends it.</summary>
    [Cheat("Debug", "Trace a character", Question = "Whom?", ChoicesFrom = nameof(Fighters))]
    static void Trace(string name)
    {
        if (Dungeon?.ActiveRoom?.ActiveCharacters.Find(one => one.PhysicsBody.Object.Name == name)?.PhysicsBody is { } body) body.ShowDebugInfo = !body.ShowDebugInfo;
        else Cheat.Tell("Nobody of that name fights now.");
    }

    internal static void OutlineTraced()
    {
        if (Dungeon?.ActiveRoom is not { } room) return;

        foreach (var one in room.ActiveCharacters)
        {
            if (one.IsDead || !one.PhysicsBody.ShowDebugInfo) continue;

            DebugUtil.DrawBounds(one.PhysicsBody.CharacterController.Bounds, Color.White);
            DebugUtil.DebugDrawCircleXz(one.Position, one.GetAttackRange(), Color.White.WithAlpha(0.3f));
        }
    }

    static IEnumerable<(string, string)> Fighters() => (Dungeon?.ActiveRoom?.ActiveCharacters ?? []).Where(one => !one.IsDead)
        .Select(one => one.PhysicsBody).Select(body => ($"{body.AttachedCharacter.CharacterId} ({body.Object.Name}){(body.ShowDebugInfo ? " ON" : "")}", body.Object.Name));

    /// <summary>A room for fights against anybody, who is chosen beside the figures of the frame.</summary>
    [Cheat("Progress", "Debug dungeon")]
    static void EnterDebugDungeon()
    {
        var node = new DebugDungeonNode { NodeId = "D_N1", FloorInstances = [new()] };
        node.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig, "v1");
        DebugHud.Current!.Object.ActiveSelf = true;
        Game.Enter(node).IsPlayed = true;
    }
}
