/*
 * Tells what a potion restores, whether a stronger one is held, and why one can't be drunk here or
 * automatically. StrongerThan ranks potions by RestoredBy, so the player's own recovery bonus is
 * part of the comparison. The two functions that give reasons return an empty text when nothing
 * stands in the way.
 */
#include "game/rules/PotionRules.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Healing.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Gives 0 for items that aren't potions. For potions only the first value in the table counts, and
// a missing one is taken as 0 before GainOfPotion adds the player's bonus.
int RestoredBy(const _TextData_ItemInfo_New& potion) {
    const std::optional<Item_Option> given = GivenByPotions(static_cast<ItemDetailType>(potion.iItem_DetailType));
    if (!given) return 0;
    const List<int>* values = potion.dicItem_Stats.Find(ToInt(*given));
    const bool isLife = *given == Item_Option::ITO_HP_RECOVERY;
    const Stat& own = Game()._PlayData->_Stat;
    return GainOfPotion({.OfTable = values && !values->Empty() ? (*values)[0] : 0,
                         .More = isLife ? own.IncreaseHpRecovery() : own.IncreaseMpRecovery()});
}

int StrongerThan(int potion) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const _TextData_ItemInfo_New* asked = items.Find(potion);
    const Ref<PC> own = OwnCharacter();
    // A potion for sieges was chosen for a purpose.
    if (!asked || !own || asked->iSpecialIndex == PotionOfSieges) return 0;
    // Starts from the potion asked about, so only a real gain counts. If it restores 100 and the
    // bag holds potions of 100, 150 and 120, the one of 150 wins; without a better one the result
    // is 0.
    int best = 0, most = RestoredBy(*asked);
    for (const auto& [unique, owned] : Game().inventoryItems_New) {
        const _TextData_ItemInfo_New* row = owned && owned->qtx > 0 ? items.Find(owned->index) : nullptr;
        // Only potions of the same type are compared, and only those that the player's level
        // already allows.
        const bool isAlike = row && row->iItem_DetailType == asked->iItem_DetailType &&
                             row->iSpecialIndex != PotionOfSieges && row->iItem_RegistLimitLevel <= own->level;
        // An equal amount isn't enough, which also rules out the asked potion itself.
        if (!isAlike || RestoredBy(*row) <= most) continue;
        best = row->iItem_Index;
        most = RestoredBy(*row);
    }
    return best;
}

std::string WhyNotDrinkHere(int potion) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    // The ban of the map comes first, so it is the reason shown when both apply. Without a map
    // only the siege rule is checked.
    if (map && !map->CheckCanUsePotion()) return Words("UI.POTION.BARRED_HERE");
    return Items().IsKeptForSiege(potion) ? Words("UI.ITEM.USE.CASTLE_ONLY_ERROR") : "";
}

std::string WhyNotAutomatic(const _TextData_ItemInfo_New& item) {
    const Ref<PC> own = OwnCharacter();
    // No reason is given for equipment, without an own character, or once the level is reached:
    // level 30 is enough for a limit of 30.
    if (item.IsEquipment() || !own || own->level >= item.iItem_RegistLimitLevel) return "";
    return TextColours::NeedText(
        GameMain::GetTranslationFile("UI.ITEM.AUTOMATIC_FROM", "<LEVEL>", NeededLevelText(item.iItem_RegistLimitLevel)),
        false);
}
