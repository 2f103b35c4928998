// What waits for the player in a window, where nothing else of the game's state tells it: a sale that is over, a draw
// that can be had again. Each window has kinds of its own. It hears of the news, and so does its dot in the menu:
//
//     Waiting::Set(enum_UICon::UICon_Exchange, ZoneTab::World, true);
#pragma once

enum class enum_UICon : int32_t;

struct Waiting {
    static void Set(enum_UICon window, bool waits) { Change(window, 0, waits); } // it has one kind only
    template <typename What>
    static void Set(enum_UICon window, What what, bool waits) {
        Change(window, static_cast<int>(what), waits);
    }
    template <typename What>
    static bool Has(enum_UICon window, What what) {
        return Find(window, static_cast<int>(what));
    }
    static bool HasAny(enum_UICon window);

private:
    static void Change(enum_UICon window, int what, bool waits);
    static bool Find(enum_UICon window, int what);
};
