using GameLogic;

namespace View;

/// <summary>Whatever a player can own.</summary>
static class RewardCheats
{
    static Player Player => GameLogic.Binder.GameState.Player;
    static DynamicConfiguration Dc => App.Binder.DynamicConfig;

    /// <summary>A refusal is told and forgotten: it must not stop the commands of the game.</summary>
    public static void Execute(BasePlayerCommand command)
    {
        if (GameLogic.Binder.PlayerCommandProcessor.Execute(command, customValidationHandling: true).Exception is { } refusal) Binder.Log.Warning($"{command.GetType().Name}: {refusal.Message}");
    }

    public static void Gain(ResourceType type, long amount) => Execute(new CmdCheatGainResources { ResourceType = type, Amount = amount });

    [Cheat("Rewards", "Gems", Question = "Gain Gems", Choices = [10, 25, 50, 1000, 10000, 99999])]
    static void GainGems(int amount) => Gain(ResourceType.Gem, amount);

    [Cheat("Rewards", "Coins", Question = "Gain Coins", Choices = [100, 1000, 10000, 999999])]
    static void GainCoins(int amount) => Gain(ResourceType.Coin, amount);

    [Cheat("Rewards", "Any resource", ChoicesFrom = nameof(ResourceNames))]
    static void GainResource(string name)
    {
        if (!Enum.TryParse<ResourceType>(name, true, out var type) || !ResourceNames().Contains($"{type}")) return;
        CheatStringPickerContent.Ask($"Gain {type}", ["1", "10", "100", "1000", "100000"], amount => { if (long.TryParse(amount, out var number)) Gain(type, number); });
    }

    static IEnumerable<string> ResourceNames() => Enum.GetValues<ResourceType>().Where(type => type != ResourceType.NONE).Select(type => $"{type}");

    [Cheat("Rewards", "A lot of everything")]
    static void GainALotOfEverything()
    {
        GainAllItems();
        foreach (var name in ResourceNames()) if (name is not ("Xp" or "ShardRandom")) Gain(Enum.Parse<ResourceType>(name), 50000);
    }

    [Cheat("Rewards", "Lose everything")]
    static void LoseEverything()
    {
        foreach (var (type, amount) in Player.Resources.ResourceAmounts.ToList())
            if (type != ResourceType.Xp) Gain(type, -amount);
    }

    [Cheat("Rewards", "Chests", Question = "Which chest?", ChoicesFrom = nameof(ChestNames))]
    static void GainChest(string name)
    {
        if (Enum.TryParse<ChestType>(name, true, out var chest) && chest != ChestType.NONE) Execute(new CmdCheatGainChests { ChestType = chest, Amount = 1 });
    }

    static IEnumerable<string> ChestNames() => Enum.GetValues<ChestType>().Where(chest => chest != ChestType.NONE).Select(chest => $"{chest}");

    [Cheat("Rewards", "Any item", Question = "Which item?", ChoicesFrom = nameof(ItemNames))]
    static void GainItem(string name)
    {
        var id = name.Split(' ')[0];
        if (!App.Binder.StaticConfig.ItemDatabase.HasEntry(id)) return;

        var rewards = Player.Rewards.UnclaimedRewards;
        Execute(new CmdCheatGainReward { Reward = new() { Source = RewardSourceType.Cheat, Contents = [new() { Category = RewardCategory.Item, Id = id, Amount = 1 }] } });
        Execute(new CmdConsumeReward { IdxUnclaimedRewards = rewards.Count - 1 });
    }

    static IEnumerable<string> ItemNames() => App.Binder.StaticConfig.ItemDatabase.GetAllItems().Select(item => $"{item.Id} {item.NameLoca}");

    [Cheat("Rewards", "All items")]
    static void GainAllItems() => Execute(new CmdCheatGainAllItems { Level = Player.Rank });

    [Cheat("Rewards", "Power of all items", Question = "Choose item power", Choices = [20, 50, 100, 150, 200, 300, 400])]
    static void SetItemPower(int power) => SetItemPower(power, false);

    [Cheat("Rewards", "Power of worn items", Question = "Choose item power", Choices = [20, 50, 100, 150, 200, 300, 400])]
    static void SetWornItemPower(int power) => SetItemPower(power, true);

    static void SetItemPower(int power, bool onlyEquipped) =>
        Execute(new CmdCheatSetAllItemPowerLevel { TargetPower = Math.Clamp(power, Dc.Items.MinimumPower, Dc.Items.MaximumPower), OnlyEquipped = onlyEquipped });

    [Cheat("Rewards", "Skills & talents", Question = "Set skills & talents to level", Choices = [1, 4, 5, 9, 10])]
    static void SetSkillLevel(int level) => Execute(new CmdCheatSetSkillsAndTalentsLevel { TargetLevel = level, ResetDuplicates = true });

    [Cheat("Rewards", "Pets", Question = "Set pets to level", Choices = [1, 4, 5, 9, 10])]
    static void SetPetLevel(int level) => Execute(new CmdCheatSetPetsLevel { TargetLevel = level, ResetDuplicates = true });

    [Cheat("Rewards", "Next XP level")]
    static void GainLevel() => Gain(ResourceType.Xp, Dc.Balance.XpRequiredForPlayerRankUp(Player.Rank));

    [Cheat("Rewards", "All looks")]
    static void UnlockLooks()
    {
        foreach (var cosmetic in ConfigHeroCosmetics.HeroCosmetics)
            if (!Player.HeroCosmetics.IsHeroCosmeticUnlocked(cosmetic.Id)) Execute(new CmdUnlockHeroCosmetic { HeroCosmeticId = cosmetic.Id });
        Execute(new CmdCheatUnlockAllItemCosmetics());
        Execute(new CmdCheatUnlockAllPetCosmetics());
    }

    [Cheat("Rewards", "All titles")]
    static void UnlockTitles() => Execute(new CmdCheatUnlockTitles());

    [Cheat("Rewards", "Items are mint")]
    static void MakeMint() => Execute(new CmdSetItemMintTag { IsMint = true });

    [Cheat("Rewards", "Items aren't mint")]
    static void MakeUsed() => Execute(new CmdSetItemMintTag { IsMint = false });
}
