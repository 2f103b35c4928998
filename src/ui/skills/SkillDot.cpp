// Shows the menu's dot while there are new skills or points to spend, and updates the open windows of skills when one
// is learned, raised or lost.
#include "game/state/NewSkills.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/MenuDot.h"
#include "ui/older/skills/UICon_Mugong.h"
#include "ui/skills/UICon_Mugong_New.h"
#include "ui/skills/UICon_Skill.h"

static const MenuDot skillDot{
    {.Places = {&BadgeManager_New::_obj_Badge_Skill, &BadgeManager_New::_obj_Badge_Menu_Skill},
     .Window = enum_UICon::UICon_Mugong_New,
     .IsLit = &NewSkills::AnyWaits,
     .Also = {Refresh::Stats, Refresh::Skills, Refresh::SkillList}}};

static void Update_UICon_Skill(SkillNews what, int skill) {
    if (const auto window = Opened<UICon_Skill>(enum_UICon::UICon_Skill)) window->BadGeUpdate(what, skill);
    if (const auto window = Opened<UICon_Mugong>(enum_UICon::UICon_Mugong)) window->BadGeUpdate(what, skill);
    if (const auto window = Opened<UICon_Mugong_New>(enum_UICon::UICon_Mugong_New)) {
        window->BadGeUpdate(what, skill);
        if (what == SkillNews::NewLevel) window->On_Eff_SkillLevelUp(skill);
    }
    UIManager::instance->UpdateSkill(what == SkillNews::Learned);
}
static const int rowsFollow = NewSkills::Told.Add(&Update_UICon_Skill);
