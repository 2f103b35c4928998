/*
 * Picks the name of a mount's model, stores it in the game's state and shows it on the button. A
 * click also puts the player's character on it; TextSet has to run before that, since the
 * character copies the stored name.
 */
#include "ui/framework/widgets/HorseChangeButton.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/RideRules.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(HorseChangeButton, Component, FIELDS(_ButtonText), ACTIONS(ClickHorseChange))

void HorseChangeButton::TextSet() {
    Game().horseModelName = GetHorseModelName();
    _ButtonText->SetText(GameMain::GetAutoTranslate("HorseChangeButton.TextSet.39.28") + Game().horseModelName);
}

std::string HorseChangeButton::GetHorseModelName() {
    const auto& mounts = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each;
    // A tablet other than 0 goes before the list, whatever _Index says.
    if (const int mount = TabletOfLook(); mount != 0) return mounts[mount]->strMapae_Model;
    return _HorseName.Empty() ? "" : _HorseName[_Index];
}

void HorseChangeButton::ClickHorseChange() {
    // The remainder below would divide by zero with an empty list.
    if (_HorseName.Empty()) return;
    _Index = (_Index + 1) % _HorseName.Count();
    TextSet();
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    own->horseModelName = Game().horseModelName;
    own->SetRide(Character::Rides, 0); // 0: on that model
}
