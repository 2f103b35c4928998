/*
 * Keeps one dot in step with BadgeManager. From Created to Destroyed the component listens to
 * BadgeManager::Changed, and at each change it asks again whether its kind and place are lit. It
 * remembers no answer of its own, so a dot can't go stale as long as every change is announced.
 * MembersOf supplies the names of the kinds.
 */
#include "ui/older/OlderBadge.h"

#include "engine/ui/ShowPart.h"
#include "ui/older/BadgeManager.h"

COMPONENT(OlderBadge, Component, FIELDS(Of, Place, Picture), ACTIONS())

void OlderBadge::Created() {
    BadgeManager::Changed.Add(this, &OlderBadge::Show);
    // Changed tells only of later changes; a dot that was lit before this object existed would
    // stay dark without this call.
    Show();
}
void OlderBadge::Destroyed() {
    // Must name the same object and method as Add. A subscription left behind would call into a
    // destroyed component.
    BadgeManager::Changed.Remove(this, &OlderBadge::Show);
}
void OlderBadge::Show() {
    // The manager can be missing, and the dot is dark then. It is looked up at each call rather
    // than kept, so a manager that appears later is found at the next change.
    const Ref<BadgeManager> badges = OlderBadges();
    // Switches Picture, not the component, so the subscription doesn't depend on whether the dot
    // is visible.
    ShowPart(Picture, badges && badges->IsLit(Of, Place));
}

// Ties each kind to the name that a layout writes, as in Of=NoteTab. A new member of OlderDot
// needs a line here to be usable by name, and changing a name here breaks the layouts that use it.
EnumMembers MembersOf(OlderDot) {
    using enum OlderDot;
    // Static, so the array outlives the call; a result that merely refers to it stays valid.
    static constexpr EnumMember members[] = {{Market, "Market"},
                                             {Stones, "Stones"},
                                             {Friends, "Friends"},
                                             {Clan, "Clan"},
                                             {Dungeons, "Dungeons"},
                                             {Fights, "Fights"},
                                             {Attendance, "Attendance"},
                                             {Events, "Events"},
                                             {Mail, "Mail"},
                                             {Missions, "Missions"},
                                             {Beasts, "Beasts"},
                                             {Army, "Army"},
                                             {Relics, "Relics"},
                                             {ItemBook, "ItemBook"},
                                             {Notices, "Notices"},
                                             {Menu, "Menu"},
                                             {Story, "Story"},
                                             {Bag, "Bag"},
                                             {Lost, "Lost"},
                                             {Skills, "Skills"},
                                             {Stats, "Stats"},
                                             {Chat, "Chat"},
                                             {CashShop, "CashShop"},
                                             {MailTab, "MailTab"},
                                             {NoteTab, "NoteTab"},
                                             {RequestTab, "RequestTab"},
                                             {SaleTab, "SaleTab"},
                                             {StoneTab, "StoneTab"},
                                             {StoneGrade, "StoneGrade"},
                                             {QuestTab, "QuestTab"},
                                             {QuestInner, "QuestInner"},
                                             {CashShopTab, "CashShopTab"},
                                             {Locker, "Locker"},
                                             {RelicTab, "RelicTab"},
                                             {TributeTab, "TributeTab"},
                                             {StatPoints, "StatPoints"},
                                             {SkillPoints, "SkillPoints"}};
    return members;
}
