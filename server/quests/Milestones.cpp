// Every ten levels the schoolmaster writes what has opened, what is worth saving for and what comes next, so that
// whoever stops for the night knows why to come back.
#include "protocol/enums/Badges.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace {
constexpr int FirstGround = 20, Step = 10, MarketOpens = 100; // levels

struct Grounds {
    explicit Grounds(const World& world) {
        for (const Table::Row& row : world.ClientTable("LevelPopUp").Rows())
            if (row.Int("dungeon") != 0 && row.Int("level") >= FirstGround)
                ByLevel[row.Int("level")] = row.Text("content");
    }
    std::map<int, std::string> ByLevel; // with the name of its boss
};
std::string WeaponOf(const World& world, int job, int level) {
    for (const auto& [index, item] : world.Items)
        if (item.IsWeapon() && item.Level == level && item.IsFor(job)) return item.Name;
    return {};
}

// The next ground and its weapon first, then what there is by now.
std::string LetterFor(const World& world, const Hero& hero, int level) {
    const std::map<int, std::string>& grounds = world.Of<Grounds>().ByLevel;
    std::string text;
    if (const auto next = grounds.find(level + Step); next != grounds.end())
        text = fmt::format("다음 목표는 {}레벨일세.\n사냥터: {}\n무기: {}\n\n", next->first, next->second,
                           WeaponOf(world, hero.Job, next->first));
    text += fmt::format("지금은 여기서 힘을 기르게.\n사냥터: {}\n무기: {}\n무기는 대장간에서 팔고, 그곳 우두머리의 "
                        "증표 32개로도 만드네.",
                        grounds.at(level), WeaponOf(world, hero.Job, level));
    if (level == FirstGround)
        text += "\n\n이제 길이 갈리네. 무공 창의 패시브에서 결투의 길과 난전의 길 가운데 하나에 점수를 쓰게.";
    if (level == MarketOpens) text += "\n\n거래소와 문파 창설도 열렸네.";
    return text;
}

struct Milestones {
    int Told = 0; // the last level that was written about
};
const EachRise writesLetters([](GameServer& server, Player& player) {
    Hero& hero = *player.Self;
    const int level = hero.Level / Step * Step;
    if (!server.world.Of<Grounds>().ByLevel.contains(level) || hero.Of<Milestones>().Told >= level) return;
    hero.Of<Milestones>().Told = level;
    Letter note{static_cast<uint32_t>(player.NextItem++), "훈장 이현", fmt::format("{}레벨이 되었구나", level),
                LetterFor(server.world, hero, level), server.Clock() + Letter::Kept};
    hero.Notes.Add(note);
    TellBadge(player.Link, BadgeNews::NewNote);
});
} // namespace

} // namespace Server
