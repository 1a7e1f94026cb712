/*
 * Lets a running game step through time and compares the player's name in memory with the one in
 * the save on disk. Rename makes an unsaved change, Pass lets time go by, and SavedName reads the
 * file afresh on each use.
 */
using Engine;

/// <summary>The game may be killed at any time: what is on the disk then?</summary>
public sealed class PlayerKeeperTests : OwnSaves
{
    readonly Player m_player = Game.Start();

    static string SavedName => PlayerLoader.LoadExisting(0)?.Player.Name;

    public PlayerKeeperTests() => Pass(15);

    static void Pass(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.1f) Host.Step(0.1f);
    }

    static void Rename(string name) => Do(new CmdRenamePlayer { NewName = name });

    [Fact]
    public void A_change_is_kept_when_the_player_rests_and_at_the_latest_after_ten_seconds()
    {
        Rename("Ann");
        Pass(1);
        Assert.NotEqual("Ann", SavedName);
        Pass(1.5f);
        Assert.Equal("Ann", SavedName);

        // A new name each second never gives the player rest, so only the limit can save: "Ann"
        // stays on disk for nine rounds and is replaced in the tenth.
        for (var second = 0; second < 11; second++)
        {
            Rename($"Ann{second}");
            Pass(1);
            Assert.Equal(second < 9, SavedName == "Ann");
        }
    }

    [Fact]
    public void What_was_paid_for_is_kept_at_once_even_in_a_fight_which_else_is_not_disturbed()
    {
        Game.Play(m_player.CampaignV2.GetNode("C_D1_A1_N1"));
        Pass(1);
        Rename("Ann");
        Pass(3);
        Assert.NotEqual("Ann", SavedName);

        m_player.Resources.ResourceAmounts[ResourceType.Gem] = 1000;
        var keys = new Dictionary<ResourceType, long> { [ResourceType.Key] = 1 };
        Do(new CmdBuyMissingResources { MissingAmounts = keys });
        // One step suffices after a purchase, and the earlier rename is saved along with it.
        Host.Step();
        Assert.Equal("Ann", SavedName);
    }
}
