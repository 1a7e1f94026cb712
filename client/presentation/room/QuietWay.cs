/*
 * Counts in steps of a quarter second how long the hero has had no enemy near, and sets off two
 * small shows at set moments. An enemy within 9 units, a dead hero or a state other than ACTION
 * starts the count again.
 */
namespace View;

/// <summary>Between two packs something stirs, all the same: the hero twirls his weapon, and birds or embers fly up before him.</summary>
sealed class QuietWay : Component
{
    const float Glance = 0.25f, Near = 9, Ahead = 4.5f;

    /// <summary>Seconds since anybody was near.</summary>
    const float Twirl = 1.5f, Stir = 2.2f, Again = 7;

    static readonly List<Character> s_near = [];

    float m_quiet, m_next;

    protected override void OnFrame()
    {
        if ((m_next -= Time.Step) > 0) return;

        m_next = Glance;
        if (GameLogic.Binder.GameState.ActiveDungeon is not { CurrentGameplayState: GameplayState.ACTION, ActiveRoom: { } room, PlayerCharacter: { IsDead: false } hero } dungeon || IsAnybodyNear(room, hero))
        {
            m_quiet = 0;
            return;
        }
        var before = m_quiet;
        m_quiet += Glance;
        if (Passes(Twirl)) Binder.RoomView!.GetCharacterViewForCharacter(hero)?.TwirlWeapon();
        if (Passes(Stir)) Binder.EffectSystem?.PlayEffectStatic(hero.Position + hero.Facing * Ahead, dungeon.Theme == DungeonThemeType.Forge ? EffectType.Way_Embers : EffectType.Way_Birds);
        if (m_quiet >= Again) m_quiet = 0;

        // True only in the one step that crosses the moment: 2.2 is passed when the count goes
        // from 2 to 2.25, and not again until it has started over.
        bool Passes(float moment) => before < moment && m_quiet >= moment;
    }

    static bool IsAnybodyNear(Room room, Character hero)
    {
        s_near.Clear();
        return room.GetEnemyCharactersWithinRadius(hero.Position, Near, lineOfSight: false, hero, s_near).Count > 0;
    }
}
