// The clan's missions, which change every day.
#include "handlers/clans/ClanPackets.h"

#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "game/state/ClanMatters.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/clans/Shared.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "ui/clans/MunpaMissionCon.h"
#include "ui/clans/UICon_Munpa.h"

void ClanPackets::ReceiveMunpaMissionList(const SP_MUNPA_MISSION_LIST& packet) {
    // The table takes the new list before anything else is told, so a window or listener that
    // looks there during the calls below finds the current missions.
    TextDataHolder::GetTextData_MunpaMission().Set_MissionData(packet._MunpaMissionList);
    // The reward goes to all members, whoever takes it.
    ClanMatters::Update_Munpa(ClanMatter::MissionReward,
                              std::ranges::any_of(packet._MunpaMissionList, [](const MunpaMissionInfo& mission) {
                                  // The mark is on as soon as one entry has an index above 0, is
                                  // finished and is not yet rewarded. An entry with index 5,
                                  // _bClear true and _bReward false is enough; once _bReward is
                                  // true it no longer counts.
                                  return mission._i32Index > 0 && mission._bClear && !mission._bReward;
                              }));
    if (const auto window = ClanWindow()) window->MunpaMissionCon->MissionInfo_Receive(packet);
    News::Tell(Refresh::Goals);
}

void ClanPackets::ReceiveBangpaMissionReward(const SP_BANGPA_MISSION_REWARD& packet) {
    // A refusal ends the method before any local record is changed. A new list is asked for
    // instead.
    if (TellIfRefused(packet._i32Result))
        return Game().networkMain->BangPa_MissionList_Request(); // another member has already taken it
    const int index = packet._i32RewardIndex;
    Game().dicQuest_Munpa_New.Remove(index);
    if (const auto mission = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData.Get(index)) {
        // With _bReward set and _bClear taken back, the mission fails the test in
        // ReceiveMunpaMissionList.
        mission->_bReward = true;
        mission->_bAccepted = mission->_bClear = false;
    }
    News::Tell(Refresh::Goals);
    MunpaMissionCon::ClickReward_Receive(index);
}

void ClanPackets::ReceiveMunpaQuestReset(const SP_MUNPA_QUEST_RESET& packet) {
    TellIfRefused(packet._i32Result);
}

void ClanPackets::ReceiveMunpaQuestAccept(const SP_MUNPA_QUEST_ACCEPT& packet) {
    TellIfRefused(packet._i32Result);
    // Closes after a refusal too, and also when the clan's window is loaded but hidden.
    if (const auto window = LoadedClanWindow()) window->MunpaMissionCon->missionInfoCon->Close();
}

static const Receives<&ClanPackets::ReceiveMunpaMissionList, &ClanPackets::ReceiveBangpaMissionReward,
                      &ClanPackets::ReceiveMunpaQuestReset, &ClanPackets::ReceiveMunpaQuestAccept>
    missionsMessages;
