using App;
using Engine;
using GameLogic;
using View;
using Binder = View.Binder;

public sealed class DeveloperToolsTests : IDisposable
{
    public void Dispose()
    {
        ConfigApp.IsForDevelopers = false;
        Game.Stop();
        Input.Reset();
    }

    static Player Start(bool isForDevelopers)
    {
        ConfigApp.IsForDevelopers = isForDevelopers;
        Screen.Resize(540, 960);
        var player = Game.Start();
        ViewContext.Start();
        Person.Wait(1);
        return player;
    }

    [Fact]
    public void A_player_finds_no_developers_tools()
    {
        Start(isForDevelopers: false);
        foreach (var key in new[] { Keys.F1, Keys.F2, Keys.F3, Keys.F4 }) Person.Press(key);
        CheatPopupContent.Toggle();
        Person.Wait(1);

        Assert.Null(Binder.MenuSystem.GetTopmostActiveMenu());
        Assert.Empty(Host.Roots.ToArray().SelectMany(root => root.GetAllInChildren<DeveloperKeys>()));
    }

    [Fact]
    public void A_developer_gets_resources_items_and_acts_from_the_panel()
    {
        var player = Start(isForDevelopers: true);
        var gems = player.Resources.GetResourceAmount(ResourceType.Gem);
        Person.Press(Keys.F1);
        Person.Wait(1);

        Person.Click("Gems");
        Person.Wait(1);
        Person.Click("1000");
        Person.Wait(1);
        Assert.Equal(gems + 1000, player.Resources.GetResourceAmount(ResourceType.Gem));

        Person.Click("Any item");
        Person.Wait(1);
        Person.Click("Another value");
        Person.Write("Weapon010");
        Person.Wait(0.5f);
        Person.Click($"Weapon010 {App.Binder.StaticConfig.ItemDatabase.GetItem("Weapon010").NameLoca}");
        Person.Wait(1);
        Assert.Contains(player.Characters.ActiveCharacter.ItemInventory.ItemInstances, item => item.ItemId == "Weapon010");

        Person.Click("PROGRESS");
        Person.Click("Complete act");
        Assert.True(player.CampaignV2.HasCompletedAct(new(1, 1)));

        Person.Press(Keys.F1);
        Person.Wait(1);
        Assert.Null(Binder.MenuSystem.GetTopmostActiveMenu());
    }
}
