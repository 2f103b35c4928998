// A red dot of the older windows. It stands in a layout and shows by itself what BadgeManager knows:
//
//     OlderBadge Of=NoteTab anchor=topright at=4,4 size=24,24
//     OlderBadge Of=QuestTab Place=2 anchor=topright at=4,4 size=24,24
#pragma once

#include "engine/Component.h"
#include "engine/NamedValue.h"

#include <span>

enum class OlderDot : int32_t {
    // --- Entries of the menu, whose button sums them up
    Market,
    Stones,
    Friends,
    Clan,
    Dungeons,
    Fights,
    Attendance,
    Events,
    Mail,
    Missions,
    Beasts,
    Army, // somebody wants to join it
    Relics,
    ItemBook,
    Notices,
    // --- Those that the button leaves out
    Menu, // the button itself
    Story,
    Bag,
    Lost, // something can be restored
    Skills,
    Stats, // points to spend
    Chat,
    CashShop,
    // --- Tabs inside the windows; some are counted by their places
    MailTab,
    NoteTab,
    RequestTab,
    SaleTab,
    StoneGrade,
    QuestTab,   // story, side quests, missions, achievements
    QuestInner, // the tabs beside the list
    CashShopTab,
    Locker,
    RelicTab,
    TributeTab
};
std::span<const NamedValue> MembersOf(OlderDot);

class OlderBadge : public Component {
public:
    OlderDot Of{};
    int Place = 0;
    Ref<SceneObject> Picture;

    OlderBadge() : Component(Steps::None) {}

protected:
    void Created() override;
    void Destroyed() override;

private:
    void Show();
};
