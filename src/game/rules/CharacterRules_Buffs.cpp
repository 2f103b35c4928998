// What gives the player lasting bonuses, besides buffs: collections, growth systems, books, the clan.
#include "game/rules/CharacterRules.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void CharacterRules::AllBuffCheck() {
    News::Tell(Refresh::Effects);
}

bool CharacterRules::EightStoneBuffCheck() {
    // A single registered stone with a row in the table is enough; numbers the table doesn't know
    // are passed over.
    for (int stone : Game().listEightStone_RegistData)
        if (TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Contains(stone)) return true;
    return false;
}
bool CharacterRules::RelicBuffCheck() {
    return Game().dicRelicParts_HoldData.Count() > 0;
}

void CharacterRules::AddApplyItemBuff(int ItemID, uint32_t remainT) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(ItemID);
    Ref<PC> own = OwnCharacter();
    // Without a row for the item, or before there is an own character, the buff is dropped; it
    // isn't kept for later.
    if (!item || !own) return;
    own->DicAddApplyItemBuff(ItemID, remainT); // the effects of the item are shown as separate buffs
}

void CharacterRules::CookRecipeFix(int index, bool open) {
    // 0 means that no recipe belongs to this index, and then nothing is noted. Otherwise the last
    // call counts: a later false closes a dish that was open.
    if (const int recipe = TextDataHolder::GetTextData_CookRecipeInfo().RecipeFor(index))
        Game().cookRecipeList.Ensure(recipe) = open;
}

float CharacterRules::GetAdjustedAtkSpeed(int atkSpeed) {
    constexpr int Slowest = 30, Fastest = 1000; // hundredths of attacks per second
    // The limits come before the scaling: 150 gives 1.5, while 0 is raised to 30 and gives 0.3, so
    // whoever divides by the result doesn't meet a zero.
    return static_cast<float>(std::clamp(atkSpeed, Slowest, Fastest)) * 0.01f;
}
