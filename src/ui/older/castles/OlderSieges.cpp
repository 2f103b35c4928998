/*
 * Answers questions about older sieges from what the server has told, kept in Game(), and from the
 * castle table. Nothing is stored here, so each answer holds only for the moment of the call.
 * Questions about one castle compare the player's clan, its allies and his hire with the castle's
 * owner and challenger. Questions about the course of a siege go by the kind of castle, so
 * KindOfCastle leads from a castle's number to its siege.
 */
#include "ui/older/castles/OlderSieges.h"

#include "game/GameMain.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/ClanStanding.h"
#include "map/MapManage.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeSchedule.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "world/field/FieldObjectManage.h"

const _TextData_CastleInfo* CastleRowOf(int castle) {
    return TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Get(castle);
}
// The test for emptiness counts when the table has no rows: all_of would then be true although
// nothing has been told.
bool AreAllCastlesTold() {
    const auto& told = Game().dic_Castle;
    return !told.Empty() &&
           std::ranges::all_of(TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Keys(),
                               [&](int castle) { return told.Contains(castle); });
}

// A negative count of defences marks a castle that nobody holds; 0 already means an owner.
bool HasOwner(const class_CastleInfo& castle) {
    return castle.iDefenseSucCnt >= 0;
}
bool IsOwnCastle(const class_CastleInfo& castle) {
    return HasOwner(castle) && IsOwnClan(castle.m_MunpaSimpleInfo.uMUnique);
}
bool TakesPart(const class_CastleInfo& castle, uint32_t clan) {
    return clan != 0 &&
           (clan == castle.m_MunpaSimpleInfo.uMUnique || clan == castle.m_MunpaSimpleInfo_Challenge.uMUnique);
}
bool TakesPart(const class_CastleInfo& castle) {
    return TakesPart(castle, OwnClanUnique());
}
// Being hired decides before any clan does. After that the owner is tried first, so a player
// allied with both clans counts as the owner's.
int OwnSideIn(const class_CastleInfo& castle) {
    if (castle.iMyMercenary != ArmySide::Nobody) return castle.iMyMercenary;
    const uint32_t own = OwnClanUnique();
    const bool alliesCount = KindOfCastle(castle.iCastleID) != enum_CastleType::StrongPoint;
    const auto isWith = [=](const class_MunpaSimpleInfo& clan) {
        // Without this, a player with no clan would match a side that has none, as both are 0.
        if (own == 0 || clan.uMUnique == 0) return false;
        return own == clan.uMUnique || (alliesCount && StandingOfClan(clan.uMUnique) == ClanStanding::Ally);
    };
    if (isWith(castle.m_MunpaSimpleInfo)) return ArmySide::Owner;
    return isWith(castle.m_MunpaSimpleInfo_Challenge) ? ArmySide::Challenger : ArmySide::Nobody;
}
// The clan for which the player fights there: his own, or at the main castle an ally of his, or else the one that has
// hired him. 0: none.
static uint32_t ClanFoughtFor(const class_CastleInfo& castle, const _TextData_CastleInfo& row) {
    const uint32_t own = OwnClanUnique();
    if (TakesPart(castle)) return own;
    const uint32_t owner = castle.m_MunpaSimpleInfo.uMUnique, challenger = castle.m_MunpaSimpleInfo_Challenge.uMUnique;
    const bool alliesCount = own != 0 && enum_CastleType{row.iCastle_Type} == enum_CastleType::MainCastle;
    for (const uint32_t clan : {owner, challenger})
        if (alliesCount && StandingOfClan(clan) == ClanStanding::Ally) return clan;
    // Reached only when neither his own clan nor a counted ally fights there, so being hired comes
    // last here, unlike in OwnSideIn.
    if (castle.iMyMercenary == ArmySide::Nobody) return 0;
    return castle.iMyMercenary == ArmySide::Owner ? owner : challenger;
}
int GetCastleTeamType(uint32_t castleTeamUnique) {
    // A clan of 0 must stop here, or the loop could take it for the other side and answer 2.
    if (castleTeamUnique == 0 || !IsOnCastleMap()) return 0;
    for (const auto& [index, castle] : Game().dic_Castle) {
        const _TextData_CastleInfo* row = CastleRowOf(index);
        const uint32_t side = row && row->iCastle_WarMapID == Game().MyMapIndex ? ClanFoughtFor(*castle, *row) : 0;
        // The first castle of this map where he fights for somebody decides. If he fights for clan
        // 7, then 7 gives 1 and any other clan gives 2.
        if (side != 0) return side == castleTeamUnique ? 1 : 2;
    }
    return 0;
}
bool CommandsArmy(int castle) {
    const auto known = Game().dic_Castle.Get(castle);
    return known && IsClanMaster() && TakesPart(*known);
}
// Attackers of the main castle may have a larger army than others.
int MostInArmy(const class_CastleInfo& castle, int side) {
    // While the main castle has no owner, both sides may have 150. Once it is held, the challenger
    // keeps 150 and the owner gets 50.
    const bool attacksMain = KindOfCastle(castle.iCastleID) == enum_CastleType::MainCastle &&
                             (!HasOwner(castle) || side == ArmySide::Challenger);
    constexpr int Most = 50, MostAgainstMain = 150;
    return attacksMain ? MostAgainstMain : Most;
}

enum_CastleType KindOfCastle(int castle) {
    switch (castle) {
    case OlderCastle::Main: return enum_CastleType::MainCastle;
    case OlderCastle::OfServers: return enum_CastleType::WorldCastle;
    // Any number not named above counts as a strong point, even one that the table lacks.
    default: return enum_CastleType::StrongPoint;
    }
}
enum_CastleState SiegeOf(enum_CastleType type) {
    return Game().castleSieges.Get(type).CastleState;
}
uint32_t SiegeEndOf(enum_CastleType type) {
    return Game().castleSieges.Get(type).uCastleWarEnd_TimeStamp;
}
bool IsRecruiting(enum_CastleType type) {
    return SiegeOf(type) == enum_CastleState::MercenaryRecruit;
}
bool CanBeReached(enum_CastleType type) {
    // Relies on the order of the enum's values: a state placed after MercenaryRecruit counts as
    // reachable too.
    return SiegeOf(type) >= enum_CastleState::MercenaryRecruit;
}
bool IsInFightForPoint() {
    return IsOnCastleMap() && SiegeOf(enum_CastleType::StrongPoint) == enum_CastleState::War;
}

SiegePhase SiegePhase::At(int64_t untilEnd) {
    using SiegeHours::RecruitingEnds, SiegeHours::BattleBegins;
    // Time runs down, so the earliest phase has the largest values and is tested first. If the
    // limits were 5000 and 3000, 5600 would give Recruiting with 600 left and 4000 Waiting with
    // 1000 left. Exactly on a limit the earlier phase still holds, with 0 left. Past the end,
    // Battle goes on with a negative Left.
    if (untilEnd >= RecruitingEnds) return {Recruiting, untilEnd - RecruitingEnds};
    if (untilEnd >= BattleBegins) return {Waiting, untilEnd - BattleBegins};
    return {Battle, untilEnd};
}
