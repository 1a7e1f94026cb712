/*
 * Holds the methods that the console calls by name, some of which other cheats call too. Most work
 * on the running dungeon and first ask IsFighting; a string they return is the answer, and null
 * means that it was done. The changes themselves go through game commands, by way of
 * ExecuteStatic, RewardCheats or the command processor.
 */
namespace View;

/// <summary>What the developers' console can do. An answer that is given is shown.</summary>
static class ConsoleCommands
{
    const string NoFight = "Nobody fights now.";

    static ActiveDungeon? Dungeon => GameLogic.Binder.GameState.ActiveDungeon;
    /// <summary>
    /// Needs a room as well as the ACTION state, so whoever has checked this may use Dungeon and
    /// its ActiveRoom without asking for null.
    /// </summary>
    static bool IsFighting => Dungeon is { ActiveRoom: not null, CurrentGameplayState: GameplayState.ACTION };

    /// <summary>
    /// Shared by the commands that give the hero something: it refuses outside a fight, else passes
    /// him to the action.
    /// </summary>
    static string? Help(Action<Character> help)
    {
        if (!IsFighting) return NoFight;
        help(Dungeon!.PlayerCharacter);
        return null;
    }

    [ConsoleCommand("hp")] static string? GainHp(int amount) => Help(hero => CmdGainHp.ExecuteStatic(hero, amount, silent: false));
    [ConsoleCommand("sp")] static string? GainSp(int amount) => Help(hero => CmdGainSp.ExecuteStatic(hero, amount, silent: false));
    [ConsoleCommand("mana")] static string? GainMana(int amount) => Help(hero => CmdGainMana.ExecuteStatic(hero, amount, silent: false, PerkType.NONE));
    [ConsoleCommand("fuel")] static string? GainFuel(int amount) => Help(hero => CmdGainFuel.ExecuteStatic(hero, amount, PerkType.NONE));
    [ConsoleCommand("souls")] static string? GainSouls(int amount) => Help(hero => CmdGainSouls.ExecuteStatic(hero, amount, PerkType.NONE));
    [ConsoleCommand("focus")] static string? GainFocus(int amount) => Help(hero => CmdGainFocus.ExecuteStatic(hero, amount, PerkType.NONE));

    [ConsoleCommand("pause")]
    static void Pause() => CmdPause.ExecuteStatic();

    /// <param name="target">"companion", "rival", or only an amount for the hero himself.</param>
    [ConsoleCommand("damage")]
    static string? Damage(string target, int amount = 0)
    {
        if (!IsFighting) return NoFight;
        var (hero, others) = (Dungeon!.PlayerCharacter, Dungeon.ActiveRoom.ActiveCharacters);
        // "damage rival 50" finds a living enemy hero and keeps 50 as the amount. In "damage 50"
        // the first word is itself the number: TryParse writes it into amount, and the hero is the
        // victim. Any other word gives null and the refusal below.
        var victim = target switch
        {
            "companion" => others.Find(other => other is { IsCompanionHero: true, IsInHeroTeam: true, IsDead: false }),
            "rival" => others.Find(other => other is { IsHero: true, IsInHeroTeam: false, IsDead: false }),
            _ => int.TryParse(target, out amount) ? hero : null,
        };
        if (victim == null) return $"There is no {target} here.";
        CmdDealDamageToCharacter.ExecuteStatic(hero, victim, amount, critted: false, silent: false, blockable: false, dodgeable: false, resistable: false, DamageSource.NONE);
        return null;
    }

    [ConsoleCommand("next")]
    public static string? WinFloor()
    {
        if (!IsFighting) return NoFight;
        // Where a floor has waves, their whole number is credited before the points, and the room
        // is completed only after both.
        if (Dungeon!.Node.Kind.HasWaves) RewardCheats.Execute(new CmdCheatGainEncounterTriggerings { Amount = Dungeon.Node.Kind.NumWaves });
        RewardCheats.Execute(new CmdCheatGainDungeonPoints { Amount = Dungeon.Node.GetDungeonPointRequirement(Dungeon.Floor) });
        GameLogic.Binder.CommandProcessor.Execute(new CmdCompleteRoom(RoomEndCondition.Victory));
        return null;
    }

    [ConsoleCommand("boss")]
    public static string? CallBoss()
    {
        if (!IsFighting) return NoFight;
        // Asked before the points are given, so a refusal changes nothing.
        if (Dungeon!.GetBossEncounter() == null) return "There is no boss here.";
        RewardCheats.Execute(new CmdCheatGainDungeonPoints { Amount = Dungeon.Node.GetDungeonPointRequirement(Dungeon.Floor) });
        GameLogic.Binder.EncounterSystem.ChallengeBoss();
        return null;
    }

    /// <summary>Goes to a floor with a hero who is strong enough for it.</summary>
    [ConsoleCommand("dng")]
    public static string? GoToDungeon(string node, int floor = 1)
    {
        var player = GameLogic.Binder.GameState.Player;
        if (player.CampaignV2.GetNode(node) is not { } target) return $"Cannot find dungeon node with id {node}";
        // Both checks come before the first command, so a wrong id or floor leaves the player's
        // progress untouched. Floors count from 1.
        if (floor < 1 || floor > target.GetFloorCount()) return $"It has {target.GetFloorCount()} floors.";

        // A node whose floors are all done is reset before the unlocking below, which would
        // otherwise be undone by it.
        if (target.AllFloorsCompleted()) RewardCheats.Execute(new CmdResetNode { Udi = Udi.Create(target) });
        // Stops one short of the goal: for floor 3 it asks for floors up to 2, and for floor 1 up
        // to 0.
        RewardCheats.Execute(new CmdCheatUnlockCampaignDungeons { UpToPrimaryCampaignNodeId = node, UpToFloor = floor - 1 });
        var power = target.GetPower(player);
        // Only ever raises: a hero who has the power already keeps his items as they are, and
        // items not worn are left alone.
        if (player.Characters.ActiveCharacter.GetPower(-1) < power) RewardCheats.Execute(new CmdCheatSetAllItemPowerLevel { TargetPower = power, OnlyEquipped = true });
        Game.Enter(target, floor).IsPlayed = true;
        return null;
    }

    [ConsoleCommand("quality")]
    public static string? SimulateQuality(DeviceQualityType quality)
    {
        // Choosing the present quality would cost a restart for nothing.
        if (quality == ConfigDevice.DeviceQuality) return $"It is {quality} already.";
        ConfigApp.CheatSimulateDeviceQuality = quality;
        App.Binder.AppContext.HardReset();
        return null;
    }
}
