// Tables that are not written yet stay empty; a written one takes the place of its entry here.
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_AttackTime.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "tables/world/TextData_WarpInfo.h"

#include "engine/NotBuilt.h"

template <typename Table>
static Table& Empty() {
    static Table table;
    return table;
}

[[gnu::weak]] TextData_Request& TextDataHolder::GetTextData_Request() {
    return Empty<TextData_Request>();
}
