// Learning skills from books, and raising them with points.
#include "game/enums/Items.h"
#include "protocol/Combat.h"
#include "server/GameServer.h"
#include "server/Player.h"
#include "tables/ResultCodes.h"

namespace Server {

void GameServer::Learn(Session& session, int skill) {
    SP_Skill_Upgrade answer;
    answer.iSkillID = skill;
    answer.iResultSkillLevel = session.Playing->Self->Skills[skill] = 1;
    session.Send(answer);
    SendStats(*session.Playing, world);
}

// From the tenth level on a stone takes a skill further, or not.
static void BreakThrough(GameServer& server, Session& session, int skill) {
    constexpr int FirstLevel = 10, SureStone = 3306;
    Hero& hero = *session.Playing->Self;
    const int level = hero.SkillLevel(skill);
    const SkillKind* kind = level >= FirstLevel ? &server.world.Skills.at(skill) : nullptr;
    const OwnedItem* stone = kind ? hero.Items.Find([&](const OwnedItem& item) {
        const ItemKind& owned = server.world.Items.at(item.Index);
        return owned.Kind == static_cast<int>(ItemDetailType::SkillUpgrade) &&
               (owned.Rank == kind->Grade || item.Index == SureStone);
    })
                                  : nullptr;
    SP_Skill_Upgrade answer;
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    answer.iSkillID = skill;
    answer.iResultSkillLevel = level;
    const auto step = kind ? server.world.Breakthroughs.find({kind->Grade, level}) : server.world.Breakthroughs.end();
    if (stone && kind->Levels.Has(level) && step != server.world.Breakthroughs.end() &&
        hero.Money >= step->second.Price) {
        const int drawn = stone->Index == SureStone ? 0 : server.chance.Range(0, 999'999);
        server.Spend(session, stone->Index, 1);
        GiveMoney(*session.Playing, -step->second.Price, 0);
        if (drawn < step->second.Rises) {
            answer.iResult = SUCCESS;
            answer.iResultSkillLevel = hero.Skills[skill] = level + 1;
        }
    }
    session.Send(answer);
}

void GameServer::RaiseSkill(Session& session, const CP_Skill_Upgrade2& request) {
    if (request.iUpgradeSkillLevel == 0) return BreakThrough(*this, session, request.iSkillID);
    Hero& hero = *session.Playing->Self;
    const int level = hero.SkillLevel(request.iSkillID), wanted = request.iUpgradeSkillLevel;
    const bool isFair = level > 0 && wanted > level && wanted - level <= hero.SkillPoints &&
                        world.Skills.at(request.iSkillID).Levels.Has(wanted - 1);
    if (isFair) {
        hero.SkillPoints -= wanted - level;
        hero.Skills[request.iSkillID] = wanted;
    }
    SP_Skill_Upgrade answer;
    answer.iResult = isFair ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    answer.iSkillID = request.iSkillID;
    answer.iResultSkillLevel = isFair ? wanted : level;
    // The client itself takes the points off for skills that are used; for the others it must know the new number
    // first.
    const bool isUsed = !isFair || world.Skills.at(request.iSkillID).IsUsed();
    if (!isUsed) SendStats(*session.Playing, world);
    session.Send(answer);
    if (isFair && isUsed) SendStats(*session.Playing, world);
}

} // namespace Server
