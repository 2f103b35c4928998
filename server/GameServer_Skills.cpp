// Learning skills from books, and raising them with points.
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

void GameServer::RaiseSkill(Session& session, const CP_Skill_Upgrade2& request) {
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
