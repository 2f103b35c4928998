/*
 * Reads the guide missions and files each one by its number and by its week, separately for each
 * kind of guide. The array of places maps a kind to its two dictionaries, and both reading and
 * lookup go through it, so they can't disagree. Both dictionaries point to the same row. Lookups
 * take the kind from the player's current guide type.
 */
#include "tables/quests/TextData_GuideMissionInfo.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TableReader.h"

TextData_GuideMissionInfo& TextDataHolder::GetTextData_GuideMissionInfo() {
    return Held<TextData_GuideMissionInfo>();
}
static const TableResource guideMissionInfo("Harvolen_GuideMissionInfo", TextDataHolder::GetTextData_GuideMissionInfo,
                                            &TextData_GuideMissionInfo::ReadTextData);

// For each GuideKind the lists that hold its missions.
namespace {
using Missions = TextData_GuideMissionInfo;
struct Place {
    Dictionary<int, Missions::Row*> Missions::*Rows;
    Missions::Weeks Missions::*ByWeek;
};
// The position in this array is the GuideKind number, so the order must follow that enum.
constexpr Place places[GuideKind::Guides] = {
    {&Missions::m_dicTextData_NormalGuideMissionInfo, &Missions::m_dicTextData_NormalGuideMissionInfoMapping},
    {&Missions::m_dicTextData_NewbeGuideMissionInfo, &Missions::m_dicTextData_NewbeGuideMissionInfoMapping},
    {&Missions::m_dicTextData_ReturnGuideMissionInfo, &Missions::m_dicTextData_ReturnGuideMissionInfoMapping},
};
// Numbers outside the array give null: such a mission is filed nowhere, and such a player has no
// weeks.
const Place* PlaceOf(int guide) {
    return guide >= 0 && guide < GuideKind::Guides ? &places[guide] : nullptr;
}
} // namespace

bool TextData_GuideMissionInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Type1 = 12 };
        auto* mission = NewRow<Row>();
        // Fills columns 0 to 9. The next read starts at 12, and the names come from the
        // translations instead.
        row.Read(0, mission->iGuideMissionIndex, mission->iGuideMissionGuideType, mission->iGuideMissionSubIndex,
                 mission->iGuideMissionOpenWeek, mission->iGuideMissionQuestType, mission->iGuideMissionGoalPoint,
                 mission->iGuideMissionQuestInfo, mission->iGuideMissionQuestTarget, mission->iGuideMissionQuestValue,
                 mission->iGuideMissionQuestInclu);
        const int index = mission->iGuideMissionIndex;
        // Needs the number and value read above. For mission 7 with value 30, the key ends in
        // "QuestName.7" and "Win # fights" becomes "Win 30 fights".
        const auto textOf = [&](const char* part) { // "#" in it stands for how much the mission asks for
            return ReplaceAll(Localization::Translate(fmt::format("TextData.GuideMissionInfo.{}.{}", part, index)), "#",
                              std::to_string(mission->iGuideMissionQuestValue));
        };
        mission->strGuideMissionName = textOf("QuestName");
        mission->strGuideMissionDesc = textOf("QuestDesc");
        row.Read(Type1, mission->iGuideMissionRewardType1, mission->iGuideMissionRewardIndex1,
                 mission->iGuideMissionRewardAmount1, mission->iGuideMissionRewardType2,
                 mission->iGuideMissionRewardIndex2, mission->iGuideMissionRewardAmount2,
                 mission->iGuideMissionRewardType3, mission->iGuideMissionRewardIndex3,
                 mission->iGuideMissionRewardAmount3, mission->iGuideMissionQuestUIinfo);
        if (const Place* place = PlaceOf(mission->iGuideMissionGuideType)) {
            (this->*place->Rows).Add(index, mission);
            (this->*place->ByWeek).Ensure(mission->iGuideMissionOpenWeek).Add(mission);
        }
    });
}

// Null means either no guide or no rows for this week; callers can't tell which.
auto TextData_GuideMissionInfo::RowsOf(int week) const -> const List<Row*>* {
    const Weeks* weeks = GetDicTextData_GuideMissionInfoMapping();
    return weeks ? weeks->Find(week) : nullptr;
}
auto TextData_GuideMissionInfo::GetDicTextData_GuideMissionInfoMapping() const -> const Weeks* {
    // The type is read on each call, so a change of guide takes effect without reading the table
    // again.
    const Place* place = PlaceOf(Game().iGuideQuestUserType);
    return place ? &(this->*place->ByWeek) : nullptr;
}
