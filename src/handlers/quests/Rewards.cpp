// All quests after the sign-in, rewards that are taken together, and missions that begin again.
#include "handlers/quests/QuestPackets.h"

#include "engine/Log.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Quests.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/quests/MissionWindows.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/tutorial/TutorialEditor.h"

void QuestPackets::ReceiveMyQuestInfo(const SP_MyQuestInfo& packet) {
    Game().SetMyQuestInfo(packet);
    Game().networkMain->bLoadWait = false; // lets the map go on loading: it has waited for the quests
}

void QuestPackets::ReceiveAllReward(const SP_ALL_PROCESS_REWARD& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    const auto& values = packet._i64RewardValue;
    const auto money = [&](int place) { return static_cast<uint32_t>(values[place]); };
    const Dictionary<enum_CostType, uint32_t> dic_rewardGoods{{enum_CostType::Coin, money(packet.Coins)},
                                                              {enum_CostType::Gold, money(packet.Gold)},
                                                              {enum_CostType::Silver, money(packet.Silver)}};
    if (const auto window = UIManager::instance->Find<UICon_Quest>(enum_UICon::UICon_Quest))
        window->AllReceiveResult(ListOf(packet._stRewardItemInfo), packet._i32RewardProcessType, dic_rewardGoods,
                                 values[packet.Experience]);
}

// Whether this mission was paid, and the client knows it and the next one of its chain. If not, the log tells why.
static bool IsPaid(const Struct_RewardData& result) {
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    const int mission = result._iIndex, next = result._iNextIndex;
    const bool isPaid = result._bResult;
    const bool isHeld = Game().dicQuest_Achieve.Get(mission) != nullptr;
    const bool isKnown = missions.Find(mission), isNextKnown = next == 0 || missions.Find(next);
    if (!isHeld)
        Log::Error("UICon_Mission _  RewardAll_Result_Process  - Error : 지금 등록되있지 않은 인덱스 받음 {}", mission);
    else if (!isPaid)
        Log::Info("결과 실패 기록 {} / ", mission);
    else if (!isKnown)
        Log::Error("UICon_Mission _  RewardAll_Result_Process  - Error : 텍스트 데이터에 없는 인덱스 값 받음 {}",
                   mission);
    else if (!isNextKnown)
        Log::Error(
            "UICon_Mission _  RewardAll_Result_Process  - Error : 텍스트 데이터에 없는 다음 업적 인덱스 값 받음 {}",
            next);
    return isHeld && isPaid && isKnown && isNextKnown;
}
static void PutNextInPlace(int mission, int next) { // next: 0 if it was the last one
    auto& records = Game().dicQuest_Achieve;
    const auto record = records[mission];
    records.Remove(mission);
    if (next == 0) return;
    record->QuestStart(next, 0);
    records.Set(next, record);
}
static void RewardAll_Result_Process(const Dictionary<int, std::shared_ptr<Struct_RewardData>>& Data) {
    Dictionary<int, int> nextOf; // by mission, the one that replaces it, or 0
    for (const auto& [mission, result] : Data) {
        if (!IsPaid(*result)) continue;
        PutNextInPlace(mission, result->_iNextIndex);
        nextOf.Add(mission, result->_iNextIndex);
    }
    MissionWindows::ShowPaid(nextOf);
}
// Rewards that the server has given without being asked, several at once. They can take more than one message.
void QuestPackets::ReceiveAchiveReward(const SP_ACHIEVE_REWARD& packet) {
    auto& results = Game()._Dic_RewardDataSet;
    for (int i = 0; i < packet.iIdx.Count(); ++i) {
        const int mission = packet.iIdx[i];
        if (mission == 0) continue; // unused places of the message
        if (results.Contains(mission))
            Log::Error("UICon_Mission _  RewardAll_Result  - Error : 서버에서 같은 인덱스 결과 받은듯? ");
        else
            results.Add(mission, std::make_shared<Struct_RewardData>(
                                     Struct_RewardData{mission, packet.iResult[i] == 0, packet.iNextIdx[i]}));
    }
    if (!packet.bNext) RewardAll_Result_Process(std::exchange(results, {}));
    News::Tell(Refresh::Badges, enum_UICon::UICon_Quest);
}

// The end of a week is also the end of a day, and the end of a month is both.
void QuestPackets::ReceiveQuestInit(const SP_Quest_Init& packet) {
    if (packet.m_byInterval >= packet.Day && packet.m_byInterval <= packet.Month) {
        Game().QuestInit(packet.Day, ListOf(packet.iMunpaQidx));
        for (uint8_t longer = packet.Week; longer <= packet.m_byInterval; ++longer) Game().QuestInit(longer, {});
    }
    News::Tell(Refresh::Goals);
}

void QuestPackets::ReceiveTutorialSkip(const SP_TUTORIAL_SKIP& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    if (const auto tutorial = UIManager::instance->Find<TutorialEditor>(enum_UICon::Tutorial)) {
        tutorial->BreakOff();
        tutorial->LetGo();
    }
    Game().mainQuest->QuestStart(packet._iQuestIndex); // the first one after the tutorial
    News::Tell(Refresh::Goals);
    QuestTracker().ClickMainQuest();
}

static const Receives<&QuestPackets::ReceiveMyQuestInfo, &QuestPackets::ReceiveAllReward,
                      &QuestPackets::ReceiveAchiveReward, &QuestPackets::ReceiveQuestInit,
                      &QuestPackets::ReceiveTutorialSkip>
    rewardsMessages;
