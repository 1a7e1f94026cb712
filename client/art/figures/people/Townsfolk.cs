using System.Numerics;
using Engine;
using GameLogic;
using static View.Stances;

namespace View;

/// <summary>Those who trade with the hero, and the squires who fight at his side.</summary>
static class Townsfolk
{
    static readonly Color s_gold = Color.Hex("f2b632");
    static readonly Body s_stout = Body.Biped(0.85f, 1.05f, 1.15f, 1.2f, 1.15f), s_small = Body.Biped(0.74f, 0.8f, 0.85f, 0.84f, 0.9f);
    static readonly Dye s_plain = Dye.Of("5f8fd0", "d9b27c", "8a5a34", "d9b27c", "ffe27a");

    static readonly Moves s_smithMoves = new(s_stout, m =>
    {
        var stance = Pose.Rest.Spine(4, -4).Hands(40, -50, 0.8f).AimRight(30, 70);
        m.Loop("Idle", 3.2f, (0, stance), (0.2f, stance.Hips(0, -0.02f).Spine(7, -2).Look(4)), (0.4f, stance.Spine(4, 14).Look(0, 22, 5)), (0.6f, stance.Spine(4, 12).Look(0, 20, 5)), (0.75f, stance.Hips(0, -0.02f).Spine(7, 4)));
        m.Once("Greetings", 1.8f, (0, stance), (0.2f, stance.Spine(-6, 10).Look(-8, -8, 6).Left(30, 76, 0.95f)), (0.34f, stance.Spine(-6, 10).Look(-8, -8, 6).Left(4, 72, 0.95f)), (0.48f, stance.Spine(-6, 10).Look(-8, -8, 6).Left(34, 76, 0.95f)), (0.62f, stance.Spine(-6, 10).Look(-8, -8, 6).Left(6, 72, 0.95f)), (1, stance));
        m.Once("Thanks", 1.6f, (0, stance), (0.3f, stance.Spine(38).Look(10).Right(-30, -40, 0.7f).Left(70, -40, 0.9f)), (0.5f, stance.Spine(40).Look(12).Right(-30, -40, 0.7f).Left(74, -36, 0.9f)), (0.75f, stance.Spine(-6).Look(-8)), (1, stance));
    });

    static readonly Moves s_squireMoves = new(s_small, m =>
    {
        m.Breathe("Idle", 1.1f, Ready.AimRight(16, 80), 1.3f);
        m.Loop("Run", 0.46f, t => Gait.Run(t, Pose.Rest, 0.36f, 0.28f, 0.08f).SwingLeft(t, 0.9f).SwingRight(t, 0.5f, 0.75f, 0.6f).AimRight(50, 50));
        m.Blow("Attack1", 0.5f, Ready.AimRight(16, 80), DrawnRight.Right(95, 60, 0.8f).AimRight(130, 70), StruckLeft.Right(-20, -10, 1).AimRight(-40, 0).Left(90, -30, 0.8f), StruckLeft.Right(-46, -30, 0.9f).AimRight(-110, -10).Left(90, -30, 0.8f));
        m.Blow("Attack3", 0.55f, Ready.AimRight(16, 80), Reared.Right(14, 120, 0.8f).AimRight(6, 160).Left(0, 110, 0.7f), Bowed.Right(-6, -10, 1).AimRight(0, 30).Left(90, 0, 0.8f), Bowed.Right(-6, -36, 0.9f).AimRight(0, 20).Left(90, 0, 0.8f));
        GreenieMoves.Hype(m, "Cheer", 2, Ready.Spine(0));
    });

    [FigureFamily]
    static Figure? People(CharacterAsset asset) => asset switch
    {
        CharacterAsset.Blacksmith => Trader(new("e8a880", "b8a890", "4a5068", "5a4034", "c85a2a", Haircut.Bald) { Apron = "6a4030", Beard = "c85a2a", Belly = 1.2f }, b => b, Tools.Hammer(s_plain)),
        CharacterAsset.AndreTheWrangler => Trader(new("c88a5c", "b8443c", "3f5f9c", "6a4428", "2f2838") { HasMoustache = true, Belly = 1.05f }, WideHat, null),
        CharacterAsset.CarnivalDirector => Trader(new("ffd0b0", "d8323c", "f4ecd8", "2a2438", "3a2a48") { HasMoustache = true, Belly = 1.25f }, TopHat, Tools.Sceptre(s_plain)),
        CharacterAsset.SquireVuvuzi => Squire("3f7fd8"),
        CharacterAsset.SquireVuvuziGreen => Squire("4fa848"),
        CharacterAsset.SquireVuvuziRed => Squire("d8443c"),
        _ => null,
    };

    static Figure Trader(Folk folk, Func<MeshBuilder, MeshBuilder> dress, Mesh? tool) => new(s_stout, b => dress(folk.Carve(b, s_stout.Rig)), s_smithMoves)
    {
        Shadow = 1.4f,
        Finish = (figure, skeleton) =>
        {
            if (tool != null) Figures.Hold(skeleton, "WeaponPrimary", tool);
            var machine = figure.Add<StateMachine>();
            machine.Add("Idle").On("Greetings", "Greetings").On("thanks", "Thanks");
            machine.Add("Greetings").AtEnd("Idle", 0.3f);
            machine.Add("Thanks").AtEnd("Idle", 0.3f);
        },
    };

    static Figure Squire(string color) => new(s_small, b =>
    {
        new Folk("f2b48c", color, "6a5a4a", "7a4a2c", "a4693a", Haircut.Bald).Carve(b, s_small.Rig);
        // His helmet is a size too large.
        b.On(s_small.Rig, "Head", new(0, 0.39f, -0.08f), new(-30, 0, 6)).Paint(Color.Hex("a8b4cc")).Lathe(9, (0.4f, 0), (0.37f, 0.1f), (0.28f, 0.22f), (0, 0.3f)).Paint(Color.Hex(color)).Plate(0.08f, 0.03f, new(-0.05f, 0.3f), new(-0.08f, 0.5f), new(0.08f, 0.5f), new(0.05f, 0.3f));
        return b;
    }, s_squireMoves) { Finish = (_, skeleton) => Figures.Hold(skeleton, "WeaponPrimary", Tools.Sword(s_plain)) };

    static MeshBuilder WideHat(MeshBuilder b)
    {
        b.On(s_stout.Rig, "Head", new(0, 0.5f, -0.02f), new(-8, 0, 4)).Paint(Color.Hex("8a5a34")).Lathe(10, (0.6f, 0.04f), (0.58f, 0.075f), (0.36f, 0.04f)).Lathe(8, (0.34f, 0.02f), (0.3f, 0.24f), (0.16f, 0.28f));
        return b.Paint(s_gold).Lathe(8, (0.35f, 0.06f), (0.34f, 0.12f));
    }

    static MeshBuilder TopHat(MeshBuilder b)
    {
        b.On(s_stout.Rig, "Head", new(0, 0.52f, -0.02f), new(-8, 0, -10)).Paint(Color.Hex("2a2438")).Lathe(10, (0.46f, 0.02f), (0.46f, 0.05f)).Lathe(9, (0.29f, 0.04f), (0.33f, 0.44f));
        b.Paint(Color.Hex("d8323c")).Lathe(9, (0.305f, 0.06f), (0.315f, 0.15f));
        return b.Pair((way, side) => b.On(s_stout.Rig, $"Arm_{side}_001", new(0.02f * way, 0.08f, 0), new(0, 0, -20 * way)).Paint(s_gold).Lathe(7, (0.16f, -0.05f), (0.13f, 0.03f), (0, 0.05f)));
    }
}
