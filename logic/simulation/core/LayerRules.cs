/*
 * Tells the physics which layers stop which, once, when GameLogicContext prepares the simulation.
 */
using Engine;

namespace GameLogic;

/// <summary>Who stops whom.</summary>
static class LayerRules
{
    const int Crowd = 1 << Layers.HERO_CHARACTERS | 1 << Layers.CHARACTERS | 1 << Layers.TOWERS;

    public static void Apply()
    {
        // Heroes, characters and towers are stopped by obstacles and by one another; the layers in
        // the second call by obstacles only.
        Block(Crowd | Layers.ObstacleLayerMask, Layers.HERO_CHARACTERS, Layers.CHARACTERS, Layers.TOWERS);
        Block(
            Layers.ObstacleLayerMask,
            Layers.IGNORE_CHARACTERS, Layers.SUPPORT_CHARACTERS, Layers.INVISIBLE, Layers.INVISIBLE_BUT_ATTACKABLE, Layers.TOYS);
    }

    static void Block(int byLayers, params ReadOnlySpan<int> layers)
    {
        foreach (var layer in layers) Physics.SetBlocking(layer, byLayers);
    }
}
