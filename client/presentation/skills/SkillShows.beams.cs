/*
 * Gives Lifedrain its ignition sound, played at the BuiltUp cue.
 */
using static View.AudioSourceType;
using static View.Cue;

namespace View;

partial class SkillShows
{
    static readonly SkillShow Lifedrain = new() { Sounds = [new(BuiltUp, SfxGameplay_SkillVoidLifedrainIgnite)] };
}
