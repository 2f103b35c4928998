// All items of the game: what they are called, what kind they are, what they give and what may be done with them.
// Windows may ask with any index; one that no row has gets an empty text, false, 0 or -1.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class ItemLiveData_New;
class Item_GetStr_Diff;
class Text;
enum class ItemDetailType : int32_t;
enum class enum_Item_ETC_Option : int32_t;

class _TextData_ItemInfo_New {
public:
    std::string GetName(bool bBoundType) const;
    std::string GetExplain() const; // as a label shows it
    std::string GetDeed() const;    // what brings it, which its explanation tells, too; empty for most
    int Get_ETCOption_Value(enum_Item_ETC_Option e_Item_ETC_Option) const; // the bit's own value
    bool CheckCanPotionRegist() const;                                     // a potion for life or energy
    bool CheckUseAddInfo() const;                                          // grows by the table of enchantment bonuses
    int CheckUniqueIndexUseSpecialTextData() const;                        // 1: its unique effects are special ones
    int GetBaseCusumGrade() const;                                         // the rank that is shown
    bool IsEquipment() const;                                              // it is worn
    bool IsAboveOwnLevel() const;                                          // the own character can't use it yet

    int iItem_Index = 0;
    std::string strItem_Name, strItem_Explain;
    std::string strItem_Deed; // that brings it, as the table writes it; empty for most
    int iItem_EquipType = 0;  // enum_Item_EquipType
    int iItem_EquipLoc = 0, iItem_BaseType = 0;
    int iItem_DetailType = 0; // ItemDetailType
    int iItem_ItemRank = 0;   // enum_ItemRank_Harvolen
    std::string strItem_Sprite, strItem_Prefab;
    int iItem_Job = 0; // bits of ItemJob
    int iItem_UseLimitLevel = 0, iItem_RegistLimitLevel = 0;
    int iSpecialIndex = 0;                    // its key in other tables; 0 none
    Dictionary<int, List<int>> dicItem_Stats; // by Item_Option: the value at each enhancement
    int iFirstStat = -1;
    int iItem_OverlapMaxCnt = 0, iItem_Weight = 0;
    int iItem_ReuseTime = 0, iItem_ShareReuseTime = 0; // milliseconds; the group that cools down together
    int iItem_DurationTime = 0;                        // milliseconds
    int iItem_UsageType = 0, iItem_UsageTime = 0, iItem_SellingType = 0, iItem_SellingPrice = 0;
    uint32_t iItem_DealType = 0; // bits of ItemDeal
    int iItem_SetInfoID = 0, iItem_AutoQuickSlot = 0;
    int iItem_GetType = 0; // bits of ItemSource (ItemSource.h)
    int iItem_Broadcast = 0, iItem_UseLog = 0, iItem_UseSuJib = 0;
    int iItem_SafeUpgrade = 0; // below 0 it can't be enhanced
    int iOverLabGroupNum = 0;  // buff items of one group replace each other; 0 none
    int _i32Durability = 0, _i32Client_ETCOption = 0;
    Dictionary<int, int> dicItem_Point;
    int _iMakeMainTab = 0, _iMakeSubTab = 0, _iCanScraps = 0;
    bool CanBeTakenApart() const { return _iCanScraps == 1; }
    bool Expires() const { return iItem_UsageType != 0; } // some time after the player has got it
};

class TextData_ItemInfo {
public:
    using Row = _TextData_ItemInfo_New;
    using StatLines = Dictionary<int, Item_GetStr_Diff>; // by stat

    bool ReadTextData(std::string_view text);
    const Row* Find(int index) const { return m_dicTextData_ItemInfo_New.Get(index); } // null without a row

    // --- Names, ranks, classes (TextData_ItemInfo_Names.cpp)
    std::string GetItemName(int _index, bool boundType = false, int reinforce = 0) const;
    std::string GetItemRank(int _index) const;
    std::string GetItemExplian(int index) const;
    int GetItemClassType(int _iIndex) const;              // an ItemClassType; -1 for no row
    int GetItemClassType_OptionChange(int _iIndex) const; // the same for the drawing of options, with other classes
    std::string GetItem_GetType(int _index) const;
    std::string GetItem_Job(int _index) const; // who can use it: "검객 / 궁수"
    static std::string GetItemJob(int iJob);   // the same for bits of ItemJob, without blanks: "검객/궁수"
    int GetItemIndex(const std::string& strName) const;
    static std::string GetRankText(int Rank);
    // The colour of a rank, and the tag that gives it to a text.
    static Color GetItemColor(int itemRank);
    static std::string GetItemHexColorCodes(int itemRank);
    // The same, but white for rank 7 and for unknown ones; the tag is that of an item.
    static Color GetColorWithRank(int _Rank);
    std::string GetColorBaseOnItemRank(int _index) const;
    // The pictures behind what has a rank: in news of it, behind its icon, and behind its name.
    static std::string GetClassBgName(int setClass);
    static std::string GetBackGround_SpriteString_Rank(int Rank);
    static std::string GetTextBackGround_SpriteString_Rank(int Rank) { return GetBackGround_SpriteString_Rank(Rank); }
    static std::string GetString_DetailType(int itemDetailtype);
    static std::string GetString_DetailType(ItemDetailType itemDetailType) {
        return GetString_DetailType(static_cast<int>(itemDetailType));
    }
    // Whether it can be traded, sold (for how much) and stored.
    static std::string GetItemExchangel(int iDeal);
    static std::string GetItemSell(int iDeal, int price);
    static std::string GetItemWarehouse(int iDeal);

    // --- What may be done with it, and what serves an enhancement (TextData_ItemInfo_Rights.cpp)
    bool IsCanSellItem(int iItemIndex, bool IsBound) const;
    bool IsCanTradeItem(int iItemIndex, bool IsBound) const;
    bool IsCanWorldTradeItem(int iItemIndex, bool IsBound) const;
    bool IsCanStorageItem(int iItemIndex) const;
    bool IsCanDeleteItem(int iItemIndex) const;
    bool IsCanUpgradeItem(int iItemIndex) const;
    bool SellTypeCheck(int iItemIndex, int iShopType) const;
    bool IsCanCastlePotion(int iItemIndex) const;
    bool IsCanCastleBuffItem(int iItemIndex) const;
    int GetSpecialExchangeItemIndex() const;
    // The usual stone, or that for steps beyond the limit; 0 without one. The types are also the tabs of the bag in the
    // window of enhancements.
    enum EnchantMatterType { ForEquipment, ForRings };
    int GetEnchantMatterIndex(int iType, bool bOverUpgrade) const;
    int GetOptionTradeMatterIndex(int iRank) const; // what draws the options of such equipment anew

    // --- Buffs of one group (TextData_ItemInfo_Buffs.cpp)
    // What the own character has on already when it uses the item:
    bool OverLapIndexCheckBuff(int index) const;    // the same buff
    bool OverLapBuffGroupNumCheck(int index) const; // one of its group
    int OverLapBuffGroupNumber(int index) const;    // by which item; -1 none
    void OverLapBuffIndexChange(int index) const;   // takes that one off
    bool BuffRankCheck(int index) const;            // a better one of its kind
    bool OverLapGroupNumCheck(int index) const;     // a short effect of its group

    // --- Stats and effects as texts (TextData_ItemInfo_Stats.cpp)
    static std::string GetStatName(int iStat, int var, int index);
    // "공격속도 + 3%"; without a value "공격속도%".
    static std::string GetItem_Stat(int statIndex, const std::string& Value);
    static std::string GetStatData(int iStatIndex);
    static std::string GetStatData(int iStatIndex, int iStatValue);
    static void GetStatData(int iStatIndex, int iStatValue, const Ref<Text>& Text_Stat);
    static void GetStatData(int iStatIndex, int iStatValue, const Ref<Text>& Text_Stat, const Ref<Text>& Text_Value);
    // The text of a key, with the values in the places of "$" and "@".
    static std::string GetUI_ItemInfo(const std::string& FindValue, const std::string& Value1,
                                      const std::string& Value2);
    std::pair<int, int> GetItem_EffectValue_int32(int itemindex, int EffectIndex, int _Reinforce, int Quality) const;
    // What its first stat gives; for items without one their kind.
    std::string GetItem_BaseEffectExplain(int i32ItemIndex, int i32Reinforce, int i32Quality) const;
    StatLines GetItem_StatDiff_New(int itemindex, int Quality, int UpgradeValue) const;
    StatLines GetItem_StatDiff_New(const ItemLiveData_New& livedata, bool AddHitrate) const;
    // In the order in which stats are shown.
    static List<int> GetSortCritical(const List<int>& list_Target);
    static Dictionary<int, int> GetSortCritical(const Dictionary<int, int>& dic_Target);

    Dictionary<int, Row*> m_dicTextData_ItemInfo_New;
    Dictionary<int, Row*> m_dicTextData_ItemInfoEnchant, m_dicTextData_ItemInfoCreation; // stones for both
    int HpPotion = -1, _iEnchantLuckyItemIndex = 0;
    List<int> List_EnchantCashIndex;

private:
    void Sort(Row* row);
    bool MayDo(int index, uint32_t right, bool isBound) const;
};

const TextData_ItemInfo& Items(); // the table

// Items that code knows by their number.
constexpr int CharacterPlace = 14009; // opens a further place for a character
