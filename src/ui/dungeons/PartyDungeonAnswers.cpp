/*
 * Each function looks up the window or panel concerned at the moment of the call and hands the
 * news on; nothing is kept here. If that target isn't found, the news is dropped. Gather is the
 * exception: it answers the server with a cancellation instead. ShowVictory and LetWait also read
 * values from Game(), so these must be stored before the call.
 */
#include "ui/dungeons/PartyDungeonAnswers.h"

#include "game/GameMain.h"
#include "requests/NetworkMain.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/Control_Dungeon_Party.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/death/UIcon_Death_PartyDungeon.h"
#include "ui/older/dungeons/PartyDungeonConfirm.h"

void PartyDungeonAnswers::ShowCheck(const SP_PARTYDUNGEON& party) {
    const auto check = PartyDungeonConfirm::OfScreen();
    if (!check) return;
    // Filled before it is activated, so that it doesn't appear with the data of an earlier party.
    check->SetDunsoenInfo(party);
    check->Object().SetActive(true);
}

// --- The leader's room

// The page of the dungeon window with the room; null if it isn't visible.
static Ref<Control_Dungeon_Party> PageOfParties() {
    const auto window = UIManager::instance->Find<UICon_Dungeon>(enum_UICon::UICon_Dungeon);
    const auto page = window ? window->_Control_Dungeon_Party : nullptr;
    // The window can exist while this page or a parent of it is inactive, and that counts as not
    // visible.
    return page && page->Object().ActiveInHierarchy() ? page : nullptr;
}
void PartyDungeonAnswers::Gather(const SP_PARTY_DUNGEON_SETTING& party) {
    if (const auto page = PageOfParties())
        page->Gather(party);
    else
        Game().networkMain->PartyDungeon_Cancle(); // without this page, the leader can't start the dungeon
}
void PartyDungeonAnswers::ShowReply(uint32_t member, int reply) {
    // PlayerStateSetting takes the reply first and the member second, the reverse of this
    // function's order.
    if (const auto page = PageOfParties()) page->control_CreatePartyDungeon->PlayerStateSetting(reply, member);
}
void PartyDungeonAnswers::EndGathering() {
    if (const auto page = PageOfParties()) page->control_CreatePartyDungeon->End();
}

// --- In the dungeon

void PartyDungeonAnswers::ShowTimeLimit() {
    if (const auto panel = OnScreen(&BaseScreenUI::BSUI_DugeonInfo_)) panel->MapCheck_Party();
}
void PartyDungeonAnswers::ShowVictory() {
    const auto panel = OnScreen(&BaseScreenUI::BSUI_DugeonInfo_);
    if (panel && Game().bpartyDungeon_Clear) panel->PartyDungeonWon();
}
void PartyDungeonAnswers::LetWait() {
    const auto window = UIManager::instance->Find<UIcon_Death_PartyDungeon>(enum_UICon::UICon_Death_PartyDungeon);
    if (window) window->WaitFor(Game().uDungeon_Resurrcetion_Time);
}
