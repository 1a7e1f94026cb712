using System.Diagnostics;
using Binder = View.Binder;

namespace Bench;

/// <summary>How long a click waits for a screen that was never open before.</summary>
static class Openings
{
    const int Moment = 60;

    [Measure("The hero's screen, opened for the first time", Unit.Milliseconds, atMost: 100)]
    static double Hero() => NewProcess.Time(OpenHero);

    /// <summary>Milliseconds of the latest frame until the screen stands.</summary>
    static double OpenHero()
    {
        Begin();
        var latest = 0.0;
        for (var frame = 0; frame < Moment; frame++)
        {
            var start = Stopwatch.GetTimestamp();
            if (frame == 0) Binder.NavHud.Show(NavHud.TAB_IDX_HERO);
            Host.Step();
            latest = Math.Max(latest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        return latest;
    }

    /// <summary>Somebody who has played for long looks at the map.</summary>
    static void Begin()
    {
        Preparations.ReadTables().Wait();
        Crowd.OpenWindow();
        TitleScene.Build();
        Dress(Game.Start());
        ViewContext.Start();
        Binder.MenuSystem.ResetAndShowOwnHero();
        Binder.NavHud.Show(NavHud.TAB_IDX_MAP);
        for (var frame = 0; frame < Moment; frame++) Host.Step();
    }

    /// <summary>Fine things on, a full bag, and a pet.</summary>
    static void Dress(Player player)
    {
        var items = player.Characters.ActiveCharacter.ItemInventory;
        foreach (var slot in items.ItemSlots)
        {
            var kinds = App.Binder.StaticConfig.ItemDatabase.GetAllItems().FindAll(kind => kind.Type == slot.CompatibleItemType);
            for (var i = 0; i < 40; i++) items.ItemInstances.Add(Find(kinds[i * 7 % kinds.Count]));
            slot.ItemInstance = Find(kinds[^1]);
        }
        (player.Pets.Instances[3].Level, player.Pets.Instances[3].EquippedSlotIdx) = (5, 0);
    }

    static ItemInstance Find(ItemTemplate kind)
    {
        var item = new ItemInstance(kind.Id, 400);
        item.Inject(App.Binder.StaticConfig, App.Binder.DynamicConfig);
        return item;
    }
}
