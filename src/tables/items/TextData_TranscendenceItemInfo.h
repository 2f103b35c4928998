// Items that can be turned into better ones, and what it costs to repair a damaged item.
#pragma once

#include "engine/Containers.h"

class _TextData_TranscendenceItemInfo {
public:
    static constexpr int Surely = 1'000'000; // the chance of something that always succeeds

    int iIndex = 0;
    int iType = 0, iDetailTab = 0; // not used
    int iJob = 0;                  // the class that can use the result
    // The item that is turned, and the better one. A try also takes two others, see protocol/TranscendenceOffer.h: a
    // success uses them up, and by a failure they lose steps of their enhancement.
    int iMainItemIndex = 0, iSuccessIndex = 0;
    int MaterialIndex = 0, MaterialCount = 0, iMoney = 0; // the materials and coins that a try costs, too
    int iSuccessPercent = 0;                              // the chance, as a part of Surely
    int SubItemValue = 0;                                 // the least enhancement of the two others
    int FailDecrease = 0;                                 // how many steps each of them loses by a failure
    bool Broadcast = false;                               // a success is announced to everybody

    double Chance() const { return static_cast<double>(iSuccessPercent) / Surely; }
};

class TextData_TranscendenceItemInfo {
public:
    using Row = _TextData_TranscendenceItemInfo;

    bool ReadTextData(std::string_view text);
    // The rows by the kind of the better item. Of each kind, those for low ranks come first, and those of the cash
    // shop last.
    Dictionary<int, List<Row*>> SetMapping() const;
    // Whether an item of the second kind can be used up for one of the first kind (ItemDetailType): any weapon for a
    // weapon, otherwise the same kind.
    static bool CheckParts(int MainItem, int MaterialItem);

    Dictionary<int, Row*> m_dicTranscendenceItemInfo;
};

class _TextData_Restoration {
public:
    static constexpr int Surely = 1'000'000; // the chance of a repair that always succeeds

    int iIndex = 0, iRank = 0;
    int iItemIndex = 0; // 0: another item like the damaged one
    int iValue = 0;     // how many of these items a repair takes
    int iSuccess = 0;   // the chance, as a part of Surely
    double Chance() const { return static_cast<double>(iSuccess) / Surely; }
};
class TextData_Restoration {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_Restoration*> m_dicTextData_Restoration;
    Dictionary<int, Dictionary<int, _TextData_Restoration*>> m_dicTextData_RankData; // by rank and index
};
