#include "ui/castles/CastleViews.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/records/Castles.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/ServerText.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/enums/Castles.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool CastleViews::AreOff() {
    return TextDataHolder::GetTextData_Define().Value("CastleOnOff") == "0";
}
bool CastleViews::AreOn() {
    return TextDataHolder::GetTextData_Define().Has("CastleOnOff") && !AreOff();
}
std::string CastleViews::Life(int hundredths) {
    return LifePartText(static_cast<float>(hundredths) / 10000, 2);
}
const CastleState& CastleViews::Told() {
    return Game();
}
const std::shared_ptr<CastleInfoData>& CastleViews::InfoOfCastle(int castle) {
    return castle == CastleOfServers ? Told()._WorldCastleInfoData : Told()._CastleInfoData;
}
int CastleViews::StateOf(const std::shared_ptr<CastleInfoData>& castle) {
    return castle ? castle->stSaveData._eState : 0;
}
std::string CastleViews::FightersText(int count) {
    return ReplaceAll(Words("UI.CASTLE_INFO.WORLD_MEMBER_COUNT"), "#", PeopleText(count));
}
std::string CastleViews::NameOfServer(int number) {
    return ServerText(Client().GetCurWorld()) + std::to_string(number + 1);
}
bool CastleViews::IsOwnMaster() {
    const auto clan = OwnClanInfo();
    return clan && clan->iClass == ToInt(MunpaMemberClass::Master);
}
bool CastleViews::HasDeclared() {
    const auto& clans = Told()._stDeclareInfo; // the first place is for the player's clan; empty if it doesn't attack
    return clans && !clans->Empty() && IsOwnClan(clans->First()._ui32Clanunique);
}
bool CastleViews::LeadsArmy() {
    return Told()._iWorldCastleAccessType == ArmyStanding::RaisesArmy && IsOwnMaster();
}
enum_CastleType CastleViews::TypeOf(int castleID) {
    switch (castleID) {
    case OlderCastle::Main: return enum_CastleType::MainCastle;
    case OlderCastle::OfServers: return enum_CastleType::WorldCastle;
    default: return enum_CastleType::StrongPoint;
    }
}
enum_CastleState CastleViews::SiegeOf(enum_CastleType type) {
    return Game().castleSieges.Get(type).CastleState;
}
uint32_t CastleViews::SiegeEndOf(enum_CastleType type) {
    return Game().castleSieges.Get(type).uCastleWarEnd_TimeStamp;
}
bool CastleViews::IsInFightForPoint() {
    return IsOnCastleMap() && SiegeOf(enum_CastleType::StrongPoint) == enum_CastleState::War;
}
bool CastleViews::AreAllTold() {
    const auto& told = Game().dic_Castle;
    return !told.Empty() &&
           std::ranges::all_of(TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Keys(),
                               [&](int castle) { return told.Contains(castle); });
}
