// Tests of talks and of the older windows.
#include "tools/debug/DeveloperTests.h"

#include "engine/template/Templates.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "ui/framework/UIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/quests/OlderTalks.h"
#include "ui/older/screen/ReconnectUICon.h"
#include "ui/older/social/FriendUIContainer.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

// --- Talks. The first number is an NPC or a line

static void Daily_NPCTalk(TestPage& page) {
    // Hands the number on as it is. The lookup of the NPC and the talk itself are left to
    // UIManager.
    UIManager::instance->Daily_NPCTalk(page.Number(0));
}
// Tells that line and the next one as two talks in a row.
static void TellInRow(TestPage& page) {
    NpcTalkUIContainer::TempTalkContainer row;
    // The line after the given one follows from the number alone: 500 makes the row {500, 501}.
    row.NpcTalkIndex = {page.Number(0), page.Number(0) + 1};
    // Runs once the talks are through and writes to the page, which shows that the end was
    // reached. The lambda holds the page by reference, so the page must still exist by then.
    row.delegate_NpcTalkComleteEnd = {&page, [&page] { page.Tell("TempTalkContainer"); }};
    UIManager::instance->NpcTalkUIContainer_->MainQuestRewardNpcTalk_ConfirmRecive(false, false, row);
}
static void NpcTalkProcess(TestPage& page) {
    // The page's number is the NPC's index in its table, while the talk also needs the key of one
    // live object. So the field is searched for an object that has this index, and the first match
    // ends the search.
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
        if (const Ref<NPC> npc = object.As<NPC>(); npc && npc->npcInfo && npc->npcInfo->Index == page.Number(0))
            return OlderTalks::NpcTalkProcess(page.Number(0), unique);
    // Reached only if no live object matched; the page then names the number that was looked for.
    page.Tell(fmt::format("NPC {}", page.Number(0)));
}

// --- Older windows

// Shows the first thing that lies in the storage.
static void DetailOpen_Warehouse(TestPage& page) {
    SceneObject& layer = page.Object();
    // A window that already lies below the layer is used again, so repeated tests don't pile up
    // copies.
    Ref<InnerDetailUIContainer> details = layer.GetComponentInChildren<InnerDetailUIContainer>(true);
    if (!details) details = Templates::Make<InnerDetailUIContainer>("InnerDetailUIContainer", &layer);
    // A window that was found may be hidden, so it is switched on before it is filled.
    details->Object().SetActive(true);
    const auto& stored = Game().warehouseItems_New;
    // An empty storage has no first element to read, so 0 is passed in its place.
    details->DetailOpen_Warehouse(stored.Empty() ? 0 : stored.begin()->Key);
}
static void AcceptError() {
    Game().PlayUIManager_->FriendUIContainer_->AcceptError();
}
static void AskToConnect() {
    Game().PlayUIManager_->ReconnectUICon_->InnerContainer->SetActive(true);
}

// Pairs each label with its function. The word in brackets says what the page's number means for
// that test; functions without a parameter don't use the page.
static const DeveloperTests older("OlderTests", {{"일일 던전 대화 (NPC)", Daily_NPCTalk},
                                                 {"이어지는 대화 (대사)", TellInRow},
                                                 {"예전 대화 (NPC)", NpcTalkProcess},
                                                 {"이벤트 알림", [] { Game().PlayUIManager_->SetPush(); }},
                                                 {"창고 아이템 정보", DetailOpen_Warehouse},
                                                 {"친구 요청 지우기", AcceptError},
                                                 {"다시 연결", AskToConnect}});
