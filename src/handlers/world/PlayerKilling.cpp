// Fights between players: kills and deaths, grades and cool-downs, the book about them, and the wanted villains.
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "game/records/DeathNotes.h"
#include "game/records/Growth.h"
#include "game/records/Social.h"
#include "game/state/Waiting.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/social/ChatLines.h"
#include "handlers/world/Shared.h"
#include "handlers/world/WorldPackets.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/Combat.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/buffs/BuffInfoManager.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/settings/OlderSettings.h"
#include "ui/older/social/KillingBookUIContainer.h"
#include "ui/social/PVPBookCon_Record.h"
#include "ui/social/PVPBookCon_Villain.h"
#include "ui/social/UICon_PVPBook.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
Ref<UICon_PVPBook> Book() {
    return UIManager::instance->Find<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
}
Ref<PVPBookCon_Record> RecordPanel() {
    const Ref<UICon_PVPBook> book = Book();
    return book ? book->pVPBookCon_Record : nullptr;
}
Ref<BuffInfoManager> BuffBar() {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen ? screen->BuffInfoManager_ : nullptr;
}
} // namespace

// --- Kills and deaths

// The next look into the book shows the fight.
static void AskForFightsAnew() {
    if (const Ref<UICon_PVPBook> book = Book()) book->_PVPRecordRequestTime = 0;
}

void WorldPackets::ReceivePcKill(const SP_PcKill& packet) {
    Game()._PlayData->killCnt = packet.iKillCnt;
    Game()._PlayData->tendency = packet.iTendency;
    News::Tell(Refresh::Stats);
    AskForFightsAnew();
}

void WorldPackets::ReceiveDeadInfos(const SP_DeadInfos& packet) {
    GameMain& game = Game();
    std::shared_ptr<SP_DeadInfos>& death = game.Temp_DeadInfo;
    if (!death) death = std::make_shared<SP_DeadInfos>();
    death->uKillUnique = packet.uKillUnique;
    death->strKillMsg = Localization::Say(packet.strKillMsg.Text());
    death->iLossExp = packet.iLossExp;
    death->restoreItem = packet.restoreItem;
    death->iLossExpType = packet.iLossExpType;
    death->uDeadTime = packet.uDeadTime;
    death->iLossPkPoint = packet.iLossPkPoint;
    death->iPkPoint = packet.iPkPoint;
    Log::Info("SP_DeadInfos : Unique : {} / Type : {} / LoosExp{}", uint32_t{packet.uKillUnique},
              int{packet.iLossExpType}, int{packet.iLossExp});
    str_AwakeRemainTime::fRealTimeStamp_AwakeCool = 0;
    const Ref<Character> killer = FindCharacter(packet.uKillUnique);
    if (!killer || killer->myType != CharacterType::PC) return;
    DeathNote::Keep(packet);
    const Int3& tile = game.playerControl->requestedTile;
    const bool isPlaceForFights = !game.MapType_ActionLimit() || game.PVPTileCheck(tile.X, tile.Y);
    if (isPlaceForFights) return; // the book leaves these out
    Waiting::Set(enum_UICon::UICon_PVPBook, true);
    AskForFightsAnew();
}

void WorldPackets::ReceiveWorldHaksalList(const SP_WORLD_HAKSALLIST& packet) {
    if (const auto book = UIManager::instance->Find<UICon_PVPBook>(enum_UICon::UICon_PVPBook)) // shown or not
        book->SetHakSalList(packet._32Page, packet._stHaksalPlayerInfo);
}

void WorldPackets::ReceiveMapHaksalList(const SP_MAP_HAKSALLIST& packet) {
    if (const auto map = Visible<UICon_WorldMap>(enum_UICon::UICon_WorldMap))
        map->SetChaosPos(packet._32Page, packet._stHaksalPlayerInfo);
}

void WorldPackets::ReceiveKwangsalWarp(const SP_MAP_KWANGSAL_WARP& packet) {
    TextDataHolder::GetTextData_ErrorMsg().UseMsg(packet._32Result);
}

// --- Grades and cool-downs

void WorldPackets::ReceivePKCoolAppear(const SP_PKCool_Appear& packet) {
    if (!IsOnCastleMap() && MainScreen()) MainScreen()->PkCool(packet._ui32TimeTick, packet._ui32OriginTimeTick);
}

void WorldPackets::ReceivePKPoint(const SP_PK_POINT& packet) {
    Game()._PlayData->tendency = packet._i32_Pk_Point;
    News::Tell(Refresh::Stats);
}

void WorldPackets::ReceiveTendency(const SP_Tendency& packet) {
    const Ref<PC> player = FindCharacter(packet.dwFieldUnique).As<PC>();
    if (!player) return;
    const bool wasOn = std::exchange(player->IsPkOn, packet.pkMode);
    player->SetTendecy(packet.tendency);
    if (player->myType == CharacterType::PC) {
        Log::Info("Sm_Tendecy_Is_Not_Mine");
        player->castleTeamUnique = packet.dwCastleTeamUnique;
        if (player->Text_Name && IsOnCastleMap())
            player->Text_Name->SetColor(player->isOurSide ? Color(0, 1, 0, 1) : TextData_ItemInfo::GetItemColor(5));
    } else {
        Log::Info("Sm_Tendecy_Is_Mine");
        if (MainScreen()) MainScreen()->ClickPKProcess(packet.pkMode);
        if (wasOn != packet.pkMode) ToastWords(packet.pkMode ? "UI.TIP.PK.ON" : "UI.TIP.PK.OFF", !packet.pkMode);
        OlderSettings::ShowPkMode();
    }
    player->SetNameColor();
}

// --- The book

static void ShowOlderBook() {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (older && IsShown(older->KillingBookUIContainer_)) older->KillingBookUIContainer_->ShowRecords();
}
void WorldPackets::ReceiveKillingBookList(const SP_KillingBook_List& packet) {
    if (const Ref<UICon_PVPBook> book = Book()) book->SetKillingBookData(packet);
    ShowOlderBook();
}

void WorldPackets::ReceiveKillingBookMsg(const SP_KillingBook_Msg& packet) {
    TellIfRefused(packet.iResult);
    const NetworkMain& asked = *Game().networkMain;
    if (const Ref<PVPBookCon_Record> panel = packet.iResult == 0 ? RecordPanel() : nullptr)
        panel->SetMsg(asked.uModifyOnOff, asked.strModifyKillingWinMsg, asked.strModifyKillingLoseMsg,
                      asked.strModifyKillingMonkeyMsg);
}

void WorldPackets::ReceiveRevenge(const SP_Revenge& packet) {
    TellIfRefused(packet.iResult);
    if (const Ref<PVPBookCon_Record> panel = RecordPanel()) panel->RevengeResult(packet.iResult == 0);
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (packet.iResult == 0 && older && IsShown(older->KillingBookUIContainer_))
        older->KillingBookUIContainer_->Close(); // the player stands before the other one now
}

// --- Villains

void WorldPackets::ReceiveVillainDebuff(const SP_VILLAIN_DEBUFF_INFO& packet) {
    Game()._PlayData->_VillainDebuff->_i32Index = packet._i32VillainDeBuffIndex;
    if (const Ref<BuffInfoManager> bar = BuffBar()) bar->SetVillain(packet._i32VillainDeBuffIndex != 0);
    Game().AllBuffCheck();
}

// How long the own rank lasts. The time of grace begins when a worse one has ended.
static void ShowRankTime(uint32_t milliseconds, bool isGrace) {
    Game()._PlayData->_VillainDebuff->Lasts(milliseconds, isGrace);
    if (const Ref<BuffInfoManager> bar = BuffBar()) bar->SetPKICon();
    Game().AllBuffCheck();
}
static void ReceiveMyPKLimitAppear(const SP_MY_PK_LIMIT_APPEAR& packet) {
    ShowRankTime(packet._ui32LimitTick, false);
}
static void ReceiveMyPKGradeAppear(const SP_MY_PK_GRACE_APPEAR& packet) {
    ShowRankTime(packet._i32PKGraceInfo, true);
}

void WorldPackets::ReceiveVillainList(const SP_VILLAIN_RANK_LIST& packet) {
    PlayData& data = *Game()._PlayData;
    data._MyVillainRank = packet._i32MyRank;
    data._VillainList.Clear();
    int rank = 0;
    for (const stVillainInfo_Client& villain : packet._aVillainRankList) {
        ++rank; // empty places count
        if (villain._dwCharunique == 0) continue;
        data._VillainList.Add(std::make_shared<VillainData>(VillainData{
            rank, villain._dwCharunique, villain._ui32MunpaUnique, villain._i32JobCode, villain._stMunpaSimbolinfo,
            villain._wUserNickName, villain._wMunpaName, villain._dwLastLoginTimeStamp, villain._bIsPlay}));
    }
    const auto book = Visible<UICon_PVPBook>(enum_UICon::UICon_PVPBook);
    if (book && book->pVPBookCon_Villain && book->pVPBookCon_Villain->Object().ActiveInHierarchy())
        book->pVPBookCon_Villain->ReceiveList();
}

void WorldPackets::ReceiveVillainWarp(const SP_VILLAIN_WARP& packet) {
    TellIfRefused(packet._i32Result);
}

void WorldPackets::ReceiveVillainAppear(const SP_VILLAIN_APPEAR& packet) {
    using namespace VillainNews;
    const uint32_t unique = packet._dwFieldUnique;
    const std::string who = "[" + packet._wUserNickName.Text();
    const auto tell = [&](const char* key) { return who + GameMain::GetAutoTranslate(key); };
    if (packet._i32Type == Appeared) GameScreen::Toast(tell("NetworkProcess.ReceiveVillainAppear.97.105"));
    if (packet._i32Type == Became) {
        GameScreen::Toast(tell("NetworkProcess.ReceiveVillainAppear.101.105"));
        if (CheckMyUnique(unique))
            TellInChat(enum_ChatType::Notice_ManageMent, tell("NetworkProcess.ReceiveVillainAppear.105.110"));
    }
    if (packet._i32Type == Became || packet._i32Type == IsNoMore)
        Game()._FieldObjectManage->SetVillain(unique, packet._i32Type == Became);
    const Ref<UICon_PVPBook> book = Book();
    if (!book || !book->pVPBookCon_Villain) return;
    if (book->pVPBookCon_Villain->Object().ActiveInHierarchy())
        Game().networkMain->SendVillainList();
    else
        book->pVPBookCon_Villain->VillainListRequestTime = 0;
}

void WorldPackets::ReceiveVillainPointChange(const SP_VILLAIN_POINT_CHANGE& packet) {
    if (packet._i32UpPoint > 0)
        TellInChat(enum_ChatType::Notice_ManageMent,
                   GameMain::GetAutoTranslate("NetworkProcess.ReceiveVillainPointChange.131.88"));
}

static const Receives<
    &WorldPackets::ReceivePcKill, &WorldPackets::ReceiveDeadInfos, &WorldPackets::ReceiveWorldHaksalList,
    &WorldPackets::ReceiveMapHaksalList, &WorldPackets::ReceiveKwangsalWarp, &WorldPackets::ReceivePKCoolAppear,
    &WorldPackets::ReceivePKPoint, &WorldPackets::ReceiveTendency, &WorldPackets::ReceiveKillingBookList,
    &WorldPackets::ReceiveKillingBookMsg, &WorldPackets::ReceiveRevenge, &WorldPackets::ReceiveVillainDebuff,
    &WorldPackets::ReceiveVillainList, &WorldPackets::ReceiveVillainWarp, &WorldPackets::ReceiveVillainAppear,
    &WorldPackets::ReceiveVillainPointChange, ReceiveMyPKLimitAppear, ReceiveMyPKGradeAppear>
    playerKillingMessages;
