// A red dot in the menu or on the main screen: something is new, or can be taken or done. Each feature registers its
// own dot beside its windows, with the places where the dot shows and the rule when it is lit:
//
//     static const MenuDot teaDot{{.Places = {&BadgeManager_New::_obj_Badge_Tea},
//                                  .Window = enum_UICon::UICon_Tea,
//                                  .IsLit = [] { return Tea().fresh > 0; }}};
//
// Code that changes the state needn't know the dots. It only announces news for the window, which also refreshes the
// window itself (WindowKinds.h):
//
//     Tea().fresh = packet.Fresh;
//     News::Tell(Refresh::Badges, enum_UICon::UICon_Tea);
//
// The rule is checked shortly afterwards, only once for several news. BadgeManager_New paints the dots.
#pragma once

#include "game/News.h"
#include "protocol/enums/Interface.h"
#include "ui/hud/BadgeManager_New.h"

#include <functional>
#include <vector>

class MenuDot {
public:
    struct Rule {
        std::vector<Ref<SceneObject> BadgeManager_New::*> Places;
        enum_UICon Window{};
        std::function<bool()> IsLit;
        std::vector<Refresh> Also; // other news after which IsLit has to be asked again
    };
    explicit MenuDot(Rule rule);

    static const std::vector<Rule>& All();
    // Checks the dots for this window in the menu, but not those within the window.
    static void HasNews(enum_UICon window);
};
