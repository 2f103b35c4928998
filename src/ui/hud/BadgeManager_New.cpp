/*
 * Collects the windows that have news and checks their dots together in one later pass. HasNews
 * puts a window into the shared set, Look switches the dots by the rules of MenuDot, and
 * CheckMenuIcon then works out the dot on the menu's button from what is visible. Looked fires
 * last, so its listeners find the dots up to date.
 */
#include "ui/hud/BadgeManager_New.h"

#include "engine/ClassInfo.h"
#include "engine/Guard.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/MenuDot.h"

COMPONENT(BadgeManager_New, Component,
          FIELDS(_obj_InnerMenuIcon_Badge, _obj_Badge_Cash_Shop, _obj_Badge_Inven, _obj_Badge_Skill,
                 _obj_Badge_Book_NPCDogam, _obj_Badge_Quest, _obj_Badge_Chat, _obj_Badge_Transform, _obj_Badge_Suho,
                 _obj_Badge_ZodiacStone, _obj_Badge_Mapae, _obj_Badge_MunPa, _obj_Badge_Mail, _obj_Badge_Friend,
                 _obj_Badge_Exchange, _obj_Badge_PVPBook, _obj_Badge_ItemDogam, _obj_Badge_Event, _obj_Badge_Record,
                 _obj_Badge_Gem, _obj_Badge_GuideMission, _obj_Badge_SeasonPass, _obj_Badge_CharInfo,
                 _obj_Badge_Menu_Inven, _obj_Badge_Menu_Skill, _obj_Badge_Menu_Friend, _obj_Badge_Menu_CharInfo,
                 _obj_Badge_Menu_Mission),
          ACTIONS())

constinit Handlers<> BadgeManager_New::Looked;

Ref<BadgeManager_New> Badges() {
    return UIManager::instance ? UIManager::instance->BadgeManager() : nullptr;
}

void BadgeManager_New::HasNews(enum_UICon window) {
    // Only the first window of a pass orders a Look, so this test has to come before the insert.
    // Three calls for two windows lead to one Look with two entries.
    if (changed.empty()) After("looking at the dots", 0, [this] { Look(); });
    changed.insert(window);
}
void BadgeManager_New::LookAtAll() {
    for (const MenuDot::Rule& dot : MenuDot::All()) HasNews(dot.Window);
}

static void OnOffMeNuIcon(BadgeManager_New& badges, const MenuDot::Rule& dot, bool isOn) {
    for (const auto place : dot.Places) {
        const Ref<SceneObject>& sign = badges.*place;
        if (sign) sign->SetActive(isOn); // otherwise no layout has filled it
    }
}
// Whether the dot is also shown outside of the menu.
static bool IsOutSideIcon(BadgeManager_New& badges, const MenuDot::Rule& dot) {
    // Climbs from the dot towards the root. Meeting the menu on the way means the dot lies inside
    // it, and running out of parents means it lies outside. Without a menu, a filled dot therefore
    // counts as outside.
    const Ref<SceneObject> menu = MainScreen() ? MainScreen()->MenuCon : nullptr;
    return std::ranges::any_of(dot.Places, [&](auto place) {
        Ref<SceneObject> part = badges.*place;
        if (!part) return false; // no layout has filled it
        while (part && part != menu) part = part->Parent();
        return !part;
    });
}

// Whether the player would find this dot in the menu, which doesn't have every entry.
static bool IsFound(const Ref<SceneObject>& dot) {
    if (!dot) return false;
    const Ref<SceneObject> menu = MainScreen() ? MainScreen()->MenuCon : nullptr;
    // The climb stops below the menu, because the menu itself may be closed and its dots must
    // still count then.
    for (Ref<SceneObject> part = dot; part && part != menu; part = part->Parent())
        if (!part->ActiveSelf()) return false;
    return true;
}

void BadgeManager_New::Look() {
    // The set is emptied before the rules run, so news that comes in meanwhile orders a new pass
    // and isn't lost.
    const std::set<enum_UICon> asked = std::exchange(changed, {});
    for (const MenuDot::Rule& dot : MenuDot::All())
        if (asked.contains(dot.Window)) Guarded("dot", [&] { OnOffMeNuIcon(*this, dot, dot.IsLit()); });
    // Has to follow the loop, since IsFound reads the active state that the loop has just set.
    CheckMenuIcon();
    Looked.Fire();
}
void BadgeManager_New::CheckMenuIcon() {
    ShowPart(_obj_InnerMenuIcon_Badge, std::ranges::any_of(MenuDot::All(), [this](const MenuDot::Rule& dot) {
                 const auto isFound = [this](auto place) { return IsFound(this->*place); };
                 return std::ranges::any_of(dot.Places, isFound) && !IsOutSideIcon(*this, dot);
             }));
}
