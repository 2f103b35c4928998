// Shows the red dots of the menu and of the main screen. A dot means that something is new, or can be taken or done.
// Each feature says itself when its dots are lit (MenuDot.h). The dot on the menu's button is lit if the menu has a dot
// that can't be seen outside of it.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

#include <set>

class SceneObject;
enum class enum_UICon : int32_t;

class BadgeManager_New : public Component {
public:
    BadgeManager_New() : Component(Steps::None) {}

    void HasNews(enum_UICon window); // checks the dots of this window again in the next pass
    void LookAtAll();                // checks all dots, as when a character has entered the game
    static Handlers<> Looked;        // called after the dots have been checked

    // --- The dots. The layout says where they are
    Ref<SceneObject> _obj_InnerMenuIcon_Badge; // on the button that opens the menu
    Ref<SceneObject> _obj_Badge_Cash_Shop, _obj_Badge_Inven, _obj_Badge_Skill, _obj_Badge_Book_NPCDogam,
        _obj_Badge_Quest, _obj_Badge_Chat, _obj_Badge_Transform, _obj_Badge_Suho, _obj_Badge_ZodiacStone,
        _obj_Badge_Mapae, _obj_Badge_MunPa, _obj_Badge_Mail, _obj_Badge_Friend, _obj_Badge_Exchange, _obj_Badge_PVPBook,
        _obj_Badge_ItemDogam, _obj_Badge_Event, _obj_Badge_SeasonPass, _obj_Badge_Record, _obj_Badge_Gem,
        _obj_Badge_GuideMission, _obj_Badge_CharInfo;
    // These tiles of the menu have the same dot as a button of the main screen.
    Ref<SceneObject> _obj_Badge_Menu_Inven, _obj_Badge_Menu_Skill, _obj_Badge_Menu_Friend, _obj_Badge_Menu_CharInfo,
        _obj_Badge_Menu_Mission;

private:
    void Look();
    void CheckMenuIcon();

    std::set<enum_UICon> changed;
};

Ref<BadgeManager_New> Badges(); // null outside the field
