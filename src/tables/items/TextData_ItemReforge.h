// Which items can be reforged, and what each step adds to up to three of their stats.
#pragma once

#include "engine/Containers.h"
#include "game/texts/StatFuntion.h"

class ItemLiveData_New;
enum class DictionaryType : int32_t;

// What reforging adds to an item of a certain rank and quality.
class ReforgeData {
public:
    struct Steps {
        int Stat = 0;     // an Item_Option
        List<int> Values; // by step, from 0 on
        int At(int _i32CurVal) const { return Values.Has(_i32CurVal) ? Values[_i32CurVal] : 0; }
    };
    const Steps& GetDictionary(DictionaryType _Type) const;

    Steps dic_Stat_First, dic_Stat_Second, dic_Stat_Third; // the values of its three stats
};

class TextData_ItemReforge {
public:
    bool ReadTextData(std::string_view text);
    // Whether any items of that kind (ItemDetailType) can be reforged, and whether this item can.
    bool ItemTypeCheck(int _i32ItemType) const { return list_ItemType.Contains(_i32ItemType); }
    bool ItemIndexCheck(int _i32ItemIndex) const { return dic_ItemreforgeData.Contains(_i32ItemIndex); }
    // An item can't be reforged further than the table reaches, or than it is enhanced.
    bool ItemMaxForgeCheck(const ItemLiveData_New& item) const; // it isn't further than the table reaches
    bool ItemCurForgeCheck(const ItemLiveData_New& item) const; // it isn't further than it is enhanced
    static bool HasStepLeft(const ItemLiveData_New& item);      // it isn't yet as far as it is enhanced
    // Null if such an item can't be reforged. The quality is that of an owned item: 1 is the best.
    const ReforgeData* GetReforgeData(int _i32ItemIndex, int _i32ItemGrade, int _i32ItemQuality) const;
    // One of the three stats in such an entry, and its value after so many steps.
    static int GetReforgeData_Stat(const ReforgeData& _Data, DictionaryType _Type) {
        return _Data.GetDictionary(_Type).Stat;
    }
    static int GetReforgeData_Value(const ReforgeData& _Data, int _i32CurVal, DictionaryType _Type) {
        return _Data.GetDictionary(_Type).At(_i32CurVal);
    }
    // The stats that reforging adds to an item. _i32BasicValue is the number of steps that were made.
    StatFuntion::Stats GetItem_StatDiff_New(int itemindex, int Quality, int _i32BasicValue) const;
    // The same for an owned item. With AddHitrate also its own hit rate (weapons) or evasion (necklaces), which are
    // always 0 at present (ItemLiveData_New::HitRate).
    StatFuntion::Stats GetItem_StatDiff_New(const ItemLiveData_New& livedata, bool AddHitrate) const;

    List<int> list_ItemType; // the kinds of items that can be reforged
    int iMaxForgeCount = 0;  // how many steps the table has
    // By item, rank and the number that the quality has in this table (QualityInReforging).
    Dictionary<int, Dictionary<int, Dictionary<int, ReforgeData>>> dic_ItemreforgeData;
};

// What one step costs.
struct ReforgeRateData {
    int _i32ConsumeItem = 0, _i32ConsumeItemCount = 0;
    uint32_t _ui32ConsumeCost = 0; // in coins
};

class TextData_ItemReforgeRate {
public:
    bool ReadTextData(std::string_view text);
    // step: the one to reach. Null if there is no such step.
    const ReforgeRateData* GetReforgeRateData(int _i32ItemGrade, int step) const;
    // The item that the step uses up; -1 if there is no such step.
    int GetReforgeConsumeItem(int _i32ItemGrade, int step) const;

    Dictionary<int, Dictionary<int, ReforgeRateData>> dic_ReforgeRateData; // by rank and step
};
