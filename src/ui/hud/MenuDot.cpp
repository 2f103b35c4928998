/*
 * Collects the rules of all dots and passes news on to the badges, if there are any.
 */
#include "ui/hud/MenuDot.h"

// Created at the first call, so that static dots in other files can register in whatever order
// they are initialised.
static std::vector<MenuDot::Rule>& MenuDots() {
    static std::vector<MenuDot::Rule> all;
    return all;
}

MenuDot::MenuDot(Rule rule) {
    for (Refresh news : rule.Also) News::Hears(news, [window = rule.Window] { HasNews(window); });
    MenuDots().push_back(std::move(rule));
}
const std::vector<MenuDot::Rule>& MenuDot::All() {
    return MenuDots();
}
void MenuDot::HasNews(enum_UICon window) {
    if (const auto badges = Badges()) badges->HasNews(window);
}
