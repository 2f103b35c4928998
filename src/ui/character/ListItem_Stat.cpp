/*
 * Draws the row of one base stat and passes its buttons on to the character window. The row keeps
 * no points itself: a press goes to UICon_Charinfo, which changes its own count and then calls
 * SetStat and SetButtonActive again for each row.
 */
#include "ui/character/ListItem_Stat.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/TextManage.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "ui/character/UICon_Charinfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_Stat, Component,
          FIELDS(_StatText, _DoesText, _StatValueText, _MinusButtonImage, _PlusButtonImage, _MaxButtonImage),
          ACTIONS(ClickMinusButton, ClickPlusButton, ClickMaxButton))

void ListItem_Stat::SetStat(CHARACTER_STAT CharacterStat, int OriginStat, int PlusStat) {
    _CharacterStat = CharacterStat;
    _StatText->SetText(TextManage::GetStatName(CharacterStat));
    // The name of the enum value is part of the text key, so renaming it also needs new keys.
    _DoesText->SetText(Words("UI.CHARACTER.STAT.DOES." + std::string(EnumName(CharacterStat))));
    std::string value = StatNumber(OriginStat, StatDigits::Plain);
    // Assigned points and bonus points are shown as one sum: 2 assigned and 3 from the bonus add a
    // 5 behind the spent points. Nothing is added if the sum is 0.
    if (int added = PlusStat + Game()._PlayData->_Stat.GetBonusPoint(CharacterStat); added > 0)
        value += ReplaceAll(Words("UI.CHARACTER.STAT.PLUSSTAT"), "%d", StatNumber(added, StatDigits::Plain));
    _StatValueText->SetText(value);
}

void ListItem_Stat::SetButtonActive(bool IsMinusButton, bool IsPlusButton) {
    SetUsable(_MinusButtonImage, IsMinusButton);
    SetUsable(_PlusButtonImage, IsPlusButton);
    // The button for the maximum also spends free points, so it follows the plus button.
    SetUsable(_MaxButtonImage, IsPlusButton);
}

Ref<UICon_Charinfo> ListItem_Stat::Window() const {
    return UIManager::instance->Find<UICon_Charinfo>(enum_UICon::UICon_Charinfo);
}
void ListItem_Stat::ClickMinusButton() {
    if (Ref<UICon_Charinfo> window = Window()) window->StatMinus(_CharacterStat);
}
void ListItem_Stat::ClickPlusButton() {
    if (Ref<UICon_Charinfo> window = Window()) window->StatPlus(_CharacterStat);
}
void ListItem_Stat::ClickMaxButton() {
    if (Ref<UICon_Charinfo> window = Window()) window->StatMax(_CharacterStat);
}
