// Players who have killed too many others are wanted: their penalty, and how other players find them.
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/records/BuffRecords.h"
#include "game/records/SocialRecords.h"
#include "game/texts/PlayerText.h"
#include "handlers/Receives.h"
#include "handlers/world/Shared.h"
#include "handlers/world/WorldPackets.h"
#include "protocol/Combat.h"
#include "protocol/enums/PeopleActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/chat/TellInChat.h"
#include "ui/framework/OpenWindows.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "ui/social/UICon_PVPBook.h"
#include "world/field/FieldObjectManage.h"

// --- The own character

void WorldPackets::ReceiveVillainDebuff(const SP_VILLAIN_DEBUFF_INFO& packet) {
    // Stored before AllBuffCheck runs, so that the check finds the new index in _PlayData.
    Game()._PlayData->_VillainDebuff->_i32Index = packet._i32VillainDeBuffIndex;
    Game().AllBuffCheck();
}

// How long the player keeps his present rank. isGrace: a worse rank has just ended.
static void ShowRankTime(uint32_t milliseconds, bool isGrace) {
    // Both time messages below end here and differ only in isGrace. As above, the data changes
    // first and the check follows.
    Game()._PlayData->_VillainDebuff->Lasts(milliseconds, isGrace);
    Game().AllBuffCheck();
}
static void ReceiveMyPKLimitAppear(const SP_MY_PK_LIMIT_APPEAR& packet) {
    ShowRankTime(packet._ui32LimitTick, false);
}
static void ReceiveMyPKGradeAppear(const SP_MY_PK_GRACE_APPEAR& packet) {
    ShowRankTime(packet._i32PKGraceInfo, true);
}

// Only a rise is announced. Zero or a negative value passes silently, and the text doesn't name
// the amount.
void WorldPackets::ReceiveVillainPointChange(const SP_VILLAIN_POINT_CHANGE& packet) {
    if (packet._i32UpPoint > 0)
        TellInChat(enum_ChatType::Notice_ManageMent,
                   GameMain::GetAutoTranslate("NetworkProcess.ReceiveVillainPointChange.131.88"));
}

// --- Other players

void WorldPackets::ReceiveWorldHaksalList(const SP_WORLD_HAKSALLIST& packet) {
    // The page goes straight to the open window and isn't kept here, so it is dropped if the book
    // isn't visible.
    if (const auto book = Visible<UICon_PVPBook>(enum_UICon::UICon_PVPBook))
        book->SetHakSalList(packet._32Page, packet._stHaksalPlayerInfo);
}

// As with the book, a page that arrives while the world map isn't visible is dropped.
void WorldPackets::ReceiveMapHaksalList(const SP_MAP_HAKSALLIST& packet) {
    if (const auto map = Visible<UICon_WorldMap>(enum_UICon::UICon_WorldMap))
        map->SetChaosPos(packet._32Page, packet._stHaksalPlayerInfo);
}

void WorldPackets::ReceiveKwangsalWarp(const SP_MAP_KWANGSAL_WARP& packet) {
    TellRefusal(packet._32Result);
}

// Replaces the whole ranking in PlayData instead of a window's page, so the list is stored whether
// or not a window shows it.
void WorldPackets::ReceiveVillainList(const SP_VILLAIN_RANK_LIST& packet) {
    PlayData& data = *Game()._PlayData;
    data._MyVillainRank = packet._i32MyRank;
    // Each message brings a full list; without this the entries of the last one would stay in
    // front of the new ones.
    data._VillainList.Clear();
    int rank = 0;
    for (const stVillainInfo_Client& villain : packet._aVillainRankList) {
        ++rank; // the place in the server's list, where somebody may be missing
        // Skipped only after the rank has been counted, so the others keep their places: ids 7, 0,
        // 9 give the ranks 1 and 3, not 1 and 2.
        if (villain._dwCharunique == 0) continue;
        // The values are matched to VillainData's members by position, so their order here must
        // follow the order of the declaration.
        data._VillainList.Add(std::make_shared<VillainData>(VillainData{
            rank, villain._dwCharunique, villain._ui32MunpaUnique, villain._i32JobCode, villain._stMunpaSimbolinfo,
            villain._wUserNickName, villain._wMunpaName, villain._dwLastLoginTimeStamp, villain._bIsPlay}));
    }
    // Told once after the loop, when the list is complete, and also when it has turned out empty.
    News::Tell(Refresh::Villains);
}

void WorldPackets::ReceiveVillainWarp(const SP_VILLAIN_WARP& packet) {
    TellIfRefused(packet._i32Result);
}

// Appeared only shows a toast. Became shows a toast and marks the character as a villain, and the
// own character also gets a line in the chat. IsNoMore takes the mark away without a text.
void WorldPackets::ReceiveVillainAppear(const SP_VILLAIN_APPEAR& packet) {
    using namespace VillainNews;
    const uint32_t unique = packet._dwFieldUnique;
    const std::string who = "[" + PlayerText(packet._wUserNickName.Text()); // the texts begin with the other bracket
    const auto tell = [&](const char* key) { return who + GameMain::GetAutoTranslate(key); };
    if (packet._i32Type == Appeared) GameScreen::Toast(tell("NetworkProcess.ReceiveVillainAppear.97.105"));
    if (packet._i32Type == Became) {
        GameScreen::Toast(tell("NetworkProcess.ReceiveVillainAppear.101.105"));
        if (CheckMyUnique(unique))
            TellInChat(enum_ChatType::Notice_ManageMent, tell("NetworkProcess.ReceiveVillainAppear.105.110"));
    }
    // The second argument is true for Became and false for IsNoMore. Appeared must stay out of
    // this condition, or it would pass false and clear the mark.
    if (packet._i32Type == Became || packet._i32Type == IsNoMore)
        Game()._FieldObjectManage->SetVillain(unique, packet._i32Type == Became);
    // Sent for each type, after the mark has been set or cleared.
    News::Tell(Refresh::VillainChange);
}

// The two ReceiveMyPK functions are local to this file, and this list is the only place that names
// them.
static const Receives<&WorldPackets::ReceiveVillainDebuff, ReceiveMyPKLimitAppear, ReceiveMyPKGradeAppear,
                      &WorldPackets::ReceiveVillainPointChange, &WorldPackets::ReceiveWorldHaksalList,
                      &WorldPackets::ReceiveMapHaksalList, &WorldPackets::ReceiveKwangsalWarp,
                      &WorldPackets::ReceiveVillainList, &WorldPackets::ReceiveVillainWarp,
                      &WorldPackets::ReceiveVillainAppear>
    villainMessages;
