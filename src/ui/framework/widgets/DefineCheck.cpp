/*
 * Looks the key up when the component starts; a missing key switches the whole object off.
 */
#include "ui/framework/widgets/DefineCheck.h"

#include "engine/SceneObject.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

COMPONENT(DefineCheck, Component, FIELDS(strDefine), ACTIONS())

void DefineCheck::Started() {
    if (!TextDataHolder::GetTextData_Define().Has(strDefine)) Object().SetActive(false);
}
