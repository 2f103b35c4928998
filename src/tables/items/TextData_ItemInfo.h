// All items of the game: their names, kinds, stats, and what may be done with them. Functions that take an index accept
// any: for an unknown one they return an empty text, false, 0 or -1.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "game/texts/CountTexts.h"

#include <array>

class ItemLiveData_New;
struct DealtThing;
class Item_GetStr_Diff;
class Text;
enum class ItemDetailType : int32_t;
enum class PCJob : int32_t;
enum class enum_Item_ETC_Option : int32_t;

// One item. Fields without a word here are as the table has them.
class _TextData_ItemInfo_New {
public:
    // --- What it is, and how it looks
    int iItem_Index = 0;
    std::string strItem_Name, strItem_Explain; // as in the table, for searches and the like
    std::string strItem_Deed;                  // the deed that earns the item, as in the texts; empty for most
    // What the player reads: all windows name the item by these three.
    std::string GetName(bool bBoundType = false) const;
    // "+3 환도": how all windows call an item that is enhanced so far. Only equipment has steps.
    std::string GetName(bool bBoundType, int step, AtZero zero = AtZero::Nothing) const;
    // The same within messages, questions and other sentences, which never call GetName themselves. Where the name is
    // in the colour of its rank, call GameNames::RankedItem.
    std::string NameInText(bool isBound = false, int step = 0) const;
    // What the details of all windows say about it in words, the older ones and the item book too: the description, and
    // a line for each further fact.
    std::string GetExplain() const;
    std::string GetDeed() const; // the deed that earns the item, which is also part of GetExplain; empty for most items
    int iItem_DetailType = 0;    // ItemDetailType
    int iItem_BaseType = 0;      // an ItemBaseType; lower numbers are equipment
    int iItem_ItemRank = 0;      // enum_ItemRank_Harvolen
    int GetBaseCusumGrade() const; // the rank that windows show
    std::string strItem_Sprite, strItem_Prefab;

    // --- Who can wear or use it
    int iItem_EquipType = 0; // enum_Item_EquipType
    // Its tab in the bag, the storage and the stores, among those behind the tab for everything; from 0.
    int TabInBag() const { return iItem_EquipType; }
    // What these tabs are called: keys of texts. All these windows have a tab for each.
    static constexpr std::array TabsInBag{"SYSTEM.BASIC.Equipment", "UI.BASIC.EXPEND.ITEM", "UI.STORE.KIND.OTHER"};
    int iItem_EquipLoc = 0; // ItemEquipPos_New
    bool IsEquipment() const;
    int iItem_Job = 0; // the classes that can use it, see ClassMask.h
    bool IsForClass(PCJob job) const;
    bool IsForOwnClass() const;             // whether the player's character can use it as far as classes go
    static constexpr int AllOlderJobs = 15; // the first four classes, by which tables mean all
    int iItem_UseLimitLevel = 0;            // the level from which it can be used
    bool IsAboveOwnLevel() const;           // whether the player's level is too low for that
    // Why the player can't wear this piece of equipment now, as protocol/WearTerms.h says it; null if he can.
    const char* WhyNotWear() const;
    const char* WhyNotWear(PCJob as) const; // the same if he were of that class
    bool SuitsPlayer() const;               // whether he can wear it now; of anything else, whether it is for his class
    int iItem_RegistLimitLevel = 0;         // the level from which it can lie in a quick slot
    int iItem_AutoQuickSlot = 0;            // 1: a quick slot can use it by itself

    // --- Stats and effects
    Dictionary<int, List<int>> dicItem_Stats; // by Item_Option: the values for each enhancement, from 0 on
    int iFirstStat = -1;                      // the stat that the row names first, which enhancements raise; -1: none
    int iSpecialIndex = 0;                    // finds the item's rows in other tables; 0: it has none
    bool CheckUseAddInfo() const;             // whether TextData_EnchantAddInfo has extra effects for it
    // Whether its unique effects come from TextData_SpecialItemCreationInfo, not from TextData_ItemCreationInfo.
    bool CheckUniqueIndexUseSpecialTextData() const;
    bool CheckCanPotionRegist() const; // whether it restores life or energy
    bool IsBuffItem() const;           // a food or a charm: its buff takes the place of others like it
    bool IsUsedSeveralAtATime() const; // whether one request can use several of a stack
    int iItem_SetInfoID = 0;           // its set (TextData_SetItemInfo_New); 0: none
    int iItem_DurationTime = 0;        // how long its effect lasts, in milliseconds
    int iOverLabGroupNum = 0;          // buffs of items with the same number replace each other; 0: they replace none
    float Pause() const;               // the seconds until it can be used again
    int iItem_ReuseTime = 0;           // see Pause; in milliseconds
    int iItem_ShareReuseTime = 0;      // the group of items that wait together
    int iItem_SafeUpgrade = 0;         // below 0: it can't be enhanced
    int _i32Durability = 0;            // always 0: the table has no column for it

    // --- Owning it
    int iItem_OverlapMaxCnt = 0; // how many can lie in one place of the bag
    int iItem_Weight = 0;
    // 0: it can be kept for ever. When an owned item ends, the server says with the item.
    int iItem_UsageType = 0, iItem_UsageTime = 0;
    bool Expires() const { return iItem_UsageType != 0; } // it disappears some time after the player got it
    uint32_t iItem_DealType = 0;                          // bits of ItemDeal: what may be done with it
    int iItem_SellingType = 0, iItem_SellingPrice = 0;    // the kind of store that buys it, and what it pays
    int _iCanScraps = 0;                                  // see CanBeTakenApart
    bool CanBeTakenApart() const { return _iCanScraps == 1; }
    int iItem_GetType = 0;                   // bits of ItemSource (ItemSource.h)
    int _iMakeMainTab = 0, _iMakeSubTab = 0; // not 0: the item's details have a button that leads to its recipe
    Dictionary<int, int> dicItem_Point;      // what it is worth in the jar of alchemy, by enhancement
    int iItem_UseSuJib = 0;                  // 1: collections take it
    int iItem_Broadcast = 0;                 // 1: all are told when somebody finds or makes it
    int iItem_UseLog = 0;                    // not used
    int _i32Client_ETCOption = 0;            // bits, numbered as enum_Item_ETC_Option says
    int Get_ETCOption_Value(enum_Item_ETC_Option e_Item_ETC_Option) const; // that bit of _i32Client_ETCOption, or 0
};

class TextData_ItemInfo {
public:
    using Row = _TextData_ItemInfo_New;
    using StatLines = Dictionary<int, Item_GetStr_Diff>; // by stat

    bool ReadTextData(std::string_view text);
    const Row* Find(int index) const { return m_dicTextData_ItemInfo_New.Get(index); } // null if the table lacks it

    // --- Names, ranks, classes (TextData_ItemInfo_Names.cpp)
    std::string GetItemName(int _index, bool boundType = false, int reinforce = 0) const;
    std::string NameInText(int index) const; // see there; empty for an unknown item
    std::string GetItemRank(int _index) const;
    std::string GetItemExplian(int index) const;
    int GetItemClassType(int _iIndex) const;       // an ItemClassType; -1 for no row
    std::string GetItem_GetType(int _index) const; // the ways to get it, as ItemSource.h names them
    std::string GetItem_Job(int _index) const;     // who can use it: "검객 / 궁수"
    static std::string GetItemJob(int iJob); // the same for a number like iItem_Job, in the older form: "검객/궁수"
    int GetItemIndex(const std::string& strName) const; // "_" in the name stands for a blank; -1: no such item
    static std::string GetRankText(int Rank);
    // The colour of a rank, and the tag that begins a text in this colour. New windows take these two.
    static Color GetItemColor(int itemRank);
    static std::string GetItemHexColorCodes(int itemRank);
    // The same from the palette of texts, which has no colour for the last rank: it is white there. The second one
    // takes an item, not a rank.
    static Color GetColorWithRank(int _Rank);
    std::string GetColorBaseOnItemRank(int _index) const;
    // Background pictures for a rank: in announcements, behind an item's icon, and behind its name.
    static std::string GetClassBgName(int setClass);
    static std::string GetBackGround_SpriteString_Rank(int Rank);
    static std::string GetTextBackGround_SpriteString_Rank(int Rank) { return GetBackGround_SpriteString_Rank(Rank); }
    static std::string GetString_DetailType(int itemDetailtype);
    static std::string GetString_DetailType(ItemDetailType itemDetailType) {
        return GetString_DetailType(static_cast<int>(itemDetailType));
    }
    // The lines of the description that say whether an item can be traded, sold (and for how much) and stored.
    static std::string GetItemExchangel(int iDeal);
    static std::string GetItemSell(int iDeal, int price);
    static std::string GetItemWarehouse(int iDeal);
    // "12": what a store pays, or that it doesn't take the item. price: ItemRules::SoldFor
    static std::string SellingPriceText(int64_t price);

    // --- What may be done with an item, and which stones enhance it (TextData_ItemInfo_Rights.cpp)
    // Whether it may be sold, traded, stored or deleted follows from protocol/ItemRights.h. For an owned item ask
    // ItemLiveData_New.
    DealtThing AsDealt(int index, bool isBound) const;
    bool IsCanSellItem(int iItemIndex, bool IsBound) const;
    bool IsCanTradeItem(int iItemIndex, bool IsBound) const;
    bool IsCanWorldTradeItem(int iItemIndex, bool IsBound) const;
    bool IsCanStorageItem(int iItemIndex) const;
    bool IsCanDeleteItem(int iItemIndex) const;
    bool IsCanUpgradeItem(int iItemIndex) const;             // whether it can be enhanced
    bool SellTypeCheck(int iItemIndex, int iShopType) const; // whether that kind of store buys it
    // Whether the item only works in sieges, on the map of a castle, and the player isn't there. For items of any kind;
    // the two below it say the opposite, whether it works here: one for potions, one for buff items.
    bool IsKeptForSiege(int iItemIndex) const;
    bool IsCanCastlePotion(int iItemIndex) const;
    bool IsCanCastleBuffItem(int iItemIndex) const;
    int GetSpecialExchangeItemIndex() const; // the ticket that a sale with a password uses up; 0: there is none
    // The stone that enhances such items; bOverUpgrade asks for the one beyond the usual limit. 0: there is none.
    enum EnchantMatterType { ForEquipment, ForRings };
    int GetEnchantMatterIndex(int iType, bool bOverUpgrade) const;
    int GetOptionTradeMatterIndex(int iRank) const; // the stone that draws new options for equipment of that rank

    // --- Buffs that replace each other (TextData_ItemInfo_Buffs.cpp)
    // What the player's character already has when he uses this item.
    bool OverLapIndexCheckBuff(int index) const;    // the buff of the same item
    bool OverLapBuffGroupNumCheck(int index) const; // a buff of the same group, which this item replaces
    void OverLapBuffIndexChange(int index) const;   // removes that buff, if there is one
    // The item of that buff; -1: there is none. Ask OverLapBuffGroupNumCheck first, as 0 counts as a group here.
    int OverLapBuffGroupNumber(int index) const;
    int BetterBuff(int index) const; // the item whose buff is of the same kind, but of a better rank; 0: there is none
    bool BuffRankCheck(int index) const { return BetterBuff(index) != 0; }
    bool OverLapGroupNumCheck(int index) const; // a short effect of the same group

    // --- Stats and effects as texts (TextData_ItemInfo_Stats.cpp)
    // "공격속도 + 3%", or "공격속도%" if the value is empty.
    static std::string GetItem_Stat(int statIndex, const std::string& Value);
    // The name of a stat, alone or with its value, as a text or written into labels.
    static std::string GetStatData(int iStatIndex);
    static std::string GetStatData(int iStatIndex, int iStatValue);
    static void GetStatData(int iStatIndex, int iStatValue, const Ref<Text>& Text_Stat);
    static void GetStatData(int iStatIndex, int iStatValue, const Ref<Text>& Text_Stat, const Ref<Text>& Text_Value);
    // "name: value" of a stat in the numbering of the older item tables (OtherStat), or its name if the value is below
    // 0. Some are called differently on potions, so it takes the item (index), too.
    static std::string GetStatName(int iStat, int var, int index);
    // The text with that key. Value1 replaces "$" in it, Value2 replaces "@".
    static std::string GetUI_ItemInfo(const std::string& FindValue, const std::string& Value1,
                                      const std::string& Value2);
    // In all these the quality goes from 1, the best, to 5; 0 counts as the best, too.
    // A stat of the item as the market shows it: its value without enhancement, and what the enhancement adds.
    std::pair<int, int> GetItem_EffectValue_int32(int itemindex, int EffectIndex, int _Reinforce, int Quality) const;
    // The item's first stat with its value; for items without stats their kind.
    std::string GetItem_BaseEffectExplain(int i32ItemIndex, int i32Reinforce, int i32Quality) const;
    // All stats of an item. AddHitrate: with the evasion that a necklace has by itself, which is always 0 at present
    // (ItemLiveData_New::HitRate).
    StatLines GetItem_StatDiff_New(int itemindex, int Quality, int UpgradeValue) const;
    StatLines GetItem_StatDiff_New(const ItemLiveData_New& livedata, bool AddHitrate) const;
    // Sorts stats into the order in which windows show them.
    static List<int> GetSortCritical(const List<int>& list_Target);
    static Dictionary<int, int> GetSortCritical(const Dictionary<int, int>& dic_Target);

    Dictionary<int, Row*> m_dicTextData_ItemInfo_New;
    // The stones that enhance items, and those that draw new options.
    Dictionary<int, Row*> m_dicTextData_ItemInfoEnchant, m_dicTextData_ItemInfoCreation;
    int _iEnchantLuckyItemIndex = 0; // the charm that protects items while they are enhanced
    List<int> List_EnchantCashIndex; // the stone that enhances rings, and behind it others for crafting

private:
    void Sort(Row* row);
};

const TextData_ItemInfo& Items(); // short for TextDataHolder::GetTextData_ItemInfo()
const _TextData_ItemInfo_New* ItemRowOf(const std::shared_ptr<ItemLiveData_New>& item); // null without an item
