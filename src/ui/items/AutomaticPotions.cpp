/*
 * Builds the note naming the level a potion needs. It is empty for equipment, without an own
 * character, or once the level is reached: 30 suffices for a limit of 30.
 */
#include "ui/items/AutomaticPotions.h"

#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

std::string WhyNotAutomatic(const _TextData_ItemInfo_New& item) {
    const Ref<PC> own = OwnCharacter();
    if (item.IsEquipment() || !own || own->level >= item.iItem_RegistLimitLevel) return "";
    return TextColours::NeedText(
        GameMain::GetTranslationFile("UI.ITEM.AUTOMATIC_FROM", "<LEVEL>", NeededLevelText(item.iItem_RegistLimitLevel)),
        false);
}
