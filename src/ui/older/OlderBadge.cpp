#include "ui/older/OlderBadge.h"

#include "engine/ui/ShowPart.h"
#include "ui/older/BadgeManager.h"

COMPONENT(OlderBadge, Component, FIELDS(Of, Place, Picture), ACTIONS())

void OlderBadge::Created() {
    BadgeManager::Changed.Add(this, &OlderBadge::Show);
    Show();
}
void OlderBadge::Destroyed() {
    BadgeManager::Changed.Remove(this, &OlderBadge::Show);
}
void OlderBadge::Show() {
    const Ref<BadgeManager> badges = OlderBadges();
    ShowPart(Picture, badges && badges->IsLit(Of, Place));
}

std::span<const NamedValue> MembersOf(OlderDot) {
    static constexpr const char* names[] = {
        "Market",   "Stones",     "Friends",     "Clan",    "Dungeons",   "Fights",    "Attendance",
        "Events",   "Mail",       "Missions",    "Beasts",  "Army",       "Relics",    "ItemBook",
        "Notices",  "Menu",       "Story",       "Bag",     "Lost",       "Skills",    "Stats",
        "Chat",     "CashShop",   "MailTab",     "NoteTab", "RequestTab", "SaleTab",   "StoneGrade",
        "QuestTab", "QuestInner", "CashShopTab", "Locker",  "RelicTab",   "TributeTab"};
    static_assert(std::size(names) == static_cast<size_t>(OlderDot::TributeTab) + 1);
    static const auto members = [] {
        std::array<NamedValue, std::size(names)> all{};
        for (size_t i = 0; i < all.size(); ++i) all[i] = {names[i], i};
        return all;
    }();
    return members;
}
