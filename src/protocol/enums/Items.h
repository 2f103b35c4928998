// Enumerations of items, equipment and the inventory. If several classes have an enumeration of the same name, it
// begins with the name of its class.
#pragma once

#include <cstdint>

// The classes, as bits of _TextData_ItemInfo_New::iItem_Job: ClassMask.h.
enum class ItemJob : int32_t {
    SwordsMan = 1,
    Archer = 2,
    Magician = 4,
    Monk = 8,
    Doctor = 16,
    Fighter = 32,
    Gunner = 64
};

// The main kind of an item: _TextData_ItemInfo_New::iItem_EquipType. It tells whether the item is worn or used, and in
// which tab of the bag it lies.
enum class enum_Item_EquipType : int32_t { Equip = 0, Consumable = 1, ETC = 2 };

// The values are numbers of bits, counted from 0.
enum class enum_Item_ETC_Option : int32_t { Multy_Use = 0, Need_Comfirm = 1 };

// The buffs of items that work only in sieges.
enum class enum_CastleItemBuff : int32_t { Attack = 1017, Defense = 1018 };

// The kind of an item: _TextData_ItemInfo_New::iItem_DetailType. Equipment also has a row in protocol/GearKinds.h.
// Some have only a number as their EnumName, since texts go by that.
enum class ItemDetailType : int32_t {
    ALL = -1,
    CAP = 0,
    TOP = 1,
    BOTTOM = 2,
    SHOES = 3,
    SWORD = 4,
    BOW = 5,
    FAN = 6,
    MONK = 7,
    FIST = 8,
    GUN = 9,
    SHIELD = 10,
    NECKLACE = 11,
    BRACELET = 12,
    RING = 13,
    BELT = 14,
    PAULDRONS = 15,
    GLOVES = 16,
    NORIGAE = 17, // a pendant
    TOSHI = 18,   // arm guards
    Needle = 19,
    MISFORTUNE_GUARD = 20,
    AXE = 21,
    LEATHER_KNIFE = 22,
    PICKAXE = 23,
    FISHING_ROD = 24,
    SICKLE = 25,
    HOMI = 26, // a hoe
    ARMBAND = 27,
    HEALTHPOTION = 31,
    MANAPOTION = 32,
    STATGAINER_PERMANENT = 33,
    STATGAINER = 34,
    SkillUpgrade = 35,
    FiveGem = 36,
    Teleport_Charm = 37,
    Special_Charm = 38,
    TransForm_Charm = 39,
    Skill_Book = 40,
    ETC = 41,
    Product_Item = 42,
    Material_Item = 43,
    Random_Box = 44,
    EnchantStorn_Whepone = 45,
    ReforgeStone = 46,
    Sinsu_Charm = 47,
    EnchantStorn_Lucky = 48,
    EnchantStorn_Element = 49,
    EnchantStorn_Ring = 50,
    Coin = 51,
    Food = 52,
    Recipe = 53,
    Food_Make = 54,
    STATGAINER_Make = 55,
    Package_Item = 60,
    Coupon_Copper = 61,
    Coupon_Silver = 62,
    Coupon_Gold = 63,
    DungeonCharge = 64,
    DungeonCountCharge = 65,
    Quest_Item = 66,
    Transform_Confirmation = 67,
    Suho_Confirmation = 68,
    Eightstone_Confirmation = 69,
    CastleItem = 70,
    SummonBox = 71,
    StatChange = 72,
    SelectBox = 73,
    Request_DropItem = 74,
    Request_Scroll = 75,
    Base_SuhoExpandItem = 76,
    High_SuhoExpandItem = 77,
    Suho_EXPGetItem = 78,
    Transform_EngraveMaterial = 79,
    Event_Buff = 80,
    EventItem_Exchange = 81,
    EventItem_Draw = 82,
    EventItem_DrawPrize = 83,
    AlchemyDraw = 84,
    FortuneStone = 85,
    Sinsu_EngraveMaterial = 86,
    MonsterBook_Counter = 92,
    Suho_Confirmed_Normal = 93,
    Suho_Confirmed_Special = 94,
    GenderChanger = 95,
    NameChanger = 96,
    Add_Skill_Point = 97,
    CSCoupon_Weapons = 98,
    CSCoupon_Armor = 99,
    CSCoupon_Accessory = 100,
    CSCoupon_CashAccessory = 101,
    CSCoupon_Sinsu = 102,
    CSCoupon_Transform = 103,
    CSCoupon_Zodiac = 104,
    CSCoupon_Mapae = 105,
    CSCoupon = 106,
    Event_Event = 107,
    StatReset = 111,
    SkillReset = 112,
    SkillLearnReset = 113,
    CharcterSlotAdd = 114,
    SpecialExchange = 115,
    SoulFireMaterial = 116,
    RelicMaterial = 117,
    EquipDegrade = 118,
    JobChanger = 120,
    HOLDING_BUFF_ITEM = 122,
    CHRONICLE_ITEM = 123,
    TRANSFORM_SUJIB = 125,
    EVENT_RPS_ITEM = 126,
    AutoDecomposition = 127,
    EmblemSuccession = 129,
    CloneCharms = 130,
    TendencyReset = 201,
    Suho_1 = 501,
    Suho_2 = 502,
    Suho_3 = 503,
    Suho_4 = 504,
    Suho_Test_1 = 505,
    Suho_Test_2 = 506,
    Null = 507,
    BAIT = 508
};

// The stats that items and other things raise; GameNames::StatUnit tells which are in percent. IGNORE takes so much off
// the same stat of an enemy. HIT makes blows hit or states befall others, and MISS keeps them off.
enum class Item_Option : int32_t {
    ITO_None = 0,
    ITO_MELEE_ATTACK = 1,
    ITO_MELEE_DEF = 2,
    ITO_MELEE_DAMAGE = 3,
    ITO_MELEE_SKILL_DAMAGE = 4,
    ITO_MELEE_ADD_DAMAGE = 5,
    ITO_CRITICAL_PERSENT = 6,
    ITO_CRITICAL_DAMAGE = 7,
    ITO_MELEE_DEFENSE_IGNORE = 8,
    ITO_MELEE_DAMAGE_IGNORE = 9,
    ITO_MELEE_SKILL_DAMAGE_IGNORE = 10,
    ITO_MELEE_ADD_DAMAGE_IGNORE = 11,
    ITO_CRITICAL_DAMAGE_IGNORE = 12,
    ITO_RANGED_ATTACK = 21,
    ITO_RANGED_DEF = 22,
    ITO_RANGED_DAMAGE = 23,
    ITO_RANGED_SKILL_DAMAGE = 24,
    ITO_RANGED_ADD_DAMAGE = 25,
    ITO_RANGED_DEFENSE_IGNORE = 28,
    ITO_RANGED_DAMAGE_IGNORE = 29,
    ITO_RANGED_SKILL_DAMAGE_IGNORE = 30,
    ITO_RANGED_ADD_DAMAGE_IGNORE = 31,
    ITO_SORCERY_ATTACK = 41,
    ITO_SORCERY_DEF = 42,
    ITO_SORCERY_DAMAGE = 43,
    ITO_SORCERY_SKILL_DAMAGE = 44,
    ITO_SORCERY_ADD_DAMAGE = 45,
    ITO_SORCERY_DEFENSE_IGNORE = 48,
    ITO_SORCERY_DAMAGE_IGNORE = 49,
    ITO_SORCERY_SKILL_DAMAGE_IGNORE = 50,
    ITO_SORCERY_ADD_DAMAGE_IGNORE = 51,
    ITO_ADD_HP = 61,
    ITO_ADD_MP = 62,
    ITO_ADD_HP_NATURAL_RECOVERY = 63,
    ITO_ADD_MP_NATURAL_RECOVERY = 64,
    ITO_ADD_HP_RECOVERY = 65,
    ITO_ADD_MP_RECOVERY = 66,
    ITO_ADD_ATTACK_SPEED = 67,
    ITO_ADD_MASS = 68,
    ITO_MP_CONSUMPTION_REDUCTION = 69,
    ITO_ADD_PVP_ATTACK = 71,
    ITO_ADD_PVE_ATTACK = 72,
    ITO_ADD_PVP_DEF = 73,
    ITO_ADD_PVE_DEF = 74,
    ITO_ADD_FINAL_DAMAGE = 75,
    ITO_ADD_FINAL_DAMAGE_IGNORE = 76,
    ITO_HP_RECOVERY = 81,
    ITO_MP_RECOVERY = 82,
    ITO_EXP_UP = 83,
    ITO_DEBUFF_REGIST = 84,
    ITO_HP_RECOVERY_PERSENT = 85,
    ITO_MP_RECOVERY_PERSENT = 86,
    ITO_HIT = 91,
    ITO_MISS = 92,
    ITO_STIFFNSS_HIT = 93,
    ITO_STIFFNSS_MISS = 94,
    ITO_FALLDOWN_MISS = 95,
    ITO_FALLDOWN_HIT = 96,
    ITO_SKILL_HIT = 97,
    ITO_SKILL_MISS = 98,
    ITO_CRITICAL_MISS = 99,
    ITO_DEBUFF_HIT = 100,
    ITO_Tendency = 101,
    ITO_COIN_UP = 102,
    ITO_WARP_DISCOUNT = 103,
    ITO_INDEX_SKILL_UP = 104,
    ITO_ACTIVE_SKILL_UP = 105,
    ITO_PASSIVE_SKILL_UP = 106,
    ITO_RELIC_POINT_UP = 201,
    ITO_SOULFIRE_UP = 202,
    ITO_DRAW_COUNT = 204,
    ITO_StatReset_Him = 211,
    ITO_StatReset_Con = 212,
    ITO_StatReset_Min = 213,
    ITO_StatReset_Mastery = 214,
    ITO_Poison = 251,
    ITO_Bleed = 252,
    ITO_Ignite = 253,
    ITO_Curse = 254,
    ITO_Blind = 255,
    ITO_OptionTrade = 301,
    ITO_Freeze = 302,
    ITO_Stun = 303,
    ITO_Sleep = 304,
    ITO_SomeBuff = 351,
    ITO_CounterAttack = 352,
    ITO_WalkSpeed = 353,
    ITO_Suho_EXPGetItem = 400,
    ITO_SubSuhoSlot1 = 501,
    ITO_MainSuhoSlot1 = 502,
    ITO_SubSuhoSlot2 = 503,
    ITO_MainSuhoSlot2 = 504,
    ITO_SubSuhoSlot3 = 505,
    ITO_SubSuhoSlot4 = 506,
    ITO_Element_Damage = 10088,
    ITO_SkillDamage = 10000,
    ITO_HitRate = 10001,
    ITO_Avoid = 10002
};

// The ranks of items. Cash: of the cash shop.
enum class enum_ItemRank_Harvolen : int32_t {
    Cash = 0,
    Normal = 1,
    Common = 2,
    Uncommon = 3,
    Rare = 4,
    Hero = 5,
    Legend = 6,
    Last = 7
};

// Where an item's icon stands, which decides what marks it has: ItemIcon_New.
enum class enum_ItemIcon_Type : int32_t {
    Basic = 0,
    Equip = 1,
    Quickslot = 2,
    Gem = 3,
    SomeThing = 4,
    Item_Detail = 5,
    Item_Detail_No_LockImage = 6,
    Craft = 7,
    Only_ItemIcon = 8,
    Exchange_History = 9,
    Null = 10
};

// Where the details of an item were opened, which decides their buttons.
enum class enum_UICon_Item_DetailOpenType : int32_t {
    Inventory = 0,
    CharInfo = 1,
    Inventory_Equip = 2,
    Shop_Inventory = 3,
    Shop_Shop = 4,
    Storage_Inven = 5,
    Storage_Storage = 6,
    Exchange_Sale = 7,
    Exchange_Index = 8,
    Compare = 9,
    Exchange_MySale = 10,
    DoGam = 11,
    MonsterDogam = 12,
    CSCoupon = 13,
    Upgrade = 14,
    Exchange_History = 15,
    Confirm_Result = 16,
    BaseInfo = 100,
    Null = 101
};

// What the panel of details shows: the item, its prices in the market, or its set.
enum class enum_InfoConType : int32_t { ItemInfo = 0, ExchangeInfo = 1, SetInfo = 2 };

// The buttons under these details: ItemDetailCon_Button.
enum class enum_DetailButton : int32_t {
    Equip = 0,
    Use = 1,
    ItemInfo = 2,
    SetOption = 3,
    RegistPotion = 4,
    ManageMentEquip = 5,
    Sell = 6,
    ChangeNum_ForSell = 7,
    Buy_From_Shop = 8,
    Storage_From_Inven = 9,
    Storage_From_Warehouse = 10,
    Storage_Control_Num_From_Warehouse = 11,
    Storage_Control_Num_From_Inven = 12,
    Compare = 13,
    Show_MarketPrice = 14,
    Buy_MarketItem = 15,
    TakeBackMarketItem = 16,
    CheckDogam = 17,
    DetailButton_Enchant = 18,
    DetailButton_Ring_Enchant = 19,
    DetailButton_ScrapingItem = 20,
    DetailButton_DeleteItem = 21,
    DetailButton_Hrf = 22,
    DetailButton_StatChange = 23,
    SkillPreview = 24,
    DetailButton_ItemReforge = 25,
    Upgrade = 26,
    DetailButton_Make = 27,
    DetailButton_DogamCollection = 28,
    DetailButton_SoulFire = 29,
    DetailButton_Relic = 30,
    DetailButton_Exchange = 31,
    DetailButton_EquipSujib = 32,
    DetailButton_Record = 33,
    DetailButton_Fortune = 34,
    DetailButton_TranscendenceItem = 35,
    DetailButton_Emblem = 36,
    DetailButton_Succession = 37,
    DetailButton_Repair = 38,
    LAST = 39
};

// Which of its stats reforging raises: TextData_ItemReforge.
enum class DictionaryType : int32_t { First = 0, Second = 1, Third = 2 };

// Whether a quick slot is used automatically: CP_QuickSlot_Auto.
enum class SP_QuickSlot_Auto_Type : int32_t { AutoOff = 0, Auto = 1, All_AutoOff = 100 };

// What CP_QuickSlot changes.
enum class CP_QuickSlot_Type : int32_t {
    Delete = 0,
    RegistItem = 1,
    Regist_ActiveSkill = 2,
    DeleteItem_All = 3,
    Regist_PassiveSkill = 4,
    Delete_ActiveSkill = 5,
    Delete_PassiveSkill = 6
};

// Where equipment is worn. An equipment set has as many places as MAX says, of which those without a name stay empty.
enum class ItemEquipPos_New : int32_t {
    ITEM_POS_CAP = 0,
    ITEM_POS_TOP = 1,
    ITEM_POS_BOTTOM = 2,
    ITEM_POS_SHOES = 3,
    ITEM_POS_WEAPON = 4,
    ITEM_POS_SUB_WEAPON = 5,
    ITEM_POS_NECKLACE = 6,
    ITEM_POS_NOMAL_BRACELET = 7,
    ITEM_POS_CASH_BRACELET = 8,
    ITEM_POS_NOMAL_RING = 9,
    ITEM_POS_CASH_RING = 10,
    ITEM_POS_BELT = 11,
    ITEM_POS_SHOULDER = 12,
    ITEM_POS_GLOVE = 13,
    ITEM_POS_NORIGAE = 14,
    ITEM_POS_PALTOSHI = 15,
    ITEM_POS_MAX = 34
};
constexpr int EquipPlaces = static_cast<int>(ItemEquipPos_New::ITEM_POS_MAX);

// What the player gathers many items for: UICon_Confirm_TradeList.
enum class enum_TradeListOpenType : int32_t {
    NpcShop_Sell = 0,
    NpcShop_Buy = 1,
    Storage = 2,
    Storage_Back = 3,
    Delete = 4,
    Scrap = 5,
    GuildArmory = 6,
    Null = 7
};

// What a list is doing: InfiniteScrollBase.
enum class SCROLL_STATE : int32_t {
    SCROLL_STOP = 0,
    SCROLL_DRAG = 1,
    SCROLL_SLIDE = 2,
    SCROLL_CORRECTION = 3,
    SCROLL_CONTROL = 4
};

// Items that the older windows know by their number.
enum class MainItemIndex : int32_t { SinSuSummonBujeog = 4019, MarkOfHonor = 18003, MarkOfTraining = 18004 };
