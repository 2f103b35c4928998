// Which windows want to hear of what changes. One that does says so once, beside its class:
//
//     static bool refreshes = WindowKinds::RefreshesWith<UICon_Storage>(Refresh::Items, enum_UICon::UICon_Storage,
//         [](UICon_Storage& window) { window.UpdateUI(); });
#pragma once

#include "engine/Standard.h"
#include "game/enums/Interface.h"
#include "ui/framework/UICon.h"

// What has changed; all shown windows that have said how they take it are told. Whoever changes the state tells it
// once, afterwards, and knows none of them.
enum class Refresh {
    Items,
    Skills,    // what is known of them
    SkillList, // also which there are
    Stats,     // the own character's abilities, points and fame
    Level,     // its level, with what depends on it
    Life,      // what is left of its life, shield and energy
    Effects,   // what acts on it for a time or for good
    Presets,   // which one is in use, and how many there are
    Weight,
    Tax,
    Power,
    Places, // how many the inventory and the storage have
    Coins,  // all that prices are paid with
    ClanCoins,
    Points, // those that awakenings, the meditation and the training of skills take
    Badges  // the dots in a window; only that one is told
};

class WindowKinds {
public:
    using Refresher = std::function<void(UICon& window)>;

    template <typename Window, typename F>
    static bool RefreshesWith(Refresh what, enum_UICon kind, F refresh) {
        return SetRefresher(what, kind, [refresh](UICon& window) { refresh(dynamic_cast<Window&>(window)); });
    }

    // For the main screen and the older windows, which are of no kind: they see for themselves whether they are shown,
    // and are told first.
    static bool Hears(Refresh what, std::function<void()> refresh);

    static void Tell(Refresh what);
    static void Tell(Refresh what, enum_UICon kind);

private:
    static bool SetRefresher(Refresh what, enum_UICon kind, Refresher refresh);
};
