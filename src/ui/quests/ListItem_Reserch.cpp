/*
 * Shows one found target with its order, name and distance, and lets a press choose it.
 * ListSetting ties the row to a target; afterwards the distance and the two marks can be renewed
 * without setting the rest again. The attacker mark goes by the unique number, the target mark by
 * the Clickable itself.
 */
#include "ui/quests/ListItem_Reserch.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "ui/framework/widgets/TextRollingController.h"
#include "world/Clickable.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Reserch, ListItem,
          FIELDS(Text_Order, Text_Name, Text_Distance, _AttackerImage, _TargetImage, _Obj_Player, rollingPlayer),
          ACTIONS(OnClick))

void ListItem_Reserch::ListSetting(const std::string& name, float Distance, uint32_t unique, int order,
                                   const Ref<Clickable>& clickable) {
    Text_Name->SetText(name);
    UpdateDistance(Distance);
    Text_Order->SetText(std::to_string(order));
    uUnique = unique;
    TargetClickable = clickable;
    ShowPart(_Obj_Player, clickable && clickable->myType == CharacterType::PC);
    if (rollingPlayer) rollingPlayer->Play_TextRolling();
}
void ListItem_Reserch::UpdateDistance(float Distance) {
    Text_Distance->SetText(MetresText(Distance));
}

void ListItem_Reserch::OnClick() {
    if (TargetClickable) Game().playerControl->ReserchTarget(TargetClickable);
}
void ListItem_Reserch::AttackerCheck() {
    ShowPart(_AttackerImage, Game()._FieldObjectManage->dic_Attacker.Contains(uUnique));
}
void ListItem_Reserch::TargetCheck() {
    ShowPart(_TargetImage, IsCurTarget());
}
bool ListItem_Reserch::IsCurTarget() const {
    // The first check matters when the player has no target: two null references would be equal,
    // and a row without a target would be marked.
    return TargetClickable && TargetClickable == Game().playerControl->GetClickedTarget();
}
