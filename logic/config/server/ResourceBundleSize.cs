/*
 * Names three bundle sizes; Small is the enum's default value.
 */
namespace GameLogic;

public enum ResourceBundleSize
{
    Small = 0,
    Medium = 1,
    Large = 2,
}
