// Gems that raise skills while they are mounted.
#include "protocol/Combat.h"
#include "protocol/SkillTerms.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"
#include "server/items/Gems.h"

namespace Server {

// A mounted gem raises the skill that it names by a level.
static std::map<int, int> CountGems(const Hero& hero) {
    std::map<int, int> levels;
    const auto count = [&](const stGemOption& option) {
        if (option._ui16Stat == static_cast<int>(Item_Option::ITO_INDEX_SKILL_UP) &&
            hero.SkillLevel(option._ui16Value) > 0)
            levels[option._ui16Value]++;
    };
    for (const stGem& gem : hero.Gems) {
        if (!IsMounted(hero, gem._i64Unique)) continue;
        count(gem._stMainOption);
        for (const stGemOption& option : gem._stSubOption) count(option);
    }
    return levels;
}
int RaisedLevel(const Hero& hero, const World& world, int skill) {
    const int level = hero.SkillLevel(skill);
    if (level == 0) return 0;
    return LevelWithAdded(level, CountGems(hero)[skill], world.Skills.at(skill).Levels.Count());
}
// The levels added by gems that the client was told last.
struct RaisedSkills {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    std::map<int, int> Levels;
};
static const EachSecond raising([](GameServer&, Session& session) {
    Hero& hero = *session.Playing->Self;
    std::map<int, int> levels = CountGems(hero);
    if (levels == hero.Of<RaisedSkills>().Levels) return;
    SP_SKILL_LEVEL_UPDATE news;
    int place = 0;
    for (const auto& [skill, added] : levels)
        if (place < news._stSkillInfo.Count()) news._stSkillInfo[place++] = {skill, hero.SkillLevel(skill), added};
    hero.Of<RaisedSkills>().Levels = std::move(levels);
    session.Send(news);
});

} // namespace Server
