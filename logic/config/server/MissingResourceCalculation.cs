/*
 * Names the two directions of a rate between gems and a resource.
 */
namespace App;

partial class ConfigResources
{
    public enum MissingResourceCalculation
    {
        ResourcePerGem = 0,
        GemPerResource = 1,
    }
}
