// Fights between players: kills and deaths, grades, waiting times, and the book of fights.
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/DeathNotes.h"
#include "game/state/FightRecords.h"
#include "game/state/OwnState.h"
#include "game/state/Waiting.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/world/Shared.h"
#include "handlers/world/WorldPackets.h"
#include "map/MapManage.h"
#include "protocol/Combat.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/social/FightBooks.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"

// --- Kills and deaths

void WorldPackets::ReceivePcKill(const SP_PcKill& packet) {
    // The packet brings totals, not differences, so they replace the stored numbers.
    Game()._PlayData->killCnt = packet.iKillCnt;
    Game()._PlayData->tendency = packet.iTendency;
    News::Tell(Refresh::Stats);
    FightBooks::RecordsAreOld();
}

// Another player has killed him.
static void NoteDefeat(const SP_DeadInfos& death) {
    DeathNote::Keep(death);
    FightBooks::RecordsAreOld();
    GameMain& game = Game();
    const Int3& tile = game.playerControl->requestedTile;
    // A death is marked as new in the book only on maps that limit actions, and there only if the
    // tile isn't one for open fights. The record itself is kept in either case.
    const bool isNews = game.MapType_ActionLimit() && !game.PVPTileCheck(tile.X, tile.Y); // not where all may fight
    if (isNews) Waiting::Set(enum_UICon::UICon_PVPBook, true);
}
void WorldPackets::ReceiveDeadInfos(const SP_DeadInfos& packet) {
    GameMain& game = Game();
    // The object is made at the first death and overwritten at later ones, so whoever holds the
    // pointer sees the latest death.
    std::shared_ptr<SP_DeadInfos>& death = game.Temp_DeadInfo;
    if (!death) death = std::make_shared<SP_DeadInfos>();
    *death = packet;
    // Has to follow the copy, which would otherwise put the untranslated words back.
    death->strKillMsg = Localization::Say(packet.strKillMsg.Text());
    Log::Info("SP_DeadInfos : Unique : {} / Type : {} / LoosExp{}", uint32_t{packet.uKillUnique},
              int{packet.iLossExpType}, int{packet.iLossExp});
    // Lost experience or an item in the first slot counts as a loss; one of them is enough. With 0
    // in both, hasNewLosses stays as it was, so an earlier loss isn't forgotten.
    if (packet.iLossExp != 0 || packet.restoreItem[0].ItemInfo.iIndex != 0) {
        game.hasNewLosses = true;
        News::Tell(Refresh::Losses);
    }
    game.fRealTimeStamp_AwakeCool = 0;
    const Ref<Character> killer = FindCharacter(packet.uKillUnique);
    // Monsters, and killers who aren't in the field, leave no record in the book. NoteDefeat gets
    // the packet itself, while the translated message is only in Temp_DeadInfo.
    if (killer && killer->myType == CharacterType::PC) NoteDefeat(packet);
}

// --- Grades and waiting times

void WorldPackets::ReceivePKCoolAppear(const SP_PKCool_Appear& packet) {
    if (!IsOnCastleMap() && MainScreen()) MainScreen()->PkCool(packet._ui32TimeTick, packet._ui32OriginTimeTick);
}

void WorldPackets::ReceivePKPoint(const SP_PK_POINT& packet) {
    // The same field that ReceivePcKill sets, here without a new number of kills.
    Game()._PlayData->tendency = packet._i32_Pk_Point;
    News::Tell(Refresh::Stats);
}

void WorldPackets::ReceiveTendency(const SP_Tendency& packet) {
    const Ref<PC> player = FindCharacter(packet.dwFieldUnique).As<PC>();
    if (!player) return;
    // The former mode is taken out in the same step that stores the new one, so the toast below
    // can tell a real switch from a message that only changes the tendency.
    const bool wasOn = std::exchange(player->IsPkOn, packet.pkMode);
    player->SetTendecy(packet.tendency);
    // The own character is found by this lookup too, but has the type YOU. The castle team is
    // taken over only for others.
    if (player->myType == CharacterType::PC) {
        Log::Info("Sm_Tendecy_Is_Not_Mine");
        player->castleTeamUnique = packet.dwCastleTeamUnique;
    } else {
        Log::Info("Sm_Tendecy_Is_Mine");
        if (wasOn != packet.pkMode) ToastWords(packet.pkMode ? "UI.TIP.PK.ON" : "UI.TIP.PK.OFF", !packet.pkMode);
        News::Tell(Refresh::PkMode);
    }
}

// --- The book

void WorldPackets::ReceiveKillingBookList(const SP_KillingBook_List& packet) {
    // Stored before the news goes out, so that those who hear it find the new list.
    OwnState<FightRecords>().Take(packet);
    News::Tell(Refresh::Fights);
}

void WorldPackets::ReceiveKillingBookMsg(const SP_KillingBook_Msg& packet) {
    if (TellIfRefused(packet.iResult)) return;
    const NetworkMain& asked = *Game().networkMain;
    // The answer carries only a result. The texts are those that the request left in NetworkMain,
    // so they must stay there unchanged until the answer comes.
    OwnState<FightRecords>().SetMsg(asked.uModifyOnOff, asked.strModifyKillingWinMsg, asked.strModifyKillingLoseMsg,
                                    asked.strModifyKillingMonkeyMsg);
    News::Tell(Refresh::FightWords);
}

void WorldPackets::ReceiveRevenge(const SP_Revenge& packet) {
    TellIfRefused(packet.iResult);
    // Told of a refusal too, as false, so the book learns how each request ended.
    FightBooks::RevengeResult(packet.iResult == 0);
}

static const Receives<&WorldPackets::ReceivePcKill, &WorldPackets::ReceiveDeadInfos, &WorldPackets::ReceivePKCoolAppear,
                      &WorldPackets::ReceivePKPoint, &WorldPackets::ReceiveTendency,
                      &WorldPackets::ReceiveKillingBookList, &WorldPackets::ReceiveKillingBookMsg,
                      &WorldPackets::ReceiveRevenge>
    playerKillingMessages;
