// The time until skills can be used again.
#include "protocol/Combat.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"

namespace Server {

int64_t CoolDownOf(Hero& hero, const World& world, int skill, int64_t now) {
    const auto& ends = hero.Of<CoolDowns>().Ends;
    const auto found = ends.find(skill);
    const int level = found == ends.end() ? 0 : RaisedLevel(hero, world, skill);
    if (level == 0) return 0;
    // Limited to the skill's own pause, in case the server's clock has gone back.
    return std::clamp<int64_t>(found->second - now, 0, world.Skills.at(skill).At(level).PauseMs);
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
