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

    /// <summary>As he is shown and fought: without what only a newer game knows. The player's record keeps him as the server does.</summary>
    public PlayerCompanionData Rival { get => field ?? PlayerData; private set; }

    public void Inject(StaticConfiguration sc, DynamicConfiguration dc)
    {
        if (PlayerData == null) return;

        Rival = UnknownContent.Without(PlayerData, sc, dc);
        // A hero of another kind fights as the one whom everybody has.
        if (Rival.CharacterInstance == null && PlayerData.CharacterInstance != null)
        {
            var known = MsgPackUtils.DeepCopy(PlayerData);
            known.CharacterInstance.CharacterId = PlayerFactory.FirstHero;
            Rival = UnknownContent.Without(known, sc, dc);
        }
        Rival.Inject(sc, dc);
    }
}
