// Learning skills from books and teachers, raising them with points, and the pages of the bars.
#include "game/enums/Items.h"
#include "protocol/Combat.h"
#include "server/Feature.h"

namespace Server {

// The level becomes 1 whatever it was before, so callers must make sure that the skill may be
// learned. The client hears of the skill first and of the changed stats after it.
void LearnSkill(Player& player, const World& world, int skill) {
    SP_Skill_Upgrade answer;
    answer.iSkillID = skill;
    answer.iResultSkillLevel = player.Self->Skills[skill] = 1;
    player.Link.Send(answer);
    SendStats(player, world);
}
void GameServer::Learn(Session& session, int skill) {
    LearnSkill(*session.Playing, world, skill);
}

// A teacher takes the book, where there is one.
static void LearnFromTeacher(GameServer& server, Session& session, const CP_Skill_Learn& request) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    // The first item that teaches the skill counts as its book; the end of the list means that
    // there is none.
    const auto book = std::find_if(world.Items.begin(), world.Items.end(),
                                   [&](const auto& item) { return item.second.Teaches == request.iSkillID; });
    SP_Skill_Learn answer;
    answer.iSkillID = request.iSkillID;
    answer.iResult = ENUM_ALL_ERROR_FAILED;
    // What is always on comes from a book or from the meridians.
    if (hero.CanLearn(world, request.iSkillID) &&
        (book == world.Items.end() ? world.Skills.at(request.iSkillID).IsUsed()
                                   : server.Spend(session, book->first, 1))) {
        // CanLearn was asked before Spend, so no book is lost on a skill that the character can't
        // learn.
        answer.iResult = SUCCESS;
        hero.Skills[request.iSkillID] = 1;
    }
    session.Send(answer);
    if (answer.iResult == SUCCESS) SendStats(*session.Playing, world);
}

// The page of the bar, and the set of the skills that are always on. The character record doesn't tell them.
struct SkillPages {
    int Active = 0, Passive = 0;
};
static void TurnPage(GameServer&, Session& session, const CP_SKILL_SET& request) {
    constexpr int OfBar = 1, Pages = 3, Sets = 5;
    SkillPages& pages = session.Playing->Self->Of<SkillPages>();
    const bool isOfBar = request._iType == OfBar;
    SP_SKILL_SET answer;
    answer._iType = request._iType;
    answer._iPreset = request._iPreset;
    // The bar has pages 0 to 2; every other type counts as the set, with 0 to 4. A number outside
    // is refused and the old page stays.
    if (request._iPreset < 0 || request._iPreset >= (isOfBar ? Pages : Sets))
        answer._iResult = ENUM_ALL_ERROR_FAILED;
    else
        (isOfBar ? pages.Active : pages.Passive) = request._iPreset;
    session.Send(answer);
}
static const Answers<LearnFromTeacher, TurnPage> skills(Stage::Playing);
static const Greeting tellsPages([](GameServer&, Session& session) {
    constexpr int OfBar = 1, OfPassive = 2;
    const SkillPages& pages = session.Playing->Self->Of<SkillPages>();
    for (const auto& [type, page] : {std::pair(OfBar, pages.Active), std::pair(OfPassive, pages.Passive)}) {
        SP_SKILL_SET news;
        news._iType = type;
        news._iPreset = page;
        // Page 0 is what SkillPages starts with, so only another page is told.
        if (page != 0) session.Send(news);
    }
});

// From the tenth level on a stone takes a skill further, or not.
static void BreakThrough(GameServer& server, Session& session, int skill) {
    constexpr int FirstLevel = 10, SureStone = 3306;
    Hero& hero = *session.Playing->Self;
    const int level = hero.SkillLevel(skill);
    // Below level 10 this is null, and then no stone and no step are looked for and nothing is
    // spent.
    const SkillKind* kind = level >= FirstLevel ? &server.world.Skills.at(skill) : nullptr;
    // Takes a stone of the skill's own grade, or the sure one, which fits every grade.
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
    // The price and the chance depend on the grade and on the level before the rise.
    const auto step = kind ? server.world.Breakthroughs.find({kind->Grade, level}) : server.world.Breakthroughs.end();
    // Everything is tested before anything is spent. Levels count from 0, so for a skill at level
    // 10 Has(10) asks for level 11.
    if (stone && kind->Levels.Has(level) && step != server.world.Breakthroughs.end() &&
        hero.Money >= step->second.Price) {
        // The chance is in millionths: with Rises at 300000 the draws 0 to 299999 succeed, which
        // is 30 percent. The sure stone counts as a draw of 0, the best there is.
        const int drawn = stone->Index == SureStone ? 0 : server.chance.Range(0, 999'999);
        // The stone lies in the bag that Spend changes, so it must not be read after this.
        server.Spend(session, stone->Index, 1);
        // Stone and money are gone even if the draw fails.
        GiveMoney(*session.Playing, -step->second.Price, 0);
        if (drawn < step->second.Rises) {
            answer.iResult = SUCCESS;
            answer.iResultSkillLevel = hero.Skills[skill] = level + 1;
        }
    }
    session.Send(answer);
}

void GameServer::RaiseSkill(Session& session, const CP_Skill_Upgrade2& request) {
    // A wanted level of 0 asks for the stone instead of points.
    if (request.iUpgradeSkillLevel == 0) return BreakThrough(*this, session, request.iSkillID);
    Hero& hero = *session.Playing->Self;
    const int level = hero.SkillLevel(request.iSkillID), wanted = request.iUpgradeSkillLevel;
    // Each level costs one point, and the skill must have been learned. From level 3 to 5 takes 2
    // points, and Has(4) asks for the entry of level 5.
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
