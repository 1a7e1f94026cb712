/*
 * Gives the event bus its boost events: start, end and refresh carry a GameplayBoost, while
 * instant activation carries only the template.
 */
namespace GameLogic;

partial class EventBus
{
    public partial void GameplayBoostStarted(Character character, GameplayBoost boost);
    public partial void GameplayBoostInstantActivation(Character character, GameplayBoostTemplate boost);
    public partial void GameplayBoostEnded(Character character, GameplayBoost boost);
    public partial void GameplayBoostRefreshed(Character character, GameplayBoost boost);
}
