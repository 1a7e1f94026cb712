/*
 * Numbers the origins of a command explicitly, so reordering the names changes no value.
 */
namespace GameLogic;

public enum CommandSource
{
    AdminTool = 0,
    GameServer = 1,
    ShopPurchase = 2,
}
