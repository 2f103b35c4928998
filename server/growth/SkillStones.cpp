// From level 10 on (Limits::SkillStonesFrom), skills can also be raised with stones instead of points. Stones can fail.
#include "protocol/Combat.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/SkillTerms.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"

namespace Server {

namespace {
// Raises a skill by one level for one stone and some coins, with odds looked up by the skill's
// grade and present level. Requests come through BreakThroughWith; RaiseSkill in Skills.cpp enters
// at BreakThrough too, with 0 as the stone, so that StoneFor picks one. BreakThrough makes its
// checks before it draws the outcome and takes payment. A level gained is noted in StoneLevels,
// which PointsIn uses to tell such levels from those bought with points.
struct Breakthroughs {
    struct Step {
        int Rises = 0, Price = 0; // Rises: the chance of success in millionths; Price: in coins
    };
    explicit Breakthroughs(const World& world) {
        for (const Table::Row& row : world.ClientTable("SkillUpgradeInfo").Rows())
            All[{row.Int("grade"), row.Int("level")}] = {row.Int("success"), row.Int("price")};
    }
    std::map<std::pair<int, int>, Step> All; // by the skill's grade and present level
};
} // namespace

static SkillMaterial MaterialFor(const World& world, int skill, const OwnedItem& item) {
    const ItemKind& kind = world.Items.at(item.Index);
    return MaterialOf(
        {.Item = item.Index, .Kind = ItemDetailType{kind.Kind}, .Rank = kind.Rank, .Special = kind.Special}, skill,
        world.Skills.at(skill).Grade);
}
// The item that raises the skill: the one that the player has chosen, or else what goes unasked. Null when he has none.
static const OwnedItem* StoneFor(const World& world, const Hero& hero, int skill, uint64_t chosen) {
    const List<const OwnedItem*> stacks = FreeStacks(hero);
    // A chosen stone that isn't found or doesn't suit the skill gives null; another is never used
    // in its place.
    if (chosen != 0) {
        for (const OwnedItem* item : stacks)
            if (item->Unique == chosen && MaterialFor(world, skill, *item) != SkillMaterial::None) return item;
        return nullptr;
    }
    // The order of TakenUnasked goes before that of the stacks: a stack of an earlier material
    // wins even if it lies behind others.
    for (const SkillMaterial wanted : TakenUnasked)
        for (const OwnedItem* item : stacks)
            if (MaterialFor(world, skill, *item) == wanted) return item;
    return nullptr;
}

void BreakThrough(GameServer& server, Session& session, int skill, uint64_t chosenStone) {
    Hero& hero = *session.Playing->Self;
    const int level = hero.SkillLevel(skill);
    SP_Skill_Upgrade answer;
    answer.iSkillID = skill;
    answer.iResultSkillLevel = level;
    if (level < Limits::SkillStonesFrom) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const SkillKind& kind = server.world.Skills.at(skill);
    const OwnedItem* stone = StoneFor(server.world, hero, skill, chosenStone);
    const auto& steps = server.world.Of<Breakthroughs>().All;
    const auto step = steps.find({kind.Grade, level});
    if (!stone || !kind.Levels.Has(level) || step == steps.end()) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    const int price = step->second.Price;
    if (!CanPay(hero, Currency::Coins, price)) return session.Send(answer, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);

    // With the sure stone nothing is drawn, since || stops at isSure. Otherwise a Rises of 250'000
    // succeeds one time in four.
    const bool isSure = stone->Index == KnownItem::SureSkillStone;
    const bool hasRisen = isSure || session.Playing->Succeeds(step->second.Rises, Chance::Millionths);
    // Stone and coins go before the outcome is looked at, so a failure costs as much as a success.
    HandIn(*session.Playing, stone->Unique, 1);
    Pay(*session.Playing, Currency::Coins, price);
    if (!hasRisen) return session.Send(answer, ENUM_ALL_ERROR_ENCHANT_FAIL);
    // Without this count a reset would return a point never spent: for a skill raised from 10 to
    // 11 by its first stone, PointsIn gives 11 - 1 - 1 = 9.
    ++hero.Of<StoneLevels>().BySkill[skill];
    // This sends its own SP_Skill_Upgrade with the new level, so answer isn't sent on success.
    RaiseSkillTo(*session.Playing, server.world, skill, level + 1);
}

static void BreakThroughWith(GameServer& server, Session& session, const CP_Skill_Upgrade& request) {
    BreakThrough(server, session, request.iSkillID, request.ui64StornUnique);
}
static const Answers<BreakThroughWith> breakthroughs(Stage::Playing);

} // namespace Server
