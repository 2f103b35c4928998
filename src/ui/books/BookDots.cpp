// The red dots of the books: they show that the player can hand something in, or take a reward.
#include "game/GameMain.h"
#include "game/records/MonsterKills.h"
#include "game/rules/Registrable.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "ui/books/MonsterRewards.h"
#include "ui/books/ReadyRecords.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/hud/MenuDot.h"

// This object is built during static initialization, so IsLit is given a function to ask later
// instead of a value.
static const MenuDot itemBookDot{{.Places = {&BadgeManager_New::_obj_Badge_ItemDogam},
                                  .Window = enum_UICon::UICon_New_ItemBook,
                                  .IsLit = &Registrable::IsAny}};
static const MenuDot recordsDot{{.Places = {&BadgeManager_New::_obj_Badge_Record},
                                 .Window = enum_UICon::UICon_Book_Record,
                                 .IsLit = [] { return !ReadyRecords().empty(); },
                                 .Also = {Refresh::Items}}};

static bool LoginMonsterBook_BadgeCheck() {
    // These two questions come first because either can settle the answer without a walk through
    // the whole book.
    if (!MonsterKills::NewLevels.Empty() || Control_SeasonMonsterDogam::HasBadge()) return true;
    // Collected once and passed to each check, so the loop doesn't gather the held things again
    // for every monster.
    const std::set<int> held = MonsterBookDues::HeldThings();
    const TextData_MonsterDogamInfo& book = TextDataHolder::GetTextData_MonsterDogamInfo();
    for (const auto& [index, monster] : book.m_dicTextData_MonsterInfo)
        if (MonsterBookDues::IsDue(*monster, held)) return true;
    // Goes through the groups in the game's state, not those of the table, so a group without an
    // entry there can't light the dot.
    for (const auto& [group, isTaken] : Game().monsterDogamGroupInfo)
        if (MonsterBookDues::IsGroupDue(book.GetEachMonstersFromSubTab(group), isTaken)) return true;
    return false;
}
// Items are listed under Also because the check depends on what the player holds.
static const MenuDot monstersDot{{.Places = {&BadgeManager_New::_obj_Badge_Book_NPCDogam},
                                  .Window = enum_UICon::UICon_Book_NPC,
                                  .IsLit = &LoginMonsterBook_BadgeCheck,
                                  .Also = {Refresh::Items}}};
