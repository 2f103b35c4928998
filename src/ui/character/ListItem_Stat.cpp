#include "ui/character/ListItem_Stat.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/TextManage.h"
#include "game/player/PlayData.h"
#include "ui/character/UICon_Charinfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_Stat, Component,
          FIELDS(_StatText, _DoesText, _StatValueText, _MinusButtonImage, _PlusButtonImage, _MaxButtonImage),
          ACTIONS(ClickMinusButton, ClickPlusButton, ClickMaxButton))

void ListItem_Stat::SetStat(CHARACTER_STAT CharacterStat, int OriginStat, int PlusStat) {
    _CharacterStat = CharacterStat;
    _StatText->SetText(TextManage::GetStatName(CharacterStat));
    _DoesText->SetText(GameMain::GetTranslationFile("UI.CHARACTER.STAT.DOES." + std::string(EnumName(CharacterStat))));
    std::string value = std::to_string(OriginStat);
    if (int added = PlusStat + GetBonusPoint(CharacterStat); added > 0)
        value += ReplaceAll(GameMain::GetTranslationFile("UI.CHARACTER.STAT.PLUSSTAT"), "%d", std::to_string(added));
    _StatValueText->SetText(value);
}

int ListItem_Stat::GetBonusPoint(CHARACTER_STAT stat) {
    const Stat& own = Game()._PlayData->_Stat;
    switch (stat) {
    case CHARACTER_STAT::STR: return own._i32BonusStrPoint;
    case CHARACTER_STAT::DEX: return own._i32BonusDexPoint;
    case CHARACTER_STAT::INT: return own._i32BonusIntPoint;
    case CHARACTER_STAT::CON: return own._i32BonusConPoint;
    case CHARACTER_STAT::WIS: return own._i32BonusWisPoint;
    case CHARACTER_STAT::CHA: return own._i32BonusChaPoint;
    default: return 0;
    }
}

void ListItem_Stat::SetButtonActive(bool IsMinusButton, bool IsPlusButton) {
    SetUsable(_MinusButtonImage, IsMinusButton, "UI_Btn3");
    SetUsable(_PlusButtonImage, IsPlusButton);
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
