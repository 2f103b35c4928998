// Notes that something waits for the player in a window, such as a finished sale or a draw that can be repeated. It's
// only for things that the rest of the game's state doesn't show. The second argument is the window's own kind of such
// a thing. The window and its red dot in the menu are told of each change:
//
//     Waiting::Set(enum_UICon::UICon_Exchange, ZoneTab::World, true);
#pragma once

enum class enum_UICon : int32_t;

struct Waiting {
    static void Set(enum_UICon window, bool waits) { Change(window, 0, waits); } // for a window that only has one kind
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
