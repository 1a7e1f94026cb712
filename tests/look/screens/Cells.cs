/*
 * Lays out the building blocks of the interface in exhibits, one screen for each group. Each
 * exhibit starts the game and then the view, changes the player's data where the cells need it,
 * and hands a tree of elements to Ui.Show. Row and Card are the shared helpers: Row turns a list
 * of things into a line of cells, and Card gives a skill, talent or pet some figures. Only the
 * exhibit of motion keeps a routine running after it has returned.
 */
using System.Collections;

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
        // The weapons are numbered by fives: i runs from 2 to 6, which gives Weapon010, Weapon015
        // and so on to Weapon030. Only the first row of items gets Chosen, so only there a press
        // marks a cell. The cards are numbered from 0, so the first of each row has level 0 and
        // the third is the one not yet inspected.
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
        // The first value of the enum is skipped, and the rest are labelled with their own names
        // without "Disabled" and "Locked", so variants of one button read alike. The amounts of
        // the resources are their places in the row, 0 to 3, which shows the zero as well.
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Column(26,
                Ui.Grid(2, new(480, 150), 24, [.. Enum.GetValues<CellButtonType>().Skip(1).Select(type => (Element)Ui.CellButton(type, $"{type}".Replace("Disabled", "").Replace("Locked", "")))]),
                Row(new[] { ResourceType.Coin, ResourceType.Gem, ResourceType.Key, ResourceType.ShardFire }, (resource, i) => Ui.ResourceAllocation().With(cell => cell.Initialize(resource, i)))).Top(150),
        ]);
        return 0.5f;
    }

    /// <summary>
    /// What moves by itself: a light that wanders, an entry that opens and closes, stars that are won, bars, a colour that follows
    /// a slider, a sign that follows its knob, a stamp, and signs that do not swing in step.
    /// </summary>
    [Exhibit("interface-motion")]
    static float ShowMotion()
    {
        Game.Start();
        ViewContext.Start();
        // These are made before the tree, since the components added below and the routine need to
        // hold on to them.
        var (stars, entry, ground, slider) = (Ui.Stars(0, 3, 120), InfoCell.Make(900), Ui.Fill(Color.White).Size(900, 120), Ui.Slider(0.5f));
        var (health, shares, stamp, follower) = (Ui.Bar([Tone.Red, Tone.Gold, Tone.Green], 1), Ui.Shares(52, Tone.Red, Tone.Blue, Tone.Green), Ui.Icon("icon_mini_skully", 160), Ui.Icon("icon_mini_skully", 90));
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Column(40,
                Ui.Icon("icon_mini_clover", 260).With(clover => clover.Object.Add(new AnimatedSweepFx { PingPong = true })),
                stars,
                entry,
                ground,
                slider.Size(900, 68),
                health.Width(900),
                shares.Width(900),
                stamp,
                Ui.Row(60, [.. Enumerable.Range(0, 5).Select(_ => (Element)Ui.Icon("icon_mini_skully", 110).With(Swing))]),
                Ui.Picture(Texture.White).Size(200, 60).With(picture => picture.Object.Add<RawImageLowDevice>())).At(Align.Center),
            follower.At(Align.Center),
        ]);
        ground.Object.Add(new ShowProgressOnBackground { Background = ground, Slider = slider, ColorStart = Tone.Green.Color, ColorBetween = Tone.Gold.Color, ColorEnd = Tone.Red.Color });
        // The sign follows the knob and not the slider, so it moves whenever Move sets a new
        // value.
        follower.Object.Add(new FollowTransform { Target = slider.Handle, Offset = new(0, 40, 0), Smooth = 5 });
        (entry.Title.Value, entry.Timer.Value, entry.Description.Value) = ("An entry", "2h 30m", "It tells more once it is opened, and its neighbours make room.");
        (entry.Reward.Icon.Sprite, entry.Reward.Text.Value) = (Sprites.Find("icon_mini_clover"), "Three clovers");
        // Move is started only after the entry has its texts and the tree is shown; it belongs to
        // the entry from then on.
        entry.StartRoutine(Move());
        return 1.2f;

        IEnumerator Move()
        {
            // The loop has no end, and won goes 1, 2, 3 and back to 1, because 3 % 3 + 1 is 1.
            for (var won = 1; ; won = won % 3 + 1)
            {
                // The rest of the round waits until the stars have finished.
                yield return stars.StarGainAnimationRoutine(won);
                entry.Turn();
                // Gives about 0.23, 0.57 and 0.9, so the bar is neither empty nor full.
                health.AnimateTo(won / 3f - 0.1f);
                // The three shares add up to 1 in each round: with won at 3 they are 0.5, 0.2 and
                // 0.3. What the first gains the last loses.
                shares.Refresh(won / 6f, 0.2f, 0.8f - won / 6f);
                stamp.Stamp(stay: 0.4f);
                slider.Value = won / 3f;
                yield return Wait.RealSeconds(0.4f);
            }
        }
    }

    static void Swing(Image sign)
    {
        var player = sign.Object.Add<ClipPlayer>();
        // The angle goes from -20 to 20 at half time and back to -20 at the end, so the loop
        // closes without a jump.
        player.Add(new Clip("Snap", 1, Wrap.Loop).Value("", static (thing, angle) => thing.Transform.LocalEuler = new(0, 0, angle), new(0, -20, 0, 0), new(0.5f, 20, 0, 0), new(1, -20, 0, 0)));
        player.Play("Snap");
        sign.Object.Add<AnimationRandomizeStart>();
    }

    /// <summary>Chests that open by themselves: none, one that waits, one whose time runs, and one that is ready.</summary>
    [Exhibit("interface-chests")]
    static float ShowTimerChests()
    {
        Game.Start();
        ViewContext.Start();
        App.Binder.DynamicConfig.Loot.TimerChestUnlockPrice = 6;
        // The empty place is here for the cell alone. The times are in seconds: 28800 are eight
        // hours and 5400 an hour and a half.
        Reward?[] chests =
        [
            null,
            new() { Chest = ChestType.Silver, CurrentState = RewardState.Locked, SecondsToUnlock = 28800 },
            new() { Chest = ChestType.Wood, CurrentState = RewardState.Unlocking, SecondsToUnlock = 5400 },
            new() { Chest = ChestType.Grande, CurrentState = RewardState.Unlocked },
        ];
        // OfType drops the null, so the player owns three chests while the row shows four cells.
        // The slots are set before the tree is built, because the quick view is refreshed without
        // being given any chest.
        GameLogic.Binder.GameState.Player.Rewards.TimerChests.Slots = [.. chests.OfType<Reward>()];
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Column(60,
                Row(chests, chest => TimerChestCell.Make(270).With(cell => cell.Initialize(chest))),
                TimerChestQuickView.Make().With(static view => view.Refresh()),
                PassiveTreasureCell.Make(300).With(static cell => cell.Text.Value = "1,250")).Top(300),
        ]);
        return 0.5f;
    }

    /// <summary>Items as signs of their kinds and as lines, and a skill on its way into the fight.</summary>
    [Exhibit("interface-items")]
    static float ShowItems()
    {
        Game.Start();
        ViewContext.Start();
        // The hero must be dressed before his items are read below.
        HeroSamples.Dressed();
        var hero = GameLogic.Binder.GameState.Player.Characters.ActiveCharacter;
        // The second line of the list thereby shows an item that is not identified yet.
        hero.ItemInventory.ItemInstances[1].Identified = false;
        // Only the first sign is active, and the waiting figure starts at -2, so values below
        // zero, zero and above are seen. The list has five items of the inventory and then the one
        // worn in the first slot. The four buttons stand at -390, -130, 130 and 390 across, even
        // on both sides of the middle, each 70 higher than the one before. They need a hero with
        // at least four skills.
        Ui.Show(() =>
        [
            Ui.Backdrop(),
            Ui.Column(26,
                Row(PerkListPopupContent.Types, (type, i) => ItemMenuIcon.Make(type).With(icon => icon.Refresh(isActive: i == 0, waiting: i - 2))),
                Ui.Column(16,
                    [.. hero.ItemInventory.ItemInstances.Take(5).Append(hero.ItemInventory.ItemSlots[0].ItemInstance!).Select(static item => (Element)ItemCellHorizontal.Make().With(row => row.Initialize(item)))]).Width(1000)).Top(150),
            .. Enumerable.Range(0, 4).Select(i => (Element)DraggableSkillButton.Make().With(button => button.Initialize(Card(hero.Skills.Instances[i], i + 1))).At(Align.Down, i * 260 - 390, 180 + i * 70)),
        ]);
        return 0.5f;
    }

    static void Chosen(ItemCell cell) => cell.Selected.Object.ActiveSelf = !cell.Selected.Object.ActiveSelf;

    /// <summary>
    /// Writes the figures into the card it is given and returns the same one, so the player's own
    /// card is changed. Number 2 makes level 8 with 6 duplicates and is the only number left
    /// uninspected.
    /// </summary>
    static T Card<T>(T card, int number) where T : Card
    {
        (card.Level, card.Duplicates, card.Inspected) = (number * 4, number * 3, number != 2);
        return card;
    }

    static LinearLayout Row<T>(IEnumerable<T> things, Func<T, Component> cell) => Row(things, (thing, _) => cell(thing));
    /// <summary>
    /// The index counts from 0, and the cells are all made at once, in the order of the things.
    /// </summary>
    static LinearLayout Row<T>(IEnumerable<T> things, Func<T, int, Component> cell) => Ui.Row(26, [.. things.Select((thing, i) => (Element)cell(thing, i))]);
}
