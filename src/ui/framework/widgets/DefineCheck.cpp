#include "ui/framework/widgets/DefineCheck.h"

#include "game/GameMain.h"

COMPONENT(DefineCheck, Component, FIELDS(strDefine), ACTIONS())

void DefineCheck::Started() {
    if (!Game().Define_Check_Bool(strDefine)) Object().SetActive(false);
}
