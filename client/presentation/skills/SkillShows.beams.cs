using static GameLogic.EffectType;
using static View.AudioGroupType;
using static View.AudioSourceType;
using static View.Kin;
using static View.ClipAnimator.Action;
using static View.Cue;
using static View.Span;
using static View.EffectSpot;

namespace View;

partial class SkillShows
{
    static readonly SkillShow Lifedrain = new() { Sounds = [new(BuiltUp, SfxGameplay_SkillVoidLifedrainIgnite)] };
}
