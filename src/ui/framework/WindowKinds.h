// Which windows are refreshed when something has changed (game/News.h). A window registers for that beside its class,
// and other files can add what they show in it:
//
//     static bool refreshes = WindowKinds::RefreshesWith<UICon_Storage>(Refresh::Items, enum_UICon::UICon_Storage,
//         [](UICon_Storage& window) { window.UpdateUI(); });
//
// One more case: where a window shows a price that the player can pay now and couldn't before, or the other way round,
// it is refreshed as for Refresh::Items, so that its buttons follow. Who registers for Refresh::Coins sees to that
// itself.
#pragma once

#include "engine/Standard.h"
#include "game/News.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/UICon.h"

class WindowKinds {
public:
    using Refresher = std::function<void(UICon& window)>;

    template <typename Window, typename F>
    static bool RefreshesWith(Refresh what, enum_UICon kind, F refresh) {
        return AddRefresher(what, kind, [refresh](UICon& window) { refresh(dynamic_cast<Window&>(window)); });
    }
    // The same for several kinds of news: {Refresh::Items, Refresh::Coins}.
    template <typename Window, typename F>
    static bool RefreshesWith(std::initializer_list<Refresh> news, enum_UICon kind, F refresh) {
        for (const Refresh what : news) RefreshesWith<Window>(what, kind, refresh);
        return true;
    }

private:
    static bool AddRefresher(Refresh what, enum_UICon kind, Refresher refresh);
};
