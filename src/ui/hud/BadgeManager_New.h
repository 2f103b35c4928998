// Paints the red dots of the menu and of the main screen: something is new, or can be taken or done. What lights each
// of them stands with its feature, see MenuDot.h. The button of the menu sums up those that only the menu shows.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

#include <set>

class SceneObject;
enum class enum_UICon : int32_t;

class BadgeManager_New : public Component {
public:
    BadgeManager_New() : Component(Steps::None) {}

    void HasNews(enum_UICon window); // its dots are asked anew in the next pass
    void LookAtAll();                // the character has just come in
    static Handlers<> Looked;        // after that

    // --- The dots, where the layout has them
    Ref<SceneObject> _obj_InnerMenuIcon_Badge; // on the button of the menu
    Ref<SceneObject> _obj_Badge_Cash_Shop, _obj_Badge_Inven, _obj_Badge_Skill, _obj_Badge_Book_NPCDogam,
        _obj_Badge_Quest, _obj_Badge_Chat, _obj_Badge_Transform, _obj_Badge_Suho, _obj_Badge_ZodiacStone,
        _obj_Badge_Mapae, _obj_Badge_MunPa, _obj_Badge_Mail, _obj_Badge_Friend, _obj_Badge_Exchange, _obj_Badge_PVPBook,
        _obj_Badge_ItemDogam, _obj_Badge_Event, _obj_Badge_SeasonPass, _obj_Badge_Record, _obj_Badge_Gem,
        _obj_Badge_GuideMission, _obj_Badge_CharInfo;
    // On the tiles of the menu whose dot is that of a button of the main screen.
    Ref<SceneObject> _obj_Badge_Menu_Inven, _obj_Badge_Menu_Skill, _obj_Badge_Menu_Friend, _obj_Badge_Menu_CharInfo,
        _obj_Badge_Menu_Mission;

private:
    void Look();
    void CheckMenuIcon();

    std::set<enum_UICon> changed;
};

Ref<BadgeManager_New> Badges(); // none outside the field
