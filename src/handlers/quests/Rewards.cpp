// All quests after the sign-in, rewards that are taken together, and missions that begin again.
#include "handlers/quests/QuestPackets.h"

#include "game/News.h"
#include "game/records/Quests.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "protocol/Quests.h"
#include "protocol/enums/Quests.h"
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

void QuestPackets::ReceiveAchiveReward(const SP_ACHIEVE_REWARD& packet) {
    MissionWindows::ShowPaid(ListOf(packet.iIdx), ListOf(packet.iResult), ListOf(packet.iNextIdx), packet.bNext);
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
    QuestData_Main& story = *Game().mainQuest;
    const auto tutorial = UIManager::instance->Find<TutorialEditor>(enum_UICon::Tutorial);
    if (tutorial) tutorial->BreakOff();
    story.QuestStart(packet._iQuestIndex); // the main quest after the skip
    constexpr int AnyStep = 3;             // this quest has none to lead through; the call only frees the screen
    if (tutorial) tutorial->TutorialEnd(story.iQuestIndex, AnyStep, TutorialEditor::Happened);
    News::Tell(Refresh::Goals);
    QuestTracker().ClickMainQuest();
}

static const Receives<&QuestPackets::ReceiveMyQuestInfo, &QuestPackets::ReceiveAllReward,
                      &QuestPackets::ReceiveAchiveReward, &QuestPackets::ReceiveQuestInit,
                      &QuestPackets::ReceiveTutorialSkip>
    rewardsMessages;
