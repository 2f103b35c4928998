// What driver scripts can say beside the engine's own commands:
//
//     open UICon_Inven        opens the window of that kind; a number behind it is passed on
//     close UICon_Inven
//     warp 4                  goes to a place of the warp table
#include "engine/Driver.h"
#include "engine/Numbers.h"
#include "net/NetworkMain.h"
#include "ui/framework/UIManager.h"

namespace {
std::string WithWindow(const List<std::string>& words, void (*act)(UIManager&, enum_UICon, int)) {
    std::optional<enum_UICon> kind = words.Empty() ? std::nullopt : EnumOfName<enum_UICon>(words[0]);
    if (!kind) return "there is no such window";
    if (!UIManager::instance) return "there is no window manager yet";
    act(*UIManager::instance, *kind, words.Count() > 1 ? ParseNumberOr(words[1], 0) : 0);
    return "";
}

const bool added = [] {
    Driver::AddCommand("open", [](const List<std::string>& words) {
        return WithWindow(words, [](UIManager& windows, enum_UICon kind, int index) { windows.UIOpen(kind, index); });
    });
    Driver::AddCommand("close", [](const List<std::string>& words) {
        return WithWindow(words, [](UIManager& windows, enum_UICon kind, int) { windows.UIClose(kind); });
    });
    Driver::AddCommand("warp", [](const List<std::string>& words) -> std::string {
        std::optional<int> place = words.Empty() ? std::nullopt : ParseNumber<int>(words[0]);
        if (!place || !GameMain::Instance || !Game().networkMain) return "there is no way there";
        Game().networkMain->UIWarp(*place);
        return "";
    });
    return true;
}();
} // namespace
