/*
 * Turns the castle state kept by Game() into answers and texts for the windows. Nothing is stored
 * here, so a later call sees what the server has sent since. InfoOfCastle picks the record of one
 * castle, and both Step functions go through it and answer LOADING while it is null.
 */
#include "ui/castles/CastleViews.h"

#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/ServerText.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"

const CastleState& CastleViews::Told() {
    return Game();
}
// Any number other than CastleOfServers gives the home castle. The result refers to the pointer
// inside the state itself, so copy it to keep the record beyond the next message.
const std::shared_ptr<CastleInfoData>& CastleViews::InfoOfCastle(int castle) {
    return castle == CastleOfServers ? Told()._WorldCastleInfoData : Told()._CastleInfoData;
}

CASTLE_TIME_STATE CastleViews::StepAtHome() {
    const auto& castle = InfoOfCastle(HomeCastle);
    return castle ? CASTLE_TIME_STATE{castle->stSaveData._eState} : CASTLE_TIME_STATE::CTS_LOADING;
}
WORLD_CASTLE_TIME_STATE CastleViews::StepAtCapital() {
    const auto& castle = InfoOfCastle(CastleOfServers);
    return castle ? WORLD_CASTLE_TIME_STATE{castle->stSaveData._eState} : WORLD_CASTLE_TIME_STATE::WORLD_CTS_LOADING;
}

bool CastleViews::HasDeclared() {
    const auto& clans = Told()._stDeclareInfo; // the first place is for the player's clan; empty if it doesn't attack
    return clans && !clans->Empty() && IsOwnClan(clans->First()._ui32Clanunique);
}
bool CastleViews::LeadsArmy() {
    return Told()._iWorldCastleAccessType == ArmyStanding::RaisesArmy && IsClanMaster();
}

std::string CastleViews::Life(int hundredths) {
    // The division makes a share of 1: 5050 becomes 0.505, written with two decimals as 50.50%.
    return LifePartText(static_cast<float>(hundredths) / 10000, 2);
}
std::string CastleViews::FightersText(int count) {
    return ReplaceAll(Words("UI.CASTLE_INFO.WORLD_MEMBER_COUNT"), "#", PeopleText(count));
}
std::string CastleViews::NameOfServer(int number) {
    // Players count servers from 1, so number 0 ends in "1".
    return ServerText(Client().GetCurWorld()) + std::to_string(number + 1);
}
