/*
 * Sets up 80 running monsters in front of a camera and hands back an action that steps the host by
 * one frame, which tells the cost of the figures without the decorations and the interface that
 * Crowd adds.
 */
using System.Numerics;
using Engine;
using GameLogic;
using View;

namespace Bench;

/// <summary>What it costs to move figures.</summary>
static class FigureCosts
{
    static readonly CharacterAsset[] s_horde =
    [
        CharacterAsset.GreenieMeleeFire, CharacterAsset.ZomboMelee, CharacterAsset.SpiderSmall, CharacterAsset.GooGreen, CharacterAsset.Bat, CharacterAsset.GreenieRangedFrost, CharacterAsset.CravenMobsterVoid, CharacterAsset.FishyMelee,
    ];

    [Measure("80 monsters of eight kinds run for a frame", Unit.Milliseconds, atMost: 1)]
    static Action Horde()
    {
        Crowd.OpenWindow();
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Transform.Position = new(0, 26, -22);
        camera.Transform.LookAt(default);
        for (var i = 0; i < 80; i++)
        {
            // The remainder goes round the eight kinds, so there are ten of each, mixed within
            // every row.
            var figure = Resources.Instantiate($"Assets/Characters/{s_horde[i % s_horde.Length]}");
            figure.Transform.Position = new(i % 10 * 1.6f - 7.2f, 0, i / 10 * 1.8f - 6);
            var player = figure.Get<ClipPlayer>()!;
            player.Play(player.States[1].Name);
        }
        return () => Host.Step();
    }
}
