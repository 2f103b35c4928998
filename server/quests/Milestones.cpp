// Every ten levels the schoolmaster writes a letter about new hunting grounds, weapons and skills, so that players have
// a reason to come back. Some letters also explain a part of the game.
#include "protocol/HuntingGrounds.h"
#include "protocol/Limits.h"
#include "protocol/WeaponMarks.h"
#include "server/Feature.h"
#include "server/dungeons/Grounds.h"
#include "server/growth/SkillState.h"

namespace Server {

namespace {
// What has opened at these levels. The first letter from there on tells of it.
const std::multimap<int, const char*> Advice{
    {20, "메뉴의 임무에는 한 주의 임무도 있네. 다이아가 나온다네."},
    {30, "메뉴의 순위도 보게. 한 주가 끝나면 자리마다 상을 준다네."},
    {40, "메뉴의 시즌 패스는 산 값보다 많이 돌려준다네. 꾸준히 올 사람이라면 살 만하네."},
    {50, "문파에 들게. 공성전은 반 시간마다 열리고, 문파와 함께 싸우면 품삯이 나온다네."},
    {Limits::MarketLevel, "이제 거래소도 열렸고 문파도 세울 수 있네. 문파가 없으면 의용대로 공성전에 나가게."},
};

std::string WeaponOf(const World& world, int job, int level) {
    for (const auto& [index, item] : world.Items)
        if (item.IsWeapon() && item.Level == level && item.IsFor(job)) return item.Name;
    return {};
}

// The skills that the hero will get without a teacher up to that level.
std::string SkillsUpTo(const World& world, const Hero& hero, int level) {
    std::string lines;
    for (const auto& [skill, terms] : world.Of<LearnedByLevel>().All)
        if (terms.Level > hero.Level && terms.Level <= level && world.Skills.at(skill).IsFor(hero.Job))
            lines += fmt::format("{}레벨에 새 무공: {}\n", terms.Level, terms.Name);
    return lines;
}

// The levels of weapons that take several evenings to earn.
constexpr int LevelsToLongFor[]{50, 70, 100, 110, 120, 130, 140, 150};

// The letter names the next hunting ground and its weapon, a weapon to long for, and the present ground and weapon.
std::string LetterFor(const World& world, const Hero& hero, int level) {
    std::string text;
    const int next = level + LevelsOfGround;
    if (const std::string ground = GroundName(world, next); !ground.empty())
        text = fmt::format("다음 목표는 {}레벨일세.\n사냥터: {}\n무기: {}\n{}\n", next, ground,
                           WeaponOf(world, hero.Job, next), SkillsUpTo(world, hero, next));
    const auto* far = std::ranges::upper_bound(LevelsToLongFor, level);
    if (far != std::end(LevelsToLongFor) && *far > level + LevelsOfGround)
        text += fmt::format("이번 주에는 더 멀리 보게.\n{}레벨 무기: {}\n\n", *far, WeaponOf(world, hero.Job, *far));
    text += fmt::format("지금은 여기서 힘을 기르게.\n사냥터: {}\n무기: {}\n무기는 대장간에서 팔고, 그곳 우두머리의 "
                        "증표 {}개로도 만드네.",
                        GroundName(world, level), WeaponOf(world, hero.Job, level), MarksOfWeapon);
    const auto end = Advice.upper_bound(level);
    for (auto advice = Advice.upper_bound(level - LevelsOfGround); advice != end; ++advice)
        text += fmt::format("\n\n{}", advice->second);
    return text;
}

struct Milestones {
    int Told = 0; // the last level for which a letter was sent
};
const EachRise writesLetters([](GameServer& server, Player& player) {
    Hero& hero = *player.Self;
    const int level = GroundForLevel(hero.Level);
    if (level < FirstGround || hero.Of<Milestones>().Told >= level) return;
    hero.Of<Milestones>().Told = level;
    WriteNote(player, "훈장 이현", fmt::format("{}레벨이 되었구나", level), LetterFor(server.world, hero, level));
});
} // namespace

} // namespace Server
