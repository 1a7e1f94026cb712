/*
 * Adds a template key and a shop offer to the scheduled event.
 */
using MessagePack;

namespace GameLogic;

[MessagePackObject]
public class ScheduledConquestTemplate : ScheduledLteTemplate
{
    [Key(2)] public string TemplateKey { get; set; }
    [Key(3)] public ShopOfferInstance ShopOfferInstance { get; set; }
}
