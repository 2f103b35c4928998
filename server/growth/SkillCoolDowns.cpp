// The time until skills can be used again.
#include "protocol/Combat.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/growth/Bonuses.h"
#include "server/growth/SkillState.h"

namespace Server {

SkillCost CostOfUse(const Hero& hero, const World& world, int skill) {
    const SkillKind::Level& level = world.Skills.at(skill).At(RaisedLevel(hero, world, skill));
    return CostOfSkill({.Energy = level.Mp, .PauseMs = level.PauseMs},
                       Bonuses(hero, world).Of(Item_Option::ITO_MP_CONSUMPTION_REDUCTION));
}

int64_t CoolDownOf(Hero& hero, const World& world, int skill, int64_t now) {
    const auto& ends = hero.Of<CoolDowns>().Ends;
    const auto found = ends.find(skill);
    if (found == ends.end() || found->second <= now || RaisedLevel(hero, world, skill) == 0) return 0;
    // Limited to the skill's own pause, in case the server's clock has gone back.
    return std::min<int64_t>(found->second - now, CostOfUse(hero, world, skill).PauseMs);
}
// A client that has just signed in doesn't know which skills can't be used yet.
static const Greeting tellsCoolDowns([](GameServer& server, Session& session) {
    Player& player = *session.Playing;
    const auto leftOf = [&](int skill) { return CoolDownOf(*player.Self, server.world, skill, player.Now); };
    auto& ends = player.Self->Of<CoolDowns>().Ends;
    std::erase_if(ends, [&](const auto& coolDown) { return leftOf(coolDown.first) == 0; });
    for (const auto& [skill, end] : ends) {
        SP_SKILL_COOL_TIME news;
        news._i32SKillidx = skill;
        news._i32CoolTime = static_cast<int>(leftOf(skill));
        session.Send(news);
    }
});

} // namespace Server
