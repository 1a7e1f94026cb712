namespace View;

/// <summary>Shows how the player gets what he was given.</summary>
partial class MenuHelpers
{
    /// <summary>Gives the player what he has just earned: a chest is opened before his eyes, a new look is shown to him, all else flies from where it lay.</summary>
    public static void TakeReward(Reward reward, RectTransform from)
    {
        if (reward.IsWrappedInsideChest || reward.ContainsRewardsOfCategory(RewardCategory.ItemCosmetic) || reward.ContainsRewardsOfCategory(RewardCategory.PetCosmetic))
            AnnouncementSystem.Celebrate(new(reward));
        else if (GameLogic.Binder.PlayerCommandProcessor.Execute(new CmdConsumeReward { IdxUnclaimedRewards = Player.Rewards.UnclaimedRewards.IndexOf(reward) }).IsOk)
            VisualizeRewardCollection(reward, ignoreChestType: true, from.Middle, fromMenu: true);
    }

    /// <summary>Lets a reward that was claimed fly to where each part of it is kept.</summary>
    /// <param name="ignoreChestType">Also what came in a chest flies piece by piece.</param>
    /// <param name="worldPosition">Where it lay: of an interface element when it comes from a menu, else in the dungeon.</param>
    /// <param name="skipFlyToHud">Leaves out the gems, which somebody else shows.</param>
    public static void VisualizeRewardCollection(
        Reward? reward, bool ignoreChestType, Vector3 worldPosition, bool fromMenu, bool hideItemIdentity = false, RectTransform? overrideTargetRectTm = null, bool skipBlingFx = false,
        bool skipFlyToHud = false)
    {
        if (reward == null) return;

        if (fromMenu) Binder.AudioSystem?.PlaySfx(AudioSourceType.SfxUi_RewardClaim);
        if (!skipBlingFx) Binder.EffectSystem?.PlayEffectStatic(worldPosition, fromMenu ? EffectType.UI_Bling : EffectType.RewardExplosion);
        var (hud, from) = (Binder.ResourceHud, fromMenu ? new(worldPosition.X, worldPosition.Y) : Binder.RoomView!.RoomCamera.ToScreen(worldPosition));
        if (reward.IsWrappedInsideChest && !ignoreChestType)
        {
            if (!fromMenu) hud.FlyToHudChestGain(reward.Chest, from, fromMenu, overrideTargetRectTm);
            return;
        }
        foreach (var entry in reward.Contents)
        {
            if (entry.Disabled) continue;
            if (entry.Category is RewardCategory.Item or RewardCategory.Skill or RewardCategory.Talent or RewardCategory.Pet)
                hud.FlyToHudRewardGain(entry, from, hideItemIdentity, fromMenu, overrideTargetRectTm);
            else if (entry.Category == RewardCategory.Resource && entry.GetIdAsResourceType() is var type && !(type == ResourceType.Gem && skipFlyToHud))
                hud.FlyToHudResourceGain(type, GetShownAmount(type, entry.Amount, reward.Source), from, fromMenu, overrideTargetRectTm);
        }
    }

    /// <summary>What does not fit any more was not given.</summary>
    static long GetShownAmount(ResourceType type, long amount, RewardSourceType source)
    {
        if (source.CanExceedResourceCap()) return amount;

        var shown = Binder.ResourceHud.GetResourceBlock(type)?.Amount.Value ?? Player.Resources.GetResourceAmount(type);
        return Math.Clamp(Player.Resources.GetResourceCap(type, Player, Dc) - shown, 0, amount);
    }
}
