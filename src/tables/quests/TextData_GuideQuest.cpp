/*
 * Loads the table of guides and finds the guide for a kind of player. The reader files each row
 * under its index twice, once alone and once in a list, and the search by kind goes through the
 * lists. It therefore depends on the index being the kind plus 1.
 */
#include "tables/quests/TextData_GuideQuest.h"

#include "engine/Log.h"
#include "tables/TableReader.h"

TextData_GuideQuest& TextDataHolder::GetTextData_GuideQuest() {
    return Held<TextData_GuideQuest>();
}
static const TableResource guideQuest("Harvolen_GuideQuest", TextDataHolder::GetTextData_GuideQuest,
                                      &TextData_GuideQuest::ReadTextData);

bool TextData_GuideQuest::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* guide = NewRow<Row>();
        row.Read(0, guide->iGuideQuestIndex, guide->strGuideQuestGuideName, guide->iGuideQuestGuideType,
                 guide->iGuideQuestGuideTarget, guide->iGuideQuestStartTime, guide->iGuideQuestEndTime);
        // A row that breaks the rule is logged but still stored. Kind 2 with index 5 is filed
        // under 5, while the search for kind 2 opens list 3 and misses it.
        if (guide->iGuideQuestIndex != guide->iGuideQuestGuideType + 1)
            Log::Error("Guide {} isn't found: its index has to be its kind plus 1", guide->iGuideQuestIndex);
        m_dicTextData_GuideQuest.Add(guide->iGuideQuestIndex, guide);
        m_dicTextData_GuideQuestMapping.Ensure(guide->iGuideQuestIndex).Add(guide);
    });
}

const _TextData_GuideQuest* TextData_GuideQuest::GetTextDataGuideQuest_GuideType_Data(int iGuideType) const {
    const auto* guides = m_dicTextData_GuideQuestMapping.Find(iGuideType + 1);
    if (!guides) return nullptr;
    for (const Row* guide : *guides)
        if (guide->iGuideQuestGuideType == iGuideType) return guide;
    return nullptr;
}
