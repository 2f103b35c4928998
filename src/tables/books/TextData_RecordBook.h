// The record book. It has records, which are pictures that the player completes piece by piece, and tales, which exist
// only for a time. The source file is RecordBook.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_RecordBook {
public:
    static constexpr int Record = 0, Tale = 1;

    int iIndex = 0;
    int iTabIndex = 0;                      // Record or Tale
    int iSubTabIndex = 0;                   // its place on that tab
    std::string strCompleteImg, strLineImg; // the whole picture, and the lines between its pieces
    int iRewardType = 0;                    // not used: the reward is always an item
    int iRewardIndex = 0, iRewardValue = 0; // the item for the whole picture, and its count
    uint32_t iStartTime = 0, iEndTime = 0;  // for a tale: the server times of its beginning and end
};

class TextData_RecordBook {
public:
    using Row = _TextData_RecordBook;

    bool ReadTextData(std::string_view text);
    static std::string GetSubTabName(int mainTabIdx, int subTabIdx);
    const Row* GetRecordBookByTabSub(int tabIndex, int subTabIndex) const;
    const Dictionary<int, Row*>& OnTab(int tab) const { // all records, or all tales
        return tab == Row::Record ? m_dicTextData_RecordBook_RecordInfo : m_dicTextData_RecordBook_TaleInfo;
    }

    Dictionary<int, Row*> m_dicTextData_RecordBookInfo;                                           // all, by iIndex
    Dictionary<int, Row*> m_dicTextData_RecordBook_RecordInfo, m_dicTextData_RecordBook_TaleInfo; // those of each tab
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_RecordBook_TabSub; // by tab and the tab below it
};

// An option that a piece of a record can get.
class _TextData_RecordOption {
public:
    int iIndex = 0;
    int iOptionGroup = 0;                    // the group from which a piece draws it
    int iAbilityType = 0, iAbilityValue = 0; // the stat, and its value
    int iPercent = 0;                        // the chance of this option; 1,000,000 is certain
    std::string strEffName;                  // the glow that tells its grade, see OptionGrades.h
};
class TextData_RecordOption {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_RecordOption*> m_dicTextData_RecordOptionInfo;
    Dictionary<int, List<_TextData_RecordOption*>> m_dicTextData_RecordOption_For_OptionGroup; // by group
};
