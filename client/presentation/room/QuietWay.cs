namespace View;

/// <summary>Between two packs something stirs, all the same: the hero twirls his weapon, and birds or embers fly up before him.</summary>
sealed class QuietWay : Component
{
    const float Glance = 0.25f, Near = 9, Ahead = 4.5f;

    /// <summary>Seconds since anybody was near.</summary>
    const float Twirl = 1.5f, Stir = 2.2f, Again = 7;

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
        if (Passes(Stir)) Play(dungeon.Theme == DungeonThemeType.Forge ? EffectType.Way_Embers : EffectType.Way_Birds, hero.Position + hero.Facing * Ahead);
        if (m_quiet >= Again) m_quiet = 0;

        bool Passes(float moment) => before < moment && m_quiet >= moment;
    }

    static void Play(EffectType effect, Vector3 at) => Binder.EffectSystem?.PlayEffectStatic(at, effect);

    static bool IsAnybodyNear(Room room, Character hero)
    {
        for (var i = 0; i < room.ActiveCharacters.Count; i++)
            if (room.ActiveCharacters[i] is { IsDead: false } one && one.Team != hero.Team && Vector3.DistanceSquared(one.Position, hero.Position) < Near * Near) return true;
        return false;
    }
}
