/*
 * Shows area effects for as long as they last, and the bursts of toys, decorations, coins and
 * badges. When an area effect spawns, s_areas is asked first, and a type with a row gets an effect
 * that follows the area; a type without one is told apart by its custom properties. The midpoint
 * event adds lightning strikes, and the pre-destroy event stops the followers before it plays a
 * closing blast. The remaining handlers play an effect at a point and keep no hold on it.
 */
using static GameLogic.EffectType;

namespace View;

// What goes on at a place for a while, and what breaks there.
partial class EffectSystem
{
    /// <summary>What an area effect looks like while it lasts.</summary>
    sealed record Area(EffectType Effect)
    {
        /// <summary>
        /// Multiplies the start size; a row without it plays at 1.
        /// </summary>
        public Func<AreaEffect, float>? Size { get; init; }
        /// <summary>
        /// Handed to the effect as its dynamic parameter. Web and FrozenPool pass their radius this
        /// way, through a lambda of their own, because a function that returns float does not
        /// convert to one that returns object.
        /// </summary>
        public Func<AreaEffect, object>? Parameter { get; init; }
    }

    static readonly Dictionary<AreaEffectType, Area> s_areas = new()
    {
        [AreaEffectType.Campfire] = new(AreaEffect_Campfire),
        [AreaEffectType.HpBox] = new(AreaEffect_HpBox),
        [AreaEffectType.Implosion] = new(Skill_Implosion) { Size = Of<ImplosionAreaEffect.CustomProperties>(own => own.Radius) },
        [AreaEffectType.Tornado] = new(Effect_Tornado) { Size = Of<TornadoAreaEffect.CustomProperties>(own => own.Radius) },
        [AreaEffectType.Flag] = new(AreaEffect_Flag),
        [AreaEffectType.LightningStorm] = new(AreaEffect_LightningStorm) { Size = Of<LightningStormAreaEffect.CustomProperties>(own => own.Radius) },
        [AreaEffectType.Inferno] = new(Skill_Inferno) { Size = Of<InfernoAreaEffect.CustomProperties>(own => own.Radius) },
        [AreaEffectType.Web] = new(Debuff_Web) { Parameter = area => Of<WebAreaEffect.CustomProperties>(own => own.Radius)(area) },
        [AreaEffectType.Vortex] = new(AreaEffect_Vortex),
        [AreaEffectType.Bane] = new(AreaEffect_Bane) { Parameter = area => new DynamicParticleSystem_AreaEffect_Bane.InputParameters(area) },
        [AreaEffectType.VoidBomb] = new(AreaEffect_VoidBomb) { Size = Of<VoidBombAreaEffect.CustomProperties>(own => own.Radius) },
        [AreaEffectType.Vacuum] = new(AreaEffect_Vacuum),
        [AreaEffectType.FireSpot] = new(AreaEffect_FireSpot),
        [AreaEffectType.Portal] = new(AreaEffect_Portal),
        [AreaEffectType.FireWall] = new(Skill_FireWall) { Size = Of<FireWallAreaEffect.CustomProperties>(own => own.Radius) },
        [AreaEffectType.TornadoFire] = new(Effect_TornadoFire),
        [AreaEffectType.FrozenPool] = new(Debuff_FrozenPool) { Parameter = area => Of<FrozenPoolAreaEffect.CustomProperties>(own => own.Radius)(area) },
    };

    /// <summary>
    /// The cast unboxes to exactly T, so a row that names the wrong properties type throws as soon
    /// as such an area spawns.
    /// </summary>
    static Func<AreaEffect, float> Of<T>(Func<T, float> value) where T : struct => area => value((T)area.Properties.CustomProperties);

    void OnAreaEffectSpawned(AreaEffect area)
    {
        var (props, owner, tm) = (area.Properties, area.OwningCharacter, area.Tm);
        // Must come before the table, whose row for Tornado would give it the plain look.
        if (area.Type == AreaEffectType.Tornado && props.FromSkill == SkillType.FireTornadoStorm)
        {
            // The radius is scaled down for this effect: a radius of 3 plays at size 2.
            PlayEffectFollow(tm, Effect_TornadoFire, startSizeMultiplier: s_areas[area.Type].Size!(area) / 1.5f);
            return;
        }
        if (s_areas.TryGetValue(area.Type, out var look))
        {
            var size = look.Size?.Invoke(area) ?? 1;
            var effect = PlayEffectFollow(tm, look.Effect, startSizeMultiplier: size, dynamicParams: look.Parameter?.Invoke(area));
            // Here the radius widens the shape that emits and leaves the particles at their usual
            // size.
            if (props.CustomProperties is FireSpotAreaEffect.CustomProperties spot) effect.SetShapeRadius(spot.Radius);
            // The ring has the size of the tornado and the owner's colour. Without a view the
            // parameter is null, and the effect keeps its own look.
            if (props.FromSkill == SkillType.Tornado && area.Type == AreaEffectType.Tornado && owner != null && TornadoSkill.GetConfig(owner).ShowFollowTelegraph)
                PlayEffectFollow(tm, Telegraph_Ring, startSizeMultiplier: size, dynamicParams: ViewOf(owner)?.GetColor());
            return;
        }
        // Reached only by types without a row in s_areas.
        switch (props.CustomProperties)
        {
            case TornadoStormAreaEffect.CustomProperties { FromSkill: SkillType.FireTornadoStorm } when owner != null:
                var storm = ConfigGameplay.GetSkillConfig<ConfigSkills.FireTornadoStorm>(SkillType.FireTornadoStorm, owner);
                // The size comes from the skill's configuration for this owner, not from the area.
                PlayEffectFollow(tm, AreaEffect_FireTornadoStorm, startSizeMultiplier: storm.VisualStormRadius);
                break;
            case ExplosionAreaEffect.CustomProperties blast:
                var isCrit = blast.FromPerk == PerkType.CritExplosion;
                PlayEffectStatic(tm.Position, isCrit ? Skill_Inferno : Skill_Blast, startSizeMultiplier: isCrit ? blast.Radius : 1);
                break;
            case DebuffTrailAreaEffect.CustomProperties trail:
                // Stops the line short of the trail's end by up to EndPointRadius. Along one axis,
                // a trail from 0 to 10 with radius 2 is drawn to 8, and one from 0 to 1 shrinks to
                // a point.
                var end = trail.EndWorldPt - MathUtil.Clamp(trail.EndWorldPt - trail.StartWorldPt, 0, trail.EndPointRadius);
                // This effect follows nothing, so StopAllFollowing does not reach it and the time
                // limit has to end it.
                PlayAlong(trail.StartWorldPt, end, AreaEffect_FireTrail, props.MaxLifetime);
                break;
        }
    }

    void OnAreaEffectExecutionMidpoint(AreaEffect area, AreaEffectExecutionParameters with)
    {
        if (area.Type == AreaEffectType.LightningStorm && with.TargetCharacter != null) PlayEffectStatic(with.TargetCharacter.Position, Skill_Lightning);
    }

    void OnAreaEffectPreDestroy(AreaEffect area)
    {
        // The next one may take its place in the same moment.
        StopAllFollowing(area.Tm);
        switch (area.Properties.CustomProperties)
        {
            case VoidBombAreaEffect.CustomProperties own: PlayEffectStatic(area.Tm.Position, VoidExplosion, startSizeMultiplier: own.Radius); break;
            // Either damage or knockback above zero is enough for the blast; a vortex with neither
            // just fades.
            case VortexAreaEffect.CustomProperties { ImplosionDamage: > 0 } or VortexAreaEffect.CustomProperties { ImplosionKnockbackForce: > 0 }:
                PlayEffectStatic(area.Tm.Position, AreaEffect_Vortex_Blast);
                break;
            case ImplosionAreaEffect.CustomProperties pull: PlayEffectStatic(area.Tm.Position, Skill_Implosion_Blast, startSizeMultiplier: pull.Radius); break;
        }
    }

    /// <summary>The blow that breaks a thing throws it a little.</summary>
    static Vector3 Thrown(Toy toy, Character? by)
    {
        const float Far = 0.5f;
        // Points from the character to the toy; without a character the pieces stay where the toy
        // stood.
        return by == null ? default : by.Position.XzVector3DirectionTo(toy.Tm.Position) * Far;
    }

    void OnToyActivated(Toy toy, Character character, SkillType withSkill)
    {
        var at = toy.Tm.Position + Vector3.UnitY * AboveGround;
        // A missing view gives null, which falls to the last case and breaks without an effect.
        var broken = Binder.RoomView?.GetToyViewForToy(toy)?.AssetType switch
        {
            ToyAssetType.Barrel => BarrelBreak,
            ToyAssetType.Cache => CacheBreak,
            ToyAssetType.Urn => UrnBreak,
            ToyAssetType.Pumpkin => PumpkinBreak,
            _ => NONE,
        };
        // Only the pieces are moved by the blow; the gold below bursts at the toy itself.
        if (broken != NONE) PlayEffectStatic(at + Thrown(toy, character), broken);
        if (toy.Properties is { Type: ToyType.EmptyBox } or { RewardPrototype: not null }) PlayEffectStatic(at, GoldExplosion);
    }

    void OnDecoBroke(DungeonDeco deco, Character killer, bool critted, DamageSource fromSource) => PlayEffectStatic(deco.Tm.Position + Vector3.UnitY * 0.1f, UrnBreak);

    void OnBonusCoinsGained(Vector3 worldPt) => PlayEffectStatic(worldPt + Vector3.UnitY * AboveGround, GoldExplosion);

    void OnDungeonBadgeGained()
    {
        // The pattern also fails on a missing dungeon or hero, so neither needs a check of its
        // own.
        if (GameLogic.Binder.GameState.ActiveDungeon is { PlayerCharacter: { } hero, Node.IsFestive: true }) PlayEffectStatic(hero.GetGroundLevelWorldPos(), ConfettiExplosion);
    }

    /// <summary>
    /// The screen point goes in as x and y with z at 0, so this effect is placed in screen
    /// coordinates and not in the room.
    /// </summary>
    void OnFlyToHudStarted(Vector2 sourceScreenPos) => PlayEffectStatic(new(sourceScreenPos, 0), FlyToHudStart);
}
