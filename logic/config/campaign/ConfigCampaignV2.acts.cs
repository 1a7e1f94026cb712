/*
 * Keeps the 48 acts of the campaign and their node lists in two parallel arrays, and gives each
 * slot its own numbered MessagePack member. Slot n - 1 of both arrays belongs to act n, so an act
 * and its nodes are tied together only by that shared index. The constructor fills the slots from
 * the rows of CampaignRows.Build; after that a setter, as when a message is read, can replace one
 * slot at a time. GenerateHelpers passes copies of both arrays to its overload, which therefore
 * works on whatever the slots hold at the moment of the call.
 */
using MessagePack;

namespace App;

partial class ConfigCampaignV2
{
    /// <summary>
    /// The initialiser runs before the constructor's body, so that body can store straight into the
    /// array. Readonly fixes the array but not its slots, which the setters below replace. A slot
    /// is null until something is stored in it, and the constructor stores only the acts that
    /// CampaignRows.Build returns. An act number outside 1 to 48 gives an index outside the array
    /// and throws, and if a number comes twice the later act wins.
    /// </summary>
    readonly CampaignActTemplate[] m_acts = new CampaignActTemplate[ActCount];
    /// <summary>
    /// Has to be filled at the same index as m_acts. The slots start as null and not as empty
    /// lists, so an act that was never stored has no list to loop over. Both arrays are private and
    /// carry no Key; MessagePack reaches them through the properties.
    /// </summary>
    readonly List<CampaignNodeTemplate>[] m_nodes = new List<CampaignNodeTemplate>[ActCount];

    /// <summary>
    /// Act n has key 2n + 9, its nodes have key 2n + 10, and both use slot n - 1. Act 1 gives keys
    /// 11 and 12 with slot 0, act 25 gives keys 59 and 60 with slot 24, and act 48 gives keys 105
    /// and 106 with slot 47.
    /// </summary>
    [Key(11)] public CampaignActTemplate CampaignAct1 { get => m_acts[0]; set => m_acts[0] = value; }
    /// <summary>
    /// The getter hands out the stored list itself, so adding a node to the result changes the
    /// campaign. The setter likewise keeps the reference it is given and copies nothing.
    /// </summary>
    [Key(12)] public List<CampaignNodeTemplate> CampaignNodesAct1 { get => m_nodes[0]; set => m_nodes[0] = value; }
    /// <summary>
    /// With integer keys MessagePack writes the object as an array, and the key is the position in
    /// it. Names do not travel, so a property can be renamed without changing the format. A changed
    /// or swapped key does change it: acts and lists alternate, and a shift by one would make a
    /// reader meet a list where it expects an act.
    /// </summary>
    [Key(13)] public CampaignActTemplate CampaignAct2 { get => m_acts[1]; set => m_acts[1] = value; }
    [Key(14)] public List<CampaignNodeTemplate> CampaignNodesAct2 { get => m_nodes[1]; set => m_nodes[1] = value; }
    [Key(15)] public CampaignActTemplate CampaignAct3 { get => m_acts[2]; set => m_acts[2] = value; }
    [Key(16)] public List<CampaignNodeTemplate> CampaignNodesAct3 { get => m_nodes[2]; set => m_nodes[2] = value; }
    [Key(17)] public CampaignActTemplate CampaignAct4 { get => m_acts[3]; set => m_acts[3] = value; }
    [Key(18)] public List<CampaignNodeTemplate> CampaignNodesAct4 { get => m_nodes[3]; set => m_nodes[3] = value; }
    [Key(19)] public CampaignActTemplate CampaignAct5 { get => m_acts[4]; set => m_acts[4] = value; }
    [Key(20)] public List<CampaignNodeTemplate> CampaignNodesAct5 { get => m_nodes[4]; set => m_nodes[4] = value; }
    [Key(21)] public CampaignActTemplate CampaignAct6 { get => m_acts[5]; set => m_acts[5] = value; }
    [Key(22)] public List<CampaignNodeTemplate> CampaignNodesAct6 { get => m_nodes[5]; set => m_nodes[5] = value; }
    [Key(23)] public CampaignActTemplate CampaignAct7 { get => m_acts[6]; set => m_acts[6] = value; }
    [Key(24)] public List<CampaignNodeTemplate> CampaignNodesAct7 { get => m_nodes[6]; set => m_nodes[6] = value; }
    [Key(25)] public CampaignActTemplate CampaignAct8 { get => m_acts[7]; set => m_acts[7] = value; }
    [Key(26)] public List<CampaignNodeTemplate> CampaignNodesAct8 { get => m_nodes[7]; set => m_nodes[7] = value; }
    [Key(27)] public CampaignActTemplate CampaignAct9 { get => m_acts[8]; set => m_acts[8] = value; }
    [Key(28)] public List<CampaignNodeTemplate> CampaignNodesAct9 { get => m_nodes[8]; set => m_nodes[8] = value; }
    /// <summary>
    /// The number in the name is one above the index, so act 10 uses slot 9. The compiler cannot
    /// catch a wrong index, because the slots of an array share one type. Two properties on the
    /// same slot would overwrite each other while a message is read, and would both write out the
    /// same act.
    /// </summary>
    [Key(29)] public CampaignActTemplate CampaignAct10 { get => m_acts[9]; set => m_acts[9] = value; }
    [Key(30)] public List<CampaignNodeTemplate> CampaignNodesAct10 { get => m_nodes[9]; set => m_nodes[9] = value; }
    [Key(31)] public CampaignActTemplate CampaignAct11 { get => m_acts[10]; set => m_acts[10] = value; }
    [Key(32)] public List<CampaignNodeTemplate> CampaignNodesAct11 { get => m_nodes[10]; set => m_nodes[10] = value; }
    [Key(33)] public CampaignActTemplate CampaignAct12 { get => m_acts[11]; set => m_acts[11] = value; }
    [Key(34)] public List<CampaignNodeTemplate> CampaignNodesAct12 { get => m_nodes[11]; set => m_nodes[11] = value; }
    [Key(35)] public CampaignActTemplate CampaignAct13 { get => m_acts[12]; set => m_acts[12] = value; }
    [Key(36)] public List<CampaignNodeTemplate> CampaignNodesAct13 { get => m_nodes[12]; set => m_nodes[12] = value; }
    [Key(37)] public CampaignActTemplate CampaignAct14 { get => m_acts[13]; set => m_acts[13] = value; }
    [Key(38)] public List<CampaignNodeTemplate> CampaignNodesAct14 { get => m_nodes[13]; set => m_nodes[13] = value; }
    [Key(39)] public CampaignActTemplate CampaignAct15 { get => m_acts[14]; set => m_acts[14] = value; }
    [Key(40)] public List<CampaignNodeTemplate> CampaignNodesAct15 { get => m_nodes[14]; set => m_nodes[14] = value; }
    [Key(41)] public CampaignActTemplate CampaignAct16 { get => m_acts[15]; set => m_acts[15] = value; }
    [Key(42)] public List<CampaignNodeTemplate> CampaignNodesAct16 { get => m_nodes[15]; set => m_nodes[15] = value; }
    [Key(43)] public CampaignActTemplate CampaignAct17 { get => m_acts[16]; set => m_acts[16] = value; }
    [Key(44)] public List<CampaignNodeTemplate> CampaignNodesAct17 { get => m_nodes[16]; set => m_nodes[16] = value; }
    [Key(45)] public CampaignActTemplate CampaignAct18 { get => m_acts[17]; set => m_acts[17] = value; }
    [Key(46)] public List<CampaignNodeTemplate> CampaignNodesAct18 { get => m_nodes[17]; set => m_nodes[17] = value; }
    [Key(47)] public CampaignActTemplate CampaignAct19 { get => m_acts[18]; set => m_acts[18] = value; }
    [Key(48)] public List<CampaignNodeTemplate> CampaignNodesAct19 { get => m_nodes[18]; set => m_nodes[18] = value; }
    /// <summary>
    /// Setting an act leaves its node list alone, and the other way round. Code that replaces act
    /// 20 by hand has to set both this member and the next, or the new act stands beside the old
    /// nodes.
    /// </summary>
    [Key(49)] public CampaignActTemplate CampaignAct20 { get => m_acts[19]; set => m_acts[19] = value; }
    [Key(50)] public List<CampaignNodeTemplate> CampaignNodesAct20 { get => m_nodes[19]; set => m_nodes[19] = value; }
    [Key(51)] public CampaignActTemplate CampaignAct21 { get => m_acts[20]; set => m_acts[20] = value; }
    [Key(52)] public List<CampaignNodeTemplate> CampaignNodesAct21 { get => m_nodes[20]; set => m_nodes[20] = value; }
    [Key(53)] public CampaignActTemplate CampaignAct22 { get => m_acts[21]; set => m_acts[21] = value; }
    [Key(54)] public List<CampaignNodeTemplate> CampaignNodesAct22 { get => m_nodes[21]; set => m_nodes[21] = value; }
    [Key(55)] public CampaignActTemplate CampaignAct23 { get => m_acts[22]; set => m_acts[22] = value; }
    [Key(56)] public List<CampaignNodeTemplate> CampaignNodesAct23 { get => m_nodes[22]; set => m_nodes[22] = value; }
    [Key(57)] public CampaignActTemplate CampaignAct24 { get => m_acts[23]; set => m_acts[23] = value; }
    [Key(58)] public List<CampaignNodeTemplate> CampaignNodesAct24 { get => m_nodes[23]; set => m_nodes[23] = value; }
    [Key(59)] public CampaignActTemplate CampaignAct25 { get => m_acts[24]; set => m_acts[24] = value; }
    [Key(60)] public List<CampaignNodeTemplate> CampaignNodesAct25 { get => m_nodes[24]; set => m_nodes[24] = value; }
    [Key(61)] public CampaignActTemplate CampaignAct26 { get => m_acts[25]; set => m_acts[25] = value; }
    [Key(62)] public List<CampaignNodeTemplate> CampaignNodesAct26 { get => m_nodes[25]; set => m_nodes[25] = value; }
    [Key(63)] public CampaignActTemplate CampaignAct27 { get => m_acts[26]; set => m_acts[26] = value; }
    [Key(64)] public List<CampaignNodeTemplate> CampaignNodesAct27 { get => m_nodes[26]; set => m_nodes[26] = value; }
    [Key(65)] public CampaignActTemplate CampaignAct28 { get => m_acts[27]; set => m_acts[27] = value; }
    [Key(66)] public List<CampaignNodeTemplate> CampaignNodesAct28 { get => m_nodes[27]; set => m_nodes[27] = value; }
    [Key(67)] public CampaignActTemplate CampaignAct29 { get => m_acts[28]; set => m_acts[28] = value; }
    [Key(68)] public List<CampaignNodeTemplate> CampaignNodesAct29 { get => m_nodes[28]; set => m_nodes[28] = value; }
    [Key(69)] public CampaignActTemplate CampaignAct30 { get => m_acts[29]; set => m_acts[29] = value; }
    [Key(70)] public List<CampaignNodeTemplate> CampaignNodesAct30 { get => m_nodes[29]; set => m_nodes[29] = value; }
    /// <summary>
    /// The slot follows from the property here, while the constructor derives it from ActId.Number.
    /// Whoever assigns an act has to keep the two in step: this slot, 30, is the one that the
    /// constructor gives to the act with number 31.
    /// </summary>
    [Key(71)] public CampaignActTemplate CampaignAct31 { get => m_acts[30]; set => m_acts[30] = value; }
    [Key(72)] public List<CampaignNodeTemplate> CampaignNodesAct31 { get => m_nodes[30]; set => m_nodes[30] = value; }
    [Key(73)] public CampaignActTemplate CampaignAct32 { get => m_acts[31]; set => m_acts[31] = value; }
    [Key(74)] public List<CampaignNodeTemplate> CampaignNodesAct32 { get => m_nodes[31]; set => m_nodes[31] = value; }
    [Key(75)] public CampaignActTemplate CampaignAct33 { get => m_acts[32]; set => m_acts[32] = value; }
    [Key(76)] public List<CampaignNodeTemplate> CampaignNodesAct33 { get => m_nodes[32]; set => m_nodes[32] = value; }
    [Key(77)] public CampaignActTemplate CampaignAct34 { get => m_acts[33]; set => m_acts[33] = value; }
    [Key(78)] public List<CampaignNodeTemplate> CampaignNodesAct34 { get => m_nodes[33]; set => m_nodes[33] = value; }
    [Key(79)] public CampaignActTemplate CampaignAct35 { get => m_acts[34]; set => m_acts[34] = value; }
    [Key(80)] public List<CampaignNodeTemplate> CampaignNodesAct35 { get => m_nodes[34]; set => m_nodes[34] = value; }
    [Key(81)] public CampaignActTemplate CampaignAct36 { get => m_acts[35]; set => m_acts[35] = value; }
    [Key(82)] public List<CampaignNodeTemplate> CampaignNodesAct36 { get => m_nodes[35]; set => m_nodes[35] = value; }
    [Key(83)] public CampaignActTemplate CampaignAct37 { get => m_acts[36]; set => m_acts[36] = value; }
    [Key(84)] public List<CampaignNodeTemplate> CampaignNodesAct37 { get => m_nodes[36]; set => m_nodes[36] = value; }
    [Key(85)] public CampaignActTemplate CampaignAct38 { get => m_acts[37]; set => m_acts[37] = value; }
    [Key(86)] public List<CampaignNodeTemplate> CampaignNodesAct38 { get => m_nodes[37]; set => m_nodes[37] = value; }
    [Key(87)] public CampaignActTemplate CampaignAct39 { get => m_acts[38]; set => m_acts[38] = value; }
    [Key(88)] public List<CampaignNodeTemplate> CampaignNodesAct39 { get => m_nodes[38]; set => m_nodes[38] = value; }
    /// <summary>
    /// From this key to 106 the members also carry KeptWhenAbsent, which those of acts 1 to 39 do
    /// not. Values are matched by position, so a message whose array ends at key 88 brings nothing
    /// for acts 40 to 48. A new member in this range needs its attribute chosen with such shorter
    /// messages in mind.
    /// </summary>
    [Key(89), KeptWhenAbsent] public CampaignActTemplate CampaignAct40 { get => m_acts[39]; set => m_acts[39] = value; }
    [Key(90), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct40 { get => m_nodes[39]; set => m_nodes[39] = value; }
    [Key(91), KeptWhenAbsent] public CampaignActTemplate CampaignAct41 { get => m_acts[40]; set => m_acts[40] = value; }
    [Key(92), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct41 { get => m_nodes[40]; set => m_nodes[40] = value; }
    [Key(93), KeptWhenAbsent] public CampaignActTemplate CampaignAct42 { get => m_acts[41]; set => m_acts[41] = value; }
    [Key(94), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct42 { get => m_nodes[41]; set => m_nodes[41] = value; }
    [Key(95), KeptWhenAbsent] public CampaignActTemplate CampaignAct43 { get => m_acts[42]; set => m_acts[42] = value; }
    [Key(96), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct43 { get => m_nodes[42]; set => m_nodes[42] = value; }
    [Key(97), KeptWhenAbsent] public CampaignActTemplate CampaignAct44 { get => m_acts[43]; set => m_acts[43] = value; }
    [Key(98), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct44 { get => m_nodes[43]; set => m_nodes[43] = value; }
    [Key(99), KeptWhenAbsent] public CampaignActTemplate CampaignAct45 { get => m_acts[44]; set => m_acts[44] = value; }
    [Key(100), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct45 { get => m_nodes[44]; set => m_nodes[44] = value; }
    [Key(101), KeptWhenAbsent] public CampaignActTemplate CampaignAct46 { get => m_acts[45]; set => m_acts[45] = value; }
    [Key(102), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct46 { get => m_nodes[45]; set => m_nodes[45] = value; }
    [Key(103), KeptWhenAbsent] public CampaignActTemplate CampaignAct47 { get => m_acts[46]; set => m_acts[46] = value; }
    [Key(104), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct47 { get => m_nodes[46]; set => m_nodes[46] = value; }
    /// <summary>
    /// Slot 47 is the last one that ActCount allows. A further act would take keys 107 and 108 and
    /// slot 48, and needs ActCount raised first, since index 48 throws in an array of 48.
    /// </summary>
    [Key(105), KeptWhenAbsent] public CampaignActTemplate CampaignAct48 { get => m_acts[47]; set => m_acts[47] = value; }
    /// <summary>
    /// With this key the written array has at least 107 places, 0 to 106, whether or not each act
    /// is filled.
    /// </summary>
    [Key(106), KeptWhenAbsent] public List<CampaignNodeTemplate> CampaignNodesAct48 { get => m_nodes[47]; set => m_nodes[47] = value; }
}
