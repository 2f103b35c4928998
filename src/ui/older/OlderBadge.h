// A red dot of the older windows. A layout says which dot it is. The object shows itself while BadgeManager has that
// dot lit:
//
//     OlderBadge Of=NoteTab anchor=topright at=4,4 size=24,24
//     OlderBadge Of=QuestTab Place=2 anchor=topright at=4,4 size=24,24
#pragma once

#include "engine/Component.h"
#include "engine/EnumMember.h"

enum class OlderDot : int32_t {
    // --- The menu. For which of its entries its button has a dot, too: CountsForMenu in BadgeManager.cpp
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
    Army, // somebody wants to join the player's army
    Relics,
    ItemBook,
    Notices,
    Menu, // its button
    Story,
    Bag,
    Lost, // something that was lost can be restored
    Skills,
    Stats, // the player has points to spend
    Chat,
    CashShop,
    // --- Tabs within the windows. Several dots can be of one kind; their Place tells them apart
    MailTab,
    NoteTab,
    RequestTab,
    SaleTab,
    StoneTab,    // the player has new stones
    StoneGrade,  // Place: the grade
    QuestTab,    // Place: a QuestType
    QuestInner,  // the tabs beside the list of quests; Place: from 0
    CashShopTab, // Place: an OlderShopTab
    Locker,
    RelicTab,
    TributeTab,
    StatPoints, // stat points that the player hasn't spread yet
    SkillPoints
};
EnumMembers MembersOf(OlderDot);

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
