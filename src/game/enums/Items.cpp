/*
 * Lists the enumerators of the item, inventory, equipment, quick slot, trade and scroll enums
 * together with their names as text. Overload resolution on the enum type chooses the table, and
 * the body returns a constant array through the common EnumMembers type, so code that walks one
 * table can walk another in the same way. Nothing is computed, cached or changed between calls.
 * The upkeep is manual: pairs follow the order typed here, their text is not checked against the
 * enumerator, and an enumerator left out causes no compile error.
 */
#include "game/EnumNames.h"

// None of the seven pairs is a None or Null, so an unset job has no name to show from this table.
// Case matters too: this table has "Monk", while ItemDetailType has "MONK", and the two belong to
// different enums.
EnumMembers MembersOf(ItemJob) {
    using enum ItemJob;
    // Because the array is constexpr, EnumMember must stay constructible from an enumerator and a
    // string literal in a constant expression. A change to EnumMember that needs run-time work,
    // such as allocating a string that lives on, would stop these tables from compiling.
    static constexpr EnumMember members[] = {{SwordsMan, "SwordsMan"}, {Archer, "Archer"}, {Magician, "Magician"},
                                             {Monk, "Monk"},           {Doctor, "Doctor"}, {Fighter, "Fighter"},
                                             {Gunner, "Gunner"}};
    // The enum type is no longer visible in the result: EnumMembers is the same type whichever
    // overload ran. A caller that later turns an entry back into an enumerator has to remember
    // which enum it asked for.
    return members;
}

// The three names here also open the enum_Inven_MainTab table, which adds All as a fourth. They
// are still two separate enums, so convert between them case by case and not by position or by
// casting.
EnumMembers MembersOf(enum_Item_EquipType) {
    using enum enum_Item_EquipType;
    static constexpr EnumMember members[] = {{Equip, "Equip"}, {Consumable, "Consumable"}, {ETC, "ETC"}};
    return members;
}

EnumMembers MembersOf(enum_Item_ETC_Option) {
    using enum enum_Item_ETC_Option;
    // Both strings keep the enumerators' own spelling, "Multy_Use" and "Need_Comfirm". Text
    // compared with this table must be spelled the same way, and a change of spelling has to cover
    // the enumerator and the literal at once.
    static constexpr EnumMember members[] = {{Multy_Use, "Multy_Use"}, {Need_Comfirm, "Need_Comfirm"}};
    return members;
}

// The argument serves only to select this overload, so a value-initialised enum_CastleItemBuff{}
// is enough, even if no enumerator has that value. The body never reads it, and Attack and Defense
// are both returned whatever is passed.
EnumMembers MembersOf(enum_CastleItemBuff) {
    using enum enum_CastleItemBuff;
    static constexpr EnumMember members[] = {{Attack, "Attack"}, {Defense, "Defense"}};
    return members;
}

// The longest table in the file, with 119 pairs written one to a line so that an addition or
// removal touches a single line. It mixes worn gear, tools, potions, charms, coupons, boxes and
// service items in one flat list, with no marker between the groups; code that needs a group has
// to name its members itself.
EnumMembers MembersOf(ItemDetailType) {
    using enum ItemDetailType;
    // Null is not the end of this list: it sits at position 117 and BAIT follows at 118. A loop
    // that stops on Null would miss BAIT, so walk the table by its length. ALL, at position 0, and
    // Null are ordinary pairs as well, so a caller that wants only concrete item kinds must filter
    // them out. Naming style varies between entries, as in SWORD, Needle and Skill_Book, so the
    // text cannot be rebuilt by changing case.
    static constexpr EnumMember members[] = {{ALL, "ALL"},
                                             {CAP, "CAP"},
                                             {TOP, "TOP"},
                                             {BOTTOM, "BOTTOM"},
                                             {SHOES, "SHOES"},
                                             {SWORD, "SWORD"},
                                             {BOW, "BOW"},
                                             {FAN, "FAN"},
                                             {MONK, "MONK"},
                                             {FIST, "FIST"},
                                             {GUN, "GUN"},
                                             {SHIELD, "SHIELD"},
                                             {NECKLACE, "NECKLACE"},
                                             {BRACELET, "BRACELET"},
                                             {RING, "RING"},
                                             {BELT, "BELT"},
                                             {PAULDRONS, "PAULDRONS"},
                                             {GLOVES, "GLOVES"},
                                             {NORIGAE, "NORIGAE"},
                                             {TOSHI, "TOSHI"},
                                             {Needle, "Needle"},
                                             {MISFORTUNE_GUARD, "MISFORTUNE_GUARD"},
                                             {AXE, "AXE"},
                                             {LEATHER_KNIFE, "LEATHER_KNIFE"},
                                             {PICKAXE, "PICKAXE"},
                                             {FISHING_ROD, "FISHING_ROD"},
                                             {SICKLE, "SICKLE"},
                                             {HOMI, "HOMI"},
                                             {ARMBAND, "ARMBAND"},
                                             {HEALTHPOTION, "HEALTHPOTION"},
                                             {MANAPOTION, "MANAPOTION"},
                                             {STATGAINER_PERMANENT, "STATGAINER_PERMANENT"},
                                             {STATGAINER, "STATGAINER"},
                                             {SkillUpgrade, "SkillUpgrade"},
                                             {FiveGem, "FiveGem"},
                                             {Teleport_Charm, "Teleport_Charm"},
                                             {Special_Charm, "Special_Charm"},
                                             {TransForm_Charm, "TransForm_Charm"},
                                             {Skill_Book, "Skill_Book"},
                                             {ETC, "ETC"},
                                             {Product_Item, "Product_Item"},
                                             {Material_Item, "Material_Item"},
                                             {Random_Box, "Random_Box"},
                                             {EnchantStorn_Whepone, "EnchantStorn_Whepone"},
                                             {ReforgeStone, "ReforgeStone"},
                                             {Sinsu_Charm, "Sinsu_Charm"},
                                             {EnchantStorn_Lucky, "EnchantStorn_Lucky"},
                                             {EnchantStorn_Element, "EnchantStorn_Element"},
                                             {EnchantStorn_Ring, "EnchantStorn_Ring"},
                                             {Coin, "Coin"},
                                             {Food, "Food"},
                                             {Recipe, "Recipe"},
                                             {Food_Make, "Food_Make"},
                                             {STATGAINER_Make, "STATGAINER_Make"},
                                             {Package_Item, "Package_Item"},
                                             {Coupon_Copper, "Coupon_Copper"},
                                             {Coupon_Silver, "Coupon_Silver"},
                                             {Coupon_Gold, "Coupon_Gold"},
                                             {DungeonCharge, "DungeonCharge"},
                                             {DungeonCountCharge, "DungeonCountCharge"},
                                             {Quest_Item, "Quest_Item"},
                                             {Transform_Confirmation, "Transform_Confirmation"},
                                             {Suho_Confirmation, "Suho_Confirmation"},
                                             {Eightstone_Confirmation, "Eightstone_Confirmation"},
                                             {CastleItem, "CastleItem"},
                                             {SummonBox, "SummonBox"},
                                             {StatChange, "StatChange"},
                                             {SelectBox, "SelectBox"},
                                             {Request_DropItem, "Request_DropItem"},
                                             {Request_Scroll, "Request_Scroll"},
                                             {Base_SuhoExpandItem, "Base_SuhoExpandItem"},
                                             {High_SuhoExpandItem, "High_SuhoExpandItem"},
                                             {Suho_EXPGetItem, "Suho_EXPGetItem"},
                                             {Transform_EngraveMaterial, "Transform_EngraveMaterial"},
                                             {Event_Buff, "Event_Buff"},
                                             {EventItem_Exchange, "EventItem_Exchange"},
                                             {EventItem_Draw, "EventItem_Draw"},
                                             {EventItem_DrawPrize, "EventItem_DrawPrize"},
                                             {AlchemyDraw, "AlchemyDraw"},
                                             {FortuneStone, "FortuneStone"},
                                             {Sinsu_EngraveMaterial, "Sinsu_EngraveMaterial"},
                                             {MonsterBook_Counter, "MonsterBook_Counter"},
                                             {Suho_Confirmed_Normal, "Suho_Confirmed_Normal"},
                                             {Suho_Confirmed_Special, "Suho_Confirmed_Special"},
                                             {GenderChanger, "GenderChanger"},
                                             {NameChanger, "NameChanger"},
                                             {Add_Skill_Point, "Add_Skill_Point"},
                                             {CSCoupon_Weapons, "CSCoupon_Weapons"},
                                             {CSCoupon_Armor, "CSCoupon_Armor"},
                                             {CSCoupon_Accessory, "CSCoupon_Accessory"},
                                             {CSCoupon_CashAccessory, "CSCoupon_CashAccessory"},
                                             {CSCoupon_Sinsu, "CSCoupon_Sinsu"},
                                             {CSCoupon_Transform, "CSCoupon_Transform"},
                                             {CSCoupon_Zodiac, "CSCoupon_Zodiac"},
                                             {CSCoupon_Mapae, "CSCoupon_Mapae"},
                                             {CSCoupon, "CSCoupon"},
                                             {Event_Event, "Event_Event"},
                                             {StatReset, "StatReset"},
                                             {SkillReset, "SkillReset"},
                                             {SkillLearnReset, "SkillLearnReset"},
                                             {CharcterSlotAdd, "CharcterSlotAdd"},
                                             {SpecialExchange, "SpecialExchange"},
                                             {EquipDegrade, "EquipDegrade"},
                                             {JobChanger, "JobChanger"},
                                             {HOLDING_BUFF_ITEM, "HOLDING_BUFF_ITEM"},
                                             {CHRONICLE_ITEM, "CHRONICLE_ITEM"},
                                             {TRANSFORM_SUJIB, "TRANSFORM_SUJIB"},
                                             {EVENT_RPS_ITEM, "EVENT_RPS_ITEM"},
                                             {AutoDecomposition, "AutoDecomposition"},
                                             {EmblemSuccession, "EmblemSuccession"},
                                             {TendencyReset, "TendencyReset"},
                                             {Suho_1, "Suho_1"},
                                             {Suho_2, "Suho_2"},
                                             {Suho_3, "Suho_3"},
                                             {Suho_4, "Suho_4"},
                                             {Suho_Test_1, "Suho_Test_1"},
                                             {Suho_Test_2, "Suho_Test_2"},
                                             {Null, "Null"},
                                             {BAIT, "BAIT"}};
    // Some names begin with the whole of another, and the longer one may come first:
    // STATGAINER_PERMANENT is at position 31 and STATGAINER at 32, and the CSCoupon_ entries
    // precede plain CSCoupon. Searching the result by prefix would therefore pick the wrong entry;
    // compare the full text.
    return members;
}

// Every name in this table starts with ITO_, and that prefix is part of the text a caller
// receives. Strip it only for display, because the shortened form no longer matches any entry.
EnumMembers MembersOf(Item_Option) {
    using enum Item_Option;
    // The 98 pairs start with ITO_None at position 0, then a melee run at 1 to 12, a ranged run at
    // 13 to 21 and a sorcery run at 22 to 30. The melee run is longer because three ITO_CRITICAL_
    // entries sit inside it. The distance between matching options therefore varies:
    // ITO_MELEE_ATTACK to ITO_RANGED_ATTACK is 12 places (1 to 13), but ITO_MELEE_DEFENSE_IGNORE
    // to ITO_RANGED_DEFENSE_IGNORE is 10 (8 to 18). Do not step from one attack type to another by
    // a fixed offset.
    static constexpr EnumMember members[] = {{ITO_None, "ITO_None"},
                                             {ITO_MELEE_ATTACK, "ITO_MELEE_ATTACK"},
                                             {ITO_MELEE_DEF, "ITO_MELEE_DEF"},
                                             {ITO_MELEE_DAMAGE, "ITO_MELEE_DAMAGE"},
                                             {ITO_MELEE_SKILL_DAMAGE, "ITO_MELEE_SKILL_DAMAGE"},
                                             {ITO_MELEE_ADD_DAMAGE, "ITO_MELEE_ADD_DAMAGE"},
                                             {ITO_CRITICAL_PERSENT, "ITO_CRITICAL_PERSENT"},
                                             {ITO_CRITICAL_DAMAGE, "ITO_CRITICAL_DAMAGE"},
                                             {ITO_MELEE_DEFENSE_IGNORE, "ITO_MELEE_DEFENSE_IGNORE"},
                                             {ITO_MELEE_DAMAGE_IGNORE, "ITO_MELEE_DAMAGE_IGNORE"},
                                             {ITO_MELEE_SKILL_DAMAGE_IGNORE, "ITO_MELEE_SKILL_DAMAGE_IGNORE"},
                                             {ITO_MELEE_ADD_DAMAGE_IGNORE, "ITO_MELEE_ADD_DAMAGE_IGNORE"},
                                             {ITO_CRITICAL_DAMAGE_IGNORE, "ITO_CRITICAL_DAMAGE_IGNORE"},
                                             {ITO_RANGED_ATTACK, "ITO_RANGED_ATTACK"},
                                             {ITO_RANGED_DEF, "ITO_RANGED_DEF"},
                                             {ITO_RANGED_DAMAGE, "ITO_RANGED_DAMAGE"},
                                             {ITO_RANGED_SKILL_DAMAGE, "ITO_RANGED_SKILL_DAMAGE"},
                                             {ITO_RANGED_ADD_DAMAGE, "ITO_RANGED_ADD_DAMAGE"},
                                             {ITO_RANGED_DEFENSE_IGNORE, "ITO_RANGED_DEFENSE_IGNORE"},
                                             {ITO_RANGED_DAMAGE_IGNORE, "ITO_RANGED_DAMAGE_IGNORE"},
                                             {ITO_RANGED_SKILL_DAMAGE_IGNORE, "ITO_RANGED_SKILL_DAMAGE_IGNORE"},
                                             {ITO_RANGED_ADD_DAMAGE_IGNORE, "ITO_RANGED_ADD_DAMAGE_IGNORE"},
                                             {ITO_SORCERY_ATTACK, "ITO_SORCERY_ATTACK"},
                                             {ITO_SORCERY_DEF, "ITO_SORCERY_DEF"},
                                             {ITO_SORCERY_DAMAGE, "ITO_SORCERY_DAMAGE"},
                                             {ITO_SORCERY_SKILL_DAMAGE, "ITO_SORCERY_SKILL_DAMAGE"},
                                             {ITO_SORCERY_ADD_DAMAGE, "ITO_SORCERY_ADD_DAMAGE"},
                                             {ITO_SORCERY_DEFENSE_IGNORE, "ITO_SORCERY_DEFENSE_IGNORE"},
                                             {ITO_SORCERY_DAMAGE_IGNORE, "ITO_SORCERY_DAMAGE_IGNORE"},
                                             {ITO_SORCERY_SKILL_DAMAGE_IGNORE, "ITO_SORCERY_SKILL_DAMAGE_IGNORE"},
                                             {ITO_SORCERY_ADD_DAMAGE_IGNORE, "ITO_SORCERY_ADD_DAMAGE_IGNORE"},
                                             {ITO_ADD_HP, "ITO_ADD_HP"},
                                             {ITO_ADD_MP, "ITO_ADD_MP"},
                                             {ITO_ADD_HP_NATURAL_RECOVERY, "ITO_ADD_HP_NATURAL_RECOVERY"},
                                             {ITO_ADD_MP_NATURAL_RECOVERY, "ITO_ADD_MP_NATURAL_RECOVERY"},
                                             {ITO_ADD_HP_RECOVERY, "ITO_ADD_HP_RECOVERY"},
                                             {ITO_ADD_MP_RECOVERY, "ITO_ADD_MP_RECOVERY"},
                                             {ITO_ADD_ATTACK_SPEED, "ITO_ADD_ATTACK_SPEED"},
                                             {ITO_ADD_MASS, "ITO_ADD_MASS"},
                                             {ITO_MP_CONSUMPTION_REDUCTION, "ITO_MP_CONSUMPTION_REDUCTION"},
                                             {ITO_ADD_PVP_ATTACK, "ITO_ADD_PVP_ATTACK"},
                                             {ITO_ADD_PVE_ATTACK, "ITO_ADD_PVE_ATTACK"},
                                             {ITO_ADD_PVP_DEF, "ITO_ADD_PVP_DEF"},
                                             {ITO_ADD_PVE_DEF, "ITO_ADD_PVE_DEF"},
                                             {ITO_ADD_FINAL_DAMAGE, "ITO_ADD_FINAL_DAMAGE"},
                                             {ITO_ADD_FINAL_DAMAGE_IGNORE, "ITO_ADD_FINAL_DAMAGE_IGNORE"},
                                             {ITO_HP_RECOVERY, "ITO_HP_RECOVERY"},
                                             {ITO_MP_RECOVERY, "ITO_MP_RECOVERY"},
                                             {ITO_EXP_UP, "ITO_EXP_UP"},
                                             {ITO_DEBUFF_REGIST, "ITO_DEBUFF_REGIST"},
                                             {ITO_HP_RECOVERY_PERSENT, "ITO_HP_RECOVERY_PERSENT"},
                                             {ITO_MP_RECOVERY_PERSENT, "ITO_MP_RECOVERY_PERSENT"},
                                             {ITO_HIT, "ITO_HIT"},
                                             {ITO_MISS, "ITO_MISS"},
                                             {ITO_STIFFNSS_HIT, "ITO_STIFFNSS_HIT"},
                                             {ITO_STIFFNSS_MISS, "ITO_STIFFNSS_MISS"},
                                             {ITO_FALLDOWN_MISS, "ITO_FALLDOWN_MISS"},
                                             {ITO_FALLDOWN_HIT, "ITO_FALLDOWN_HIT"},
                                             {ITO_SKILL_HIT, "ITO_SKILL_HIT"},
                                             {ITO_SKILL_MISS, "ITO_SKILL_MISS"},
                                             {ITO_CRITICAL_MISS, "ITO_CRITICAL_MISS"},
                                             {ITO_DEBUFF_HIT, "ITO_DEBUFF_HIT"},
                                             {ITO_Tendency, "ITO_Tendency"},
                                             {ITO_COIN_UP, "ITO_COIN_UP"},
                                             {ITO_WARP_DISCOUNT, "ITO_WARP_DISCOUNT"},
                                             {ITO_INDEX_SKILL_UP, "ITO_INDEX_SKILL_UP"},
                                             {ITO_ACTIVE_SKILL_UP, "ITO_ACTIVE_SKILL_UP"},
                                             {ITO_PASSIVE_SKILL_UP, "ITO_PASSIVE_SKILL_UP"},
                                             {ITO_RELIC_POINT_UP, "ITO_RELIC_POINT_UP"},
                                             {ITO_SOULFIRE_UP, "ITO_SOULFIRE_UP"},
                                             {ITO_DRAW_COUNT, "ITO_DRAW_COUNT"},
                                             {ITO_StatReset_Him, "ITO_StatReset_Him"},
                                             {ITO_StatReset_Con, "ITO_StatReset_Con"},
                                             {ITO_StatReset_Min, "ITO_StatReset_Min"},
                                             {ITO_StatReset_Mastery, "ITO_StatReset_Mastery"},
                                             {ITO_Poison, "ITO_Poison"},
                                             {ITO_Bleed, "ITO_Bleed"},
                                             {ITO_Ignite, "ITO_Ignite"},
                                             {ITO_Curse, "ITO_Curse"},
                                             {ITO_Blind, "ITO_Blind"},
                                             {ITO_OptionTrade, "ITO_OptionTrade"},
                                             {ITO_Freeze, "ITO_Freeze"},
                                             {ITO_Stun, "ITO_Stun"},
                                             {ITO_Sleep, "ITO_Sleep"},
                                             {ITO_SomeBuff, "ITO_SomeBuff"},
                                             {ITO_CounterAttack, "ITO_CounterAttack"},
                                             {ITO_WalkSpeed, "ITO_WalkSpeed"},
                                             {ITO_Suho_EXPGetItem, "ITO_Suho_EXPGetItem"},
                                             {ITO_SubSuhoSlot1, "ITO_SubSuhoSlot1"},
                                             {ITO_MainSuhoSlot1, "ITO_MainSuhoSlot1"},
                                             {ITO_SubSuhoSlot2, "ITO_SubSuhoSlot2"},
                                             {ITO_MainSuhoSlot2, "ITO_MainSuhoSlot2"},
                                             {ITO_SubSuhoSlot3, "ITO_SubSuhoSlot3"},
                                             {ITO_SubSuhoSlot4, "ITO_SubSuhoSlot4"},
                                             {ITO_Element_Damage, "ITO_Element_Damage"},
                                             {ITO_SkillDamage, "ITO_SkillDamage"},
                                             {ITO_HitRate, "ITO_HitRate"},
                                             {ITO_Avoid, "ITO_Avoid"}};
    // Several options differ by one word and are still separate entries: ITO_ADD_HP_RECOVERY,
    // ITO_HP_RECOVERY and ITO_HP_RECOVERY_PERSENT, or ITO_HIT and ITO_HitRate. Check the exact
    // enumerator before using one in place of another. The slot entries are not in a regular
    // pattern either: Sub and Main alternate for slots 1 and 2, while slots 3 and 4 have Sub
    // entries only.
    return members;
}

// Last is a pair like the rest, at position 7 of the eight. A rank list filled straight from this
// table will contain an entry reading "Last" unless the caller leaves it out.
EnumMembers MembersOf(enum_ItemRank_Harvolen) {
    using enum enum_ItemRank_Harvolen;
    // These pairs are laid out several to a line, so count braces and not lines when working out a
    // position: Uncommon is on the second line but at position 3. To rank two items, compare the
    // enumerators' values as declared; the order typed here proves nothing about them.
    static constexpr EnumMember members[] = {{Cash, "Cash"},         {Normal, "Normal"}, {Common, "Common"},
                                             {Uncommon, "Uncommon"}, {Rare, "Rare"},     {Hero, "Hero"},
                                             {Legend, "Legend"},     {Last, "Last"}};
    return members;
}

// "Equip" occurs in four tables of this file: here, in enum_Item_EquipType, in enum_DetailButton
// and in enum_Inven_MainTab. A log line or setting that holds only the text is ambiguous unless
// the enum is recorded with it.
EnumMembers MembersOf(enum_ItemIcon_Type) {
    using enum enum_ItemIcon_Type;
    // Item_Detail and Item_Detail_No_LockImage are two distinct icon types, as are Equip and
    // Quickslot. Code that switches on the type needs a case for each, since the table gives no
    // link between related entries.
    static constexpr EnumMember members[] = {{Basic, "Basic"},
                                             {Equip, "Equip"},
                                             {Quickslot, "Quickslot"},
                                             {Gem, "Gem"},
                                             {SomeThing, "SomeThing"},
                                             {Item_Detail, "Item_Detail"},
                                             {Item_Detail_No_LockImage, "Item_Detail_No_LockImage"},
                                             {Craft, "Craft"},
                                             {Only_ItemIcon, "Only_ItemIcon"},
                                             {Exchange_History, "Exchange_History"},
                                             {Null, "Null"}};
    return members;
}

// Within this body Item, Cost, Skill and Direct mean the enumerators and hide any type or function
// of the same name outside. Code added here that needs such an outer name must qualify it.
EnumMembers MembersOf(ItemIcon_New_enum_SettingType) {
    using enum ItemIcon_New_enum_SettingType;
    // None closes this table, whereas enum_StorageAllModeType puts its None first. Look the
    // neutral entry up by enumerator and do not assume it is at either end.
    static constexpr EnumMember members[] = {
        {Item, "Item"}, {Cost, "Cost"}, {Skill, "Skill"}, {Direct, "Direct"}, {None, "None"}};
    return members;
}

// Several entries come in families, such as Inventory and Inventory_Equip, Shop_Inventory and
// Shop_Shop, or the Exchange_ names. The family exists in the spelling alone: each is a separate
// enumerator, so handling one does not cover its relatives.
EnumMembers MembersOf(enum_UICon_Item_DetailOpenType) {
    using enum enum_UICon_Item_DetailOpenType;
    // Exchange_History is also a pair of enum_ItemIcon_Type, and Compare and Upgrade are also
    // pairs of enum_DetailButton. Equal text does not mean equal value, so never carry a number
    // from one enum to another because the names agree. Null is at position 18, the last of 19
    // pairs here.
    static constexpr EnumMember members[] = {{Inventory, "Inventory"},
                                             {CharInfo, "CharInfo"},
                                             {Inventory_Equip, "Inventory_Equip"},
                                             {Shop_Inventory, "Shop_Inventory"},
                                             {Shop_Shop, "Shop_Shop"},
                                             {Storage_Inven, "Storage_Inven"},
                                             {Storage_Storage, "Storage_Storage"},
                                             {Exchange_Sale, "Exchange_Sale"},
                                             {Exchange_Index, "Exchange_Index"},
                                             {Compare, "Compare"},
                                             {Exchange_MySale, "Exchange_MySale"},
                                             {DoGam, "DoGam"},
                                             {MonsterDogam, "MonsterDogam"},
                                             {CSCoupon, "CSCoupon"},
                                             {Upgrade, "Upgrade"},
                                             {Exchange_History, "Exchange_History"},
                                             {Confirm_Result, "Confirm_Result"},
                                             {BaseInfo, "BaseInfo"},
                                             {Null, "Null"}};
    return members;
}

EnumMembers MembersOf(enum_InfoConType) {
    using enum enum_InfoConType;
    // ItemInfo is shared as text with enum_DetailButton, where it names a button and not one of
    // these three info kinds. The two meet only in spelling.
    static constexpr EnumMember members[] = {
        {ItemInfo, "ItemInfo"}, {ExchangeInfo, "ExchangeInfo"}, {SetInfo, "SetInfo"}};
    return members;
}

// Part of the names carry a DetailButton_ prefix and part do not, for example DetailButton_Enchant
// beside Upgrade. The prefix belongs to the enumerator, so a lookup for "Enchant" finds nothing
// here, and neither does one for "DetailButton_Upgrade".
EnumMembers MembersOf(enum_DetailButton) {
    using enum enum_DetailButton;
    // LAST is the fortieth pair, at position 39, and is returned with the others. A caller that
    // creates one button per pair gets 40 unless it skips LAST, which leaves 39. The spelling is
    // all capitals here, while enum_ItemRank_Harvolen has "Last", so one text test does not serve
    // both tables.
    static constexpr EnumMember members[] = {{Equip, "Equip"},
                                             {Use, "Use"},
                                             {ItemInfo, "ItemInfo"},
                                             {SetOption, "SetOption"},
                                             {RegistPotion, "RegistPotion"},
                                             {ManageMentEquip, "ManageMentEquip"},
                                             {Sell, "Sell"},
                                             {ChangeNum_ForSell, "ChangeNum_ForSell"},
                                             {Buy_From_Shop, "Buy_From_Shop"},
                                             {Storage_From_Inven, "Storage_From_Inven"},
                                             {Storage_From_Warehouse, "Storage_From_Warehouse"},
                                             {Storage_Control_Num_From_Warehouse, "Storage_Control_Num_From_Warehouse"},
                                             {Storage_Control_Num_From_Inven, "Storage_Control_Num_From_Inven"},
                                             {Compare, "Compare"},
                                             {Show_MarketPrice, "Show_MarketPrice"},
                                             {Buy_MarketItem, "Buy_MarketItem"},
                                             {TakeBackMarketItem, "TakeBackMarketItem"},
                                             {CheckDogam, "CheckDogam"},
                                             {DetailButton_Enchant, "DetailButton_Enchant"},
                                             {DetailButton_Ring_Enchant, "DetailButton_Ring_Enchant"},
                                             {DetailButton_ScrapingItem, "DetailButton_ScrapingItem"},
                                             {DetailButton_DeleteItem, "DetailButton_DeleteItem"},
                                             {DetailButton_Hrf, "DetailButton_Hrf"},
                                             {DetailButton_StatChange, "DetailButton_StatChange"},
                                             {SkillPreview, "SkillPreview"},
                                             {DetailButton_ItemReforge, "DetailButton_ItemReforge"},
                                             {Upgrade, "Upgrade"},
                                             {DetailButton_Make, "DetailButton_Make"},
                                             {DetailButton_DogamCollection, "DetailButton_DogamCollection"},
                                             {DetailButton_SoulFire, "DetailButton_SoulFire"},
                                             {DetailButton_Relic, "DetailButton_Relic"},
                                             {DetailButton_Exchange, "DetailButton_Exchange"},
                                             {DetailButton_EquipSujib, "DetailButton_EquipSujib"},
                                             {DetailButton_Record, "DetailButton_Record"},
                                             {DetailButton_Fortune, "DetailButton_Fortune"},
                                             {DetailButton_TranscendenceItem, "DetailButton_TranscendenceItem"},
                                             {DetailButton_Emblem, "DetailButton_Emblem"},
                                             {DetailButton_Succession, "DetailButton_Succession"},
                                             {DetailButton_Repair, "DetailButton_Repair"},
                                             {LAST, "LAST"}};
    // The result covers every listed button, whatever the item at hand. Deciding which ones suit a
    // given item is left to the caller, because the function receives nothing but the enum type.
    return members;
}

EnumMembers MembersOf(DictionaryType) {
    using enum DictionaryType;
    // The names are bare ordinals, so the text tells a reader the order but not what each choice
    // selects.
    static constexpr EnumMember members[] = {{First, "First"}, {Second, "Second"}, {Third, "Third"}};
    return members;
}

// Auto is usable as an enumerator because C++ is case-sensitive and only the lower-case auto is a
// keyword. Keep the capital if the name is ever changed.
EnumMembers MembersOf(SP_QuickSlot_Auto_Type) {
    using enum SP_QuickSlot_Auto_Type;
    // "Auto" is contained in both other names, and AutoOff comes first. A search for entries
    // containing "Auto" would return AutoOff at position 0, the opposite setting, so test for
    // equality.
    static constexpr EnumMember members[] = {{AutoOff, "AutoOff"}, {Auto, "Auto"}, {All_AutoOff, "All_AutoOff"}};
    return members;
}

// Delete, DeleteItem_All, Delete_ActiveSkill and Delete_PassiveSkill are four separate requests.
// The plain Delete does not stand for the others, and the underscore is placed differently in
// DeleteItem_All, so these names cannot be composed from an action and a target.
EnumMembers MembersOf(CP_QuickSlot_Type) {
    using enum CP_QuickSlot_Type;
    // Register and delete entries are interleaved: Regist_ActiveSkill is at position 2 and
    // Delete_ActiveSkill at 5, while the passive pair is at 4 and 6. The gap is 3 in one case and
    // 2 in the other, so there is no fixed step from a register entry to its delete entry.
    static constexpr EnumMember members[] = {{Delete, "Delete"},
                                             {RegistItem, "RegistItem"},
                                             {Regist_ActiveSkill, "Regist_ActiveSkill"},
                                             {DeleteItem_All, "DeleteItem_All"},
                                             {Regist_PassiveSkill, "Regist_PassiveSkill"},
                                             {Delete_ActiveSkill, "Delete_ActiveSkill"},
                                             {Delete_PassiveSkill, "Delete_PassiveSkill"}};
    return members;
}

// Bracelets and rings each have two positions, one NOMAL and one CASH, whereas the other equipment
// positions appear once. Code that maps an item kind to a position therefore needs more than the
// kind for those two.
EnumMembers MembersOf(ItemEquipPos_New) {
    using enum ItemEquipPos_New;
    // ITEM_POS_MAX is the seventeenth pair, after 16 equipment positions. Looping over the whole
    // table visits it too, and using the table's length as a slot count gives 17 instead of 16, so
    // exclude it when only wearable positions are wanted.
    static constexpr EnumMember members[] = {{ITEM_POS_CAP, "ITEM_POS_CAP"},
                                             {ITEM_POS_TOP, "ITEM_POS_TOP"},
                                             {ITEM_POS_BOTTOM, "ITEM_POS_BOTTOM"},
                                             {ITEM_POS_SHOES, "ITEM_POS_SHOES"},
                                             {ITEM_POS_WEAPON, "ITEM_POS_WEAPON"},
                                             {ITEM_POS_SUB_WEAPON, "ITEM_POS_SUB_WEAPON"},
                                             {ITEM_POS_NECKLACE, "ITEM_POS_NECKLACE"},
                                             {ITEM_POS_NOMAL_BRACELET, "ITEM_POS_NOMAL_BRACELET"},
                                             {ITEM_POS_CASH_BRACELET, "ITEM_POS_CASH_BRACELET"},
                                             {ITEM_POS_NOMAL_RING, "ITEM_POS_NOMAL_RING"},
                                             {ITEM_POS_CASH_RING, "ITEM_POS_CASH_RING"},
                                             {ITEM_POS_BELT, "ITEM_POS_BELT"},
                                             {ITEM_POS_SHOULDER, "ITEM_POS_SHOULDER"},
                                             {ITEM_POS_GLOVE, "ITEM_POS_GLOVE"},
                                             {ITEM_POS_NORIGAE, "ITEM_POS_NORIGAE"},
                                             {ITEM_POS_PALTOSHI, "ITEM_POS_PALTOSHI"},
                                             {ITEM_POS_MAX, "ITEM_POS_MAX"}};
    return members;
}

// All is listed after the three item categories and is an enumerator in its own right. No item
// category in enum_Item_EquipType matches it, so a filter has to treat it as a separate case.
EnumMembers MembersOf(enum_Inven_MainTab) {
    using enum enum_Inven_MainTab;
    static constexpr EnumMember members[] = {{Equip, "Equip"}, {Consumable, "Consumable"}, {ETC, "ETC"}, {All, "All"}};
    return members;
}

// Null is returned as the seventh pair. A caller that builds the bottom row from this table has to
// drop it or it will produce a button labelled "Null".
EnumMembers MembersOf(enum_Inven_BotButton) {
    using enum enum_Inven_BotButton;
    // The spellings "Sell_Buddle" and "Storage_Bundle" differ in their second word, and the text
    // follows the enumerators exactly. Matching on a common "_Bundle" ending would find only the
    // storage entry.
    static constexpr EnumMember members[] = {{Sort, "Sort"},
                                             {Scrap, "Scrap"},
                                             {Delete, "Delete"},
                                             {Sell_Buddle, "Sell_Buddle"},
                                             {Storage_Bundle, "Storage_Bundle"},
                                             {GuildArmory, "GuildArmory"},
                                             {Null, "Null"}};
    return members;
}

// Delete, Scrap, GuildArmory and Null are also names in enum_Inven_BotButton, but at other places:
// Scrap is at position 1 there and 5 here, Delete at 2 there and 4 here. Going from a pressed
// button to a list type needs an explicit mapping.
EnumMembers MembersOf(enum_TradeListOpenType) {
    using enum enum_TradeListOpenType;
    // Direction is spelled out per entry: NpcShop_Sell and NpcShop_Buy, then Storage and
    // Storage_Back. Since Storage is the start of Storage_Back, a prefix test would treat both
    // directions as one.
    static constexpr EnumMember members[] = {{NpcShop_Sell, "NpcShop_Sell"},
                                             {NpcShop_Buy, "NpcShop_Buy"},
                                             {Storage, "Storage"},
                                             {Storage_Back, "Storage_Back"},
                                             {Delete, "Delete"},
                                             {Scrap, "Scrap"},
                                             {GuildArmory, "GuildArmory"},
                                             {Null, "Null"}};
    return members;
}

EnumMembers MembersOf(enum_Confirm_ExchangeType) {
    using enum enum_Confirm_ExchangeType;
    // ItemCheck and ItemCheck_Include are different modes, so a caller testing for the first does
    // not catch the second and must list both if they are to be handled alike.
    static constexpr EnumMember members[] = {
        {Exchange, "Exchange"}, {ItemCheck, "ItemCheck"}, {ItemCheck_Include, "ItemCheck_Include"}};
    return members;
}

// Storage appears here and in enum_TradeListOpenType. Since the enum type picks the overload, a
// call made with the wrong enum still compiles and returns the other table, where "Storage" is
// also found; check the argument's type when a list looks wrong.
EnumMembers MembersOf(enum_StorageAllModeType) {
    using enum enum_StorageAllModeType;
    static constexpr EnumMember members[] = {{None, "None"}, {Inven, "Inven"}, {Storage, "Storage"}};
    return members;
}

// Scroll_Type and SCROLL_STATE are close in name but select different tables: this one holds the
// two axes, the next one the states of movement.
EnumMembers MembersOf(Scroll_Type) {
    using enum Scroll_Type;
    static constexpr EnumMember members[] = {{Vertical, "Vertical"}, {Horizontal, "Horizontal"}};
    return members;
}

// The SCROLL_ prefix is kept in the text of these five states, while the axes in Scroll_Type have
// none. The table only names the states; it does not say which may follow which, so its order is
// not a transition rule.
EnumMembers MembersOf(SCROLL_STATE) {
    using enum SCROLL_STATE;
    static constexpr EnumMember members[] = {{SCROLL_STOP, "SCROLL_STOP"},
                                             {SCROLL_DRAG, "SCROLL_DRAG"},
                                             {SCROLL_SLIDE, "SCROLL_SLIDE"},
                                             {SCROLL_CORRECTION, "SCROLL_CORRECTION"},
                                             {SCROLL_CONTROL, "SCROLL_CONTROL"}};
    return members;
}

// Four of the names are in capitals and the fifth is Variable_SIZE. Converting input to upper case
// before comparing would therefore lose that entry.
EnumMembers MembersOf(ItemLayout_Type) {
    using enum ItemLayout_Type;
    static constexpr EnumMember members[] = {{CUSTOM_SIZE, "CUSTOM_SIZE"},
                                             {FIXED_SIZE, "FIXED_SIZE"},
                                             {RATIO_SIZE, "RATIO_SIZE"},
                                             {SCALING_SIZE, "SCALING_SIZE"},
                                             {Variable_SIZE, "Variable_SIZE"}};
    return members;
}

EnumMembers MembersOf(MainItemIndex) {
    using enum MainItemIndex;
    // A single pair is still written as an array, with outer braces for the array and inner ones
    // for the pair, so that the result has the same form as the other tables. Callers can loop
    // over it unchanged, and a second pair can be added without touching them.
    static constexpr EnumMember members[] = {{SinSuSummonBujeog, "SinSuSummonBujeog"}};
    return members;
}
