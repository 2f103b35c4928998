// The quick slots of the bars, and the places of passive skills.
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "server/Feature.h"
#include "server/growth/SkillState.h"

namespace Server {

// Whether the hero has learned the skill, and it isn't a passive one.
static bool IsUsedBy(const Hero& hero, const World& world, int skill) {
    // The level is tested first, so the number of a skill that the hero hasn't learned never
    // reaches the lookup in Skills.
    return hero.SkillLevel(skill) > 0 && world.Skills.at(skill).IsUsed();
}
// A request names a place for passive skills, one on the skill bar, or one on the common bar. These three do what it
// asks there, or return false if that isn't possible.
static bool ChangePassive(Hero& hero, const CP_QuickSlot& request) {
    PassivePlaces::Set& passive = hero.Of<PassivePlaces>().Now();
    // A negative number turns into a huge size_t here, so the one comparison with size() below
    // turns away places on both sides of the range.
    const size_t place = static_cast<size_t>(request.SlotNum);
    const bool isEmptied = CP_QuickSlot_Type{request.type} == CP_QuickSlot_Type::Delete_PassiveSkill;
    if (place >= passive.size()) return false;
    // Only filling a place needs the level. Emptying one works whatever the request has in Index.
    if (!isEmptied && hero.SkillLevel(request.Index) < SkillBars::LeastPassiveLevel) return false;
    passive[place] = isEmptied ? 0 : int{request.Index};
    return true;
}
static bool ChangeSkillBar(SkillBar::Place& slot, const Hero& hero, const World& world, const CP_QuickSlot& request) {
    switch (CP_QuickSlot_Type{request.type}) {
    case CP_QuickSlot_Type::Regist_ActiveSkill:
        if (!IsUsedBy(hero, world, request.Index)) return false;
        // This replaces the whole place, so an IsAuto that was set for the skill before doesn't
        // pass to the new one.
        slot = {.Skill = request.Index};
        return true;
    case CP_QuickSlot_Type::Delete_ActiveSkill: slot = {}; return true;
    default: return false;
    }
}
// Works on the places that the skill bar doesn't claim, and these hold items as well as skills.
// Each case checks before it writes, so a refused request leaves the slot as it was.
static bool ChangeCommonBar(Hero& hero, const World& world, const CP_QuickSlot& request) {
    const size_t place = static_cast<size_t>(request.SlotNum);
    if (place >= hero.QuickSlots.size()) return false;
    QuickSlot& slot = hero.QuickSlots[place];
    switch (CP_QuickSlot_Type{request.type}) {
    case CP_QuickSlot_Type::RegistItem:
        // The item must be in the bag at this moment, found by its unique number.
        if (!hero.Find(request.u64ItemUnique)) return false;
        slot = {SlotContent::Item, request.Index, request.u64ItemUnique, false};
        return true;
    case CP_QuickSlot_Type::Regist_ActiveSkill:
        if (!IsUsedBy(hero, world, request.Index)) return false;
        slot = {SlotContent::Skill, request.Index};
        return true;
    case CP_QuickSlot_Type::Delete:
    // Either request empties the slot, whether it holds an item or a skill.
    case CP_QuickSlot_Type::Delete_ActiveSkill: slot = {}; return true;
    default: return false;
    }
}
static bool ChangePlace(Hero& hero, const World& world, const CP_QuickSlot& request) {
    const CP_QuickSlot_Type type{request.type};
    // Passive skills are told apart by the type alone and must come first: their SlotNum counts in
    // places of their own, and the same number could also be one on the skill bar.
    if (type == CP_QuickSlot_Type::Regist_PassiveSkill || type == CP_QuickSlot_Type::Delete_PassiveSkill)
        return ChangePassive(hero, request);
    // At gives null for a number that isn't on the skill bar. Such a number is then tried on the
    // common bar, which checks it against its own size.
    SkillBar::Place* ofSkills = hero.Of<SkillBar>().At(request.SlotNum);
    return ofSkills ? ChangeSkillBar(*ofSkills, hero, world, request) : ChangeCommonBar(hero, world, request);
}
static void SetQuickSlot(GameServer& server, Session& session, const CP_QuickSlot& request) {
    Hero& hero = *session.Playing->Self;
    SP_QuickSlot answer;
    answer.type = request.type;
    answer.Index = request.Index;
    answer.SlotNum = request.SlotNum;
    answer.u64ItemUnique = request.u64ItemUnique;
    // ChangePlace runs while the arguments are made, and its outcome becomes the result. The
    // answer repeats the request in both cases.
    session.Send(answer, ChangePlace(hero, server.world, request) ? SUCCESS : ENUM_ALL_ERROR_FAILED);
}

// Looks for the index on the skill bar first and then on the common bar, in the same order as
// ChangePlace. A place on the skill bar can be turned on only while it holds a skill.
static void SetQuickSlotAuto(GameServer&, Session& session, const CP_QuickSlot_Auto& request) {
    Hero& hero = *session.Playing->Self;
    SP_QuickSlot_Auto answer;
    answer.iType = request.iType;
    answer.iQuickSlotIndex = request.iQuickSlotIndex;
    // Types other than Auto and All_AutoOff therefore turn the one place off.
    const bool isOn = request.iType == static_cast<int>(SP_QuickSlot_Auto_Type::Auto);
    if (request.iType == static_cast<int>(SP_QuickSlot_Auto_Type::All_AutoOff))
        for (QuickSlot& slot : hero.QuickSlots) slot.IsAuto = false;
    else if (SkillBar::Place* ofSkills = hero.Of<SkillBar>().At(request.iQuickSlotIndex))
        ofSkills->IsAuto = isOn && ofSkills->Skill != 0;
    else if (request.iQuickSlotIndex >= 0 && request.iQuickSlotIndex < static_cast<int>(hero.QuickSlots.size()))
        hero.QuickSlots[static_cast<size_t>(request.iQuickSlotIndex)].IsAuto = isOn;
    else
        answer.iResult = ENUM_ALL_ERROR_QUICKSLOT_AUTO_INDEX;
    session.Send(answer);
}

static const Answers<SetQuickSlot, SetQuickSlotAuto> quickSlots(Stage::Loading);

} // namespace Server
