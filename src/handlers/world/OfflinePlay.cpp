// Offline play: the character hunts while the player is away. How long it still can, and what it has gathered.
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/world/WorldPackets.h"
#include "protocol/Growth.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Keeps the remaining time of offline play and, once the player is back, shows what was gathered
// and carries the fight on. ReceiveAutoClient and ReceiveAutoInfo both store the remaining seconds
// in the same field of GameMain. After a report, the character turns on a monster that
// AttackClickable finds among his attackers, and half a second later the attack button is pressed
// for him if he isn't fighting.
void WorldPackets::ReceiveAutoClient(const SP_Auto_Client& packet) {
    if (packet.Int32Result != 0) {
        const Ref<SceneObject>& cover = UIManager::instance->TransparentScreen;
        if (cover) cover->SetActive(false);
        TellRefusal(packet.Int32Result);
    } else if (packet.Int32Type == OfflinePlay::AskForTime) {
        Game().uint23_OfflinemodeRemainSec = packet.UInt32Var;
        if (MainScreen()) MainScreen()->GetOfflinemodeRemainSecResult(packet.UInt32Var);
    }
}

static void ShowGathered(const SP_Auto_Info& packet) {
    const List<stOfflinePickUpItem> items(packet.m_stItemList.begin(), packet.m_stItemList.end());
    UIManager::instance->ConfirmWin_OfflineResult([] {}, items, packet._i32PlaySec, packet._ui64Exp, packet._ui32Money);
}

Ref<Clickable> WorldPackets::AttackClickable() {
    const FieldObjectManage& field = *Game()._FieldObjectManage;
    // Attackers that have left the field or aren't NPCs are passed over. The first one that fits
    // is taken, not the nearest.
    for (const uint32_t attacker : field.dic_Attacker.Keys())
        if (const Ref<NPC> monster = field.liveFieldDic.Get(attacker).As<NPC>()) return monster;
    return nullptr;
}

// The player is back: shows what the character has gathered, and lets it go on fighting.
void WorldPackets::ReceiveAutoInfo(const SP_Auto_Info& packet) {
    GameMain& game = Game();
    // Without this entry the whole report is dropped, the remaining time included.
    if (!TextDataHolder::GetTextData_Define().Has("OFFLINE_MODE")) return;
    const bool hasNews = packet._i32Notice == 1;
    if (hasNews) ShowGathered(packet);
    game.uint23_OfflinemodeRemainSec = static_cast<uint32_t>(packet._i32RemainSecond);
    if (const Ref<Clickable> monster = AttackClickable()) game.playerControl->ProcessObjClick_FromOut(monster);
    // Someone on horseback isn't made to attack. The delay gives the click on the monster time to
    // show in the status that is asked below.
    if (const Ref<PC> own = OwnCharacter(); own && !own->IsHorse())
        game.After("ClickAttackButton", 0.5f, [] {
            const bool fights = Game().playerControl->AttackButtonStatus(); // he strikes back already, or hunts
            if (!fights) MainScreen()->ClickAttackButton();
        });
}

static const Receives<&WorldPackets::ReceiveAutoClient, &WorldPackets::ReceiveAutoInfo> offlinePlayMessages;
