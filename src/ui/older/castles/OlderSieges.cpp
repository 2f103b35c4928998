#include "ui/older/castles/OlderSieges.h"

#include "game/GameMain.h"
#include "game/records/Clans.h"
#include "protocol/enums/SiegeHours.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/castles/CastleViews.h"
#include "world/field/FieldObjectManage.h"

const _TextData_CastleInfo* CastleRowOf(int castle) {
    return TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Get(castle);
}
bool HasOwner(const class_CastleInfo& castle) {
    return castle.iDefenseSucCnt >= 0;
}
bool TakesPart(const class_CastleInfo& castle, uint32_t clan) {
    return clan != 0 &&
           (clan == castle.m_MunpaSimpleInfo.uMUnique || clan == castle.m_MunpaSimpleInfo_Challenge.uMUnique);
}
bool TakesPart(const class_CastleInfo& castle) {
    return TakesPart(castle, OwnClanUnique());
}
// Attackers of the main castle may have a larger army than others.
int MostInArmy(const class_CastleInfo& castle, int side) {
    const bool attacksMain = CastleViews::TypeOf(castle.iCastleID) == enum_CastleType::MainCastle &&
                             (!HasOwner(castle) || side == ArmySide::Challenger);
    constexpr int Most = 50, MostAgainstMain = 150;
    return attacksMain ? MostAgainstMain : Most;
}

SiegePhase SiegePhase::At(int64_t untilEnd) {
    using SiegeHours::RecruitingEnds, SiegeHours::BattleBegins;
    if (untilEnd >= RecruitingEnds) return {Recruiting, untilEnd - RecruitingEnds};
    if (untilEnd >= BattleBegins) return {Waiting, untilEnd - BattleBegins};
    return {Battle, untilEnd};
}
