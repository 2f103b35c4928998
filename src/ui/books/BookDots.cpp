// The dots of the books: what could be handed in, or taken for it.
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/MonsterKills.h"
#include "game/rules/Registrable.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ReadyRecords.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/hud/MenuDot.h"

static const MenuDot itemBookDot{{.Places = {&BadgeManager_New::_obj_Badge_ItemDogam},
                                  .Window = enum_UICon::UICon_New_ItemBook,
                                  .IsLit = &Registrable::IsAny}};
static const MenuDot recordsDot{{.Places = {&BadgeManager_New::_obj_Badge_Record},
                                 .Window = enum_UICon::UICon_Book_Record,
                                 .IsLit = [] { return !ReadyRecords().empty(); },
                                 .Also = {Refresh::Items}}};

static bool LoginMonsterBook_BadgeCheck() {
    if (!MonsterKills::NewLevels.Empty() || Control_SeasonMonsterDogam::HasBadge()) return true;
    std::set<int> held;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
        if (row && row->iItem_DetailType == ToInt(ItemDetailType::ETC)) held.insert(item->index);
    }
    const TextData_MonsterDogamInfo& book = TextDataHolder::GetTextData_MonsterDogamInfo();
    for (const auto& [index, monster] : book.m_dicTextData_MonsterInfo)
        if (monster->iCollectedCount >= monster->iCollection_NeedCount ? !monster->bReceive
                                                                       : held.contains(monster->iCollection_ItemIndex))
            return true;
    // A group's own reward waits once those of all its monsters were taken.
    for (const auto& [group, isTaken] : Game().monsterDogamGroupInfo) {
        const auto monsters = book.GetEachMonstersFromSubTab(group);
        if (!isTaken && !monsters.Empty() &&
            std::ranges::all_of(monsters, [](const auto* monster) { return monster->bReceive; }))
            return true;
    }
    return false;
}
static const MenuDot monstersDot{{.Places = {&BadgeManager_New::_obj_Badge_Book_NPCDogam},
                                  .Window = enum_UICon::UICon_Book_NPC,
                                  .IsLit = &LoginMonsterBook_BadgeCheck,
                                  .Also = {Refresh::Items}}};
