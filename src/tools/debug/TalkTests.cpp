// Tests of talks. The first number is an NPC or a line.
#include "tools/debug/DeveloperTests.h"

#include "game/GameMain.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/quests/OlderTalks.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

static void Daily_NPCTalk(TestPage& page) {
    UIManager::instance->Daily_NPCTalk(page.Number(0));
}
// Tells that line and the next one as two talks in a row.
static void TellInRow(TestPage& page) {
    NpcTalkUIContainer::TempTalkContainer row;
    row.NpcTalkIndex = {page.Number(0), page.Number(0) + 1};
    row.delegate_NpcTalkComleteEnd = {&page, [&page] { page.Tell("TempTalkContainer"); }};
    UIManager::instance->NpcTalkUIContainer_->MainQuestRewardNpcTalk_ConfirmRecive(false, false, row);
}
static void NpcTalkProcess(TestPage& page) {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<NPC> npc = object.As<NPC>(); npc && npc->npcInfo && npc->npcInfo->Index == page.Number(0))
            return OlderTalks::NpcTalkProcess(page.Number(0), unique);
    page.Tell(fmt::format("NPC {}", page.Number(0)));
}

static void TestValue() {
    const Ref<NpcTalkUIContainer> talk = GameMain::Instance && Game().PlayUIManager_
                                             ? Game().PlayUIManager_->NpcTalkUIContainer_
                                             : Ref<NpcTalkUIContainer>();
    if (!talk) return;
    constexpr int Farewell = 3001; // "I'll take you outside", as the player is told at the end of a dungeon
    talk->NpcTalkStart_Many({Farewell}, [] { Game().networkMain->Daily_Dungeon_Out(); });
}

static const DeveloperTests talks("TalkTests", {{"일일 던전 대화 (NPC)", Daily_NPCTalk},
                                                {"이어지는 대화 (대사)", TellInRow},
                                                {"예전 대화 (NPC)", NpcTalkProcess},
                                                {"대화 시험", TestValue}});
