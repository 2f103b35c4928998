/*
 * Decides from an item's table row and the player's own character which signs tell him that he
 * can't use it yet, or not with his class. The functions keep no state, so an icon has to call
 * them again when the level or the item changes.
 */
#include "ui/items/UseLevel.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool HasUseSign(const _TextData_ItemInfo_New& item, bool isOwned) {
    const bool isForElsewhere = isOwned && TextDataHolder::GetTextData_ItemInfo().IsKeptForSiege(item.iItem_Index);
    return isForElsewhere || item.IsAboveOwnLevel();
}
void ShowUseLevel(const Ref<SceneObject>& box, const Ref<Text>& label, const _TextData_ItemInfo_New* item) {
    // Without a label the box isn't touched either.
    if (!label) return;
    const bool isTooEarly = item && item->IsAboveOwnLevel();
    ShowPart(box, isTooEarly);
    if (isTooEarly) label->SetText(OpensAtText(item->iItem_UseLimitLevel));
}
std::string WhyNotAutomatic(const _TextData_ItemInfo_New& item) {
    const Ref<PC> own = OwnCharacter();
    // At a limit of 30, level 29 gets the text and level 30 doesn't. Equipment, or having no own
    // character, gives an empty text too.
    if (item.IsEquipment() || !own || own->level >= item.iItem_RegistLimitLevel) return "";
    return TextColours::NeedText(
        GameMain::GetTranslationFile("UI.ITEM.AUTOMATIC_FROM", "<LEVEL>", NeededLevelText(item.iItem_RegistLimitLevel)),
        false);
}
void ShowOtherClass(const Ref<Image>& mark, const _TextData_ItemInfo_New* item, ShownItem shown) {
    ShowPart(mark, shown != ShownItem::Named && item && !item->IsForOwnClass());
}
