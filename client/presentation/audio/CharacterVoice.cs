/*
 * Turns what characters do into sound. Voice.Of looks up which sound groups an asset uses, or null
 * for none, and a CharacterVoice built on such a record answers the fight's callbacks with growls,
 * cries and timed attack sounds. HeroSteps needs no record: each frame it compares the animator's
 * state with the last one seen, cuts the steps on a change, and starts a new pair when the
 * ground's groups are quiet. Both reach the audio system through a Binder and stay silent while it
 * is null.
 */
using static GameLogic.CharacterAsset;
using static View.AudioGroupType;
using Group = View.AudioGroupType;

namespace View;

/// <summary>A moment at which a character makes a sound of its own.</summary>
enum VoiceCue { MeleeContact, Melee, Ranged }

/// <summary>What a kind of character is heard to do.</summary>
/// <param name="Thinning">The greater, the more seldom it makes a noise.</param>
sealed record Voice(Group Aggro = Group.UNSPECIFIED, Group Death = Group.UNSPECIFIED, int Thinning = 4, VoiceCue Cue = default, Group Sound = Group.UNSPECIFIED, float Delay = 0)
{
    /// <summary>
    /// Leaves Cue at its default, which is MeleeContact because that member comes first in
    /// VoiceCue. The blow is therefore heard on contact and not when the swing starts; reordering
    /// the enum would move it.
    /// </summary>
    static Voice Pet(Group voice, Group blow = SfxGrpGameplay_PetAttackPunch) => new(voice, Sound: blow);

    /// <summary>Null for who is silent.</summary>
    public static Voice? Of(CharacterAsset asset) => asset switch
    {
        Bat or BatBoss or BatFire or BatFrost or BatVoid => new(SfxGrpGameplay_BatNoise, SfxGrpGameplay_BatDeath),
        Piranha or PiranhaGold => new(Death: SfxGrpGameplay_FishDeath),
        SurvivalBoss1 => new(SfxGrpGameplay_ZombieNoise, SfxGrpGameplay_ZombieDeath),
        MummyBoss => new(SfxGrpGameplay_MummyNoise, SfxGrpGameplay_MummyDeath),
        TowerFire or TowerFrost or TowerVoid => new(Death: SfxGrpGameplay_TowerBreak),
        SkyboundClone => new(Cue: VoiceCue.Ranged, Sound: SfxGrpGameplay_GobboThrow, Delay: 0.3f),
        PetEdna or PetEdnaArtichoke or PetEdnaEdgy => Pet(SfxGrpGameplay_PetEchidnaVoice),
        PetFeng or PetFeng_Spirit => Pet(SfxGrpGameplay_PetPandaVoice),
        PetQuorv or PetQuorvLunar => new(Cue: VoiceCue.Ranged, Sound: SfxGrpGameplay_PetDragonAttack, Delay: 0.3f),
        PetGrouchy or PetGrouchyMetal => Pet(SfxGrpGameplay_PetCrabVoice),
        PetHammy or PetHammySweater => new(SfxGrpGameplay_PetBeaverVoice, Cue: VoiceCue.Ranged, Sound: SfxGrpGameplay_PetAttackCoin, Delay: 0.25f),
        PetNimbus or PetNimbusParka => Pet(SfxGrpGameplay_PetNarwhalVoice, SfxGrpGameplay_HeroHitIce),
        PetPopper or PetPopperSki => Pet(SfxGrpGameplay_PetPenguinVoice, SfxGrpGameplay_PetAttackHeadbutt),
        PetRat or PetRatLunar => Pet(SfxGrpGameplay_PetRatVoice),
        PetRibbits or PetRibbitsLunar or PetRibbitsTree => new(SfxGrpGameplay_PetFrogVoice, Cue: VoiceCue.Melee, Sound: SfxGrpGameplay_PetFrogWhip, Delay: 0.2f),
        PetRichard or PetRichardRainy => Pet(SfxGrpGameplay_PetRoosterVoice),
        PetCat => Pet(SfxGrpGameplay_PetCatVoice),
        PetStumpy or PetStumpy_Waxy => Pet(SfxGrpGameplay_PetTreeRustle),
        PetTove or PetTove_Safari => Pet(SfxGrpGameplay_PetOtterVoice),
        _ => asset.ToString() switch
        {
            ['C', 'r', 'a', 'v', 'e', 'n', ..] => new(SfxGrpGameplay_CravenNoise, SfxGrpGameplay_CravenDeath, 8),
            ['F', 'i', 's', 'h', 'y', ..] => new(Death: SfxGrpGameplay_FishDeath),
            ['G', 'r', 'e', 'e', 'n', 'i', 'e', ..] or ['S', 'n', 'a', 'k', 'e', ..] => new(SfxGrpGameplay_GobboNoise, SfxGrpGameplay_GobboDeath, 6),
            ['G', 'o', 'o', ..] => new(SfxGrpGameplay_GooNoise, SfxGrpGameplay_GooDeath),
            ['S', 'p', 'i', 'd', 'e', 'r', ..] => new(SfxGrpGameplay_SpiderNoise, SfxGrpGameplay_SpiderDeath),
            ['Z', 'o', 'm', 'b', 'o', ..] => new(SfxGrpGameplay_ZombieNoise, SfxGrpGameplay_ZombieDeath),
            _ => null,
        },
    };
}

/// <summary>Growls at whom it attacks, and cries when it dies; in a crowd each does so more seldom. Champions are deeper and louder.</summary>
sealed class CharacterVoice(Voice voice) : Performer
{
    const int MostAtOnce = 2;
    const float LongestHesitation = 0.2f;

    static AudioSystem? Audio => Binder.AudioSystem;

    /// <summary>
    /// The tuple pattern always matches and only gives names to the two numbers. A champion called
    /// with 0.9 and 1.1 gets pitches from 0.54 to 0.66 at volume 1.5. Character must be set by the
    /// time this runs.
    /// </summary>
    AudioSystem.PlaybackParameters How(float low, float high) => (Character!.IsChampion ? (0.6f, 1.5f) : (1, 1f)) is var (depth, volume)
        ? new() { PitchMin = low * depth, PitchMax = high * depth, VolumeMultiplier = volume, FixedWorldPt = Character.Position } : default;

    void Growl()
    {
        if (voice.Aggro == Group.UNSPECIFIED || Audio == null) return;
        // Only a drawn 0 lets an ordinary character growl, and the bound grows with each sound of
        // the group already playing: with Thinning 4 it is 4 in silence and 6 when two are heard.
        // Champions skip the draw.
        if (!Character!.IsChampion && Binder.EngineRandom.Range(0, Audio.CountAudioGroupsPlaying(voice.Aggro) + voice.Thinning) != 0) return;
        Audio.PlaySfxGrpLimitPolyphony(voice.Aggro, How(0.9f, 1.1f) with { DelayMax = LongestHesitation }, MostAtOnce);
    }

    /// <summary>
    /// A voice has a single cue, so the other moments pass in silence. The check on Sound is needed
    /// because voices without an attack sound still carry the default cue, MeleeContact. Unlike
    /// growls, these sounds are neither thinned nor limited in number.
    /// </summary>
    void Cue(VoiceCue cue)
    {
        if (cue == voice.Cue && voice.Sound != Group.UNSPECIFIED)
            Audio?.PlaySfxGrp(voice.Sound, AudioSystem.PlaybackParameters.After(voice.Delay) with { FixedWorldPt = Character!.Position });
    }

    public override void OnTargetFound() => Growl();

    public override void OnMeleeAttackStarted(Character target, bool critted, SkillType fromSkill)
    {
        Growl();
        Cue(VoiceCue.Melee);
    }

    public override void OnRangedAttackStarted(bool critted)
    {
        Growl();
        Cue(VoiceCue.Ranged);
    }

    public override void OnMeleeAttackContact(Vector3 at, bool critted) => Cue(VoiceCue.MeleeContact);

    /// <summary>The longer a champion gathers himself for a skill, the deeper he growls: one hears what is coming.</summary>
    public override void OnSkillActivated(SkillType skill, float buildupTime, SkillExecutionParameters parameters)
    {
        // This growl is not left to chance as in Growl, so a champion's buildup is announced
        // whenever he has an Aggro group. Skills without buildup give no warning.
        if (!Character!.IsChampion || buildupTime <= 0 || voice.Aggro == Group.UNSPECIFIED) return;

        // Half a second or less keeps the full pitch, one second gives 0.85, and from about 1.67
        // seconds on it stays at 0.65. How then applies the champion's own 0.6 on top, so one
        // second ends near 0.48 to 0.54.
        var depth = Math.Clamp(1.15f - 0.3f * buildupTime, 0.65f, 1);
        Audio?.PlaySfxGrpLimitPolyphony(voice.Aggro, How(0.95f * depth, 1.05f * depth), MostAtOnce);
    }

    public override void OnSkillBuildupCompleted(SkillType skill, SkillExecutionParameters parameters)
    {
        // Pull borrows the melee cue, so it is heard only from voices that sound on Melee, such as
        // PetRibbits. The rats' sound below does not depend on the voice at all.
        if (skill == SkillType.Pull) Cue(VoiceCue.Melee);
        if (skill == SkillType.SummonRats) Audio?.PlaySfx(AudioSourceType.SfxGameplay_PetRatSummon);
    }

    public override void OnKilled(Character? killer)
    {
        // A death without a killer makes no cry. There is no draw here as in Growl; only the limit
        // of MostAtOnce thins a crowd.
        if (killer != null && voice.Death != Group.UNSPECIFIED) Audio?.PlaySfxGrpLimitPolyphony(voice.Death, How(0.95f, 1.05f), MostAtOnce);
    }
}

/// <summary>The hero's steps sound as the ground does. Women, and who carries a cannon, a pistol or the monkey's staff, run without a sound.</summary>
sealed class HeroSteps : Performer
{
    const float SecondStep = 0.28f;

    (Group Left, Group Right) m_ground = (SfxGrpGameplay_HeroStepL, SfxGrpGameplay_HeroStepR);
    ClipAnimator.State m_lastState;

    protected override void OnFrame()
    {
        // Leaving here also leaves m_lastState as it was, so a change of state during a menu is
        // noticed on the first frame that gets past this line.
        if (Binder.AudioSystem is not { } audio || Character is not { IsHero: true } hero || View.IsMenuView || View.Animator is not ClipAnimator animator) return;
        if (animator.TargetState != m_lastState)
        {
            m_lastState = animator.TargetState;
            // Stopping works on whole groups and not on one hero's sound, so only the local
            // player's change may do it. It comes before m_ground is chosen anew, so that the
            // groups last used are the ones stopped, and before the time check, so that steps end
            // even while time is slowed or halted.
            if (hero.IsLocalPlayerCharacter) StopSteps(audio);
        }
        if (Time.Scale != 1 || !IsHeard(animator) || GameLogic.Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION } dungeon) return;

        m_ground = dungeon.Theme switch
        {
            DungeonThemeType.Jungle => (SfxGrpGameplay_HeroStepGrassL, SfxGrpGameplay_HeroStepGrassR),
            DungeonThemeType.WinterCastle => (SfxGrpGameplay_HeroStepIceL, SfxGrpGameplay_HeroStepIceR),
            _ => (SfxGrpGameplay_HeroStepL, SfxGrpGameplay_HeroStepR),
        };
        // Sets the rhythm: a new pair starts only once both groups are quiet, where otherwise one
        // would start every frame. The count is per group, so heroes on the same ground share one
        // pair of steps.
        if (audio.CountAudioGroupsPlaying(m_ground.Left) + audio.CountAudioGroupsPlaying(m_ground.Right) > 0) return;

        audio.PlaySfxGrp(m_ground.Left);
        audio.PlaySfxGrp(m_ground.Right, SecondStep);
    }

    /// <summary>
    /// Any action on top of the run silences the steps, and so does any run state missing from this
    /// list. A new run state has to be added here to be heard.
    /// </summary>
    static bool IsHeard(ClipAnimator animator) => animator is
    {
        CurrentAction: ClipAnimator.Action.NONE,
        TargetState: ClipAnimator.State.RUN or ClipAnimator.State.RUN_FISTS or ClipAnimator.State.RUN_BLUNT or ClipAnimator.State.RUN_SWORD or ClipAnimator.State.RUN_STAFF,
    };

    void StopSteps(AudioSystem audio)
    {
        audio.StopAudioGroup(m_ground.Left);
        audio.StopAudioGroup(m_ground.Right);
    }
}
