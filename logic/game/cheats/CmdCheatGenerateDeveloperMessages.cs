/*
 * Adds test messages to the player's inbox, with text, gifts and picture left to chance.
 * InternalMutate calls Write once for each message, and Write takes its chances from m_random,
 * mostly by way of Draw. Since all draws share that one generator, adding, dropping or moving a
 * draw changes what the later ones give.
 */
using MessagePack;

namespace GameLogic;

/// <summary>Fills the inbox with letters of all kinds: long and short, with and without gifts and pictures.</summary>
[UnionKey(26)]
[MessagePackObject]
public class CmdCheatGenerateDeveloperMessages : SyncedCheatCommand
{
    /// <summary>
    /// Ends without a full stop because ShortText closes the sentence here while Middle carries it
    /// on.
    /// </summary>
    const string Opening = "Lorem Ipsum is simply dummy text of the printing and typesetting industry. Lorem Ipsum has been the industry's standard dummy text ever since the 1500s";
    const string ShortText = Opening + ".";
    const string Middle = Opening + ", when an unknown printer took a galley of type and scrambled it to make a type specimen book. It has survived not";
    const string Text = Middle + " only five centuries, but also the leap into electronic typesetting, remaining essentially unchanged.";
    const string Paragraph = "\n\nIt was popularised in the 1960s by transfer sheets that contained Lorem Ipsum passages, and more recently by desktop publishing software on home computers, which came with additional versions of Lorem Ipsum.";

    [Key(6)] public int Amount { get; set; }

    protected override object InternalMutate()
    {
        // An amount of zero or less adds nothing.
        for (var i = 0; i < Amount; i++) Player.Inbox.DeveloperMessages.Add(Write(i));
        return null;
    }

    /// <summary>Initialisers run in the order in which they stand, and so do their draws.</summary>
    DeveloperMessage Write(int index)
    {
        // The title counts the messages already there, so the first one added to an inbox of 4 is
        // #5. A later draw in a chain happens if the earlier one failed: read as percent, 33 gives
        // Text, about 22 the middle length and about 45 the long one. Likewise 50 give a pet and
        // keys, 12.5 a chest and 37.5 no gift at all.
        var message = new DeveloperMessage
        {
            Timestamp = Timestamp + index,
            ShowBannerPopup = Draw(50),
            LocalizedTitle = $"This is a test message #{Player.Inbox.DeveloperMessages.Count + 1}",
            LocalizedTextShort = ShortText,
            LocalizedText = Draw(33) ? Text : Draw(33) ? Middle + "." : Text + Paragraph + "." + Paragraph,
            RewardBlueprints = Draw(50)
                ? [new RewardBlueprintFixedPet { PetCharacterId = "Pet001", Amount = 100 }, new RewardBlueprintFixedResource { ResourceType = ShopCardConfigResourceType.Key, Amount = 3 }]
                : Draw(25) ? [new RewardBlueprintChest { ChestType = ChestType.Miasma }] : null,
            DeepLinkTarget = "xxx",
            DeepLinkLocalizedText = "Visit Community for more discussion!",
        };
        // Sets one picture source per message: an item, an avatar or a sprite.
        switch (m_random.Range(0, 3))
        {
            case 0: message.ItemId = Sc.ItemDatabase.GetRandomItem(Dc, m_random, null, ItemType.UNSPECIFIED, null).Id; break;
            case 1: message.AvatarId = Sc.CharacterDatabase.GetRandomPetCharacterId(Dc, m_random); break;
            default: message.ImageSprite = new("Menu", "sprite_floater_chest_dragonscale_open"); break;
        }
        return message;
    }

    bool Draw(int chance) => MathUtil.Proc0100(chance, m_random);
}
