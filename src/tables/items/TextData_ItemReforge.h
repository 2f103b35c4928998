// Which items can be reforged, and what each step adds to up to three of their stats.
#pragma once

#include "engine/Containers.h"
#include "game/texts/StatFuntion.h"

class ItemLiveData_New;
enum class DictionaryType : int32_t;

// Of one item, rank and quality.
class ReforgeData {
public:
    struct Steps {
        int Stat = -1;
        Dictionary<int, int> Values; // by step
    };

    // The stat, a step and what the stat has there.
    void AddValue(DictionaryType _Type, int _i32AblityKey, int _i32AddKey, int _i32AddValue);
    const Steps* GetDictionary(DictionaryType _Type) const; // null for another type

    Steps dic_Stat_First, dic_Stat_Second, dic_Stat_Third;
};

class TextData_ItemReforge {
public:
    bool ReadTextData(std::string_view text);
    bool ItemTypeCheck(int _i32ItemType) const { return list_ItemType.Contains(_i32ItemType); }
    bool ItemIndexCheck(int _i32ItemIndex) const { return dic_ItemreforgeData.Contains(_i32ItemIndex); }
    // An item is reforged no further than it is enhanced, and than the table goes. These two find out whether its steps
    // are sound: one that has just reached its limit is still offered. HasStepLeft tells whether it can go on.
    bool ItemMaxForgeCheck(const ItemLiveData_New& item) const;
    bool ItemCurForgeCheck(const ItemLiveData_New& item) const;
    static bool HasStepLeft(const ItemLiveData_New& item);
    const ReforgeData* GetReforgeData(int _i32ItemIndex, int _i32ItemGrade, int _i32ItemQuality) const;
    static int GetReforgeData_Value(const ReforgeData& _Data, int _i32CurVal, DictionaryType _Type); // -1 without one
    static int GetReforgeData_Stat(const ReforgeData& _Data, DictionaryType _Type);
    // What an item has of its reforging, by stat. The last number is the step to which it has been reforged.
    StatFuntion::Stats GetItem_StatDiff_New(int itemindex, int Quality, int _i32BasicValue) const;
    // Also by how much better than others of its kind a weapon hits, or a necklace lets its wearer avoid blows.
    StatFuntion::Stats GetItem_StatDiff_New(const ItemLiveData_New& livedata, bool AddHitrate) const;

    List<int> list_ItemType;
    int iMaxForgeCount = 0;
    Dictionary<int, Dictionary<int, Dictionary<int, ReforgeData>>> dic_ItemreforgeData; // by item, rank and quality
};

// What one step costs.
struct ReforgeRateData {
    int _i32ConsumeItem = 0, _i32ConsumeItemCount = 0;
    uint32_t _ui32ConsumeCost = 0;
};

class TextData_ItemReforgeRate {
public:
    bool ReadTextData(std::string_view text);
    // The second number is the step to reach.
    const ReforgeRateData* GetReforgeRateData(int _i32ItemGrade, int _i32ItemQuality) const;
    int GetReforgeConsumeItem(int _i32ItemGrade, int _i32ItemQuality) const; // -1 without one

    Dictionary<int, Dictionary<int, ReforgeRateData>> dic_ReforgeRateData;
};
