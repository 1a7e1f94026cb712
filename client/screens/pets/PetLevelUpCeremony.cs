/*
 * Celebrates the level that a pet has reached, with a card that lists what this level brought. It
 * has to be opened after the level has risen, because Gains compares the pet's present level with
 * the one below it. The pet itself is put on the menu stage, where OnRest makes it jump and greet.
 */
namespace View;

/// <summary>A pet has risen, or is new.</summary>
public sealed class PetLevelUpCeremony : CardCeremony
{
    public static void Open(PetInstance pet) => OpenCeremony<PetLevelUpCeremony>(pet);

    protected override void OnPreShow(object? parameter)
    {
        var pet = (PetInstance)parameter!;
        MenuSystem.ResetAndShowMenuPet(pet);
        Show(pet.Level, pet.GetActiveSprite(), pet.Template.NameLoca, string.Join("\n\n", Gains(pet)));
        // The avatar from the layout takes the place of the card's picture, so the icon is made
        // transparent after Show.
        m_icon.Color = Color.Clear;
    }

    /// <summary>It leaps for joy, and turns once in the air.</summary>
    protected override void OnRest()
    {
        base.OnRest();
        if (MenuSystem.CharacterMenuScene.PrimaryCharacter is not { } pet) return;

        // Taken once before the motion, so that each step is measured from the same ground and the
        // heights don't add up. As share goes from 0 to 1 the sine goes 0, 1, 0: the pet is 0.7 up
        // at the middle and back down at the end, having turned 360 degrees.
        var ground = pet.Transform.LocalPosition;
        StartRoutine(Motions.Run(0.65f, share =>
        {
            pet.Transform.LocalPosition = ground + new Vector3(0, 0.7f * MathF.Sin(share * MathF.PI), 0);
            pet.Transform.LocalEuler = new(0, 360 * share, 0);
        }));
        MenuSystem.Greet(pet);
    }

    static IEnumerable<string> Gains(PetInstance pet)
    {
        var dc = App.Binder.DynamicConfig;
        // Only what this level added: a bonus of 12 now and 10 one level below gives "+2%".
        var damage = pet.GetBaseDamageBonusModifierPct(dc) - pet.GetBaseDamageBonusModifierPct(dc, pet.Level - 1);
        if (damage > 0) yield return Loca.PetDamageDescription($"{damage:+0;-0}%");

        var (before, now) = (pet.GetGatedPerksTotalModifierAtLevel(pet.Level - 1), pet.GetGatedPerksTotalModifierAtLevel(pet.Level));
        // An equal total means that this level brought no perk step. A rise from 0 counts as
        // unlocked, one from 5 to 8 as upgraded.
        if (before == now) yield break;
        var title = (before == 0 ? Loca.CeremonyPerkUnlocked : Loca.CeremonyPerkUpgraded).ToUpperLoca();
        yield return $"{title.Golden()}\n{MenuHelpers.GetFormattedPerkDescription(pet.Template.GatedPerks.Instances[0].Type, now, useColors: false)}";
    }

    [Template("Assets/Menu/PetLevelUpCeremony")]
    static SceneObject Layout() => Layout<PetLevelUpCeremony>(static _ => Ui.Avatar(1400).At(Align.Center, 0, 290));
}
