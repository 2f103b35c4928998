#include "tables/quests/TextData_GuideMissionInfo.h"

#include "game/GameMain.h"
#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_GuideMissionInfo& TextDataHolder::GetTextData_GuideMissionInfo() {
    return Held<TextData_GuideMissionInfo>();
}
static const TableResource guideMissionInfo("Harvolen_GuideMissionInfo", TextDataHolder::GetTextData_GuideMissionInfo,
                                            &TextData_GuideMissionInfo::ReadTextData);

bool TextData_GuideMissionInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Type1 = 12 };
        auto* mission = NewRow<Row>();
        row.Read(0, mission->iGuideMissionIndex, mission->iGuideMissionGuideType, mission->iGuideMissionSubIndex,
                 mission->iGuideMissionOpenWeek, mission->iGuideMissionQuestType, mission->iGuideMissionGoalPoint,
                 mission->iGuideMissionQuestInfo, mission->iGuideMissionQuestTarget, mission->iGuideMissionQuestValue,
                 mission->iGuideMissionQuestInclu);
        const int index = mission->iGuideMissionIndex;
        mission->strGuideMissionName =
            Localization::Translate(fmt::format("TextData.GuideMissionInfo.QuestName.{}", index));
        mission->strGuideMissionDesc =
            Localization::Translate(fmt::format("TextData.GuideMissionInfo.QuestDesc.{}", index));
        row.Read(Type1, mission->iGuideMissionRewardType1, mission->iGuideMissionRewardIndex1,
                 mission->iGuideMissionRewardAmount1, mission->iGuideMissionRewardType2,
                 mission->iGuideMissionRewardIndex2, mission->iGuideMissionRewardAmount2,
                 mission->iGuideMissionRewardType3, mission->iGuideMissionRewardIndex3,
                 mission->iGuideMissionRewardAmount3, mission->iGuideMissionQuestUIinfo);
        const auto keep = [&](Dictionary<int, Row*>& rows, Weeks& weeks) {
            rows.Add(index, mission);
            weeks.Ensure(mission->iGuideMissionOpenWeek).Add(mission);
        };
        switch (mission->iGuideMissionGuideType) {
        case 0: keep(m_dicTextData_NormalGuideMissionInfo, m_dicTextData_NormalGuideMissionInfoMapping); break;
        case 1: keep(m_dicTextData_NewbeGuideMissionInfo, m_dicTextData_NewbeGuideMissionInfoMapping); break;
        case 2: keep(m_dicTextData_ReturnGuideMissionInfo, m_dicTextData_ReturnGuideMissionInfoMapping); break;
        default: break;
        }
    });
}

auto TextData_GuideMissionInfo::GetDicTextData_GuideMissionInfoMapping() const -> const Weeks* {
    switch (Game().iGuideQuestUserType) {
    case 0: return &m_dicTextData_NormalGuideMissionInfoMapping;
    case 1: return &m_dicTextData_NewbeGuideMissionInfoMapping;
    case 2: return &m_dicTextData_ReturnGuideMissionInfoMapping;
    default: return nullptr;
    }
}
