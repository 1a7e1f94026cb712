using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class RumbleOpponentData
{
    public RumbleOpponentData() { }

    /// <summary>A player as others meet him in the arena.</summary>
    public RumbleOpponentData(int fame, PlayerState state, GuildDisplayData guild, DynamicConfiguration dc)
    {
        Fame = fame;
        Power = Math.Clamp(state.Player.Characters.ActiveCharacter.GetPower(-1), dc.Items.MinimumPower, dc.Rumble.PowerCap);
        PlayerData = new(state, CompanionType.Random, guild, dc);
    }

    [Key(0)] public int Fame { get; set; }
    [Key(1)] public int Power { get; set; }
    [Key(2)] public PlayerCompanionData PlayerData { get; set; }
    [Key(3)] public bool IsDummy { get; set; }
}
