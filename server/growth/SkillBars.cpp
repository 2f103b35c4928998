// Where the skills of a character lie: used skills on the bars and their pages, passive skills in pairs.
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"

namespace Server {

// --- The bars

static void TellPlace(Session& session, int place, const SkillBar::Place& holds) {
    SP_QuickSlot laid;
    laid.type = static_cast<int>(CP_QuickSlot_Type::Regist_ActiveSkill);
    laid.SlotNum = place;
    laid.Index = holds.Skill;
    session.Send(laid);
    // The first message says nothing about automatic use, so a place that has it needs a second
    // one, which refers to the place by the same number.
    if (!holds.IsAuto) return;
    SP_QuickSlot_Auto casts;
    casts.iType = static_cast<int>(SP_QuickSlot_Auto_Type::Auto);
    casts.iQuickSlotIndex = place;
    session.Send(casts);
}
void LayOnBar(Session& session, const World& world, int skill) {
    Hero& hero = *session.Playing->Self;
    const auto isIt = [skill](const QuickSlot& slot) { return slot.Type == SlotContent::Skill && slot.Index == skill; };
    // Both bars are searched, so calling this again for a skill that already has a place changes
    // nothing and sends nothing. Passive skills stop at the check below as well.
    const bool isThere = std::ranges::any_of(hero.QuickSlots, isIt) ||
                         std::ranges::count(hero.Of<SkillBar>().Places, skill, &SkillBar::Place::Skill) > 0;
    if (isThere || !world.Skills.at(skill).IsUsed()) return;
    const auto layOnCommonBar = [&](int first, int count) { // returns false when all places are taken
        for (int place = first; place < first + count; ++place) {
            QuickSlot& slot = hero.QuickSlots.at(static_cast<size_t>(place));
            // Only empty slots are taken; whatever else lies on the common bar stays where it is.
            if (slot.Type != SlotContent::Nothing) continue;
            slot = {.Type = SlotContent::Skill, .Index = skill, .IsAuto = true};
            TellPlace(session, place, {skill, true});
            return true;
        }
        return false;
    };
    // Slots 8 to 11 are tried first, then 0 to 3. If 8 and 9 are taken, the skill goes to 10.
    if (layOnCommonBar(CommonBar::FirstBesideAttack, CommonBar::BesideAttack)) return;
    if (layOnCommonBar(CommonBar::FirstInRow, CommonBar::InRow)) return;
    // Messages number the places of this bar from FirstPlace on, while the array starts at 0, so
    // the number is counted along with the loop.
    int place = SkillBars::FirstPlace;
    for (SkillBar::Place& ofSkills : hero.Of<SkillBar>().Places) {
        if (ofSkills.Skill == 0) {
            ofSkills = {skill, true};
            return TellPlace(session, place, ofSkills);
        }
        ++place;
    }
}

SkillBar::Place* SkillBar::At(int number) {
    // A number below FirstPlace becomes a huge index here, but the pointer is only formed after
    // both bounds are checked. FirstPlace + 2 gives Places[2].
    const size_t place = static_cast<size_t>(number - SkillBars::FirstPlace);
    return number >= SkillBars::FirstPlace && place < Places.size() ? &Places[place] : nullptr;
}
static void TellSkillBar(Session& session) {
    int number = SkillBars::FirstPlace;
    for (const SkillBar::Place& place : session.Playing->Self->Of<SkillBar>().Places) {
        // Empty places aren't sent but still counted, or the later skills would get wrong numbers.
        if (place.Skill != 0) TellPlace(session, number, place);
        ++number;
    }
}

// --- Pages of the skill bar, and sets of passive skills

struct SkillPages {
    int Active = 0;
};
void TellPassivePlaces(Session& session, const PassivePlaces::Set& before) {
    const PassivePlaces::Set& now = session.Playing->Self->Of<PassivePlaces>().Now();
    for (size_t place = 0; place < now.size(); ++place) {
        // A place where one skill replaces another gets a single message: from 5 to 7, only 7 is
        // registered and 5 isn't deleted first.
        if (now[place] == before[place]) continue;
        const bool isPut = now[place] != 0;
        SP_QuickSlot news;
        news.type =
            static_cast<int>(isPut ? CP_QuickSlot_Type::Regist_PassiveSkill : CP_QuickSlot_Type::Delete_PassiveSkill);
        news.SlotNum = static_cast<int>(place);
        // An emptied place now holds 0, so the deletion has to name the skill that was there
        // before.
        news.Index = isPut ? now[place] : before[place];
        session.Send(news);
    }
}
static void TurnPage(GameServer&, Session& session, const CP_SKILL_SET& request) {
    Hero& hero = *session.Playing->Self;
    PassivePlaces& passive = hero.Of<PassivePlaces>();
    // This must be a copy, taken before Chosen changes: Now() returns a reference into the set
    // chosen at that moment.
    const PassivePlaces::Set before = passive.Now();
    const bool isOfBar = request._iType == SkillBars::PageOfBar;
    SP_SKILL_SET answer;
    answer._iType = request._iType;
    answer._iPreset = request._iPreset;
    // Now() uses Chosen as an index without checking it, so a number out of range must not get
    // past this point. Every type but PageOfBar counts as a set of passive skills.
    if (request._iPreset < 0 || request._iPreset >= (isOfBar ? SkillBars::Pages : SkillBars::PassiveSets))
        answer._iResult = ENUM_ALL_ERROR_FAILED;
    else if (isOfBar)
        hero.Of<SkillPages>().Active = request._iPreset;
    else
        passive.Chosen = request._iPreset;
    // After a refusal or a turned page of the bar, the passive places equal the copy, and only
    // this answer goes out.
    session.Send(answer);
    TellPassivePlaces(session, before);
}
static const Answers<TurnPage> skills(Stage::Playing);
static const Greeting tellsPages([](GameServer&, Session& session) {
    Hero& hero = *session.Playing->Self;
    for (const auto& [type, page] : {std::pair(SkillBars::PageOfBar, hero.Of<SkillPages>().Active),
                                     std::pair(SkillBars::PassiveSet, hero.Of<PassivePlaces>().Chosen)}) {
        SP_SKILL_SET news;
        news._iType = type;
        news._iPreset = page;
        if (page != 0) session.Send(news);
    }
    TellSkillBar(session);
    // Compared with an empty set, each filled place counts as changed and is sent.
    TellPassivePlaces(session, {});
});

// --- Each pair of passive skills raises a stat

static const EachSecond pairsCount([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const PassivePlaces::Set& places = hero.Of<PassivePlaces>().Now();
    Hero::Gain gain;
    for (int pair = 0; pair < SkillBars::Pairs; pair++) {
        // Pair 0 lies in places 0 and 1, pair 1 in places 2 and 3.
        const size_t first = static_cast<size_t>(2 * pair);
        // These are the learned levels, without those that gems add.
        const int given = SkillBars::GivenBy(pair, hero.SkillLevel(places[first]), hero.SkillLevel(places[first + 1]));
        if (given == 0) continue;
        // Each of the three defences gets the full value, not a third of it.
        if (pair == SkillBars::Defence)
            for (Item_Option kind :
                 {Item_Option::ITO_MELEE_DEF, Item_Option::ITO_RANGED_DEF, Item_Option::ITO_SORCERY_DEF})
                gain.Add(static_cast<int>(kind), given);
        else
            gain.Add(static_cast<int>(pair == SkillBars::Critical ? Item_Option::ITO_CRITICAL_PERSENT
                                                                  : Item_Option::ITO_MISS),
                     given);
    }
    SetGain(*session.Playing, server.world, GainOf::PassiveSkills, gain);
});

} // namespace Server
