// Which windows are refreshed when something has changed (game/News.h). A window registers for that once, beside its
// class:
//
//     static bool refreshes = WindowKinds::RefreshesWith<UICon_Storage>(Refresh::Items, enum_UICon::UICon_Storage,
//         [](UICon_Storage& window) { window.UpdateUI(); });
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
        return SetRefresher(what, kind, [refresh](UICon& window) { refresh(dynamic_cast<Window&>(window)); });
    }
    // The same for several kinds of news: {Refresh::Items, Refresh::Coins}.
    template <typename Window, typename F>
    static bool RefreshesWith(std::initializer_list<Refresh> news, enum_UICon kind, F refresh) {
        for (const Refresh what : news) RefreshesWith<Window>(what, kind, refresh);
        return true;
    }

private:
    static bool SetRefresher(Refresh what, enum_UICon kind, Refresher refresh);
};
