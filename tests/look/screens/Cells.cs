namespace Look;

/// <summary>The squares of which lists are made.</summary>
[Hall("Interface")]
static class Cells
{
    [Exhibit("cells")]
    static float Show()
    {
        Game.Start();
        ViewContext.Start();
        var player = GameLogic.Binder.GameState.Player;
        var hero = player.Characters.ActiveCharacter;
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Column(26,
                Ui.Heading("Items"),
                Row(App.Binder.DynamicConfig.Items.HeroItemTypes.Take(5), type => Ui.ItemCell(190).With(cell => cell.Initialize(type, Chosen))),
                Row(Enumerable.Range(2, 5).Select(i => $"Weapon0{i * 5:00}"), id => Ui.ItemCell(190).With(cell => cell.Initialize(id))),
                Ui.Heading("Cards"),
                Row(hero.Skills.Instances.Take(5), (skill, i) => Ui.CardCell(190).With(cell => cell.Initialize(Card(skill, i), _ => { }))),
                Row(hero.Talents.Instances.Take(5), (talent, i) => Ui.CardCell(190).With(cell => cell.Initialize(Card(talent, i), _ => { }))),
                Row(player.Pets.Instances.Take(5), (pet, i) => Ui.CardCell(190).With(cell => cell.Initialize(Card(pet, i), _ => { }))),
                Ui.Heading("Rewards"),
                Row(new[] { ChestType.Wood, ChestType.Silver, ChestType.Grande }, chest => Ui.Reward(190).With(cell => cell.InitializeWithChest(chest))),
                Row(new[] { ResourceType.Coin, ResourceType.Gem, ResourceType.Key, ResourceType.LuckyCharm, ResourceType.ShardFire }, resource => Ui.Reward(190).With(cell => cell.InitializeWithResource(resource, 1250)))).Top(150),
        ]);
        return 0.5f;
    }

    /// <summary>What lists of things to do and to spend are made of.</summary>
    [Exhibit("interface-actions")]
    static float ShowActions()
    {
        Game.Start();
        ViewContext.Start();
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Column(26,
                Ui.Grid(2, new(480, 150), 24, [.. Enum.GetValues<CellButtonType>().Skip(1).Select(type => (Element)Ui.CellButton(type, $"{type}".Replace("Disabled", "").Replace("Locked", "")))]),
                Row(new[] { ResourceType.Coin, ResourceType.Gem, ResourceType.Key, ResourceType.ShardFire }, (resource, i) => Ui.ResourceAllocation().With(cell => cell.Initialize(resource, i)))).Top(150),
        ]);
        return 0.5f;
    }

    static void Chosen(ItemCell cell) => cell.Selected.Object.ActiveSelf = !cell.Selected.Object.ActiveSelf;

    static T Card<T>(T card, int number) where T : Card
    {
        (card.Level, card.Duplicates, card.Inspected) = (number * 4, number * 3, number != 2);
        return card;
    }

    static LinearLayout Row<T>(IEnumerable<T> things, Func<T, Component> cell) => Row(things, (thing, _) => cell(thing));
    static LinearLayout Row<T>(IEnumerable<T> things, Func<T, int, Component> cell) => Ui.Row(26, [.. things.Select((thing, i) => (Element)cell(thing, i))]);
}
