/*
 * Puts a hit into words for two readers: the developer's console and the action log, each behind
 * its own switch. Log is called by ExecuteStatic once the wound is dealt and while hit.Modifiers
 * still holds its list. CreateCombatLogEntry writes the entry both share, and TellBase adds for
 * the console how the base amount came about.
 */
using System.Globalization;
using System.Text;

namespace GameLogic;

// What is written down about a hit, for developers and for the server's judgement of a run.
partial class CmdDealDamageToCharacter
{
    static void Log(in Hit hit)
    {
        if (ConfigApp.CheatsEnabled && PlayerPreferences.GetBool(PlayerPreferencesBoolKey.DevConsoleCombatLog)) Engine.Log.Info(CreateCombatLogEntry(hit).TrimEnd() + TellBase(hit));
        if (App.Binder.DynamicConfig.KillSwitches.IsActionLoggable(Dungeon.Udi)) App.Binder.ActionLog.AppendLog(CreateCombatLogEntry(hit));
    }

    static string CreateCombatLogEntry(in Hit hit)
    {
        var text = new StringBuilder(256);
        text.Append(CultureInfo.InvariantCulture, $"{App.Binder.Time.ServerSynchronizedDateTimeUtc:HH:mm:ss} ");
        text.Append(hit.Source?.CharacterId ?? "Unknown source").Append(" dealt ").Append(StringHelpers.MinimizeBigValue(hit.Amount));
        if (hit.Immune) text.Append("/immune");
        if (hit.Dodged) text.Append("/dodge");
        if (hit.Blocked) text.Append("/block");
        if (hit.IgnoredFrom != PerkType.NONE) text.Append("/ignored");
        if (hit.Pierced) text.Append("/pierce");
        if (hit.From.Cleave) text.Append(" cleave");
        if (hit.Critted) text.Append(" critical");
        text.Append(' ').Append(ConfigUi.ELEMENT_TYPE_VISUAL_CONFIGS[hit.From.ElementType].NameLoca).Append(" damage");
        if (hit.From.SkillType != SkillType.NONE) text.Append(" with ").Append(hit.From.SkillType).Append(" skill");
        text.Append(" to ").Append(hit.Target.CharacterId);
        // The brackets show only the stages that changed something. A base of 100 raised to 150
        // and reduced to 120 lists all three; an evaded hit has no resistance stage.
        if (hit.Amount != hit.BaseAmount)
        {
            text.Append(" (").Append(StringHelpers.MinimizeBigValue(hit.BaseAmount)).Append(" base");
            if (hit.AfterBonuses != hit.BaseAmount) text.Append(", ").Append(StringHelpers.MinimizeBigValue(hit.AfterBonuses)).Append(" after bonuses");
            if (hit.AfterReductions != hit.AfterBonuses) text.Append(", ").Append(StringHelpers.MinimizeBigValue(hit.AfterReductions)).Append(" after resistance");
            text.Append(')');
        }
        if (hit.Modifiers.Count > 0) text.AppendLine();
        foreach (var (term, percent) in hit.Modifiers)
            if (percent != 0) text.Append(term).Append('(').Append(percent).Append("), ");
        // A dodge or block is named here whenever its roll came up, even on a hit that could not
        // be evaded. Only the marks after the amount tell whether it counted.
        AppendEscape(text, hit.Dodge);
        AppendEscape(text, hit.Block);
        AppendEscape(text, hit.Immunity);
        return text.ToString();
    }

    /// <summary>For developers: what the base has grown from. An attack may take a part or a multiple of its attacker's damage.</summary>
    static string TellBase(in Hit hit)
    {
        if (hit.Source == null) return "";

        // Skills that nobody has yet have no row.
        var skill = ConfigSkills.Instance.DefaultSharedData.ContainsKey(hit.From.SkillType) ? hit.From.SkillType : SkillType.NONE;
        // The damage is computed again only for the steps it leaves in this static list; the
        // result is thrown away. Setting it back to null keeps later calculations from adding to
        // it.
        var steps = Character.DamageSteps = [];
        _ = hit.From.Weapon ? hit.Source.GetWeaponDamage(targetCharacter: hit.Target) : hit.Source.GetSkillDamage(skill);
        Character.DamageSteps = null;
        steps.Add(("in this attack", hit.BaseAmount));
        var text = new StringBuilder("\nBase: ");
        var last = 0.0;
        foreach (var (step, sum) in steps)
        {
            // Steps that change nothing are left out, as is a leading 0: sums of 100, 100 and 150
            // show as 100 > 150.
            if (sum == last) continue;
            text.Append(last == 0 ? "" : " > ").Append(StringHelpers.MinimizeBigValue(sum)).Append(' ').Append(step);
            last = sum;
        }
        return text.ToString();
    }

    /// <summary>
    /// A null term appends nothing, so the caller need not check. BossDodge carries 0 and is
    /// written without a number.
    /// </summary>
    static void AppendEscape(StringBuilder text, (string Term, int Percent) escape)
    {
        text.Append(escape.Term);
        if (escape.Percent != 0) text.Append(" (").Append(escape.Percent).Append(')');
    }
}
