// Which windows want to hear of what changes. One that does says so once, beside its class:
//
//     static bool refreshes = WindowKinds::RefreshesWith<UICon_Storage>(Refresh::Items, enum_UICon::UICon_Storage,
//         [](UICon_Storage& window) { window.UpdateUI(); });
#pragma once

#include "engine/Standard.h"
#include "game/enums/Interface.h"
#include "ui/framework/UICon.h"

// What has changed; all shown windows that have said how they take it are told. Skills: what is known of them;
// SkillList: also which there are. Places: how many the inventory has. Badges: the dots in a window; only that one is
// told.
enum class Refresh { Items, Skills, SkillList, Weight, Tax, Power, Places, Coins, Badges };

class WindowKinds {
public:
    using Refresher = std::function<void(UICon& window)>;

    template <typename Window, typename F>
    static bool RefreshesWith(Refresh what, enum_UICon kind, F refresh) {
        return SetRefresher(what, kind, [refresh](UICon& window) { refresh(dynamic_cast<Window&>(window)); });
    }

    static void Tell(Refresh what);
    static void Tell(Refresh what, enum_UICon kind);

private:
    static bool SetRefresher(Refresh what, enum_UICon kind, Refresher refresh);
};
