// The guide quest: missions for sixteen weeks, for certain players, and ten rewards for the points of these missions.
#include "handlers/quests/QuestPackets.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/News.h"
#include "game/state/GuideWeeks.h"
#include "game/state/OwnState.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "protocol/Limits.h"
#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_GuideQuest.h"

namespace {
constexpr int Weeks = SP_GUIDE_QUEST::Weeks, SlotsOfWeek = SP_GUIDE_QUEST::SlotsOfWeek;

// The slots lie flat, one week after another, so `slots` must hold at least Weeks * SlotsOfWeek
// entries; subspan doesn't check this. The lists are keyed from 1, not from 0.
void TakeMissions(std::span<const GuideQuestData> slots) {
    auto& weeks = Game().dicGuideMission;
    weeks.Clear();
    for (int week = 0; week < Weeks; ++week) {
        List<GuideQuestData>& missions = weeks.Ensure(week + 1);
        // The list with key 3, for example, is filled from week = 2, whose slots begin at 2 *
        // SlotsOfWeek. Slots with quest index 0 are empty and are left out.
        for (const GuideQuestData& slot : slots.subspan(static_cast<size_t>(week * SlotsOfWeek), SlotsOfWeek))
            if (slot.usQuestIndex != 0) missions.Add(slot);
    }
}
} // namespace

void QuestPackets::ReceiveGuideQuest(const SP_GUIDE_QUEST& packet) {
    // Only codes within this range end the handling here; with any other result the packet is read
    // as data.
    const bool isRefused = packet.i32Result >= ENUM_ALL_ERROR_GUIDE_QUEST_INVALID_USER_PARAM_ERROR &&
                           packet.i32Result <= ENUM_ALL_ERROR_GUIDE_QUEST_DISABLED_ERROR;
    if (isRefused) {
        TellRefusal(packet.i32Result);
        return;
    }
    GameMain& game = Game();
    const int kind = packet.ui32UserType;
    game.iGuideQuestUserType = kind;
    const auto* guide = TextDataHolder::GetTextData_GuideQuest().GetTextDataGuideQuest_GuideType_Data(kind);
    // A kind without a row in the table, or outside 0 to Guides - 1, leaves the guide off, but its
    // missions and points are still stored below.
    const bool isOn = guide && kind >= 0 && kind < GuideKind::Guides &&
                      IsInPeriod(guide->iGuideQuestStartTime, guide->iGuideQuestEndTime);
    OwnState<GuideWeeks>().IsOn = isOn;
    TakeMissions(ListOf(packet.stGuideQuestDataList));
    game.bIsTotalStepRewardedArr = CheckTotalStepRewardSlot(packet.ui32RewardProcess);
    game.iGuideQuestTotalStepValue = packet.ui32RewardPoint;
    if (isOn) News::Tell(Refresh::Badges, enum_UICon::UICon_GuideQuest);
    News::Tell(Refresh::Missions); // the tracker shows the points
    News::Tell(Refresh::Guide);
}

// The start belongs to the period, the end doesn't. The clock gives UTC, so it is moved ahead to
// Korean time before it is compared.
bool QuestPackets::IsInPeriod(int startTime, int endTime) {
    constexpr int Hour = 3600;
    const double now = std::floor(Clock::UtcSeconds()) + Limits::KoreaAhead * Hour;
    return startTime <= now && now < endTime;
}

List<bool> QuestPackets::CheckTotalStepRewardSlot(int ui32RewardState) {
    List<bool> taken;
    // Bit 0 stands for the first reward: 5, binary 101, marks the first and the third as taken.
    for (int step = 0; step < SP_GUIDE_QUEST::Rewards; ++step) taken.Add((ui32RewardState >> step & 1) != 0);
    return taken;
}

static const Receives<&QuestPackets::ReceiveGuideQuest> guideQuestMessages;
